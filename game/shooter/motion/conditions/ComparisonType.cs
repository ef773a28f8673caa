namespace Vantrel.Shooter;

/// <summary>How a condition compares what it measures (on the left) with its value (on the right).</summary>
public enum ComparisonType
{
    EqualTo,
    NotEqualTo,
    GreaterThan,
    GreaterOrEqual,
    LessThan,
    LessOrEqual,
}

internal static class ComparisonTypeExtensions
{
    /// <summary>Floats count as equal when they are approximately so.</summary>
    public static bool Holds(this ComparisonType comparison, float measured, float value) => comparison switch
    {
        ComparisonType.EqualTo => Maths.Approximately(measured, value),
        ComparisonType.NotEqualTo => !Maths.Approximately(measured, value),
        ComparisonType.GreaterThan => measured > value,
        ComparisonType.GreaterOrEqual => measured >= value,
        ComparisonType.LessThan => measured < value,
        _ => measured <= value,
    };

    public static bool Holds(this ComparisonType comparison, int measured, int value) =>
        comparison.Holds((float)measured.CompareTo(value), 0f);

    /// <summary>Compares squares, so the sign of the length plays no part.</summary>
    public static bool HoldsForLength(this ComparisonType comparison, Vector3 measured, float length) =>
        comparison.Holds(measured.LengthSquared(), length * length);
}
