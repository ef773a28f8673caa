using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>
/// Ranks whatever the player has just found above all that he carries, so that his inventory draws it unless he has switched
/// that off. By slot number the rifle would outrank everything, and most gear has no key.
/// </summary>
internal sealed class NewestFindFirst : Component
{
    protected override void OnCreated()
    {
        var inventory = Require<FpsInventoryBase>();
        inventory.onSlotItemChanged += (slot, item) =>
        {
            if (item != null)
                inventory.m_StartingOrder = [slot];
        };
    }
}
