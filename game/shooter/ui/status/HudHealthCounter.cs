namespace Vantrel.Shooter;

/// <summary>The player's health as a whole number and as a bar.</summary>
public sealed class HudHealthCounter : PlayerCharacterHudBase
{
    private const float k_FullBar = 100f; // whatever the character's own maximum is

    public UiBar? playerHealthBar;

    internal UiText m_HealthText = null!;

    private IHealthManager? m_HealthManager;
    private int m_Shown = -1;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_HealthManager?.onHealthChanged -= OnHealthChanged;
        m_HealthManager = character?.Get<IHealthManager>();
        m_HealthManager?.onHealthChanged += OnHealthChanged;

        OnHealthChanged(0f, m_HealthManager?.health ?? 0f, critical: false, source: null);
        Object.Active = m_HealthManager != null;
    }

    private void OnHealthChanged(float from, float to, bool critical, IDamageSource? source)
    {
        playerHealthBar?.Amount = to / k_FullBar;

        var points = (int)to; // less than one point reads 0, though he still lives
        if (points != m_Shown)
            (m_Shown, m_HealthText.Text) = (points, $"{points}");
    }
}
