namespace Vantrel.Mission;

/// <summary>Keeps only the objects of the player's own floor active.</summary>
public sealed class FloorObjectManager : Component
{
    public static FloorObjectManager? instance;

    /// <summary>Each with its pivot at the height of its floor.</summary>
    internal Transform?[] sceneObjects = [];

    public IEnumerator<Wait> CheckForHeight(Transform player, float t)
    {
        yield return Wait.Seconds(t);
        if (!player.Exists())
            yield break;
        foreach (var thing in sceneObjects)
        {
            if (thing.Exists())
                thing.Object.Active = MathF.Abs(thing.Position.Y - player.Position.Y) < 1f;
        }
    }

    public void CheckSoon(Transform player) => StartRoutine(CheckForHeight(player, 0f));

    protected override void OnCreated()
    {
        if (!instance.Exists())
            instance = this;
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
