namespace Vantrel.Shooter;

/// <summary>The flash and the sound of firing.</summary>
public interface IMuzzleEffect : IFirearmModule
{
    void Fire();
    void FireContinuous();
    void StopContinuous();
}
