/*
 * Moves a wieldable into a sprint pose and lays a swing over it that follows the wielder's steps.
 * Sprint states set or reset the pose through the pose handler and switch this object on or off as
 * an additive effect. UpdateTransform works out the position and rotation of that effect from the
 * step counter, the sprint weight and the speed. The saved flag serves only to undo a pose that
 * was loaded without its sprint.
 */
namespace Vantrel.Shooter;

/// <summary>Lowers a wieldable for the sprint and swings it once to and fro for every two steps.</summary>
public class ProceduralSprintAnimationHandler : BaseSprintAnimationHandler, IAdditiveTransform, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_InSprintPoseKey = new("inSprintPose");

    // The pose, and how far the swing leads away from it.
    internal Vector3 m_SprintOriginPos = new(0.05f, -0.05f, 0.05f);
    internal Vector3 m_SprintOriginRot = new(10f, -30f, 15f);
    internal Vector2 m_SprintOffset = new(0.05f, 0.025f);
    internal Vector3 m_SprintRotation = new(2.5f, 5f, 5f);

    internal float m_RotationDesync = 0.1f; // the share of a swing by which the turn is ahead
    internal float m_FullStrengthSpeed = 10f; // of the turn

    private ICharacterStepTracker? m_StepTracker;
    private IPoseHandler? m_PoseHandler;
    private IAdditiveTransformHandler? m_AdditiveTransformHandler;
    private bool m_InSprintPose;

    public bool bypassPositionMultiplier => true;
    public bool bypassRotationMultiplier => true;
    public Vector3 position { get; private set; }
    public Quaternion rotation { get; private set; } = Quaternion.Identity;

    public void UpdateTransform()
    {
        // Two steps make one full sine: a counter of 0.5 gives 0.25 swings and a shift of 1, a
        // counter of 1.5 gives 0.75 and -1. The height uses the absolute value, so it peaks at
        // every step while the sideways shift changes sides.
        var swings = (m_StepTracker?.stepCounter ?? 0f) / 2f;
        var (shift, turn) = (MathF.Sin(MathF.Tau * swings), MathF.Sin(MathF.Tau * (swings + m_RotationDesync)));
        // Squaring holds the swing back at low weights: a sprint weight of 0.5 gives only 0.25 of
        // it.
        var weight = sprintWeight * sprintWeight;

        position = (m_SprintOffset * new Vector2(shift, MathF.Abs(shift)) * weight).WithZ(0f);
        var fullTurn = Quaternion.FromAngles(m_SprintRotation * new Vector3(turn, MathF.Abs(turn), turn));
        rotation = Quaternion.Lerp(Quaternion.Identity, fullTurn, weight * Maths.Share(sprintSpeed, m_FullStrengthSpeed));
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_InSprintPoseKey, m_InSprintPose);

    /// <summary>The wieldable has loaded the sprint's pose before this, but a sprint itself has to begin anew.</summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // The flag itself is not restored, so the next sprint still counts as a change and sets
        // the pose.
        if (reader.ValueOr(k_InSprintPoseKey, false) && !m_InSprintPose)
            m_PoseHandler?.ResetPose(m_OutTime);
    }

    protected override void OnSprintStateChanged(SprintState state)
    {
        var inPose = state is SprintState.EnteringSprint or SprintState.Sprinting;
        // Comparing with the last pose keeps the change from EnteringSprint to Sprinting from
        // starting the blend again. A sprint that ends without ExitingSprint snaps back in 0
        // seconds.
        if (inPose && !m_InSprintPose)
            m_PoseHandler?.SetPose(m_SprintOriginPos, Quaternion.FromAngles(m_SprintOriginRot), m_InTime);
        else if (!inPose && m_InSprintPose)
            m_PoseHandler?.ResetPose(state == SprintState.ExitingSprint ? m_OutTime : 0f);
        m_InSprintPose = inPose;

        // The effect stays on through ExitingSprint, so the swing is not cut off while the pose
        // blends out.
        if (state == SprintState.NotSprinting)
            m_AdditiveTransformHandler?.RemoveAdditiveEffect(this);
        else
            m_AdditiveTransformHandler?.ApplyAdditiveEffect(this);
    }

    protected override void AttachToWielder(ICharacter wielder)
    {
        base.AttachToWielder(wielder);
        m_StepTracker = wielder.Get<ICharacterStepTracker>();
    }

    protected override void Validate()
    {
        base.Validate();
        m_SprintOriginPos = Vector3.Clamp(m_SprintOriginPos, -Vector3.One, Vector3.One);
        m_SprintOriginRot = Vector3.Clamp(m_SprintOriginRot, new(-90f), new(90f));
        m_SprintOffset = Vector2.Clamp(m_SprintOffset, -Vector2.One, Vector2.One);
        m_SprintRotation = Vector3.Clamp(m_SprintRotation, new(-45f, -45f, -90f), new(45f, 45f, 90f));
        m_FullStrengthSpeed = Maths.Clamp(m_FullStrengthSpeed, 1f, 100f);
    }

    protected override void OnCreated()
    {
        (m_PoseHandler, m_AdditiveTransformHandler) = (Get<IPoseHandler>(), GetInChildren<IAdditiveTransformHandler>());
        // Both handlers are set first, so whatever the base does here already finds them.
        base.OnCreated();
    }
}
