namespace Vantrel.Shooter;

/// <summary>An item that sits in a quick slot and can be taken in hand.</summary>
public interface IQuickSlotItem : ISceneElement
{
    IQuickSlots? slots { get; }
    IWieldable? wieldable { get; }
    Texture? displayImage { get; }

    /// <summary>-1 for the backup item.</summary>
    int quickSlot { get; }

    bool isSelected { get; }
    bool isSelectable { get; }
    bool isDroppable { get; }

    void OnSelect();

    /// <summary>Null when the item is away at once.</summary>
    Waitable? OnDeselect();

    void OnDeselectInstant();

    /// <summary>Puts the item's drop object into the world. The item itself is left to the caller.</summary>
    bool DropItem(Vector3 position, Vector3 forward, Vector3 velocity);
}
