namespace Vantrel.Shooter;

/// <summary>Reddens the screen when the player is hit, and points to the side that it came from. It fades in real time.</summary>
public sealed class HudDamageMarkers : PlayerCharacterHudBase
{
    private const float k_StartUpTime = 1f; // game seconds in which a change of health is no hit
    private const float k_SideShare = 0.5f; // within 60 degrees of a side, so a diagonal shows two

    internal UiGroup m_Fullscreen = null!;
    internal UiGroup m_LeftMarker = null!;
    internal UiGroup m_RightMarker = null!;
    internal UiGroup m_FrontMarker = null!;
    internal UiGroup m_BackMarker = null!;
    internal float m_ShowDuration = 3f;
    internal float m_FadeDuration = 3f;
    internal float m_DamageThreshold = 10f; // a critical hit shows however small it is

    private UiGroup[] m_Groups = [];
    private float[] m_Countdowns = []; // real seconds until each group is gone
    private IHealthManager? m_HealthManager;
    private Transform? m_CharacterTransform;
    private float m_CreationTime;

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        m_HealthManager?.onHealthChanged -= OnHealthChanged;
        (m_HealthManager, m_CharacterTransform) = (character?.Get<IHealthManager>(), character?.Transform);
        m_HealthManager?.onHealthChanged += OnHealthChanged;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Groups = [m_Fullscreen, m_LeftMarker, m_RightMarker, m_FrontMarker, m_BackMarker];
        m_Countdowns = new float[m_Groups.Length];
        m_CreationTime = Clock.Time;
        HideAll();
    }

    protected override void OnFrame(float dt)
    {
        for (var i = 0; i < m_Groups.Length; i++)
        {
            if (m_Countdowns[i] > 0f)
                SetCountdown(i, m_Countdowns[i] - Clock.UnscaledFrameTime);
        }
    }

    protected override void OnDisabled() => HideAll();

    private void OnHealthChanged(float from, float to, bool critical, IDamageSource? source)
    {
        var damage = from - to;
        var isHit = (critical && damage > 0f) || damage >= m_DamageThreshold;
        if (!isHit || !IsRunning || Clock.Time < m_CreationTime + k_StartUpTime)
            return;

        Show(m_Fullscreen);
        if (source?.damageSourceTransform.OrNone() is not { } attacker)
            return;

        var way = (m_CharacterTransform!.PointToLocal(attacker.Position) with { Y = 0f }).Normalized;
        if (MathF.Abs(way.Z) > k_SideShare)
            Show(way.Z > 0f ? m_FrontMarker : m_BackMarker);
        if (MathF.Abs(way.X) > k_SideShare)
            Show(way.X > 0f ? m_RightMarker : m_LeftMarker);
    }

    private void Show(UiGroup group) => SetCountdown(Array.IndexOf(m_Groups, group), m_ShowDuration + m_FadeDuration);

    private void HideAll()
    {
        for (var i = 0; i < m_Groups.Length; i++)
            SetCountdown(i, 0f);
    }

    private void SetCountdown(int index, float seconds)
    {
        m_Countdowns[index] = seconds;
        m_Groups[index].Opacity = Maths.Share(seconds, m_FadeDuration);
        m_Groups[index].Object.Active = seconds > 0f;
    }
}
