/*
 * Moves the offset transform from the pose it has to a new one over a given time. SetOffset
 * records both ends and BlendOffset goes from one to the other, until the progress is 1 and the
 * transform is left alone. BlendOver turns a time into a starting progress and a speed, for the
 * zoom as well as for the offset. A save holds either the resting pose or the whole blend, and
 * ReadOffset tells them apart by the progress key.
 */
namespace Vantrel.Shooter;

public abstract partial class FirstPersonCameraBase
{
    private const float k_InstantSpeed = 100f;

    private static readonly TolvSerializationKey k_OffsetLerpKey = new("offsetLerp");
    private static readonly TolvSerializationKey k_OffsetSpeedKey = new("offsetSpeed");
    private static readonly TolvSerializationKey k_FromPosKey = new("fromPos");
    private static readonly TolvSerializationKey k_FromRotKey = new("fromRot");
    private static readonly TolvSerializationKey k_ToPosKey = new("toPos");
    private static readonly TolvSerializationKey k_ToRotKey = new("toRot");
    private static readonly TolvSerializationKey k_OffsetPosKey = new("offsetPos");
    private static readonly TolvSerializationKey k_OffsetRotKey = new("offsetRot");

    internal Transform? m_OffsetTransform; // none: its own
    internal float m_AimPositionEffectMultiplier = 0.25f;
    internal float m_AimRotationEffectMultiplier = 0.25f;

    private Vector3 m_FromPosition;
    private Quaternion m_FromRotation = Quaternion.Identity;
    private Vector3 m_ToPosition;
    private Quaternion m_ToRotation = Quaternion.Identity;
    private float m_OffsetSpeed = 1f;
    private float m_OffsetLerp = 1f; // 1 at rest

    /// <summary>
    /// Follows the progress of the blend: with a setting of 0.25 it is 1 at the start, 0.625
    /// halfway and 0.25 at the end.
    /// </summary>
    public float currentAimPositionEffectMultiplier => Maths.LerpClamped(1f, m_AimPositionEffectMultiplier, m_OffsetLerp);
    public float currentAimRotationEffectMultiplier => Maths.LerpClamped(1f, m_AimRotationEffectMultiplier, m_OffsetLerp);

    private Transform Offset => m_OffsetTransform ?? Transform;

    /// <summary>Moves the eyes within the head, as aiming down a weapon's sights does.</summary>
    public void SetOffset(Vector3 posOffset, Quaternion rotOffset, float aimTime)
    {
        (m_FromPosition, m_FromRotation) = (Offset.LocalPosition, Offset.LocalRotation);
        (m_ToPosition, m_ToRotation) = (posOffset, rotOffset);
        (m_OffsetLerp, m_OffsetSpeed) = BlendOver(aimTime);
        // The progress is already at 1 and BlendOffset will not run, so the pose is set here.
        if (aimTime <= 0f)
            Offset.SetLocalPose(posOffset, rotOffset);
    }

    public void ResetOffset(float aimTime) => SetOffset(Vector3.Zero, Quaternion.Identity, aimTime);

    /// <summary>
    /// 0.2 seconds gives a progress of 0 and a speed of 5 a second.
    /// </summary>
    private static (float Progress, float Speed) BlendOver(float seconds) =>
        seconds <= 0f ? (1f, k_InstantSpeed) : (0f, 1f / seconds);

    private void BlendOffset(float dt)
    {
        if (m_OffsetLerp >= 1f)
            return;
        // Capped, so a long frame ends on the target and not beyond it.
        m_OffsetLerp = MathF.Min(1f, m_OffsetLerp + dt * m_OffsetSpeed);
        // Blends between the two recorded ends, not from the transform's present pose, which would
        // slow the movement down towards the end.
        Offset.SetLocalPose(
            Vector3.Lerp(m_FromPosition, m_ToPosition, m_OffsetLerp),
            Quaternion.Lerp(m_FromRotation, m_ToRotation, m_OffsetLerp));
    }

    private void WriteOffset(ITolvSerializer writer)
    {
        // At rest the ends no longer matter. Leaving out the progress key is what marks this case
        // for ReadOffset.
        if (m_OffsetLerp >= 1f)
        {
            writer.WriteValue(k_OffsetPosKey, Offset.LocalPosition);
            writer.WriteValue(k_OffsetRotKey, Offset.LocalRotation);
            return;
        }
        writer.WriteValue(k_OffsetLerpKey, m_OffsetLerp);
        writer.WriteValue(k_OffsetSpeedKey, m_OffsetSpeed);
        writer.WriteValue(k_FromPosKey, m_FromPosition);
        writer.WriteValue(k_FromRotKey, m_FromRotation);
        writer.WriteValue(k_ToPosKey, m_ToPosition);
        writer.WriteValue(k_ToRotKey, m_ToRotation);
    }

    private void ReadOffset(ITolvDeserializer reader)
    {
        if (!reader.Read(k_OffsetLerpKey, ref m_OffsetLerp))
        {
            reader.TryReadValue(k_OffsetPosKey, out var position, Offset.LocalPosition);
            // The pose that the transform has now is handed over as the fallback for a missing
            // value.
            reader.TryReadValue(k_OffsetRotKey, out var rotation, Offset.LocalRotation);
            Offset.SetLocalPose(position, rotation);
            return;
        }
        // The transform is not moved here; the next BlendOffset places it from these values.
        reader.Read(k_OffsetSpeedKey, ref m_OffsetSpeed);
        reader.Read(k_FromPosKey, ref m_FromPosition);
        reader.Read(k_FromRotKey, ref m_FromRotation);
        reader.Read(k_ToPosKey, ref m_ToPosition);
        reader.Read(k_ToRotKey, ref m_ToRotation);
    }
}
