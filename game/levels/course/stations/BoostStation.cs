/*
 * Sets a 4 m ledge behind a pad, and lays over the pad's model a trigger that carries the
 * BoostPad.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A pad that throws the player onto a ledge.</summary>
internal static class BoostStation
{
    public const string Help = """
        Walk over the pad
        and keep {Forward} held
        """;

    /// <summary>
    /// The trigger is 0.2 m high about y = 0.1, so it rests on the ground. It ends at z = 6.3, 1.7
    /// m short of the ledge's face.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(MantleStation.Ledge(x: 1f, height: 4f, Paint.Steel, width: 6f)),
        Blocks.Piece("props/boost-pad", new(1f, 0f, 5.5f)),
        new("Pad", new Vector3(1f, 0.1f, 5.5f), components:
        [
            new BoxCollider { Size = new(1.6f, 0.2f, 1.6f), IsTrigger = true },
            new BoostPad { m_Boost = Vector3.Up * 9.5f },
        ]) { Layer = PhysicsFilter.LayerIndex.TriggerZones },
    ];
}
