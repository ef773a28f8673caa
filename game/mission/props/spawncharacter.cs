namespace Vantrel.Mission.Props;

#pragma warning disable CS8981 // The name is all lower case.

/// <summary>Makes a copy of each of two templates where it stands.</summary>
public sealed class spawncharacter : Component
{
    internal SceneObject player = null!, player2 = null!;

    protected override void OnFirstFrame()
    {
        player2.Spawn(Transform.Position, Transform.Rotation);
        player.Spawn(Transform.Position, Transform.Rotation);
    }
}
