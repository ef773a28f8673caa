/*
 * Keeps a breath counter that OnFrame advances at a steady pace, and derives the cycle from it on
 * request. Interval and strength can be set from outside and are saved with the counter, so a
 * loaded character goes on in the same phase.
 */
namespace Vantrel.Shooter;

/// <summary>Breathes evenly, whatever the character does.</summary>
public class SimpleBreathHandler : Component, IBreathHandler, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_BreathCounterKey = new("counter");
    private static readonly TolvSerializationKey k_BreathIntervalKey = new("interval");
    private static readonly TolvSerializationKey k_BreathStrengthKey = new("strength");

    internal float m_BreathInterval = 4f; // seconds for one breath
    internal float m_BreathStrength = 0.25f;

    public float breathCounter { get; set; }

    public float breathInterval
    {
        get => m_BreathInterval;
        set => m_BreathInterval = Maths.Clamp(value, 1f, 10f);
    }

    public float breathStrength
    {
        get => m_BreathStrength;
        set => m_BreathStrength = Maths.Clamp01(value);
    }

    /// <summary>
    /// A counter of 0 gives -1, 0.5 gives 0, 1 gives 1, and 2 is back at -1.
    /// </summary>
    public float GetBreathCycle(float offset = 0f, float multiplier = 1f) =>
        IBreathHandler.CycleAt((breathCounter + offset) * multiplier);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_BreathCounterKey, breathCounter);
        writer.WriteValue(k_BreathIntervalKey, breathInterval);
        writer.WriteValue(k_BreathStrengthKey, breathStrength);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // A missing key leaves the present value. Interval and strength go through their setters
        // and so are clamped.
        if (reader.TryReadValue(k_BreathCounterKey, out float counter))
            breathCounter = counter;
        if (reader.TryReadValue(k_BreathIntervalKey, out float interval))
            breathInterval = interval;
        if (reader.TryReadValue(k_BreathStrengthKey, out float strength))
            breathStrength = strength;
    }

    /// <summary>
    /// The lower bound keeps the divisor in OnFrame above zero.
    /// </summary>
    protected override void Validate() => m_BreathInterval = Maths.Clamp(m_BreathInterval, 0.1f, 10f);

    /// <summary>
    /// One breath is 2 counts, up and back: with an interval of 4, a frame of 0.02 s adds 0.01.
    /// </summary>
    protected override void OnFrame(float dt) => breathCounter += 2f * dt / m_BreathInterval;
}
