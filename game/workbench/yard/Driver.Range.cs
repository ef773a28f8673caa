using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>The firearm in the player's hands.</summary>
    public ModularFirearm Firearm =>
        Player.quickSlots?.selected?.Get<ModularFirearm>() ?? throw new InvalidOperationException("The player holds no firearm.");

    /// <summary>In the yard: stands on the firing line with a firearm ready, after taking it from the counter if need be.</summary>
    public ModularFirearm OnRangeWith(string firearm)
    {
        IQuickSlotItem? Carried() =>
            Player.inventory!.GetItems(item => item.Object.Name == firearm).FirstOrDefault() as IQuickSlotItem;

        AwaitPlayer();
        if (Carried() == null)
            Use(firearm);
        Player.quickSlots!.SelectSlot(Carried()!.quickSlot);
        WalkFrom(RangeStation.FiringLine, yaw: 0f, seconds: 0.8f);
        LookAt(RangeStation.FiringLine + RangeStation.Dummies[0] + Vector3.Up * 1.1f);
        Run(0.5f);
        return Firearm;
    }

    /// <summary>One click at a point of a thing, and the time that the gun needs to settle.</summary>
    public void FireAt(Transform thing, Vector3 local = default)
    {
        LookAt(thing.PointToWorld(local));
        Tap(Key.MouseLeft);
        Run(0.3f);
    }
}
