using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>The player of the levels: he has more ways to move than in the mission, and can drown.</summary>
internal static class LevelPlayer
{
    /// <summary>A new template. Without an inventory he has the mission's.</summary>
    public static SceneObject Build(FpsInventoryBase? inventory = null) => With(LevelMotionGraph.Build(), inventory);

    /// <summary>He also dashes, is thrown by pads, rides and has a jetpack. His HUD wants a <see cref="JetpackGauge"/>.</summary>
    public static SceneObject BuildForCourse(FpsInventoryBase? inventory = null, bool jetpackOn = false) =>
        With(LevelMotionGraph.BuildForCourse(jetpackOn), inventory);

    private static SceneObject With(MotionGraphContainer graph, FpsInventoryBase? inventory)
    {
        var player = PlayerTemplate.Build(inventory, graph);

        // He often falls far. A small landing kicks as in the mission, but the eyes never sink below his arms.
        var landing = player.RequireInChildren<CharacterEventKickTrigger>();
        (landing.m_MaxGroundImpact, landing.m_MaxKickDistance, landing.m_MaxKickAngle) = (7f, 0.09f, 3f);

        return player.With(new DrowningMotionGraphWatcher { m_HoldBreathDuration = 8f, m_DamageSpacing = 1f });
    }
}
