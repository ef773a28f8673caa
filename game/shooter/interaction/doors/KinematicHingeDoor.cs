/*
 * Swings a door about one of two hinges, chosen by the sign of its opening. OnOpen picks the side,
 * the base class moves normalisedOpen towards OpenTarget, and each step calls Pose, which sets
 * both hinges.
 */
namespace Vantrel.Shooter;

/// <summary>A door on one hinge for each way that it opens. The hinges stand unrotated while it is closed.</summary>
public sealed class KinematicHingeDoor : SwingingDoor
{
    private static readonly TolvSerializationKey k_ReverseKey = new("reverse");

    internal float m_MaxAngle = 120f;
    internal Curve m_OpenCurve = Curve.Eased(0f, 0f, 1f, 1f);
    internal Transform? m_PositiveRotationTransform;
    internal Transform? m_NegativeRotationTransform; // none: it opens one way only
    internal Transform? m_DirectionTransform; // stands still, and looks to the front side
    internal AnimatedDoorHandle? m_Handle;

    private bool m_Reverse;

    public override bool reversible => true;

    protected override float OpenTarget => m_Reverse ? -1f : 1f;

    /// <summary>
    /// Without a reference everybody is in front, and exactly in its plane counts as behind.
    /// </summary>
    public override bool IsTransformInFrontOfDoor(Transform t) =>
        m_DirectionTransform == null
        || Vector3.Dot(t.Position - m_DirectionTransform.Position, m_DirectionTransform.Forward) > 0f;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ReverseKey, m_Reverse);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Has to come before the base call, which restarts the swing towards OpenTarget: a door
        // saved while opening at -0.5 would otherwise head for 1 instead of -1.
        reader.Read(k_ReverseKey, ref m_Reverse);
        base.ReadProperties(reader, tsgo);
    }

    protected override void Pose(float opening)
    {
        var angle = m_OpenCurve.Evaluate(MathF.Abs(opening)) * m_MaxAngle;
        // Both hinges are set each time, so a door that passes through 0 leaves no turn on the
        // first one.
        m_PositiveRotationTransform?.LocalAngles = Vector3.Up * (opening > 0f ? angle : 0f);
        m_NegativeRotationTransform?.LocalAngles = Vector3.Up * (opening < 0f ? -angle : 0f);
    }

    protected override void OnOpen(bool reverse)
    {
        // A missing hinge overrules the request: no negative one gives false, no positive one
        // gives true for a forward opening.
        m_Reverse = reverse ? m_NegativeRotationTransform != null : m_PositiveRotationTransform == null;
        // Asked before the base call, which sets Opening. A door caught while closing opens again
        // without sound or handle.
        if (state == DoorState.Closed)
        {
            Play(m_AudioOpen);
            m_Handle?.Twist();
        }
        base.OnOpen(reverse);
    }

    protected override void OnClosed() => Play(m_AudioClose);

    protected override void OnTryOpenLocked()
    {
        base.OnTryOpenLocked();
        m_Handle?.Jiggle();
    }
}
