namespace Vantrel.Survival;

/// <summary>What an object in the world is as a thing to carry, such as the rifle that a soldier drops.</summary>
public sealed class Item : Component
{
    /// <summary>The kind: only equal ones stack.</summary>
    public int id;

    /// <summary>Its name, and its key in saves.</summary>
    public string title = "";

    public string description = "";

    /// <summary>The category; "Ammo" marks ammunition.</summary>
    public string type = "";

    public Texture? icon;

    /// <summary>In cells of the inventory's grid.</summary>
    public int width = 1, height = 1;

    public bool stackable;
    public int maxStackSize = 1;
    public int stackSize = 1;

    /// <summary>The rounds in a weapon.</summary>
    public int weaponMagazine;

    public readonly WiredEvent onUseEvent = new();
    public readonly WiredEvent onPickupEvent = new();
}
