namespace Vantrel.Shooter;

/// <summary>
/// The plain inventory: each weapon has its own slot, and switching goes back to the one that was chosen before.
/// </summary>
public class FpsInventoryQuickSwitch : FpsInventoryBase
{
    internal DuplicateEntryBehaviour m_DuplicateBehaviour = DuplicateEntryBehaviour.Reject;

    protected override DuplicateEntryBehaviourFull duplicateBehaviour => (DuplicateEntryBehaviourFull)m_DuplicateBehaviour;

    // Only asking for a slot by its number counts as choosing it: cycling, locks and found weapons do not.
    private SlotHistory History => field ??= new(GetStartingSlotOrder());

    public override bool SelectSlot(int slot)
    {
        if (!base.SelectSlot(slot))
            return false;
        if (selected != null)
            History.MoveToFrontOfHistory(selected.quickSlot);
        return true;
    }

    public bool QuickSwapSlot()
    {
        for (var place = 1; place < numSlots; place++)
        {
            if (SelectSlot(History[place]))
                return true;
        }
        return false;
    }

    public override void SwitchSelection()
    {
        if (!QuickSwapSlot())
            SelectNextSlot();
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        History.Write(writer);
    }

    protected override void ReadContents(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadContents(reader, tsgo);
        History.Read(reader, IsSlot, anyLength: false);
    }
}
