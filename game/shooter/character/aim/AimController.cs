/*
 * Turns a character's view by the yaw and pitch that other code adds. The Add methods scale each
 * turn and sum it up; OnLate lets a subclass add more, takes the sums through the limits, writes
 * the transforms and clears the sums. There are two set-ups: without an aim yaw transform of its
 * own the view and the body share one transform, and with one the view runs ahead while Steer
 * hands its lead to the body bit by bit. OnCreated must find both the yaw and the pitch transform,
 * or OnLate and the resets do nothing.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Collects a frame's turns and applies them late in it, within the limits that are set. The view turns every frame;
/// the body follows in the physics step. Inside this class a positive pitch looks down.
/// </summary>
[RunOrder(-10)] // the effects on head and weapon see this frame's turn
public partial class AimController : Component, IAimController, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_TurnMultKey = new("turnMult");
    private static readonly TolvSerializationKey k_ConstraintsMultKey = new("constraintsMult");
    private static readonly TolvSerializationKey k_YawConstraintKey = new("yawConstraint");
    private static readonly TolvSerializationKey k_YawLimitKey = new("yawLimit");
    private static readonly TolvSerializationKey k_PitchKey = new("pitch");

    internal Transform? m_YawTransform;
    internal Transform? m_AimYawTransform; // one of its own, below the yaw transform, lets the view turn ahead of the body
    internal float m_SteeringRate = 0.5f;
    internal Transform? m_PitchTransform;

    /// <summary>
    /// The local rotation of AimYaw: the view's lead over the body where LeadsBody is true,
    /// otherwise the yaw of the body's transform itself.
    /// </summary>
    private Quaternion m_YawLocalRotation = Quaternion.Identity;
    /// <summary>
    /// In degrees and already scaled by the multiplier, so a later change of that leaves the
    /// collected turns alone.
    /// </summary>
    private float m_PendingYaw;
    private float m_PendingPitch;
    private float m_TurnRateMultiplier = 1f;

    /// <summary>Without a yaw and a pitch transform the controller does nothing.</summary>
    public bool isValid { get; set; }

    public Quaternion pitchLocalRotation { get; set; } = Quaternion.Identity;
    /// <summary>
    /// Where the view leads, only the part that Steer has passed on counts, not the lead.
    /// </summary>
    public Quaternion yawLocalRotation => LeadsBody ? Yaw.LocalRotation : m_YawLocalRotation;
    public Quaternion rotation { get => Pitch.Rotation; set => Pitch.Rotation = value; }

    public Vector3 heading => Yaw.Forward;
    public Vector3 aimHeading => AimYaw.Forward;
    public Vector3 forward => Pitch.Forward;
    public Vector3 yawUp => Yaw.Up;

    /// <summary>
    /// An X angle of 350 is -10 when signed, which is a pitch of 10 upwards.
    /// </summary>
    public float pitch => -Signed(Pitch.Angles.X);
    public float aimYawDiff => LeadsBody ? m_YawLocalRotation.Angles.Y : 0f;
    public float turnRateMultiplier { get => m_TurnRateMultiplier; set => m_TurnRateMultiplier = Maths.Clamp01(value); }
    public float steeringRate { get => m_SteeringRate; set => m_SteeringRate = Maths.Clamp01(value); }

    /// <summary>
    /// Angles read from a transform can come as 350 for -10; unwrapped, they can be compared with
    /// the limits.
    /// </summary>
    protected float currentPitch { get; set => field = value > 180f ? value - 360f : value; }

    private Transform Yaw => m_YawTransform ?? Transform;
    private Transform AimYaw => m_AimYawTransform ?? Yaw;
    private Transform Pitch => m_PitchTransform ?? Transform;
    private bool LeadsBody => AimYaw != Yaw;

    public void AddYaw(float rotation) => m_PendingYaw += Accepted(rotation);

    public void AddPitch(float rotation) => m_PendingPitch += Accepted(rotation);

    public void AddRotation(float y, float p)
    {
        AddYaw(y);
        AddPitch(p);
    }

    // Looking straight up or down, the other transform's tilt has no meaning, and the input counts as it is.
    public void AddRotationInput(Vector2 input, Transform relativeTo)
    {
        var turned = (relativeTo.LocalRotation * Quaternion.FromAngles(input.Y, input.X, 0f)).Angles;
        // 0 when level, 1 when straight up or down; at a pitch of 30 it is 0.5, and both readings
        // of the input count half.
        var steepness = MathF.Abs(Vector3.Dot(forward, yawUp));
        AddRotation(Maths.LerpClamped(Signed(turned.Y), input.X, steepness),
            Maths.LerpClamped(Signed(turned.X), input.Y, steepness));
    }

    public void ResetYawLocal()
    {
        if (!isValid)
            return;
        // Without a lead this field is the yaw itself, and OnLate would write the old one back. A
        // lead is kept, so the view stays as far ahead of the body as it was.
        if (!LeadsBody)
            m_YawLocalRotation = Quaternion.Identity;
        Yaw.LocalRotation = Quaternion.Identity;
    }

    public void ResetPitchLocal()
    {
        // Level may lie outside the limits: with 10 to 60 the view goes to 10.
        if (isValid)
            ShowPitch(Maths.Clamp(0f, m_PitchLimitMin, m_PitchLimitMax));
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_TurnMultKey, m_TurnRateMultiplier);
        writer.WriteValue(k_ConstraintsMultKey, m_ConstraintsMatchMult);
        // The missing key tells ReadProperties that there was no limit.
        if (m_YawConstrained)
        {
            writer.WriteValue(k_YawConstraintKey, m_YawHeadingConstraint);
            writer.WriteValue(k_YawLimitKey, m_YawLimit);
        }
        writer.WriteValue(k_PitchKey, new Vector3(currentPitch, m_PitchLimitMin, m_PitchLimitMax));
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_TurnMultKey, ref m_TurnRateMultiplier);
        reader.Read(k_ConstraintsMultKey, ref m_ConstraintsMatchMult);
        m_YawConstrained = reader.Read(k_YawConstraintKey, ref m_YawHeadingConstraint);
        if (m_YawConstrained)
        {
            reader.Read(k_YawLimitKey, ref m_YawLimit);
            // Turns collected before loading must not move the loaded view.
            m_PendingYaw = 0f;
        }
        // Packed as the pitch and its two limits, with down positive as in the fields, so no sign
        // changes here.
        if (isValid && reader.TryReadValue(k_PitchKey, out Vector3 saved))
        {
            (m_PitchLimitMin, m_PitchLimitMax, m_PendingPitch) = (saved.Y, saved.Z, 0f);
            ShowPitch(saved.X);
        }
    }

    protected override void OnCreated()
    {
        ResetPitchConstraints();
        // Goes through the setter to work out m_ConstraintsMatchMult, which would otherwise stay 0
        // and never pull the view back.
        constraintsSmoothing = m_ConstraintsDamping;
        isValid = m_YawTransform != null && m_PitchTransform != null;
        if (!isValid)
            return;
        m_YawLocalRotation = Yaw.LocalRotation;
        pitchLocalRotation = Pitch.LocalRotation;
        currentPitch = Pitch.LocalAngles.X;
    }

    protected override void OnLate(float dt)
    {
        if (!isValid)
            return;
        UpdateAimInput();

        // Above 1 the pull of a long frame would carry the view past the limit.
        var pull = Maths.Clamp01(dt * m_ConstraintsMatchMult);
        // Normalized, so that rounding errors do not build up over many frames.
        m_YawLocalRotation = (m_YawLocalRotation * Quaternion.AroundAxis(Vector3.Up, AllowedYaw(m_PendingYaw, pull))).Normalized;
        ShowPitch(AllowedPitch(m_PendingPitch, pull));
        m_PendingYaw = m_PendingPitch = 0f;

        if (LeadsBody && m_SteeringRate > 0.0001f)
            Steer();
        // Comes after Steer, which has just taken the body's share out of this rotation.
        AimYaw.LocalRotation = m_YawLocalRotation;
    }

    /// <summary>The last chance to add turns to this frame.</summary>
    protected virtual void UpdateAimInput() { }

    private static float Signed(float degrees) => Maths.DeltaAngle(0f, degrees);

    /// <summary>
    /// A NaN would spread through the sum into the rotation. Turns that arrive while the component
    /// is off are dropped, not kept for later.
    /// </summary>
    private float Accepted(float turn) => Enabled && float.IsFinite(turn) ? turn * m_TurnRateMultiplier : 0f;

    /// <summary>
    /// Applies no limits; the callers see to that.
    /// </summary>
    private void ShowPitch(float degrees)
    {
        currentPitch = degrees;
        Pitch.LocalRotation = pitchLocalRotation = Quaternion.AroundAxis(Vector3.Right, currentPitch);
    }

    // The body takes a share of the view's lead in each frame, however long that is.
    private void Steer()
    {
        // A rate of 0.5 gives a share of about 0.126; from 0.999 on, the body takes the whole lead
        // at once.
        var share = m_SteeringRate >= 0.999f ? 1f : float.Lerp(0.0025f, 0.25f, m_SteeringRate);
        var turn = Quaternion.Lerp(Quaternion.Identity, m_YawLocalRotation, share);
        Yaw.LocalRotation *= turn;
        // What the body gains the lead loses, so the view keeps its direction: of a lead of 40
        // degrees, a share of 0.126 moves about 5 to the body and leaves 35.
        m_YawLocalRotation *= turn.Inverted;
    }
}
