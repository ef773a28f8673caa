namespace Vantrel.Shooter;

/// <summary>A lock that is picked by finding the right angle for the pick.</summary>
public interface IPickAngleLockpickPopup
{
    /// <param name="pickRotation">Degrees by which the pick turns in this frame.</param>
    /// <param name="tension">Whether the player tries to turn the lock.</param>
    void ApplyInput(float pickRotation, bool tension);

    void Cancel();
}
