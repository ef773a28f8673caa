/*
 * Runs one KickTrack that holds an angle in degrees. Jiggle starts it, and Advance moves it on and
 * turns the angle into a roll, first towards the peak and then back on a spring curve. Saving
 * stores the track only while it is under way.
 */
namespace Vantrel.Shooter;

/// <summary>Twists its pivot about the line of sight and lets it wobble back.</summary>
public class AdditiveJiggle() : AdditiveEffect(bypassPosition: true), ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_RotElapsedKey = new("rotElapsed");
    private static readonly TolvSerializationKey k_RotTargetKey = new("rotTarget");

    internal float m_FullTwistAngle = 5f;
    internal bool m_CanFlip = true; // left or right, by chance
    internal float m_LeadIn = 0.1f;
    internal float m_Duration = 0.5f;

    private KickTrack<float> m_Twist = new();
    private float m_CurrentRotation;

    public void Jiggle(float strength)
    {
        var side = m_CanFlip && Chance.Value() < 0.5f ? -1f : 1f;
        // The twist sets out from the present angle to avoid a jump, but the peak is absolute, so
        // repeated jiggles don't add up.
        m_Twist.Begin(m_CurrentRotation, m_FullTwistAngle * strength * side, m_LeadIn, m_Duration);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // A new track has Elapsed 1 and Duration 0, so it too counts as finished and writes
        // nothing.
        if (m_Twist.Elapsed > m_Twist.Duration)
            return;
        writer.WriteValue(k_RotElapsedKey, m_Twist.Elapsed);
        writer.WriteValue(k_RotTargetKey, m_Twist.Target);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.Read(k_RotElapsedKey, ref m_Twist.Elapsed))
        {
            reader.Read(k_RotTargetKey, ref m_Twist.Target);
            // The duration isn't saved and comes from the setting.
            m_Twist.Duration = m_Duration;
        }
        else
        {
            rotation = Quaternion.Identity;
        }
    }

    /// <summary>
    /// At exactly 0.001 Begin leaves out the lead-in, and the return starts at once from the full
    /// twist.
    /// </summary>
    protected override void Validate() => m_LeadIn = Maths.Clamp(m_LeadIn, 0.001f, 1f);

    protected override void Advance(float dt)
    {
        var share = m_Twist.Advance(dt, m_LeadIn);
        if (m_Twist.IsAtRest)
        {
            rotation = Quaternion.Identity;
            return;
        }

        m_CurrentRotation = m_Twist.LeadsIn
            ? float.Lerp(m_Twist.Start, m_Twist.Target, share)
            : m_Twist.Target * (1f - EasingFunctions.EaseInSpring(share, damping: 0f));
        rotation = Roll(m_CurrentRotation);
    }
}
