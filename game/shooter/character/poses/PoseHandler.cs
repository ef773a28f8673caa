/*
 * Moves a transform from where it is to a target pose over a set time. SetPose only records the
 * two ends, the curves and the speed, and sets the progress to 0; UpdatePose then advances it each
 * frame. MoveTo does all writing to the transform, and a progress of 1 means that the handler is
 * at rest. Saving keeps the ends and the progress, but not the curves, which are delegates.
 */
namespace Vantrel.Shooter;

/// <summary>Blends one transform from pose to pose. Its owner updates it each frame and tells it when it is disabled.</summary>
public sealed class PoseHandler(Transform poseTransform, Vector3 idlePosition, Quaternion idleRotation) : IPoseHandler
{
    private const float k_ShortestBlend = 0.001f;

    private static readonly TolvSerializationKey k_PoseLerpKey = new("poseLerp");
    private static readonly TolvSerializationKey k_SourcePositionKey = new("sourcePos");
    private static readonly TolvSerializationKey k_TargetPositionKey = new("targetPos");
    private static readonly TolvSerializationKey k_SourceRotationKey = new("sourceRot");
    private static readonly TolvSerializationKey k_TargetRotationKey = new("targetRotation");
    private static readonly TolvSerializationKey k_InverseDurationKey = new("invDuration");

    private readonly Transform m_PoseTransform = poseTransform;
    private readonly Vector3 m_IdlePosition = idlePosition;
    private readonly Quaternion m_IdleRotation = idleRotation;

    private Vector3 m_SourcePosition;
    private Vector3 m_TargetPosition;
    private Quaternion m_SourceRotation = Quaternion.Identity;
    private Quaternion m_TargetRotation = Quaternion.Identity;
    private CustomPositionInterpolation? m_CustomPositionInterpolation;
    private CustomRotationInterpolation? m_CustomRotationInterpolation;
    private float m_InverseTransitionDuration = 1f; // 0 snaps
    private float m_PoseLerp = 1f;

    public PoseHandler(Transform poseTransform) : this(poseTransform, Vector3.Zero, Quaternion.Identity)
    {
    }

    public void SetPose(Vector3 position, Quaternion rotation, float duration) =>
        SetPose(position, null, rotation, null, duration);

    /// <summary>
    /// Starts from the transform's present pose, so a call in the middle of a blend turns towards
    /// the new target without a jump.
    /// </summary>
    public void SetPose(
        Vector3 position, CustomPositionInterpolation? posInterp,
        Quaternion rotation, CustomRotationInterpolation? rotInterp, float duration)
    {
        (m_SourcePosition, m_SourceRotation) = (m_PoseTransform.LocalPosition, m_PoseTransform.LocalRotation);
        (m_TargetPosition, m_TargetRotation) = (position, rotation);
        (m_CustomPositionInterpolation, m_CustomRotationInterpolation) = (posInterp, rotInterp);
        // Kept as an inverse so that each frame only multiplies: 0.25 seconds gives 4, and a frame
        // of 0.02 adds 0.08 to the progress. Zero, negative and tiny durations become 0, which
        // avoids dividing by them.
        m_InverseTransitionDuration = duration < k_ShortestBlend ? 0f : 1f / duration;
        m_PoseLerp = 0f;
    }

    public void ResetPose(float duration) => ResetPose(null, null, duration);

    public void ResetPose(CustomPositionInterpolation? posInterp, CustomRotationInterpolation? rotInterp, float duration) =>
        SetPose(m_IdlePosition, posInterp, m_IdleRotation, rotInterp, duration);

    public void ResetInstant()
    {
        // Sets the idle pose as target; the next line applies it at once instead of waiting for
        // UpdatePose.
        ResetPose(0f);
        MoveTo(1f);
    }

    public void UpdatePose()
    {
        // At rest nothing is written. An inverse of 0 would never advance the progress, so it is
        // taken as a jump to the end.
        if (m_PoseLerp < 1f)
            MoveTo(m_InverseTransitionDuration == 0f ? 1f : m_PoseLerp + Clock.FrameTime * m_InverseTransitionDuration);
    }

    /// <summary>
    /// No updates are expected while disabled, so a running blend is finished here rather than left
    /// halfway.
    /// </summary>
    public void OnDisable() => MoveTo(1f);

    public void WriteProperties(ITolvSerializer writer)
    {
        writer.WriteValue(k_TargetPositionKey, m_TargetPosition);
        writer.WriteValue(k_TargetRotationKey, m_TargetRotation);
        // A finished blend needs only its target. The absent progress is read back as 1.
        if (m_PoseLerp >= 1f)
            return;

        writer.WriteValue(k_PoseLerpKey, m_PoseLerp);
        writer.WriteValue(k_SourcePositionKey, m_SourcePosition);
        writer.WriteValue(k_SourceRotationKey, m_SourceRotation);
        writer.WriteValue(k_InverseDurationKey, m_InverseTransitionDuration);
    }

    /// <summary>A blend that was under way goes on along the default curve.</summary>
    public void ReadProperties(ITolvDeserializer reader)
    {
        reader.Read(k_TargetPositionKey, ref m_TargetPosition);
        reader.Read(k_TargetRotationKey, ref m_TargetRotation);
        reader.Read(k_SourcePositionKey, ref m_SourcePosition);
        reader.Read(k_SourceRotationKey, ref m_SourceRotation);
        reader.Read(k_InverseDurationKey, ref m_InverseTransitionDuration);
        reader.TryReadValue(k_PoseLerpKey, out float progress, 1f);
        (m_CustomPositionInterpolation, m_CustomRotationInterpolation) = (null, null);
        // Comes last because it places the transform from the values just read.
        MoveTo(progress);
    }

    private void MoveTo(float progress)
    {
        // Whatever is not below 1 counts as finished, NaN included.
        m_PoseLerp = progress < 1f ? progress : 1f;
        if (m_PoseLerp == 1f)
        {
            // Sets the exact target, so neither rounding nor a custom curve that ends elsewhere
            // can leave the pose off. Custom curves are therefore not called with 1.
            m_PoseTransform.SetLocalPose(m_TargetPosition, m_TargetRotation);
            return;
        }

        // Position and rotation choose their curves independently. A custom curve gets the raw
        // progress and must do its own easing.
        m_PoseTransform.LocalPosition = m_CustomPositionInterpolation?.Invoke(m_SourcePosition, m_TargetPosition, progress)
            ?? PoseTransitions.PositionEaseInOutQuadratic(m_SourcePosition, m_TargetPosition, progress);
        m_PoseTransform.LocalRotation = m_CustomRotationInterpolation?.Invoke(m_SourceRotation, m_TargetRotation, progress)
            ?? Quaternion.Slerp(m_SourceRotation, m_TargetRotation, EasingFunctions.EaseInOutQuadratic(progress));
    }
}
