using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

public partial class Driver
{
    /// <summary>In the yard: takes a weapon of the second lane, switches it to a mode, and stands on that firing line.</summary>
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

    /// <summary>Puts the crosshair on the middle of a thing in the scene, or so many metres above that.</summary>
    public void AimAt(string thing, float above = 0f)
    {
        LookAt(Scenes.FindByName(thing)!.Require<Collider>().Bounds.Center + Vector3.Up * above);
        Run(0.4f);
    }
}
