using Vantrel.Shooter;

namespace Vantrel.Workbench;

// Short cuts through the Facility.
public partial class Driver
{
    /// <summary>Hands the player a card or the note, wherever it lies.</summary>
    public void TakeKey(string name) => Scenes.FindByName(name)!.RequireInChildren<KeyRingPickup>().Trigger(Player);

    public void TakePicks() => Scenes.FindByName("Lock picks")!.Require<IPickup>().Trigger(Player);
}
