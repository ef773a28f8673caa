/*
 * Moves the weapon so that its sight point lands on the pose origin with its turn cancelled.
 * OnCreated works the pose out once, from a transform on the weapon or from the two fixed vectors.
 * The inherited transition then calls OnRaising and OnLowering, which hand the pose, the curves
 * for that direction and the time to the firearm's IPoseHandler. The handler does the moving; the
 * inherited m_Lerp only times the arrival.
 */
using static Vantrel.Shooter.PoseTransitions;

namespace Vantrel.Shooter;

/// <summary>The usual aimer: it brings the weapon's sights onto the line of sight.</summary>
public class WeaponMoveAimer() : ZoomingAimer(zoom: 0.75f)
{
    internal Transform? m_AimOffset; // the place on the weapon that comes to the eye; without it the next two count
    internal Vector3 m_AimPosition; // where the weapon goes
    internal Vector3 m_AimRotation; // the turn that it loses
    internal float m_InputMultiplier; // 0: as the view
    internal PositionTransition m_PositionTransition = PositionTransition.EaseIn;
    internal RotationTransition m_RotationTransition = RotationTransition.EaseIn;

    private Vector3 m_PosePosition;
    private Quaternion m_PoseRotation = Quaternion.Identity;

    /// <summary>
    /// The numbers do not match those of RotationTransition: EaseIn is 11 here and 1 there. Convert
    /// between the two by name, not by cast.
    /// </summary>
    public enum PositionTransition
    {
        Lerp, SwingUp, SwingAcross, EaseInOut, Overshoot, OvershootIn, Spring, SpringIn, Bounce, BounceIn, Custom,
        EaseIn, EaseOut,
    }

    public enum RotationTransition
    {
        Lerp, EaseIn, EaseOut, EaseInOut, Overshoot, OvershootIn, Spring, SpringIn, Bounce, BounceIn, Custom,
    }

    protected override float InputMultiplier => m_InputMultiplier;

    private IPoseHandler? Pose => firearm?.Get<IPoseHandler>();

    /// <summary>
    /// These four are used only with the Custom transitions. Unless overridden they are linear, so
    /// Custom then looks like Lerp.
    /// </summary>
    protected virtual Vector3 CustomTransitionRaise(Vector3 from, Vector3 to, float lerp) => PositionLerp(from, to, lerp);
    protected virtual Vector3 CustomTransitionLower(Vector3 from, Vector3 to, float lerp) => PositionLerp(from, to, lerp);
    protected virtual Quaternion CustomTransitionRotateIn(Quaternion from, Quaternion to, float lerp) =>
        RotationLerp(from, to, lerp);
    protected virtual Quaternion CustomTransitionRotateOut(Quaternion from, Quaternion to, float lerp) =>
        RotationLerp(from, to, lerp);

    protected override void OnRaising()
    {
        // Sets the crosshair for the way up, which the pose call does not touch.
        base.OnRaising();
        Pose?.SetPose(m_PosePosition, PositionCurve(up: true), m_PoseRotation, RotationCurve(up: true), m_AimTime);
    }

    /// <summary>
    /// An instant stop passes 0 seconds, so the pose does not trail behind a state that is already
    /// HipFire.
    /// </summary>
    protected override void OnLowering(bool instant) =>
        Pose?.ResetPose(PositionCurve(up: false), RotationCurve(up: false), instant ? 0f : m_AimTime);

    protected override void Validate()
    {
        // Zero marks an unset value and takes over the zoom, 0.75 by default, so that turning
        // slows as much as the view narrows.
        if (m_InputMultiplier == 0f)
            m_InputMultiplier = m_FovMultiplier;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The transform's position is negated because the weapon has to move the opposite way to
        // bring that point to the origin. m_AimPosition is already such a movement and keeps its
        // sign.
        var (position, rotation) = m_AimOffset != null && firearm?.Transform is { } root
            ? (-root.PointToLocal(m_AimOffset.Position), root.Rotation.Inverted * m_AimOffset.Rotation)
            : (m_AimPosition, Quaternion.FromAngles(m_AimRotation));
        // With a as the sight point, the pose turns it to m_PoseRotation * a and adds
        // m_PoseRotation * -a, which leaves zero. A point at (0, 0.1, 0.2) with no turn gives the
        // position (0, -0.1, -0.2). The rotation must be inverted first, since the next line uses
        // it.
        m_PoseRotation = rotation.Inverted;
        m_PosePosition = m_PoseRotation * position;
    }

    /// <summary>
    /// The two swings trade places on the way down. The guarded SpringIn and BounceIn arm has to
    /// stand above the unguarded ones, as the first match wins: SpringIn springs on the way up but
    /// lowers with the overshoot curve. A transition without an arm, such as EaseInOut, gives null.
    /// </summary>
    private CustomPositionInterpolation? PositionCurve(bool up) => m_PositionTransition switch
    {
        PositionTransition.Lerp => PositionLerp,
        PositionTransition.SwingUp => up ? PositionSwingUp : PositionSwingAcross,
        PositionTransition.SwingAcross => up ? PositionSwingAcross : PositionSwingUp,
        PositionTransition.Overshoot or PositionTransition.OvershootIn => PositionOvershootIn,
        PositionTransition.SpringIn or PositionTransition.BounceIn when !up => PositionOvershootIn,
        PositionTransition.Spring or PositionTransition.SpringIn => PositionSpringIn,
        PositionTransition.Bounce or PositionTransition.BounceIn => PositionBounceIn,
        PositionTransition.Custom => up ? CustomTransitionRaise : CustomTransitionLower,
        PositionTransition.EaseIn => PositionEaseInCubic,
        PositionTransition.EaseOut => PositionEaseOutCubic,
        _ => null,
    };

    /// <summary>
    /// Follows the same order as PositionCurve, with the guarded arm first, but EaseInOut has a
    /// curve of its own here.
    /// </summary>
    private CustomRotationInterpolation? RotationCurve(bool up) => m_RotationTransition switch
    {
        RotationTransition.Lerp => RotationLerp,
        RotationTransition.EaseIn => RotationEaseInCubic,
        RotationTransition.EaseOut => RotationEaseOutCubic,
        RotationTransition.EaseInOut => RotationEaseInOutCubic,
        RotationTransition.Overshoot or RotationTransition.OvershootIn => RotationOvershootIn,
        RotationTransition.SpringIn or RotationTransition.BounceIn when !up => RotationOvershootIn,
        RotationTransition.Spring or RotationTransition.SpringIn => RotationSpringIn,
        RotationTransition.Bounce or RotationTransition.BounceIn => RotationBounceIn,
        RotationTransition.Custom => up ? CustomTransitionRotateIn : CustomTransitionRotateOut,
        _ => null,
    };
}
