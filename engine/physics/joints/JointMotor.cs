namespace Vantrel.Engine;

/// <summary>What drives a hinge or a slider.</summary>
/// <param name="Speed">What it tries to reach: degrees or metres a second.</param>
/// <param name="Strength">The most it can give: newton metres or newtons.</param>
public readonly record struct JointMotor(float Speed, float Strength);
