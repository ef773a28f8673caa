namespace Vantrel.Shooter;

/// <summary>
/// A character's inventory: its items lie under the wieldable root, and those in quick slots are drawn one at a time.
/// This file begins its life and saves it.
/// </summary>
public abstract partial class FpsInventoryBase : Component, IInventory, IQuickSlots, ITolvSerializableComponent
{
    /// <summary>The slot number of the backup item, such as bare hands.</summary>
    public const int BackupSlotNumber = -1;

    /// <summary>The slot number of empty hands, and of an item that has been given no slot yet.</summary>
    public const int NoSlotNumber = -2;

    private static readonly TolvSerializationKey k_BackupKey = new("backup");
    private static readonly TolvSerializationKey k_SelectedKey = new("selected");
    private static readonly TolvSerializationKey k_HolsteredKey = new("holstered");
    private static readonly TolvSerializationKey k_PreLockedKey = new("preLocked");
    private static readonly TolvSerializationKey k_SwitchingKey = new("switching");

    internal Transform? m_WieldableRoot;
    internal float m_WieldableRootScale = 0.5f;
    internal FpsInventoryWieldable? m_BackupItem; // a template
    internal FpsInventoryItemBase?[] m_StartingItems = []; // templates

    private bool m_WasSavedInMidSwitch;

    /// <summary>True once the starting items or the saved ones are in place.</summary>
    public bool initialisedContents { get; set; }

    public TolvSerializedGameObject? wieldableRootTsgo => m_WieldableRoot?.Get<TolvSerializedGameObject>();

    /// <summary>Replaces all items but the backup item; before the first frame, the starting items.</summary>
    public void ApplyLoadout(FpsInventoryLoadout loadout)
    {
        if (!initialisedContents)
        {
            m_StartingItems = loadout.items;
            return;
        }

        SetSelected(null, NoSlotNumber, instant: true);
        foreach (var item in GetItems(item => item != backupSlot))
            Discard(item);
        AddItemsFromPrefabArray(loadout.items);
        SelectStartingSlot();
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteComponentReference(k_BackupKey, backupSlot, tsgo);
        writer.WriteValue(k_HolsteredKey, m_Holstered);
        writer.WriteValue(k_SwitchingKey, m_DeselectWaitable != null);
        if (m_UnlockCoroutine is { IsDone: false }) // a lock has just ended, and the item from before it is on its way back
            writer.WriteValue(k_SelectedKey, m_PreLockedItem);
        else if (selected != null)
            writer.WriteValue(k_SelectedKey, selected.quickSlot);
        if (isSelectionLocked)
            writer.WriteValue(k_PreLockedKey, m_PreLockedItem);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (initialisedContents)
        {
            Log.Error($"Attempting to load inventory contents after it's been initialised: {Object.Name}");
            return;
        }

        ReadContents(reader, tsgo);
        initialisedContents = true;
    }

    /// <summary>The load has already rebuilt the items under the wieldable root. A lock is not restored.</summary>
    protected virtual void ReadContents(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        foreach (var item in m_WieldableRoot?.GetAllInChildren<FpsInventoryItemBase>([], includeInactive: true) ?? [])
            AddItem(item);
        if (reader.TryReadComponentReference(k_BackupKey, out IQuickSlotItem? backup, tsgo))
            backupSlot = backup;

        if (reader.TryReadValue(k_SelectedKey, out int slot) && !SelectSlotInternal(slot) && slot == BackupSlotNumber)
            SetSelected(backupSlot, BackupSlotNumber);
        m_Holstered = ReadSlot(reader, k_HolsteredKey, BackupSlotNumber);
        m_PreLockedItem = ReadSlot(reader, k_PreLockedKey, m_PreLockedItem);
        reader.Read(k_SwitchingKey, ref m_WasSavedInMidSwitch);
    }

    protected override void OnCreated() => m_WieldableRoot?.LocalScale = new Vector3(m_WieldableRootScale);

    protected override void OnEnabled() => ResumeSwitch();

    protected override void OnFirstFrame()
    {
        if (initialisedContents)
        {
            SettleItems();
            if (m_WasSavedInMidSwitch)
                selected?.OnSelect();
            return;
        }

        if (m_BackupItem != null && backupSlot == null)
            backupSlot = AddCopy(m_BackupItem, "Player inventory rejected backup item: ") as IQuickSlotItem;
        AddItemsFromPrefabArray(m_StartingItems);
        SelectStartingSlot();
        initialisedContents = true;
    }

    private void AddItemsFromPrefabArray(FpsInventoryItemBase?[] templates)
    {
        foreach (var template in templates.OfType<FpsInventoryItemBase>())
        {
            if (wieldableRootTsgo != null && template.Get<TolvSerializedGameObject>() == null
                && SceneSaveInfo.currentActiveScene != null)
            {
                Log.Warning("Added wieldable to character inventory which does not have a TolvSerializedGameObject component. "
                    + $"This means it will not work with the Tolvane save system. Wieldable: {template.Object.Name}");
            }
            AddCopy(template, "Player inventory rejected item: ");
        }
    }

    /// <summary>Returns the copy if it is held now. One that was refused, or only topped up a stack, is destroyed.</summary>
    private FpsInventoryItemBase? AddCopy(FpsInventoryItemBase template, string refusal)
    {
        var copy = template.SpawnUnder(m_WieldableRoot ?? Transform);
        var result = AddItem(copy);
        if (result == InventoryAddResult.Full)
            return copy;

        if (result == InventoryAddResult.Rejected)
            Log.Info(refusal + copy.Object.Name);
        copy.Object.Hidden().Destroy();
        return null;
    }

    private int ReadSlot(ITolvDeserializer reader, TolvSerializationKey key, int fallback) =>
        reader.TryReadValue(key, out int slot) && (slot == BackupSlotNumber || IsSlot(slot)) ? slot : fallback;
}
