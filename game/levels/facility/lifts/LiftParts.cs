using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>
/// What both lifts are made of. Their own axes start on the floor, in the middle of the hall's wall: the hall lies along +z.
/// </summary>
internal static class LiftParts
{
    /// <summary>From the middle of the hall to each lift.</summary>
    public const float Offset = 3f;

    /// <summary>How far each leaf slides.</summary>
    public const float LeafWidth = 0.8f;

    /// <summary>The wall's two faces lie this far from its middle.</summary>
    public const float WallFace = 0.15f;

    /// <summary>The z of the leaves' middle, at which they are flush with the shaft.</summary>
    public const float LeafPlane = 0.045f - WallFace;

    private const float k_CabinFront = -WallFace - 0.01f;
    private const float k_CabinSize = 2.2f;
    private const float k_DoorHeight = 2.3f;

    /// <summary>On the cabin's floor, at the middle of its back wall.</summary>
    public static readonly Vector3 BackWall = Vector3.Forward * (k_CabinFront - k_CabinSize);

    /// <summary>Of a lift on the ground floor: -1 is the western one.</summary>
    public static Vector3 Foot(float side) => new(side * Offset, 0f, Storey.Plan.Min.Y);

    /// <summary>Open to the front, where it keeps a centimetre from the shaft.</summary>
    public static SceneObject Cabin(int layer)
    {
        const float thick = 0.1f, height = 2.4f, side = (k_CabinSize + thick) / 2f, middle = -k_CabinSize / 2f;
        (Vector3 Center, Vector3 Size)[] solids =
        [
            (new(0f, -thick / 2f, middle), new(k_CabinSize, thick, k_CabinSize)),
            (new(0f, height + thick / 2f, middle), new(k_CabinSize, thick, k_CabinSize)),
            (new(-side, height / 2f, middle), new(thick, height, k_CabinSize)),
            (new(side, height / 2f, middle), new(thick, height, k_CabinSize)),
            (new(0f, height / 2f, middle - side), new(k_CabinSize, height, thick)),
        ];
        SceneObject Jamb(float x) => Sheet(new(x, height / 2f, -0.075f), new(0.3f, height, 0.15f), Color.Hex(0xA87A2E));

        var cabin = new SceneObject("Cabin", Vector3.Forward * k_CabinFront,
            components: [.. solids.Select(solid => new BoxCollider { Center = solid.Center, Size = solid.Size })],
            children:
            [
                Look("building/elevator-cabin"),
                Sheet(new(0f, -0.01f, -0.075f), new(k_CabinSize, 0.02f, 0.15f), Paint.Gold), // the model's floor ends short
                Jamb(-0.95f),
                Jamb(0.95f),
                new("Lamp", new Vector3(0f, 2f, middle), components: // as a baked one it spares the building
                    [new PointLight { Color = Paint.Lamp, Intensity = 0.7f, Range = 2.4f, IsBaked = true }]),
            ]);
        cabin.Layer = layer;
        return FacilityDoors.Shadowless(cabin);
    }

    /// <summary>A storey's sill, and the shaft's front from the storey below up to it and round its doorway, all flush.</summary>
    public static SceneObject Landing()
    {
        const float slab = Storey.Height - Mission.FloorPlan.RoomHeight, lining = -WallFace - 0.003f;
        const float above = Storey.Height - k_DoorHeight - 0.04f;
        var sill = new BoxCollider { Size = new(4f, slab, 2f * WallFace), Center = Vector3.Down * slab / 2f };
        var landing = new SceneObject("Landing", components: [sill], children:
        [
            Sheet(new(0f, -0.018f, -0.05f), new(2f * LeafWidth + 0.8f, 0.04f, 0.21f), Paint.Gold),
            Sheet(new(0f, k_DoorHeight + above / 2f, lining), new(2f * LeafWidth, above, 0.004f), Paint.Night),
            .. new[] { -1f, 1f }.SelectMany(side => new[]
            {
                Sheet(new(side, Storey.Height / 2f, lining), new(0.4f, Storey.Height, 0.004f), Paint.Night),
                Sheet(new(side * 1.11f, Storey.Height / 2f, -0.25f), new(0.004f, Storey.Height, 0.2f), Paint.Ivory),
            }),
        ]);
        landing.Layer = PhysicsFilter.LayerIndex.EnvironmentRough;
        return landing;
    }

    /// <summary>One leaf of a landing's door, flush with the shaft. It opens towards its side, -1 or 1.</summary>
    public static SceneObject Leaf(float side)
    {
        var seal = Sheet(new(LeafWidth - 0.005f, k_DoorHeight / 2f, 0f), new(0.015f, k_DoorHeight, 0.03f), Paint.Night);
        var leaf = new SceneObject($"Leaf {side}", new Vector3(side * LeafWidth, 0f, LeafPlane),
            Vector3.Up * (side > 0f ? 180f : 0f), children: [FacilityDoors.Shadowless(Look("building/elevator-door")), seal]);
        return FacilityDoors.Solid(leaf, new(LeafWidth / 2f, k_DoorHeight / 2f, 0f), new(LeafWidth, k_DoorHeight, 0.09f));
    }

    /// <summary>The display above a landing's door.</summary>
    public static SceneObject HallDisplay(string text) => Display(new(0f, 2.74f, WallFace), text);

    public static SceneObject Display(Vector3 at, string text) => Fitting("lift-display", at, text, new(0.7f, 0.2f));

    /// <summary>A model for a wall that faces +z.</summary>
    public static SceneObject Fitting(string model, Vector3 at)
    {
        var look = FacilityDoors.Shadowless(Look("props/" + model));
        look.Transform.LocalPosition = at;
        return look;
    }

    /// <summary>One with a screen of that size.</summary>
    public static SceneObject Fitting(string model, Vector3 at, string text, Vector2 screen)
    {
        var look = Fitting(model, at);
        var words = new WorldText { Text = text, Style = Lettering.Strong(0.75f * screen.Y), Color = Paint.Lamp, Room = screen };
        look.RequireChild("Text").With(words).Transform.LocalAngles = Vector3.Up * 180f;
        return look;
    }

    /// <summary>A sign that is read by somebody who faces the lift.</summary>
    public static SceneObject Notice(string title, string text, Vector3 at, float size = 0.09f) =>
        FacilityDoors.Shadowless(Signs.Notice(title, text, at + Vector3.Forward * 0.03f, yaw: 180f, size));

    private static SceneObject Sheet(Vector3 at, Vector3 size, Color color) =>
        FacilityDoors.Shadowless(new("Sheet", at, components: [new MeshView { Mesh = Shapes.Box(size, color) }]));
}
