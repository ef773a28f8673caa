namespace Vantrel.Survival;

/// <summary>Keeps an object active only while the player is near this one.</summary>
public sealed class DistanceDisable : Component
{
    public SceneObject objToDisable = null!;
    public float distanceToDisable = 50f;

    private Transform? player;

    protected override void OnFirstFrame() => player = Scenes.FindByName("Player")?.Transform;

    protected override void OnFrame(float dt)
    {
        if (player.Exists())
            objToDisable.Active = Vector3.Distance(player.Position, Transform.Position) <= distanceToDisable;
    }
}
