using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

// The yard's firing lanes.
public partial class Driver
{
    /// <summary>Stands on the firing line with a firearm ready, which he takes from the counter if need be.</summary>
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

    /// <summary>Takes a weapon of the second lane, switches it to a mode, and stands on that firing line.</summary>
    public ModularFirearm InLaneWith(string firearm, string? mode = null)
    {
        Wield(firearm);
        SwitchInLane(mode);
        return Firearm;
    }

    /// <summary>Uses the mode switch until the firearm in hand has the mode, and goes back to the firing line.</summary>
    public void SwitchInLane(string? mode)
    {
        for (var presses = 0; mode != null && Firearm.mode != mode; presses++)
        {
            if (presses == 5)
                throw new ArgumentException($"{Firearm} has no mode {mode}.");

            Use("Mode");
        }

        WalkIn(OrdnanceStation.Name, Vector3.Zero, yaw: 0f, seconds: 0.6f);
    }
}
