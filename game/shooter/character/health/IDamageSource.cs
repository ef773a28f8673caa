namespace Vantrel.Shooter;

/// <summary>Whatever deals damage: a weapon, an explosion, a zone, a fall.</summary>
public interface IDamageSource
{
    /// <summary>The kind of the damage and the team it belongs to.</summary>
    DamageFilter outDamageFilter { get; set; }

    /// <summary>Who is behind it, if anybody.</summary>
    IController? controller { get; }

    /// <summary>Where it comes from, if from anywhere.</summary>
    Transform? damageSourceTransform { get; }

    string description { get; }
}
