/*
 * Moves a phase along a repeating curve by the strides covered in each update, and reads the
 * sideways and vertical offsets from it. Advance smooths the character's speed and chooses between
 * Bob, which writes the pose and moves the phases on, and FadeOut, which shrinks the last pose and
 * resets them. Connect must have found the motion controller before Advance runs. Subclasses
 * supply the curve, the sideways range and the fade, and may add a rotation through Rock.
 */
namespace Vantrel.Shooter;

/// <summary>A bob that keeps its own pace, from the character's speed and the length of a stride.</summary>
public abstract class IntervalBob(Curve curve, float horizontalRange) : AdditiveEffect, ITolvSerializableComponent
{
    private const float k_MaxRate = 5f; // strides a second

    private static readonly TolvSerializationKey k_CycleXKey = new("cycleX");
    private static readonly TolvSerializationKey k_CycleYKey = new("cycleY");
    private static readonly TolvSerializationKey k_TimeKey = new("time");
    private static readonly TolvSerializationKey k_FadeKey = new("fade");

    internal float m_HorizontalBobRange = horizontalRange;
    internal float m_VerticalBobRange = 0.005f;
    internal Curve m_BobCurve = curve;
    internal string m_BobIntervalParamKey = "bobInterval";
    internal float m_BobInterval = 3f; // metres, for a graph without that parameter
    internal float m_MinLerpSpeed = 0.5f;
    internal float m_MaxLerpSpeed = 2f;

    private MotionController m_Controller = null!;
    private FloatParameter? m_BobIntervalParameter;
    private float m_CyclePositionX;
    private float m_CyclePositionY;
    private float m_Time; // the length of the curve
    private float m_FadeTime;
    private float m_PreviousSpeed;

    /// <summary>How long, and by which share in each update, the bob dies away when the character stops.</summary>
    protected abstract (float Seconds, float Share) Fade { get; }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_CycleXKey, m_CyclePositionX);
        writer.WriteValue(k_CycleYKey, m_CyclePositionY);
        writer.WriteValue(k_TimeKey, m_Time);
        writer.WriteValue(k_FadeKey, m_FadeTime);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_CycleXKey, ref m_CyclePositionX);
        reader.Read(k_CycleYKey, ref m_CyclePositionY);
        reader.Read(k_TimeKey, ref m_Time);
        reader.Read(k_FadeKey, ref m_FadeTime);
    }

    /// <summary>The rotation for a swing sideways (x) and up (y), each from -1 to 1.</summary>
    protected virtual Quaternion Rock(Vector2 swing) => Quaternion.Identity;

    protected override bool Connect()
    {
        if (GetInParents<MotionController>() is not { } controller)
            return false;
        m_Controller = controller;
        m_BobIntervalParameter = controller.motionGraph?.GetFloatProperty(m_BobIntervalParamKey);
        m_Time = m_BobCurve.Keys[^1].Time;
        return true;
    }

    protected override void Advance(float dt)
    {
        var body = m_Controller.characterController;
        // A parameter in the graph decides alone, on the ground or not; without one, being in the
        // air gives 0. Zero means no bob, and also keeps the division below from running.
        var interval = m_BobIntervalParameter?.value ?? (body.isGrounded ? m_BobInterval : 0f);
        // The smoothed speed is frozen while the interval is 0, so after a landing it goes on from
        // its last value.
        if (interval != 0f)
            m_PreviousSpeed = Follow(m_PreviousSpeed, body.velocity.Length(), dt);

        // At 6 m/s and 3 m a stride this is 2 strides a second, or 0.04 in an update of 0.02 s.
        if (interval != 0f && m_PreviousSpeed >= m_MinLerpSpeed)
            Bob(strides: MathF.Min(m_PreviousSpeed / interval, k_MaxRate) * dt);
        else
            FadeOut(dt);
    }

    private void Bob(float strides)
    {
        // Grows from nothing at the lower speed to full at the upper: with the defaults, 1.25 m/s
        // gives 0.75 / 1.5, a half.
        var weight = Maths.Share(m_PreviousSpeed - m_MinLerpSpeed, m_MaxLerpSpeed - m_MinLerpSpeed);
        var swing = new Vector2(m_BobCurve.Evaluate(m_CyclePositionX), m_BobCurve.Evaluate(m_CyclePositionY)) * weight;
        position = new(swing.X * m_HorizontalBobRange, swing.Y * m_VerticalBobRange, 0f);
        rotation = Rock(swing);

        m_CyclePositionX = Wrapped(m_CyclePositionX + strides);
        // Twice the sideways pace, so the head rises and falls twice for each swing out and back,
        // which draws the eight.
        m_CyclePositionY = Wrapped(m_CyclePositionY + 2f * strides);
        m_FadeTime = 0f;
    }

    /// <summary>
    /// Takes off one curve length, which is enough while a single update adds no more than that. On
    /// a curve of length 2, 2.03 becomes 0.03.
    /// </summary>
    private float Wrapped(float cycle) => cycle > m_Time ? cycle - m_Time : cycle;

    private void FadeOut(float dt)
    {
        m_FadeTime += dt;
        // A fade of 1 s and 0.05 keeps 95% of the pose in each update, then drops the remainder
        // once the second has passed.
        var share = m_FadeTime > Fade.Seconds ? 1f : Fade.Share;
        position *= 1f - share;
        rotation = Quaternion.Lerp(rotation, Quaternion.Identity, share);
        // The next walk starts at the beginning of the curve.
        m_CyclePositionX = m_CyclePositionY = 0f;
    }
}
