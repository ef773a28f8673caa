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

    /// <summary>Gives what to wait for while the item is lowered, or null when it is gone at once.</summary>
    Waitable? OnDeselect();

    void OnDeselectInstant();

    bool DropItem(Vector3 position, Vector3 forward, Vector3 velocity);
}
