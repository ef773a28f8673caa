/*
 * Names the four states of an aim, at rest at the hip or the eye and on the way between them, and
 * the contract by which a firearm starts and stops it.
 */
namespace Vantrel.Shooter;

public enum FirearmAimState
{
    HipFire,
    EnteringAim,
    Aiming,
    ExitingAim,
}

/// <summary>Brings a firearm's sights to the eye.</summary>
public interface IAimer : IFirearmModule
{
    event Action<FpsCrosshair>? onCrosshairChange;
    event Action<IModularFirearm, FirearmAimState>? onAimStateChanged;

    float fovMultiplier { get; }
    float hipAccuracyCap { get; }
    float aimedAccuracyCap { get; }
    bool canAimWhileReloading { get; }
    FpsCrosshair crosshair { get; }
    bool isAiming { get; }
    float aimUpDuration { get; }
    float aimDownDuration { get; }

    void Aim();
    void StopAim();
    void StopAimInstant();
}
