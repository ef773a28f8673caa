namespace Vantrel.Survival;

/// <summary>What a body or a container holds. It is given templates, and keeps hidden copies of its own.</summary>
public sealed class LootBox : Component
{
    public List<Item> lootBoxItems = [];

    public bool spawnRandomItems;
    public List<Item> randomItems = [];
    public int randomItemsCount;

    protected override void OnCreated()
    {
        lootBoxItems = lootBoxItems.ConvertAll(Stow);
        for (var i = 0; spawnRandomItems && randomItems.Count > 0 && i < randomItemsCount; i++)
            lootBoxItems.Add(Stow(Chance.Pick(randomItems)));
    }

    private Item Stow(Item template) => Object.AddChild(template.Object.Copy().Hidden()).Require<Item>();
}
