namespace Vantrel.Shooter;

/// <summary>How a save object saves its position or its rotation.</summary>
public enum TransformSerialization
{
    LocalSpace,
    WorldSpace,
    Ignore,
}
