namespace Vantrel.Shooter;

/// <summary>A zone that hurts whoever stands in it.</summary>
public class DamageZone : CharacterTriggerZonePersistant, IDamageSource
{
    internal float m_DamagePerSecond = 10f;
    internal DamageType m_DamageType = DamageType.Default;
    internal string m_DamageDescription = "Damage Zone";

    /// <summary>A zone belongs to no team, and cannot be given one.</summary>
    public DamageFilter outDamageFilter { get => new(m_DamageType, DamageTeamFilter.All); set { } }

    public IController? controller => null;
    public Transform? damageSourceTransform => Transform;
    public string description => m_DamageDescription;

    protected override void OnCharacterStay(ICharacter c)
    {
        c.Get<IHealthManager>()?.AddDamage(m_DamagePerSecond * Clock.StepTime, false, this);
        base.OnCharacterStay(c);
    }
}
