using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Ladders of 4 m. They stand at the given point of a wall's foot, for a climber who looks along z.</summary>
internal static class Ladders
{
    public const float Height = 4f;

    private static readonly Vector3 s_Size = new(1.06f, Height, 0.15f);

    /// <summary>Its zone reaches above the top edge, but not behind it: whoever has stepped off can come back at once.</summary>
    public static SceneObject Touched(Vector3 at)
    {
        var ladder = Frame("Ladder", at);
        var reach = new BoxCollider { Size = new(0.6f, Height + 1f, 0.1f), IsTrigger = true };
        ladder.AddChild(new("Zone", new Vector3(0f, reach.Size.Y / 2f, 0.3f), components: [reach, new CharacterTriggerZone()])
        {
            Layer = PhysicsFilter.LayerIndex.TriggerZones,
        });
        return ladder.With(
            new ContactLadder { m_RoughCollider = ladder.RequireInChildren<Collider>(), m_Top = Vector3.Up * Height });
    }

    /// <summary>It can be used from the top too.</summary>
    public static SceneObject Used(Vector3 at)
    {
        var ladder = Frame("Used ladder", at);
        var climb = new InteractiveLadder
        {
            m_TooltipName = "Ladder",
            m_TooltipAction = "to climb or let go",
            m_PropertyKey = LevelMotionGraph.UsedLadder,
            m_RoughCollider = ladder.RequireInChildren<Collider>(),
            m_Top = Vector3.Up * Height,
        };
        var size = s_Size + new Vector3(0.1f, 0.5f, 0.1f);
        ladder.Layer = PhysicsFilter.LayerIndex.InteractiveObjects;
        return ladder.With(
            new BoxCollider { Size = size, Center = new(0f, size.Y / 2f, -s_Size.Z / 2f), IsTrigger = true }, climb);
    }

    // A climber's save refers to it.
    private static SceneObject Frame(string name, Vector3 at)
    {
        var rungs = Blocks.Piece("props/ladder-4", Vector3.Zero, solid: s_Size);
        rungs.Require<BoxCollider>().Center += Vector3.Back * s_Size.Z / 2f;
        return new(name, at + Vector3.Back * s_Size.Z, Vector3.Up * 180f, components: [new TolvSerializedGameObject()],
            children: [rungs]);
    }
}
