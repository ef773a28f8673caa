/*
 * Turns a door handle with one routine at a time. Twist and Jiggle go through Begin, which stops
 * the running routine, notes mode and progress, and starts Animate; that carries the progress to 1
 * and takes the angles from a curve. OnEnabled calls Begin with the noted values, so a motion cut
 * short by disabling goes on from there.
 */
namespace Vantrel.Shooter;

/// <summary>A handle that is pressed when its door opens, and rattles when the door is locked.</summary>
public sealed class AnimatedDoorHandle : Component, ITolvSerializableComponent
{
    private const float k_LongestDuration = 5f;

    private static readonly TolvSerializationKey k_ProgressKey = new("progress");
    private static readonly TolvSerializationKey k_ModeKey = new("mode");

    internal Vector3 m_TwistAngle;
    internal float m_TwistDuration = 1f;
    internal Curve m_TwistCurve = Curve.Eased(0f, 1f, 1f, 0f);
    internal Vector3 m_JiggleAngle;
    internal float m_JiggleDuration = 1f;
    internal Curve m_JiggleCurve = Curve.Eased(0f, 1f, 1f, 0f);

    private Mode m_Mode;
    private float m_Lerp;

    public enum Mode
    {
        Idle,
        Twist,
        Jiggle,
    }

    public void Twist() => Begin(Mode.Twist, 0f);

    public void Jiggle() => Begin(m_JiggleDuration > 0f ? Mode.Jiggle : Mode.Idle, 0f);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // An idle handle writes nothing, so a load that finds no mode leaves the handle as it is.
        if (m_Mode == Mode.Idle)
            return;
        writer.WriteValue(k_ModeKey, m_Mode);
        writer.WriteValue(k_ProgressKey, m_Lerp);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // A number that is no Mode is turned away, and the progress is brought into 0 to 1 before
        // Begin.
        if (reader.TryReadValue(k_ModeKey, out Mode mode) && Enum.IsDefined(mode)
            && reader.TryReadValue(k_ProgressKey, out float progress))
            Begin(mode, Maths.Clamp01(progress));
    }

    protected override void Validate()
    {
        m_TwistDuration = Maths.Clamp(m_TwistDuration, 0f, k_LongestDuration);
        m_JiggleDuration = Maths.Clamp(m_JiggleDuration, 0f, k_LongestDuration);
    }

    protected override void OnEnabled() => Begin(m_Mode, m_Lerp);

    private void Begin(Mode mode, float progress)
    {
        StopRoutines();
        (m_Mode, m_Lerp) = (mode, progress);
        // On an inactive object the motion is only noted; OnEnabled starts it later.
        if (mode == Mode.Idle || !Object.IsActiveInScene)
            return;
        StartRoutine(mode == Mode.Jiggle
            ? Animate(m_JiggleAngle, m_JiggleCurve, m_JiggleDuration)
            : Animate(m_TwistAngle, m_TwistCurve, m_TwistDuration));
    }

    private IEnumerator<Wait> Animate(Vector3 angles, Curve weight, float seconds)
    {
        while (m_Lerp < 1f)
        {
            yield return Wait.NextFrame;
            m_Lerp = Clock.Approach(m_Lerp, 1f, seconds);
            // The angles are set outright, not added to a rest pose, so a weight of 0 means
            // unrotated.
            Transform.LocalAngles = angles * weight.Evaluate(m_Lerp);
        }
        m_Mode = Mode.Idle;
    }
}
