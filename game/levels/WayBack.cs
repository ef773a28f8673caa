using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Puts a player who has got over the level's edge, or has fallen out of it, back at the spawn point.</summary>
internal sealed class WayBack : Component
{
    private const float k_LowestGround = -12f;

    internal Rect m_Limits; // on the ground plan

    protected override void OnStep(float dt)
    {
        if (FpsSoloCharacter.localPlayerCharacter.OrNone() is not { isAlive: true, Transform.Position: var at } player)
            return;
        if (at.Y > k_LowestGround && m_Limits.Contains(new(at.X, at.Z)))
            return;
        if (SpawnManager.GetNextSpawnPoint(force: true) is not { spawnTransform: var point })
            return;

        var capsule = player.Require<ITolvCharacterController>();
        capsule.ResetVelocity();
        capsule.Teleport(point.Position, point.Rotation, relativeRotation: false);
    }
}
