/*
 * Tries again in each frame until both the list and an inventory exist, then hands over clones, so
 * the templates themselves stay out of the inventory.
 */
namespace Vantrel.Survival;

/// <summary>Gives the player copies of some items, once.</summary>
public sealed class AddItemsOnStart : Component
{
    public List<Item>? items;
    public bool spawned;

    protected override void OnFrame(float dt)
    {
        if (spawned || items == null || Scenes.FindFirst<CvInventory>() is not { } inventory)
            return;

        spawned = true;
        foreach (var template in items)
            inventory.AddItem(template.Clone());
    }
}
