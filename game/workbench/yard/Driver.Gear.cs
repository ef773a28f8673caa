using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>
    /// Picks things up until the player has that many of the item, and turns the wheel until it is in his hands.
    /// </summary>
    public SceneObject Wield(string name, int count = 1)
    {
        IInventoryItem? Carried() => Player.inventory!.GetItems(item => item.Object.Name == name).FirstOrDefault();

        AwaitPlayer();
        for (var missing = count - (Carried()?.quantity ?? 0); missing > 0; missing--)
            Use(name);
        RunUntil(() =>
        {
            Run(0.2f);
            if (Player.quickSlots!.selected == Carried())
                return true;
            InputFeed.TurnWheel(1f);
            return false;
        }, seconds: 1f);
        Run(0.6f);
        return Carried()!.Object;
    }
}
