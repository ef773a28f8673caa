namespace Vantrel.Survival;

/// <summary>What a body or a container holds. It is given templates, and keeps hidden copies of its own.</summary>
public sealed class LootBox : Component
{
    public const string Tag = "LootBox";

    /// <summary>While the box is searched, only what has found no room in the loot grid.</summary>
    public List<Item> lootBoxItems = [];

    /// <summary>Draws some as the level is built. A load, or the player's return, puts in its place what was left.</summary>
    public bool spawnRandomItems;

    public List<Item> randomItems = [];
    public int randomItemsCount;

    /// <summary>Hides an item below the box, as the last of its list.</summary>
    public void Stow(Item item)
    {
        Object.AddChild(item.Object.Hidden());
        lootBoxItems.Add(item);
    }

    public void Empty()
    {
        lootBoxItems.ForEach(item => item.Object.DestroyNow());
        lootBoxItems.Clear();
    }

    protected override void OnCreated()
    {
        var templates = lootBoxItems;
        lootBoxItems = [];
        templates.ForEach(template => Stow(template.Clone()));

        var draws = spawnRandomItems && randomItems.Count > 0;
        for (var i = 0; draws && i < randomItemsCount; i++)
            Stow(Chance.Pick(randomItems).Clone());
    }
}
