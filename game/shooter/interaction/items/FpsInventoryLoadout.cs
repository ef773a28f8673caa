namespace Vantrel.Shooter;

/// <summary>The templates of the items that a character is equipped with.</summary>
public sealed class FpsInventoryLoadout : Asset
{
    private FpsInventoryLoadout(FpsInventoryItemBase?[] templates) => items = templates;

    public FpsInventoryItemBase?[] items { get; }

    public static FpsInventoryLoadout CreateLoadout(params FpsInventoryItemBase?[] items) => new(items);
    public static FpsInventoryLoadout CreateLoadout(List<FpsInventoryItemBase> items) => new([.. items]);
}
