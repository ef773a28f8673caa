namespace Vantrel.Shooter;

/// <summary>A zone that gives whoever enters a full charge, and a burst of slow motion that uses it up.</summary>
public class TimedSlowMoZone : CharacterTriggerZone
{
    internal float m_TimeScale = 0.25f;
    internal float m_Duration = 5f; // real seconds

    protected override void Validate() => m_Duration = Maths.Clamp(m_Duration, 1f, 100f);

    protected override void OnCharacterEntered(ICharacter c)
    {
        base.OnCharacterEntered(c);
        if (c.Get<ISlowMoSystem>() is not { } slowMotion)
            return;
        slowMotion.charge = 1f;
        slowMotion.SetTimeScale(m_TimeScale, 1f / m_Duration);
    }
}
