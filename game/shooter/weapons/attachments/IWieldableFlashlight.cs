namespace Vantrel.Shooter;

/// <summary>A light or a laser on something that is held.</summary>
public interface IWieldableFlashlight
{
    bool on { get; set; }

    /// <summary>From 0 to 1.</summary>
    float brightness { get; set; }

    void Toggle();
}
