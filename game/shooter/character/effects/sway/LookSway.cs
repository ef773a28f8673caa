/*
 * Measures how far the view turned since the last update and smooths that into a sway that dies
 * away once the view rests. A derived class calls FollowTurn from its Advance and makes a position
 * or rotation of the result. FollowTurn stores the heading and pitch it has seen, so it must run
 * just once per update: a second call would find no turn.
 */
namespace Vantrel.Shooter;

/// <summary>A weapon's answer to the turning of the view.</summary>
public abstract class LookSway(float horizontal, float vertical, bool bypassPosition)
    : AdditiveEffect(bypassPosition, bypassRotation: true), ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_CurrentStrengthKey = new("currentStr");
    private static readonly TolvSerializationKey k_TargetStrengthKey = new("targetStr");

    internal float m_HorizontalMultiplier = horizontal;
    internal float m_VerticalMultiplier = vertical;
    internal float m_Sensitivity = 0.5f; // 0 to 1
    internal float m_DampingTime = 0.25f;

    private protected Vector3 m_EulerAngles; // the smoothed turn: x to the right, y up
    /// <summary>
    /// The velocity that SmoothDamp keeps for m_EulerAngles between calls.
    /// </summary>
    private protected Vector3 m_AngleDelta;
    /// <summary>
    /// Starts at 0 and is only read, saved and restored here; a derived class has to move it
    /// towards strength, or there is no sway.
    /// </summary>
    private protected float m_CurrentUserStrength;

    private IAimController m_AimController = null!;
    private Vector3 m_PreviousYawForward;
    private float m_PreviousPitch;

    public float strength { get; set; } = 1f;

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_CurrentStrengthKey, m_CurrentUserStrength);
        writer.WriteValue(k_TargetStrengthKey, strength);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_CurrentStrengthKey, ref m_CurrentUserStrength);
        // A property cannot be passed by ref, hence the local.
        if (reader.TryReadValue(k_TargetStrengthKey, out float target))
            strength = target;
    }

    protected override bool Connect()
    {
        if (GetInParents<IAimController>() is not { } aim)
            return false;
        m_AimController = aim;
        // Together with the fresh heading and pitch below, this keeps a turn made while disabled
        // from showing up as one big swing.
        m_EulerAngles = m_AngleDelta = Vector3.Zero;
        (m_PreviousYawForward, m_PreviousPitch) = (aim.heading, aim.pitch);
        return true;
    }

    /// <summary>Takes in the turn since the last update and gives the sway for it, to the right (x) and up (y).</summary>
    protected Vector2 FollowTurn(Vector2 gain, float dt)
    {
        var (heading, pitch) = (m_AimController.heading, m_AimController.pitch);
        var turn = new Vector2(Vector3.SignedAngle(m_PreviousYawForward, heading, m_AimController.yawUp),
            pitch - m_PreviousPitch);
        (m_PreviousYawForward, m_PreviousPitch) = (heading, pitch);

        // Full sway at a level view, a quarter straight up or down; at 60 degrees it is 0.25 +
        // 0.75 * 0.5 = 0.625.
        var levelness = Maths.LerpClamped(0.25f, 1f, Maths.Cos(pitch));
        var target = (turn * gain * levelness).WithZ(0f);
        m_EulerAngles = Vector3.SmoothDamp(m_EulerAngles, target, ref m_AngleDelta, m_DampingTime, float.PositiveInfinity, dt);
        // The logarithm keeps the sign and flattens large turns: 1 becomes 0.69, 10 becomes 2.4
        // and 100 only 4.6, before the multipliers.
        return m_CurrentUserStrength * new Vector2(
            Tamed(m_EulerAngles.X) * m_HorizontalMultiplier, Tamed(m_EulerAngles.Y) * m_VerticalMultiplier);
    }

    // A fast turn must not fling the weapon out of the picture.
    private static float Tamed(float turn) => MathF.CopySign(MathF.Log(MathF.Abs(turn) + 1f), turn);
}
