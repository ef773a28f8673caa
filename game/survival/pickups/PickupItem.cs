using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Survival;

public enum InteractionType
{
    raycastFromCamera,
    clickToPickup,
    triggerPickup,
}

/// <summary>Searches the boxes and bodies that the player looks at, or takes the items inside his trigger.</summary>
[RunOrder(-1)] // or the key that has just taken an item would also open the box behind it
public sealed class PickupItem : Component
{
    // A dead soldier's capsule still stands where he fell.
    private static readonly PhysicsFilter s_InReach =
        ((PhysicsFilter)Physics.DefaultLayers).RemoveLayer(PhysicsFilter.LayerIndex.Dead);

    public InteractionType interactionType;
    public Key pickupKey = Key.F;

    /// <summary>The main camera when left out.</summary>
    public Transform? playerCamera;

    public float raycastPickupDistance = 3f;
    public UiText? itemNameTooltip;

    private CvInventory inventory = null!;

    // Triggers report in steps and keys in frames, so a press waits for the next step and counts in that one alone.
    private bool m_PressWaits, m_PressCounts;

    private bool WantsToSearch => InputManager.WentDown(pickupKey) && !InventoryManager.showInventory;

    /// <summary>The first solid along a ray from the player's eyes, other than himself.</summary>
    public static bool Reach(Ray ray, float distance, Transform player, out Hit hit) =>
        Physics.CastRay(ray.Origin, ray.Direction, out hit, distance, s_InReach, TriggerMode.Never, ignore: player.Root);

    public void PickupWithRaycast()
    {
        if (!WantsToSearch || LookedAt() is not { } thing)
            return;

        if ((thing.Tag == "Flesh" ? thing.Get<PlayerHitTarget>()?.lootBox : BoxOn(thing)) is { } box)
            InspectLootBox(box);
    }

    /// <summary>Like <see cref="PickupWithRaycast"/>, for boxes alone and with a hint.</summary>
    public void InspectLootBoxWithRaycast()
    {
        var box = InventoryManager.showInventory ? null : BoxOn(LookedAt());
        itemNameTooltip?.Text = box == null ? "" : "Search";
        if (box != null && WantsToSearch)
            InspectLootBox(box);
    }

    public void InspectLootBox(LootBox box)
    {
        if (FPSController.IsFree)
            inventory.SearchLootBox(box);
    }

    internal static LootBox? BoxOn(SceneObject? thing) => thing?.Tag == LootBox.Tag ? thing.Get<LootBox>() : null;

    protected override void OnFirstFrame()
    {
        playerCamera ??= Camera.Main?.Transform;
        inventory = Scenes.FindFirst<CvInventory>()!;
        itemNameTooltip?.Text = "";
    }

    protected override void OnFrame(float dt)
    {
        if (interactionType == InteractionType.raycastFromCamera)
            PickupWithRaycast();
        m_PressWaits |= interactionType == InteractionType.triggerPickup && InputManager.WentDown(pickupKey);
    }

    protected override void OnStep(float dt) => (m_PressCounts, m_PressWaits) = (m_PressWaits, false);

    protected override void OnTriggerStayed(Collider other)
    {
        if (!m_PressCounts)
            return;

        var item = other.Get<Item>();
        Log.Info(item == null ? "Other item equal null" : "Other item has item component");
        if (item is { Object: { Tag: Item.Tag, IsActiveInScene: true } })
            inventory.PickUp(item);
    }

    private SceneObject? LookedAt() =>
        playerCamera is { } eyes && Reach(new(eyes.Position, eyes.Forward), raycastPickupDistance, Transform, out var hit)
            ? hit.Collider.Object
            : null;
}
