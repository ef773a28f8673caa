/*
 * Builds a violet wall with a trigger before it, and two switches that teleport the player into
 * the sky. GravityZone pulls a character toward the wall while he is in the trigger, and gives him
 * the outside gravity when he leaves.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A wall that becomes the floor of whoever comes near it, and two buttons that let the player fall.</summary>
internal static class GravityStation
{
    public const string Help = """
        On violet, the wall is the floor:
        walk off sideways to come down
        {Use} drops you from the sky
        The deadly fall needs {Use} held
        """;

    /// <summary>
    /// The zone spans x = -4 to 4, y = 0 to 6 and z = 11.25 to 14.25. So it ends at the wall's face
    /// and matches the violet strip on the ground: change the two together. The wall is wider, 11.6
    /// m, so who walks off sideways along it leaves the zone before the wall ends.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Level level) =>
    [
        FixedGeometry.Merge(new("Wall", children:
        [
            Block(new(0f, 0f, 14.5f), new(11.6f, 8f, 0.5f), Paint.Violet),
            Block(new(0f, 5.5f, 12.25f), new(11.6f, 0.3f, 4f), Paint.Ivory), // or he walks over the top, out of the level
            Block(new(0f, 0f, 12.75f), new(8f, 0.01f, 3f), Paint.Violet),
            .. Joints(new(0f, 0f, 14.25f), Vector3.Up * 8f, new(11.6f, 0.03f, 0.01f), Paint.Violet),
            .. Joints(new(0f, 0.01f, 14.25f), Vector3.Back * 3f, new(8f, 0.01f, 0.03f), Paint.Violet),
            .. Joints(new(0f, 5.5f, 14.25f), Vector3.Back * 4f, new(11.6f, 0.01f, 0.03f), Paint.Ivory),
        ])),
        new("Zone", new Vector3(0f, 3f, 12.75f), components:
        [
            new BoxCollider { Size = new(8f, 6f, 3f), IsTrigger = true },
            new GravityZone { m_Gravity = Vector3.Forward * 9.8f },
        ]) { Layer = PhysicsFilter.LayerIndex.TriggerZones },
        DropSwitch("Fall of 12 m", new(1f, 0f, 4f), height: 12f, hold: 0f),
        DropSwitch("Deadly fall of 90 m", new(4f, 0f, 4f), height: 90f, hold: 1f),
    ];

    private static SceneObject DropSwitch(string name, Vector3 at, float height, float hold)
    {
        // A child of the stand, so the height counts from the switch. Its world position is read
        // at the moment of use, when the stand has its final place.
        var sky = new SceneObject("Sky", new Vector3(0f, height, -1.5f));
        var stand = LevelProps.Switch(name, "to fall", at, hold: hold, used: () =>
            Scenes.FindFirst<ITolvCharacterController>()
                ?.Teleport(sky.Transform.Position, Quaternion.Identity, relativeRotation: true));
        stand.AddChild(sky);
        return stand;
    }
}
