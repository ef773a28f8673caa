namespace Vantrel.Shooter;

/// <summary>Decides what the character holds, as on a ladder, until a behaviour of the same graph unlocks it.</summary>
public sealed class LockInventorySelectionBehaviour : EnterExitBehaviour
{
    internal LockSelectionTo m_LockSelectionTo;
    internal bool m_Silent = true;
    internal int m_SlotIndex;

    public enum LockSelectionTo { Nothing, BackupItem, SlotIndex }

    protected override void Apply()
    {
        var slots = controller.Get<IQuickSlots>();
        switch (m_LockSelectionTo)
        {
            case LockSelectionTo.Nothing: slots?.LockSelectionToNothing(controller.motionGraph, m_Silent); break;
            case LockSelectionTo.BackupItem: slots?.LockSelectionToBackupItem(controller.motionGraph, m_Silent); break;
            case LockSelectionTo.SlotIndex: slots?.LockSelectionToSlot(m_SlotIndex, controller.motionGraph); break;
        }
    }
}
