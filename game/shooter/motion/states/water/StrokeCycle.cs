namespace Vantrel.Shooter;

/// <summary>Swimming in strokes: a short pull at full power, then a longer and weaker recovery.</summary>
internal struct StrokeCycle()
{
    private static readonly TolvSerializationKey k_StrokeKey = new("stroke");

    internal float m_StrokeDuration = 0.25f;
    internal float m_RecoveryDuration = 0.75f;
    internal float m_RecoverySpeedMultiplier = 0.5f;
    internal float m_RecoveryAccelerationMultiplier = 0.25f;
    internal float m_SlowInputTimeScale = 0.25f; // how fast the cycle runs at the least effort

    private float m_StrokeTimer; // carries over into the next swim

    /// <summary>Lets a step pass, and gives the speed and the share of the acceleration that hold in it.</summary>
    /// <param name="speed">Of the pull.</param>
    /// <param name="effort">0 to 1.</param>
    /// <param name="steering">Only that starts the first stroke.</param>
    /// <param name="rests">Whether the end of this cycle is the end of the strokes.</param>
    public (float Speed, float Power) Advance(float speed, float effort, bool steering, bool rests)
    {
        if (m_StrokeTimer <= 0f && !steering)
            return (speed, 1f);
        var cycle = m_StrokeDuration + m_RecoveryDuration;
        m_StrokeTimer += Clock.StepTime * Maths.LerpClamped(m_SlowInputTimeScale, 1f, effort);
        if (m_StrokeTimer > cycle)
            m_StrokeTimer = rests ? 0f : m_StrokeTimer - cycle;
        return m_StrokeTimer > m_StrokeDuration || (!steering && m_StrokeTimer == 0f)
            ? (speed * m_RecoverySpeedMultiplier, m_RecoveryAccelerationMultiplier)
            : (speed, 1f);
    }

    public readonly void Write(ITolvSerializer writer) => writer.WriteValue(k_StrokeKey, m_StrokeTimer);

    public void Read(ITolvDeserializer reader) => reader.Read(k_StrokeKey, ref m_StrokeTimer);
}
