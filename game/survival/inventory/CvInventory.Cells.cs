namespace Vantrel.Survival;

// The cells of the three areas: where they lie, which are free, and their colours.
public sealed partial class CvInventory
{
    /// <summary>Both coordinates of the loot grid's top left cell.</summary>
    public const int LootOrigin = 9000;

    private const int k_PanelSpacing = 100;

    /// <summary>The main grid first, each area column by column.</summary>
    public readonly List<GridSlot> slots = [];

    /// <summary>The template of a cell and of an item's element, anchored and pivoted at the top left.</summary>
    public UiImage cell = null!;

    /// <summary>From one cell to the next, and the gap that is part of that.</summary>
    public int cellSize = 70, padding;

    /// <summary>The main grid's cells across, and down.</summary>
    public int column = 5, row = 4;

    /// <summary>The loot grid's cells across, and down: the other way round.</summary>
    public int lootRow = 4, lootColumn = 4;

    /// <summary>The parent of the loot grid. Without it there is none.</summary>
    public UiRect? lootPanel;

    public Color normalCellColor, hoveredCellColor, blockedCellColor;

    public GridSlot? FindSlotByIndex(int x, int y)
    {
        foreach (var slot in slots)
        {
            if (slot.x == x && slot.y == y)
                return slot;
        }
        return null;
    }

    /// <summary>The cell at the area's top left, if all of the area exists and is free.</summary>
    public GridSlot? CheckFreeSpaceAtSlot(int x, int y, int width, int height) =>
        slots.Count(slot => slot.free && slot.IsWithin(x, y, width, height)) == width * height ? FindSlotByIndex(x, y) : null;

    /// <summary>The first free fit of the main grid. Items are never turned.</summary>
    public GridSlot? CheckFreeSpaceForAllSlots(int width, int height) => FirstFit(width, height, isLoot: false);

    public GridSlot? CheckFreeSpaceForAllSlotsLoot(int width, int height) => FirstFit(width, height, isLoot: true);

    public void MarkSlots(int x, int y, int width, int height, bool free)
    {
        foreach (var slot in slots)
        {
            if (slot.IsWithin(x, y, width, height))
                (slot.free, slot.image.Color) = (free, free ? normalCellColor : hoveredCellColor);
        }
    }

    public void DrawRegularSlotsColors()
    {
        foreach (var slot in slots)
            slot.image.Color = slot.free ? normalCellColor : hoveredCellColor;
    }

    public void DrawColorsForHoveredSlots(int x, int y, int width, int height) =>
        Highlight(x, y, width, height, blockedCellColor);

    public void DrawColorForStackableHoveredSlots(int x, int y, int width, int height) =>
        Highlight(x, y, width, height, hoveredCellColor);

    /// <summary>Shows where the cells will lie, for whoever lays the screen out. They hold nothing.</summary>
    public void DrawPreview()
    {
        ClearPreview();
        LayOutCells((widget, _) => widget.Add(new PreviewCell()));
    }

    /// <summary>In the whole scene. The template is no preview cell, and stays.</summary>
    public void ClearPreview()
    {
        foreach (var preview in Scenes.FindAll<PreviewCell>([], includeInactive: true))
            preview.Object.DestroyNow();
    }

    /// <summary>The cell, if the item may lie with its top left corner on it.</summary>
    internal GridSlot? PlaceFor(Item item, int x, int y) =>
        CheckFreeSpaceAtSlot(x, y, item.width, item.height) is { } slot && slot.equipmentPanel?.Takes(item) != false
            ? slot
            : null;

    private GridSlot? FirstFit(int width, int height, bool isLoot) => slots.Find(slot =>
        slot.isLoot == isLoot && slot.equipmentPanel == null && CheckFreeSpaceAtSlot(slot.x, slot.y, width, height) != null);

    private void Highlight(int x, int y, int width, int height, Color whereTaken)
    {
        foreach (var slot in slots)
        {
            if (slot.IsWithin(x, y, width, height))
                slot.image.Color = slot.free ? hoveredCellColor : whereTaken;
        }
    }

    private void BuildGrids()
    {
        LayOutCells((widget, slot) =>
        {
            // A cell takes the pointer up to the middle of the gaps around it.
            widget.AddChild(Widgets.Group("Reach", Widgets.Inset(-padding / 2f)).With(new PointerBlocker()));
            slots.Add(widget.Add(slot));
        });
        equipmentPanels.ForEach(panel => panel.mainSlot = slots.First(slot => slot.equipmentPanel == panel));
    }

    private void LayOutCells(Action<SceneObject, GridSlot> finish)
    {
        Area(Transform, column, row, origin: 0);
        if (lootPanel != null)
            Area(lootPanel, lootRow, lootColumn, LootOrigin);
        foreach (var (index, panel) in equipmentPanels.Index())
            Area(panel.Transform, panel.width, panel.height, k_PanelSpacing * (index + 1), panel);

        void Area(Transform parent, int across, int down, int origin, EquipmentPanel? panel = null)
        {
            for (var i = 0; i < across; i++)
            {
                for (var j = 0; j < down; j++)
                {
                    var name = panel == null ? $"{i},{j}" : $"{origin + i},{j}{origin}";
                    var widget = NewWidget(name, parent, new(padding + cellSize * i, padding - cellSize * j));
                    var slot = new GridSlot { x = origin + i, y = origin + j, image = widget.Require<UiImage>() };
                    (slot.equipmentPanel, slot.isLoot) = (panel, origin == LootOrigin);
                    slot.image.Color = normalCellColor;
                    finish(widget, slot);
                }
            }
        }
    }

    private SceneObject NewWidget(string name, Transform parent, Vector2 position, int width = 1, int height = 1)
    {
        var widget = cell.Object.Spawn(parent);
        widget.Name = name;
        widget.Transform.LocalScale = new(1f, 1f, 0f);
        widget.UiRect.Size = new(cellSize * width - padding, cellSize * height - padding);
        widget.UiRect.AnchoredPosition = position;
        return widget;
    }

    private sealed class PreviewCell : Component;
}
