namespace Vantrel.Shooter;

/// <summary>A pool that a scene asks for: how many copies of which prototype.</summary>
public readonly record struct PoolInfo(PooledObject? prototype, int count);
