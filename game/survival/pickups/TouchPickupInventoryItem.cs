namespace Vantrel.Survival;

/// <summary>A widget over the view, through which a click or a tap takes the item that is seen there.</summary>
public sealed class TouchPickupInventoryItem : Component, IPointerTarget
{
    private PickupItem? pickupItem;
    private CvInventory? inventory;

    void IPointerTarget.OnClick(UiPointer pointer)
    {
        if (pickupItem is not { interactionType: InteractionType.clickToPickup } || Camera.Main is not { } camera)
            return;

        var ray = camera.ScreenRay(pointer.Position * Ui.Scale);
        if (PickupItem.Reach(ray, pickupItem.raycastPickupDistance, pickupItem.Transform, out var hit)
            && hit.Collider.Get<Item>() is { } item)
            inventory?.PickUp(item);
    }

    protected override void OnEnabled() =>
        (pickupItem, inventory) = (Scenes.FindFirst<PickupItem>(), Scenes.FindFirst<CvInventory>());
}
