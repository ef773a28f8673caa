namespace Vantrel.Shooter;

/// <summary>Gives a player who has fallen out of the level a fresh character at the spawn point.</summary>
public sealed class OutOfBoundsRespawn : Component
{
    internal float m_RespawnHeight = -25f;

    protected override void OnFrame(float dt)
    {
        if (FpsGameMode.current is FpsSoloGameMinimal { player: { } player } mode
            && mode.playerCharacter.OrNone()?.motionController?.localTransform.Position.Y < m_RespawnHeight)
            mode.Respawn(player);
    }
}
