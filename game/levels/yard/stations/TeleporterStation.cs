using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Two booths far apart, each with a button that sends the player to the other.</summary>
internal static class TeleporterStation
{
    public static SceneObject Build(Yard yard)
    {
        Teleporter near = new(), far = new();
        (near.m_Target, far.m_Target) = (far, near);
        return new("Teleporters", children:
            [Booth("Teleporter A", near, Vector3.Zero, 0f), Booth("Teleporter B", far, new(0f, 0f, 40f), 90f)]);
    }

    private static SceneObject Booth(string name, Teleporter teleporter, Vector3 at, float yaw)
    {
        var color = Color.Hex(0x19B8B0);
        var booth = YardProps.Zone(name, at, color, teleporter);
        booth.Transform.LocalAngles = Vector3.Up * yaw;
        booth.AddChild(YardProps.Switch("Teleporter", "travel", Vector3.Forward * 1.1f, color, teleporter.Teleport))
            .Into(out teleporter.m_Interactable);
        return booth;
    }
}
