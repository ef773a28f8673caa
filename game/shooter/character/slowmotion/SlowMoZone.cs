namespace Vantrel.Shooter;

/// <summary>A zone in which time is slow for as long as the character stays, at no cost to its charge.</summary>
public class SlowMoZone : CharacterTriggerZone
{
    internal float m_TimeScale = 0.25f;

    protected override void OnCharacterEntered(ICharacter c)
    {
        base.OnCharacterEntered(c);
        c.Get<ISlowMoSystem>()?.SetTimeScale(m_TimeScale, 0f);
    }

    protected override void OnCharacterExited(ICharacter c)
    {
        base.OnCharacterExited(c);
        c.Get<ISlowMoSystem>()?.ResetTimescale();
    }
}
