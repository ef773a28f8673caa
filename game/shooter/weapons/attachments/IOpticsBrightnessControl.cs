namespace Vantrel.Shooter;

/// <summary>A sight whose brightness is set in steps.</summary>
public interface IOpticsBrightnessControl
{
    void SetBrightness(int index);
    void IncrementBrightness(bool looping = false);
    void DecrementBrightness(bool looping = false);
}
