namespace Vantrel.Survival;

/// <summary>How a level's air looks, and how its water looks from inside.</summary>
public sealed class WaterVolumePostProcessing : Component
{
    public Lighting postProcessVolume = null!;
    public Profile standard, water;

    /// <summary>A fog: its linear colour, and the share of the light that a metre of it swallows.</summary>
    public readonly record struct Profile(Vector3 FogColor, float FogDensity);
}
