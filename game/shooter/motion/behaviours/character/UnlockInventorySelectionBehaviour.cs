namespace Vantrel.Shooter;

/// <summary>Lets the character choose again what it holds.</summary>
public sealed class UnlockInventorySelectionBehaviour : EnterExitBehaviour
{
    public UnlockInventorySelectionBehaviour() => m_When = When.OnExit;

    protected override void Apply() => controller.Get<IQuickSlots>()?.UnlockSelection(controller.motionGraph);
}
