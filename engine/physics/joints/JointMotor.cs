namespace Vantrel.Engine;

/// <summary>What drives a hinge.</summary>
/// <param name="Speed">What it tries to reach: degrees a second.</param>
/// <param name="Strength">The most it can give: newton metres.</param>
public readonly record struct JointMotor(float Speed, float Strength);
