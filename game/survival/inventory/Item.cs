namespace Vantrel.Survival;

/// <summary>What an object in the world is as a thing to carry, such as the rifle that a soldier drops.</summary>
public sealed class Item : Component
{
    /// <summary>Of an object that the player can take.</summary>
    public const string Tag = "Item";

    public const string AmmoType = "Ammo";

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

    /// <summary>A copy of its whole object, as a template.</summary>
    public Item Clone() => Object.Copy().Require<Item>();

    /// <summary>Whether all of another stack fits onto this one.</summary>
    public bool HasRoomFor(Item other) => other.id == id && stackSize + other.stackSize <= maxStackSize;

    /// <summary>Puts it at rest into the current scene. Merely taken from the inventory, it would outlive the level.</summary>
    public void PutDown(Vector3 position, Quaternion rotation)
    {
        Scenes.Add(Object.Hidden()).Transform.SetPose(position, rotation);
        Object.Active = true;
        if (Get<Body>() is { } body)
            body.Velocity = body.AngularVelocity = Vector3.Zero;
    }
}
