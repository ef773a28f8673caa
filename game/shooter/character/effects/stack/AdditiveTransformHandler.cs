/*
 * Effects put themselves on the stack, and UpdateTransforms advances them in the order they were
 * added and combines their offsets into one pose. m_UpdateWhen decides which engine callback does
 * this. In the direct modes the same callback shows the result; in the two interpolated modes
 * OnStep only stores it, and OnFrame or OnLate shows a blend of the last two. Show overwrites the
 * target's local position and rotation, so whatever else writes them is lost at the next update.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Rebuilds a pivot's whole local pose from a stack of effects, each applied in the frame that those before it leave.
/// Without effects the pivot rests at its parent's origin, so a rest offset belongs on the parent.
/// </summary>
public class AdditiveTransformHandler : Component, IAdditiveTransformHandler, ITolvSerializableComponent
{
    /// <summary>
    /// Writing and reading share this key, so a value saved under another text would no longer be
    /// found.
    /// </summary>
    private static readonly TolvSerializationKey k_PosMultKey = new("posMult");
    private static readonly TolvSerializationKey k_RotMultKey = new("rotMult");

    internal Transform? m_TargetTransform; // none: its own
    internal Vector3 m_PivotOffset; // what the rotation turns about, in the parent's space
    internal UpdateType m_UpdateWhen = UpdateType.Late;

    /// <summary>
    /// Not saved: effects add themselves again when they are enabled. The order matters, because
    /// each effect's offset is turned by the rotations before it.
    /// </summary>
    [Transient] private readonly List<IAdditiveTransform> m_AdditiveEffects = new(4);
    private float m_SpringPositionMultiplier = 1f;
    private float m_SpringRotationMultiplier = 1f;
    /// <summary>
    /// The older of the last two step results; used only in the interpolated modes.
    /// </summary>
    private (Vector3 Position, Quaternion Rotation) m_LerpFrom;
    private (Vector3 Position, Quaternion Rotation) m_LerpTo;

    public enum UpdateType
    {
        Frame,
        Late,
        Step,

        /// <summary>Combined in each step, shown between the last two results in each frame.</summary>
        FixedAndLerp,
        FixedAndLateLerp,
    }

    public Transform targetTransform => m_TargetTransform ?? Transform;

    public float springPositionMultiplier
    {
        get => m_SpringPositionMultiplier;
        set => m_SpringPositionMultiplier = value;
    }

    public float springRotationMultiplier
    {
        get => m_SpringRotationMultiplier;
        set => m_SpringRotationMultiplier = value;
    }

    public void ApplyAdditiveEffect(IAdditiveTransform? effect)
    {
        if (effect != null && !m_AdditiveEffects.Contains(effect))
            m_AdditiveEffects.Add(effect);
    }

    public void RemoveAdditiveEffect(IAdditiveTransform effect) => m_AdditiveEffects.Remove(effect);

    /// <summary>
    /// Subclasses do not count, so asking for an abstract class or an interface finds nothing and
    /// gives null.
    /// </summary>
    public T? GetAdditiveTransform<T>() where T : class, IAdditiveTransform =>
        (T?)m_AdditiveEffects.Find(static effect => IsExactly<T>(effect));

    public T[] GetAdditiveTransforms<T>() where T : class, IAdditiveTransform =>
        [.. m_AdditiveEffects.Where(IsExactly<T>).Cast<T>()];

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_PosMultKey, m_SpringPositionMultiplier);
        writer.WriteValue(k_RotMultKey, m_SpringRotationMultiplier);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_PosMultKey, ref m_SpringPositionMultiplier);
        reader.Read(k_RotMultKey, ref m_SpringRotationMultiplier);
    }

    /// <summary>
    /// Both ends start at the present pose, so frames before the first step show that pose and not
    /// an empty one with an invalid rotation.
    /// </summary>
    protected override void OnEnabled() => m_LerpFrom = m_LerpTo = (targetTransform.LocalPosition, targetTransform.LocalRotation);

    protected override void OnStep(float dt)
    {
        if (m_UpdateWhen == UpdateType.Step)
            Show(UpdateTransforms());
        else if (m_UpdateWhen is UpdateType.FixedAndLerp or UpdateType.FixedAndLateLerp)
            (m_LerpFrom, m_LerpTo) = (m_LerpTo, UpdateTransforms());
    }

    protected override void OnFrame(float dt) => ShowWhen(UpdateType.Frame, UpdateType.FixedAndLerp);

    protected override void OnLate(float dt) => ShowWhen(UpdateType.Late, UpdateType.FixedAndLateLerp);

    private static bool IsExactly<T>(IAdditiveTransform effect) => effect.GetType() == typeof(T);

    private void ShowWhen(UpdateType combined, UpdateType interpolated)
    {
        if (m_UpdateWhen == combined)
            Show(UpdateTransforms());
        else if (m_UpdateWhen == interpolated)
            Show(Interpolate(Clock.StepFraction));
    }

    private void Show((Vector3 Position, Quaternion Rotation) pose) => targetTransform.SetLocalPose(pose.Position, pose.Rotation);

    private (Vector3, Quaternion) Interpolate(float share) =>
        (Vector3.Lerp(m_LerpFrom.Position, m_LerpTo.Position, share),
            Quaternion.Lerp(m_LerpFrom.Rotation, m_LerpTo.Rotation, share));

    private (Vector3, Quaternion) UpdateTransforms()
    {
        // Starting at the pivot offset, and taking the turned offset away at the end, makes the
        // rotation turn about that point.
        var (position, rotation) = (m_PivotOffset, Quaternion.Identity);
        var scalesPosition = !Maths.Approximately(m_SpringPositionMultiplier, 1f);
        var scalesRotation = !Maths.Approximately(m_SpringRotationMultiplier, 1f);
        // Unlike a foreach, this loop does not throw when an effect changes the list during its
        // own update.
        for (var i = 0; i < m_AdditiveEffects.Count; i++)
        {
            var effect = m_AdditiveEffects[i];
            effect.UpdateTransform();

            // Turned by the effects so far only; the effect's own rotation joins after its
            // position.
            var offset = rotation * effect.position;
            // The multiplier reaches springy effects only: at 0.5 an offset of 0.1 counts as 0.05,
            // while a posture with the bypass keeps its full 0.1.
            position += scalesPosition && !effect.bypassPositionMultiplier ? offset * m_SpringPositionMultiplier : offset;
            rotation *= scalesRotation && !effect.bypassRotationMultiplier
                ? MathExtensions.ScaleRotation(effect.rotation, m_SpringRotationMultiplier)
                : effect.rotation;
        }
        // With an offset of (0, 1, 0) and a half turn about z, the position is (0, 1, 0) - (0, -1,
        // 0) = (0, 2, 0), which leaves the point at height 1 where it was.
        return (position - rotation * m_PivotOffset, rotation);
    }
}
