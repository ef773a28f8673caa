namespace Vantrel.Shooter;

/// <summary>
/// A climber's way: up before the rungs, over the top edge on a quarter circle, and on across the floor behind it.
/// It is measured in metres from the top edge, negative below, for the middle of the capsule's lower end.
/// </summary>
internal readonly struct LadderPath
{
    private readonly float m_Radius;
    private readonly Quaternion m_Rotation;
    private readonly Vector3 m_Offset; // of the climber from the top, in the ladder's axes

    public LadderPath(ILadder ladder, Vector3 feet, float radius)
    {
        (Ladder, m_Radius, m_Rotation) = (ladder, radius, ladder.localTransform.Rotation);
        m_Offset = ToLocal(feet + Vector3.Up * radius - ladder.worldTop);
    }

    public ILadder Ladder { get; }

    public bool IsAboveTop => m_Offset.Y > 0f;

    /// <summary>Degrees round the top edge: 0 before the rungs, 90 straight above them, more on the floor behind.</summary>
    public float Angle => IsAboveTop ? Vector3.Angle(Vector3.Forward, m_Offset with { X = 0f }) : 0f;

    /// <summary>How far the climber has come.</summary>
    public float Distance => IsAboveTop ? MathF.Min(Angle, 90f) * Maths.DegreesToRadians * m_Radius : m_Offset.Y;

    /// <summary>The climber's distance from the middle, to the ladder's right.</summary>
    public float Aside => m_Offset.X;

    public float QuarterCircle => m_Radius * MathF.PI / 2f;

    /// <summary>The way onward where the climber is.</summary>
    public Vector3 ClimbDirection => DirectionAt(MathF.Min(Angle, 90f));

    public Vector3 DirectionAt(float angle) => Quaternion.AroundAxis(Ladder.across, angle) * Ladder.up;

    public Vector3 ToLocal(Vector3 direction) => m_Rotation.Inverted * direction;

    /// <summary>From the climber to a place on the path, in the world's axes.</summary>
    public Vector3 WayTo(float distance, float aside)
    {
        var (sin, cos) = MathF.SinCos(MathF.Min(distance, QuarterCircle) / m_Radius);
        var place = distance <= 0f
            ? new Vector3(aside, distance, m_Radius)
            : new Vector3(aside, m_Radius * sin, distance > QuarterCircle ? QuarterCircle - distance : m_Radius * cos);
        return m_Rotation * (place - m_Offset);
    }
}
