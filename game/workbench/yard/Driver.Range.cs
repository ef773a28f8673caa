using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>In the yard: stands on the firing line with a firearm ready, which he takes from the counter if need be.</summary>
    public ModularFirearm OnRangeWith(string firearm)
    {
        AwaitPlayer();
        if (Carried(firearm) == null)
            Use(firearm);
        Player.quickSlots!.SelectSlot(((IQuickSlotItem)Carried(firearm)!).quickSlot);
        WalkFrom(RangeStation.FiringLine, yaw: 0f, seconds: 0.8f);
        LookAt(RangeStation.FiringLine + RangeStation.Dummies[0] + Vector3.Up * 1.1f);
        Run(0.5f);
        return Firearm;
    }
}
