namespace Vantrel.Shooter;

/// <summary>The part of a displacement that does not count towards the character's velocity.</summary>
internal enum VelocityCorrection : byte
{
    None,
    Full,
    Vertical,
    Horizontal,
}

/// <summary>A straight piece of a step's move. One that does not slide ends at its first contact.</summary>
internal readonly record struct MoveSegment(Vector3 moveDirection, float moveDistance, bool slide, VelocityCorrection correction);

/// <summary>The pieces that a step has yet to sweep, in a ring. Moves that are tiny or not finite are not taken in.</summary>
internal sealed class MoveBuffer
{
    private const int k_MoveBufferLength = 8;

    private readonly MoveSegment[] m_MoveSegments = new MoveSegment[k_MoveBufferLength];
    private int m_MoveIndex;
    private int m_MoveCount;

    public void Clear() => m_MoveCount = 0;

    /// <summary>A full buffer ignores the move.</summary>
    public void AddMoveLast(Vector3 move, bool slide = true, VelocityCorrection correction = VelocityCorrection.None)
    {
        if (m_MoveCount < k_MoveBufferLength && Segment(move, slide, correction) is { } segment)
            m_MoveSegments[(m_MoveIndex + m_MoveCount++) % k_MoveBufferLength] = segment;
    }

    /// <summary>A full buffer loses its last move instead.</summary>
    public void AddMoveFirst(Vector3 move, bool slide = true, VelocityCorrection correction = VelocityCorrection.None)
    {
        if (Segment(move, slide, correction) is not { } segment)
            return;
        m_MoveIndex = (m_MoveIndex + k_MoveBufferLength - 1) % k_MoveBufferLength;
        m_MoveSegments[m_MoveIndex] = segment;
        m_MoveCount = Math.Min(m_MoveCount + 1, k_MoveBufferLength);
    }

    public bool GetMoveVector(out MoveSegment move)
    {
        move = default;
        if (m_MoveCount == 0)
            return false;
        move = m_MoveSegments[m_MoveIndex];
        m_MoveIndex = (m_MoveIndex + 1) % k_MoveBufferLength;
        m_MoveCount--;
        return true;
    }

    private static MoveSegment? Segment(Vector3 move, bool slide, VelocityCorrection correction)
    {
        var distance = move.Length();
        return float.IsFinite(distance) && distance >= VectorMaths.Tolerance
            ? new(move / distance, distance, slide, correction)
            : null;
    }
}
