/*
 * Stands in as the origin of damage, built from a damage type and an optional controller; its
 * outgoing filter pairs that type with Team2.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>A source of damage for tests.</summary>
internal sealed class Attacker(DamageType type = DamageType.Default, IController? owner = null) : IDamageSource
{
    public DamageFilter outDamageFilter { get; set; } = new(type, DamageTeamFilter.Team2);
    public IController? controller => owner;
    public Transform? damageSourceTransform { get; init; }
    public string description => "Attacker";
}
