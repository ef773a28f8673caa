/*
 * Each frame one ray from this object's transform decides what is looked at, and the cursor, text
 * and touch button follow from it. A key press takes an item in that same pass, while a touch
 * arrives through the button's event and acts on what the last ray stored. Boxes open from here by
 * touch only.
 */
namespace Vantrel.Survival;

/// <summary>Names the item or the box that the player looks at, and takes the item at his key or touch.</summary>
public sealed class UseObjects : Component
{
    /// <summary>Whether an item is under the cursor.</summary>
    public static bool useState;

    public float distance = 1.5f;

    /// <summary>The item or the box that he looks at.</summary>
    public SceneObject? use;

    public SceneObject useCursor = null!;
    public UiText useText = null!;

    /// <summary>Only on a touch screen.</summary>
    public UiButton? useButton;

    private CvInventory m_Inventory = null!;
    private InputManager input = null!;
    private PickupItem m_Pickup = null!;
    private SoundManager? m_Sounds;

    public void Pickup()
    {
        var isHit = PickupItem.Reach(new(Transform.Position, Transform.Forward), distance, Transform, out var hit);
        use = isHit && hit.Collider.Object is { Tag: Item.Tag or LootBox.Tag } thing ? thing : null;
        useState = use?.Tag == Item.Tag;

        var item = useState ? use!.Get<Item>() : null;
        // A thing tagged as an item but lacking the component still shows the cursor, with an
        // empty text.
        useText.Text = use?.Tag == LootBox.Tag ? "Inspect" : item?.title ?? "";
        useCursor.Active = use != null;
        useButton?.Object.Active = use != null && !InventoryManager.showInventory;

        // PickUp comes last because it acts: it runs only on a key press, and the sound follows
        // only if the item went in.
        if (item != null && !InputManager.useMobileInput && InputManager.WentDown(input.Use) && m_Inventory.PickUp(item))
            m_Sounds?.Pickup();
    }

    protected override void OnFirstFrame()
    {
        m_Inventory = Scenes.FindFirst<CvInventory>()!;
        input = Scenes.FindFirst<InputManager>()!;
        m_Pickup = Scenes.FindFirst<PickupItem>()!;
        m_Sounds = Scenes.FindFirst<SoundManager>();

        useCursor = Transform.Root.RequireChild("UseCursor").Hidden();
        useText = useCursor.RequireChild("Text").Require<UiText>();
        if (!InputManager.useMobileInput)
            return;

        useButton = Transform.Root.RequireChild("UseButton").Hidden().Require<UiButton>();
        useButton.ComesAndGoes = true;
        useButton.Clicked.Add(UseByTouch);
    }

    protected override void OnFrame(float dt) => Pickup();

    /// <summary>
    /// The flag is static, so it would stay true after this component is gone.
    /// </summary>
    protected override void OnDestroyed() => useState = false;

    private void UseByTouch()
    {
        // The thing may have been hidden or destroyed since the ray found it.
        if (use is not { IsActiveInScene: true })
            return;

        if (PickupItem.BoxOn(use) is { } box)
            m_Pickup.InspectLootBox(box);
        else if (use.Get<Item>() is { } item)
            m_Inventory.PickUp(item);
    }
}
