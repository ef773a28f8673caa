using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>The pooled templates that a level gives its launchers: what they fire, and what that ends in.</summary>
internal sealed record Ordnance(
    PooledObject Grenade, PooledObject Dart, PooledObject Flak, PooledObject Missile, PooledObject SwarmMissile,
    PooledExplosion Blast);
