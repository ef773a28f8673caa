/*
 * Builds two booths whose teleporters target each other, one in this bay and one by the firing
 * lanes.
 */
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A booth in its bay and one before the firing lanes, each with a button that sends the player to the other.</summary>
internal static class TeleporterStation
{
    public const string Help = """
        A short cut to the firing lanes
        Step in and press
        its button with {Use}
        """;

    public static Bay Bay => Bay.Right(1);

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        Teleporter near = new(), far = new();
        (near.m_Target, far.m_Target) = (far, near);
        // The second booth lies outside this bay, but Build returns objects in the bay's own
        // frame. Its place is therefore converted to local coordinates, and the yaw of -Bay.Yaw
        // cancels the bay's turn.
        var apron = Bay.ToLocal(RangeStation.FiringLine + new Vector3(Bay.Width / 2f, 0f, -6.5f));
        return [Booth("Teleporter A", near, new(0f, 0f, 4f), yaw: 0f), Booth("Teleporter B", far, apron, yaw: -Bay.Yaw)];
    }

    private static SceneObject Booth(string name, Teleporter teleporter, Vector3 at, float yaw)
    {
        var booth = LevelProps.Zone(name, at, Color.Hex(0x19B8B0), teleporter);
        booth.Transform.LocalAngles = Vector3.Up * yaw;
        // The teleporter needs its switch and the switch calls the teleporter, so the link back is
        // filled in once the switch exists.
        booth.AddChild(LevelProps.Switch("Teleporter", "to travel", new(-0.4f, 0f, 1.1f), teleporter.Teleport))
            .Into(out teleporter.m_Interactable);
        return booth;
    }
}
