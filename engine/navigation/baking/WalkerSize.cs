namespace Vantrel.Engine;

/// <summary>The one size of walker that ways are found for, and the grid that the ground is measured in. All in metres.</summary>
internal static class WalkerSize
{
    public const float Radius = 0.3f;
    public const float Height = 1.8f;
    public const float StepHeight = 0.35f;
    public const float Cell = 0.1f; // at most half a stair's tread, or stairs vanish

    /// <summary>The height of the ground's normal on the steepest slope, 45 degrees.</summary>
    public const float LeastUprightness = 0.707f;
}
