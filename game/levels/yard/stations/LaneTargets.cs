using Vantrel.Shooter;
using static Vantrel.Shooter.FpsSurfaceMaterial;

namespace Vantrel.Levels;

/// <summary>
/// What stands in the second lane, as seen from the middle of its firing line. Each is a root of its own, since a lock takes
/// whatever has its target's root for a part of that.
/// </summary>
internal static class LaneTargets
{
    public const string DummyTag = "AI";

    public static readonly Vector3 ThinWall = new(-4.2f, 0f, 16f), ThickWall = new(-4.6f, 0f, 9f);
    public static readonly Vector3 Boards = new(3.6f, 0f, 5.5f), SteelPlate = new(3.2f, 0f, 10.5f);

    private static readonly Vector3 s_Bounced = new(1.2f, 0f, 20f); // the dummy that the plate sends a round to
    private static readonly Vector3 s_Rail = new(2.7f, 0f, 23f), s_RailLength = Vector3.Right * 2.4f;

    public static IEnumerable<SceneObject> Build() =>
    [
        Dummy("15 m ahead", new(-1.5f, 0f, 15f)),
        Dummy("20 m ahead", s_Bounced),
        Dummy("30 m ahead", new(-0.4f, 0f, 30f)),
        Dummy("Sheltered", ThinWall * 1.125f),
        Dummy("Moving", s_Rail)
            .With(new Body(), new SimpleMovingPlatform { m_OffsetPosition = s_RailLength, m_MovementDuration = 2.5f }),
        Blocks.Trim(s_Rail + s_RailLength / 2f, s_RailLength + new Vector3(0.8f, 0.04f, 0.16f), Paint.Night),
        Named(Slab("Wall 10 cm", ThinWall, new(2.4f, 2.1f, 0.1f), Concrete, Paint.Ivory)),
        Named(Slab("Wall 20 cm", ThickWall, new(2f, 2.1f, 0.2f), Concrete, Paint.Stone)),
        .. Enumerable.Range(0, 3).Select(Board),
        Plate(),
        Signs.Stand("Steel plate", SteelPlate + new Vector3(0.6f, 1.75f, -1.3f), size: 0.16f),
    ];

    private static SceneObject Dummy(string name, Vector3 at)
    {
        var dummy = DummyStation.Dummy(name, at, new BasicDamageHandler());
        dummy.Tag = DummyTag;

        // Only trunk and head are hit, or darts would stick in the air beside the post and locks lie on the belt.
        var figure = dummy.Require<CapsuleCollider>();
        (figure.Center, figure.Height) = (Vector3.Up * 1.27f, 1.1f);
        return dummy;
    }

    // They face the firing line, and each is wider than the one before.
    private static SceneObject Board(int place)
    {
        var at = Boards + Boards.Normalized * 0.5f * place;
        var size = new Vector3(0.9f + 0.15f * place, 1.6f + 0.1f * place, 0.04f);
        var board = Slab($"Board {place + 1}", at, size, Wood, Color.Hex(0xC99A5B), Quaternion.Looking(Boards).Angles.Y);
        return place == 0 ? Named(board, "3 boards\nof 4 cm") : board;
    }

    private static SceneObject Plate()
    {
        var along = SteelPlate.Normalized + (s_Bounced - SteelPlate).Normalized;
        var size = new Vector3(0.04f, 2f, 3f);
        return Slab("Steel plate", SteelPlate, size, MetalSolid, Paint.Steel, Quaternion.Looking(along).Angles.Y);
    }

    private static SceneObject Slab(string name, Vector3 at, Vector3 size, byte surface, Color color, float yaw = 0f)
    {
        var slab = Blocks.Block(at, size, color).With(new SimpleSurface { m_Surface = surface });
        (slab.Name, slab.Transform.LocalAngles) = (name, Vector3.Up * yaw);
        return slab;
    }

    private static SceneObject Named(SceneObject slab, string? text = null)
    {
        var half = slab.Require<BoxCollider>().Size / 2f;
        slab.AddChild(Signs.Plate(text ?? slab.Name, new(0f, half.Y - 0.25f, -half.Z - 0.015f), size: 0.16f));
        return slab;
    }
}
