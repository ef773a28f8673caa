namespace Vantrel.Shooter;

/// <summary>A zone that heals whoever stands in it, and raises the dead.</summary>
public class HealZone : CharacterTriggerZonePersistant
{
    internal float m_HealthPerSecond = 10f;

    protected override void OnCharacterStay(ICharacter c)
    {
        c.Get<IHealthManager>()?.AddHealth(m_HealthPerSecond * Clock.StepTime);
        base.OnCharacterStay(c);
    }
}
