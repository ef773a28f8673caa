using Vantrel.Shooter;

namespace Vantrel.Workbench;

// Taking things in hand, and firing them.
public partial class Driver
{
    /// <summary>The firearm in the player's hands.</summary>
    public ModularFirearm Firearm =>
        Player.quickSlots?.selected?.Get<ModularFirearm>() ?? throw new InvalidOperationException("The player holds no firearm.");

    /// <summary>
    /// Picks things up until the player has that many of the item, and turns the wheel until it is in his hands.
    /// </summary>
    public SceneObject Wield(string name, int count = 1)
    {
        AwaitPlayer();
        for (var missing = count - (Carried(name)?.quantity ?? 0); missing > 0; missing--)
            Use(name);
        RunUntil(() =>
        {
            Run(0.2f);
            if (Player.quickSlots!.selected == Carried(name))
                return true;
            InputFeed.TurnWheel(1f);
            return false;
        }, seconds: 1f);
        Run(0.6f);
        return Carried(name)!.Object;
    }

    /// <summary>Puts the crosshair on the middle of a thing in the scene, or so many metres above that.</summary>
    public void AimAt(string thing, float above = 0f)
    {
        LookAt(Scenes.FindByName(thing)!.Require<Collider>().Bounds.Center + Vector3.Up * above);
        Run(0.4f);
    }

    /// <summary>One click at a point of a thing, and the time that the gun needs to settle.</summary>
    public void FireAt(Transform thing, Vector3 local = default)
    {
        LookAt(thing.PointToWorld(local));
        Tap(Key.MouseLeft);
        Run(0.3f);
    }

    private IInventoryItem? Carried(string name) =>
        Player.inventory!.GetItems(item => item.Object.Name == name).FirstOrDefault();
}
