namespace Vantrel.Survival;

/// <summary>
/// The grid inventory. Each thing in it is a pair: its <see cref="Item"/>, whose object waits hidden below this one, and the
/// <see cref="InventoryItem"/> on the cells. This file has the ways in and out; the others cells, stacks and loot.
/// </summary>
[RunOrder(-5)] // the list of rounds is fresh when a weapon asks
public sealed partial class CvInventory : Component
{
    /// <summary>In all three areas.</summary>
    public readonly List<InventoryItem> inventoryItems = [];

    public List<EquipmentPanel> equipmentPanels = [];

    /// <summary>Whether a new item goes straight into an empty panel that takes it.</summary>
    public bool autoEquipItems = true;

    public bool dragItemOutsideToDrop;

    /// <summary>Dropped items appear in front of it.</summary>
    public SceneObject player = null!;

    public float distanceAwayFromPlayerToDrop = 1f;
    public Transform? levelPoint;
    public InventoryManager? inventoryManager;

    public readonly WiredEvent OnInventoryItemAdd = new(), OnInventoryItemDrop = new(), OnInventoryItemRemove = new();

    /// <summary>Its cells are free meanwhile, so nothing else may come in.</summary>
    public InventoryItem? Dragged { get; internal set; }

    /// <summary>At the first free fit of the main grid, or in its empty panel. With neither it stays where it is.</summary>
    public bool AddItem(Item item)
    {
        if ((CheckFreeSpaceForAllSlots(item.width, item.height) ?? PanelFor(item)?.mainSlot) is { } fit)
            return AddItem(item, fit.x, fit.y);

        Log.Info("Not enough space to pickup item");
        return false;
    }

    /// <summary>With its top left corner on a cell of any area. False when it cannot lie there.</summary>
    public bool AddItem(Item item, int x, int y)
    {
        if (Dragged != null || PlaceFor(item, x, y) is not { } slot)
            return false;

        var element = NewElement(item, slot);
        inventoryItems.Add(element);
        Put(element, slot);
        Object.AddChild(item.Object.Hidden());
        if (PanelFor(item) is { } empty)
            EquipItem(empty, element);
        OnInventoryItemAdd.Raise();
        return true;
    }

    /// <summary>Takes an item from the world, or tells the player that it does not fit.</summary>
    public bool PickUp(Item item)
    {
        if (Dragged != null || PlayerStats.isPlayerDead)
            return false;

        var isTaken = AddItem(item);
        if (isTaken)
            item.onPickupEvent.Raise();
        else
            FadeMessage.Show("No room in the backpack");
        return isTaken;
    }

    /// <summary>Does nothing when the panel does not take the item.</summary>
    public void EquipItem(EquipmentPanel panel, InventoryItem element)
    {
        if (!panel.Takes(element.item))
            return;

        Lift(element);
        Put(element, panel.mainSlot);
    }

    /// <summary>Destroys the item.</summary>
    public void RemoveItem(InventoryItem element)
    {
        RemoveInventoryItem(element);
        element.item.Object.Destroy();
        OnInventoryItemRemove.Raise();
    }

    /// <summary>Destroys only the element. The caller sees to the item.</summary>
    public void RemoveInventoryItem(InventoryItem element)
    {
        if (!inventoryItems.Remove(element))
            return;

        Lift(element);
        element.Object.Hidden().Destroy();
    }

    public void DropItem(InventoryItem element)
    {
        RemoveInventoryItem(element);
        PutIntoWorld(element.item);
        OnInventoryItemDrop.Raise();
    }

    /// <summary>Lets an item fall in front of the player. It lies crosswise, or a long one could reach through a wall.</summary>
    public void PutIntoWorld(Item item)
    {
        var hand = player.Transform;
        item.PutDown(hand.Position + hand.Forward * distanceAwayFromPlayerToDrop,
            hand.Rotation * Quaternion.FromAngles(0f, 90f, 0f));
    }

    /// <summary>Destroys every item, without a word to the panels' listeners.</summary>
    public void Empty()
    {
        foreach (var element in inventoryItems.ToArray())
        {
            RemoveInventoryItem(element);
            element.item.Object.DestroyNow();
        }
        equipmentPanels.ForEach(panel => panel.lastItem = null);
    }

    public bool CheckIfItemExist(string title) => FindByTitle(title) != null;

    internal InventoryItem? FindByTitle(string title)
    {
        foreach (var element in inventoryItems)
        {
            if (element.item.title == title)
                return element;
        }
        return null;
    }

    /// <summary>Makes a cell the element's home. On a panel's cell it is equipped.</summary>
    internal void Put(InventoryItem element, GridSlot slot)
    {
        element.Transform.SetParent(slot.Transform.Parent);
        (element.x, element.y, element.finalPosition) = (slot.x, slot.y, slot.UiRect.AnchoredPosition);
        element.myEquipmentPanel = slot.equipmentPanel;
        slot.equipmentPanel?.equipedItem = element.item;
        MarkSlots(slot.x, slot.y, element.width, element.height, free: false);
    }

    /// <summary>Frees the element's cells and its panel. Every way out of them leads through here.</summary>
    internal void Lift(InventoryItem element)
    {
        MarkSlots(element.x, element.y, element.width, element.height, free: true);
        element.myEquipmentPanel?.equipedItem = null;
        element.myEquipmentPanel = null;
    }

    protected override void OnCreated()
    {
        GetInParents<UiCanvas>()?.Enabled = true;
        if (!SaveData.instance.Exists())
            ClearPreview();
        BuildGrids();
        Transform.MakeLastSibling(); // a dragged element hangs here, and must be drawn over everything
    }

    protected override void OnFirstFrame() => inventoryManager = Scenes.FindFirst<InventoryManager>();

    protected override void OnFrame(float dt)
    {
        CvFPSInventoryExtended.ammoItems.Clear();
        foreach (var element in inventoryItems)
        {
            if (element.item.type == Item.AmmoType)
                CvFPSInventoryExtended.ammoItems.Add(element.item);
        }

        if (!InventoryManager.showInventory)
            CloseLootBox();
    }

    protected override void OnDestroyed() => CvFPSInventoryExtended.ammoItems.Clear();

    private EquipmentPanel? PanelFor(Item item) => autoEquipItems ? equipmentPanels.Find(panel => panel.Takes(item)) : null;

    private InventoryItem NewElement(Item item, GridSlot slot)
    {
        var widget = NewWidget(item.title, slot.Transform.Parent!, slot.UiRect.AnchoredPosition, item.width, item.height);
        var image = widget.Require<UiImage>();
        image.Texture = item.icon;
        widget.With(new UiGroup(), new TooltipPointer { item = item });
        return widget.Add(new InventoryItem
        {
            item = item,
            inventory = this,
            image = image,
            width = item.width,
            height = item.height,
        });
    }
}
