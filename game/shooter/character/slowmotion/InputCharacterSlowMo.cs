namespace Vantrel.Shooter;

/// <summary>Switches the slow motion beside it on and off with the ability button.</summary>
public class InputCharacterSlowMo : CharacterInputBase
{
    internal float m_TimeScale = 0.25f;
    internal float m_DrainRate = 0.5f; // charge for each real second

    private ISlowMoSystem? m_SlowMoSystem;

    protected override void Validate()
    {
        m_TimeScale = Maths.Clamp(m_TimeScale, 0.01f, 2f);
        m_DrainRate = MathF.Max(0f, m_DrainRate);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_SlowMoSystem = Get<ISlowMoSystem>();
    }

    protected override void UpdateInput()
    {
        if (m_SlowMoSystem == null || !GetButtonDown(FpsInputButton.Ability))
            return;

        if (m_SlowMoSystem.isTimeScaled)
            m_SlowMoSystem.ResetTimescale();
        else
            m_SlowMoSystem.SetTimeScale(m_TimeScale, m_DrainRate);
    }
}
