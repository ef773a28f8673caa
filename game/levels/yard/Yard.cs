using Vantrel.Shooter;

namespace Vantrel.Levels;

public enum InventoryKind
{
    QuickSwitch,
    Stacked,
    Swappable,
}

/// <summary>What the stations of the yard ask of the scene while they are built.</summary>
internal sealed class Yard(InventoryKind kind)
{
    private const int k_StackSize = 10;

    /// <summary>What every life starts with, besides what the player's template has.</summary>
    public List<FpsInventoryItemBase> StartingItems { get; } = [];

    /// <summary>All that is copied during play and shall survive a save.</summary>
    public List<TolvSerializedGameObject> Templates { get; } = [];

    public List<PoolInfo> Pools { get; } = [];

    /// <summary>They lie under the on-screen controls.</summary>
    public List<SceneObject> Widgets { get; } = [];

    /// <summary>A template that a load can copy again. It is known by its name.</summary>
    public SceneObject Saved(string name, params Component[] components)
    {
        var saved = new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(name) };
        Templates.Add(saved);
        return new SceneObject(name, components: [saved, .. components]);
    }

    public FpsInventoryBase NewInventory() => kind switch
    {
        InventoryKind.Stacked => new FpsInventoryStacked { m_SlotCount = FpsSwappableCategory.count * k_StackSize },
        InventoryKind.Swappable => new FpsInventorySwappable { m_SlotCount = 4, m_GroupSizes = [2, 1, 1] },
        _ => new FpsInventoryQuickSwitch(),
    };

    /// <summary>The item component that suits the kind of inventory. Stacked, each category has a stack.</summary>
    public QuickSlotItemBase NewSlotItem(FpsSwappableCategory category, int slot) => kind switch
    {
        InventoryKind.Stacked => new FpsInventoryWieldable { m_QuickSlot = category * k_StackSize + slot },
        InventoryKind.Swappable => new FpsInventoryWieldableSwappable { m_Category = category },
        _ => new FpsInventoryWieldable { m_QuickSlot = slot },
    };
}
