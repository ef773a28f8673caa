namespace Vantrel.Survival;

// Dragging and double clicks.
public sealed partial class InventoryItem : IDragTarget
{
    private static readonly Color s_Dragged = Color.White.WithAlpha(0.5f);

    /// <summary>The pointer that drags it.</summary>
    public UiPointer? dragEventData;

    public GridSlot? hoveredSlot;

    public bool drag => dragEventData != null;

    float IDragTarget.DragThreshold => 10f; // or a double click with an unsteady hand would be two drags

    /// <summary>
    /// Its top left cell if it is let go over a cell: it is centred on that, and an even size reaches further right and down.
    /// A panel pulls it in, since a weapon that fills the panel would else be taken over one of its cells only.
    /// </summary>
    public (int X, int Y) CalculateShiftedAxes(GridSlot hovered)
    {
        var (left, top) = (hovered.x - (width - 1) / 2, hovered.y - (height - 1) / 2);
        if (hovered.equipmentPanel is not { mainSlot: var corner } panel)
            return (left, top);

        return (Math.Max(corner.x, Math.Min(left, corner.x + panel.width - width)),
            Math.Max(corner.y, Math.Min(top, corner.y + panel.height - height)));
    }

    /// <summary>Sends it back to where it was, also into its panel.</summary>
    public void CancelDrag()
    {
        StopDragging();
        inventory.Put(this, inventory.FindSlotByIndex(x, y)!);
    }

    void IDragTarget.OnDrag(UiPointer pointer)
    {
        if (inventory.Dragged == null && InventoryManager.showInventory)
            BeginDrag(pointer);
        if (pointer != dragEventData)
            return;

        Input.CursorHidden = true;
        var under = Ui.ObjectAt(pointer.Position);
        if (under?.Get<InventoryItem>() is { } other)
            HoverOver(other);
        else if (under?.GetInParents<GridSlot>() is { } slot)
            HoverOver(slot);
    }

    void IDragTarget.OnDragEnded(UiPointer pointer)
    {
        if (pointer != dragEventData)
            return;

        var under = Ui.ObjectAt(pointer.Position); // while the pointer still passes through this element
        StopDragging();
        if (under == null && inventory.dragItemOutsideToDrop)
        {
            inventory.DropItem(this);
        }
        else if (item.stackable && under?.Get<InventoryItem>() is { } other && other.item.HasRoomFor(item))
        {
            soundManager?.Click();
            inventory.Merge(this, into: other);
        }
        else if (under?.GetInParents<GridSlot>() is { free: true } hovered && CalculateShiftedAxes(hovered) is var (left, top)
            && inventory.PlaceFor(item, left, top) is { } slot)
        {
            inventory.Put(this, slot);
            Log.Info($"Moved {item.title} to {left},{top}");
        }
        else
        {
            CancelDrag();
        }
    }

    void IPointerTarget.OnClick(UiPointer pointer)
    {
        if (IsDoubleClick(pointer))
            UseOrSplit();
    }

    // It uses or splits first, as any double click does, and drops what is left.
    void IPointerTarget.OnRightClick(UiPointer pointer)
    {
        if (!IsDoubleClick(pointer))
            return;

        UseOrSplit();
        if (inventory.inventoryItems.Contains(this))
            inventory.DropItem(this);
    }

    private bool IsDoubleClick(UiPointer pointer) => pointer.ClickCount % 2 == 0 && inventory.Dragged == null;

    private void UseOrSplit()
    {
        Log.Info("Double click on item");
        if (item.Get<ConsumeEvents>() == null)
        {
            inventory.SubstractStack(this);
            return;
        }

        Log.Info("Use item");
        inventory.UseItem(this, closeInventory: false);
    }

    private void BeginDrag(UiPointer pointer)
    {
        inventory.Lift(this);
        (inventory.Dragged, dragEventData, hoveredSlot) = (this, pointer, null);
        Transform.SetParent(inventory.Transform);
        Transform.MakeLastSibling();
        (Require<UiGroup>().TakesPointer, image.Color) = (false, s_Dragged);
    }

    private void StopDragging()
    {
        if (!drag)
            return;

        (inventory.Dragged, dragEventData, Input.CursorHidden) = (null, null, false);
        (Require<UiGroup>().TakesPointer, image.Color) = (true, Color.White);
        inventory.DrawRegularSlotsColors();
    }

    private void HoverOver(InventoryItem other)
    {
        inventory.DrawRegularSlotsColors();
        var sized = x >= other.x && y >= other.y ? this : other;
        if (other.item.id == item.id)
            inventory.DrawColorForStackableHoveredSlots(other.x, other.y, other.width, other.height);
        else
            inventory.DrawColorsForHoveredSlots(other.x, other.y, sized.width, sized.height);
    }

    // A cell lights up at the second move over it.
    private void HoverOver(GridSlot slot)
    {
        if (slot != hoveredSlot)
        {
            hoveredSlot = slot;
            return;
        }

        var (left, top) = CalculateShiftedAxes(slot);
        inventory.DrawRegularSlotsColors();
        inventory.DrawColorsForHoveredSlots(left, top, width, height);
    }
}
