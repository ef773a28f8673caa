namespace Vantrel.Survival;

/// <summary>Asks for the <see cref="Tooltip"/> while the pointer is over an item's element.</summary>
public sealed class TooltipPointer : Component, IPointerTarget
{
    public Item item = null!;

    void IPointerTarget.OnPointerEntered(UiPointer pointer) => (Tooltip.showTooltip, Tooltip.hoveredItem) = (true, item);

    void IPointerTarget.OnPointerLeft(UiPointer pointer) => Tooltip.showTooltip = false;

    // An element that is gone hears no more of the pointer.
    protected override void OnDisabled() => Tooltip.showTooltip &= Tooltip.hoveredItem != item;
}
