/*
 * Runs two independent KickTracks, one for position and one for rotation. KickPosition and
 * KickRotation start them from the present offset, and Advance moves both on and writes the result
 * to position and rotation. TrackKeys saves and loads either track under its own three keys.
 */
namespace Vantrel.Shooter;

/// <summary>Knocks its pivot aside and lets it spring back. A new kick adds to what is left of the last.</summary>
public class AdditiveKicker : AdditiveEffect, ITolvSerializableComponent
{
    private const float k_ShortestKick = 0.01f;

    private static readonly TrackKeys k_PositionKeys = new("posElapsed", "posDuration", "posTarget");
    private static readonly TrackKeys k_RotationKeys = new("rotElapsed", "rotDuration", "rotTarget");

    /// <summary>
    /// At 0.001 or less there is no lead-in, and the kick begins at its peak.
    /// </summary>
    internal float m_LeadIn; // seconds up to the peak
    internal Curve m_ReturnSpring = Curve.Eased(0f, 1f, 1f, 0f); // what is left of the kick over its return

    private KickTrack<Vector3> m_Position = new();
    private KickTrack<Quaternion> m_Rotation = new();

    public void KickPosition(Vector3 kick, float duration)
    {
        if (duration > k_ShortestKick)
            m_Position.Begin(position, position + kick, m_LeadIn, duration);
        else
            Log.Error("Additive.KickPosition duration too small");
    }

    public void KickRotation(Quaternion kick, float duration)
    {
        if (duration > k_ShortestKick)
            m_Rotation.Begin(rotation, rotation * kick, m_LeadIn, duration);
        else
            Log.Error("Additive.KickRotation duration too small");
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        k_PositionKeys.Write(writer, m_Position);
        k_RotationKeys.Write(writer, m_Rotation);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // No saved track means that the kick was over, so the offset is cleared as well.
        if (!k_PositionKeys.Read(reader, ref m_Position))
            position = Vector3.Zero;
        if (!k_RotationKeys.Read(reader, ref m_Rotation))
            rotation = Quaternion.Identity;
    }

    protected override void Validate() => m_LeadIn = Maths.Clamp(m_LeadIn, 0.001f, 1f);

    protected override void Advance(float dt)
    {
        // This must come before the tests below, since it can end the lead-in. In that frame it
        // returns the share for an elapsed time of 0, so the return begins at the peak.
        var moved = m_Position.Advance(dt, m_LeadIn);
        position = m_Position.IsAtRest ? Vector3.Zero
            : m_Position.LeadsIn ? Vector3.Lerp(m_Position.Start, m_Position.Target, moved)
            : m_Position.Target * m_ReturnSpring.Evaluate(moved);

        var turned = m_Rotation.Advance(dt, m_LeadIn);
        // A rotation can't be scaled like a vector, so the share that is left is blended in from
        // the identity.
        rotation = m_Rotation.IsAtRest ? Quaternion.Identity
            : m_Rotation.LeadsIn ? Quaternion.Lerp(m_Rotation.Start, m_Rotation.Target, turned)
            : Quaternion.Lerp(Quaternion.Identity, m_Rotation.Target, m_ReturnSpring.Evaluate(turned));
    }

    // The lead-in is not saved: a loaded kick is on its way back.
    private readonly record struct TrackKeys(
        TolvSerializationKey Elapsed, TolvSerializationKey Duration, TolvSerializationKey Target)
    {
        public void Write<T>(ITolvSerializer writer, in KickTrack<T> track) where T : unmanaged
        {
            // The three values are written together or not at all, which lets Read judge by the
            // first.
            if (track.Elapsed > track.Duration)
                return;
            writer.WriteValue(Elapsed, track.Elapsed);
            writer.WriteValue(Duration, track.Duration);
            writer.WriteValue(Target, track.Target);
        }

        public bool Read<T>(ITolvDeserializer reader, ref KickTrack<T> track) where T : unmanaged
        {
            // On failure the track stays as it was, and the caller resets the offset.
            if (!reader.Read(Elapsed, ref track.Elapsed))
                return false;
            reader.Read(Duration, ref track.Duration);
            reader.Read(Target, ref track.Target);
            return true;
        }
    }
}
