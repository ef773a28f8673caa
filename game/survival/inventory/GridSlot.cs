namespace Vantrel.Survival;

/// <summary>One cell of the main grid, of the loot grid or of an equipment panel.</summary>
public sealed class GridSlot : Component
{
    public bool free = true;

    /// <summary>Unique among all areas: the panels begin at 100, 200 and so on, the loot grid at 9000.</summary>
    public int x, y;

    public UiImage image = null!;
    public EquipmentPanel? equipmentPanel;
    public bool isLoot;

    public bool IsWithin(int left, int top, int width, int height) =>
        x >= left && x < left + width && y >= top && y < top + height;
}
