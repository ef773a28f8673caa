using Vantrel.Shooter;
using static Vantrel.Shooter.FpsSwappableCategory;

namespace Vantrel.Levels;

public enum InventoryKind
{
    QuickSwitch,
    Stacked,
    Swappable,
}

/// <summary>The yard as its stations see it while they are built: a level that comes with three kinds of inventory.</summary>
internal sealed class Yard(InventoryKind kind) : Level(YardScene.Name)
{
    private const int k_StackSize = 10;

    // What each slot is for. Tools count as melee weapons.
    private static readonly int[] s_Slots =
    [
        Firearm, Firearm, Firearm, Firearm, Firearm, Melee, Melee, Firearm, Thrown, Firearm, // these have keys
        Firearm, Firearm, Firearm, Thrown, Thrown, Melee, Melee, Melee, Melee, Melee, Melee,
    ];

    public static FpsInventoryBase NewInventory(InventoryKind kind) => kind switch
    {
        InventoryKind.Stacked => new FpsInventoryStacked { m_SlotCount = count * k_StackSize },
        InventoryKind.Swappable => new FpsInventorySwappable { m_SlotCount = 4, m_GroupSizes = [2, 1, 1] },
        _ => new FpsInventoryQuickSwitch { m_SlotCount = s_Slots.Length },
    };

    /// <summary>The item component that suits the kind of inventory. Stacked, each category has a stack.</summary>
    public QuickSlotItemBase NewSlotItem(int slot) => kind switch
    {
        InventoryKind.Stacked => new FpsInventoryWieldable
        {
            m_QuickSlot = s_Slots[slot] * k_StackSize + s_Slots.AsSpan(0, slot).Count(s_Slots[slot]),
        },
        InventoryKind.Swappable => new FpsInventoryWieldableSwappable { m_Category = s_Slots[slot] },
        _ => new FpsInventoryWieldable { m_QuickSlot = slot },
    };

    protected override SceneObject? Crosshair() => kind == InventoryKind.Swappable ? HudWidgets.RingCrosshair() : null;

    protected override SceneObject Slots() => kind == InventoryKind.Stacked ? HudWidgets.Stacks() : base.Slots();
}
