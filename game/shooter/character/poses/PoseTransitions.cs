/*
 * Stateless blend curves whose signatures fit the custom interpolations that a pose handler
 * accepts. Most methods turn the progress t into a share with an easing function and hand it to
 * Mix, which blends the two poses by that share. The swings give each axis its own share instead,
 * and RotationSlerp passes t on directly.
 */
using static Vantrel.Shooter.EasingFunctions;

namespace Vantrel.Shooter;

/// <summary>
/// The curves along which a pose <c>a</c> can blend into a pose <c>b</c>. What would overshoot is cut off at the ends.
/// </summary>
public static class PoseTransitions
{
    public static Vector3 PositionLerp(Vector3 a, Vector3 b, float t) => Mix(a, b, t);
    /// <summary>
    /// Unclamped easing is enough here because Mix limits the result. That limit acts on the eased
    /// share and not on t, so t itself should lie between 0 and 1.
    /// </summary>
    public static Vector3 PositionEaseInQuadratic(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInQuadraticUnclamped(t));
    public static Vector3 PositionEaseOutQuadratic(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseOutQuadraticUnclamped(t));
    /// <summary>
    /// PoseHandler falls back to this curve for positions when it is given none.
    /// </summary>
    public static Vector3 PositionEaseInOutQuadratic(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInOutQuadraticUnclamped(t));
    public static Vector3 PositionEaseInCubic(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInCubicUnclamped(t));
    public static Vector3 PositionEaseOutCubic(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseOutCubicUnclamped(t));
    public static Vector3 PositionEaseInOutCubic(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInOutCubicUnclamped(t));
    /// <summary>
    /// A share of -0.1 is treated as 0 and gives a, so the pose waits at its start until the curve
    /// turns positive.
    /// </summary>
    public static Vector3 PositionOvershootIn(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInOvershootUnclamped(t));
    /// <summary>
    /// A share of 1.1 is treated as 1 and gives b, so the pose rests on its target while the curve
    /// is beyond it.
    /// </summary>
    public static Vector3 PositionOvershootOut(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseOutOvershootUnclamped(t));
    public static Vector3 PositionSpringIn(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInSpringUnclamped(t, 0f));
    public static Vector3 PositionSpringOut(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseOutSpringUnclamped(t, 0f));
    public static Vector3 PositionBounceIn(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseInBounceUnclamped(t, 0f));
    public static Vector3 PositionBounceOut(Vector3 a, Vector3 b, float t) => Mix(a, b, EaseOutBounceUnclamped(t, 0f));

    /// <summary>
    /// Each axis has its own share, which bends the path: at t = 0.5 x has gone 0.75 of the way, y
    /// 0.25 and z 0.5. The shares do not pass through Mix, so the clamped easing functions are
    /// used.
    /// </summary>
    public static Vector3 PositionSwingUp(Vector3 a, Vector3 b, float t) =>
        Vector3.Lerp(a, b, new Vector3(EaseOutQuadratic(t), EaseInQuadratic(t), Maths.Clamp01(t)));

    /// <summary>
    /// The mirror of PositionSwingUp: y runs ahead and x lags, while z stays linear.
    /// </summary>
    public static Vector3 PositionSwingAcross(Vector3 a, Vector3 b, float t) =>
        Vector3.Lerp(a, b, new Vector3(EaseInQuadratic(t), EaseOutQuadratic(t), Maths.Clamp01(t)));

    public static Quaternion RotationLerp(Quaternion a, Quaternion b, float t) => Mix(a, b, t);
    /// <summary>
    /// Turns at an even speed along the arc, which a lerp does not do over wide angles.
    /// </summary>
    public static Quaternion RotationSlerp(Quaternion a, Quaternion b, float t) => Quaternion.SlerpClamped(a, b, t);
    public static Quaternion RotationEaseInQuadratic(Quaternion a, Quaternion b, float t) =>
        Mix(a, b, EaseInQuadraticUnclamped(t));
    public static Quaternion RotationEaseOutQuadratic(Quaternion a, Quaternion b, float t) =>
        Mix(a, b, EaseOutQuadraticUnclamped(t));
    /// <summary>
    /// Not identical to PoseHandler's default rotation, which applies its easing to a slerp.
    /// </summary>
    public static Quaternion RotationEaseInOutQuadratic(Quaternion a, Quaternion b, float t) =>
        Mix(a, b, EaseInOutQuadraticUnclamped(t));
    public static Quaternion RotationEaseInCubic(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseInCubicUnclamped(t));
    public static Quaternion RotationEaseOutCubic(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseOutCubicUnclamped(t));
    public static Quaternion RotationEaseInOutCubic(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseInOutCubicUnclamped(t));
    public static Quaternion RotationOvershootIn(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseInOvershootUnclamped(t));
    public static Quaternion RotationOvershootOut(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseOutOvershootUnclamped(t));
    public static Quaternion RotationSpringIn(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseInSpringUnclamped(t, 0f));
    public static Quaternion RotationSpringOut(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseOutSpringUnclamped(t, 0f));
    public static Quaternion RotationBounceIn(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseInBounceUnclamped(t, 0f));
    public static Quaternion RotationBounceOut(Quaternion a, Quaternion b, float t) => Mix(a, b, EaseOutBounceUnclamped(t, 0f));

    /// <summary>
    /// The one place that keeps the eased position curves between a and b; a new curve that
    /// bypasses it must clamp for itself.
    /// </summary>
    private static Vector3 Mix(Vector3 a, Vector3 b, float share) => Vector3.LerpClamped(a, b, share);
    private static Quaternion Mix(Quaternion a, Quaternion b, float share) => Quaternion.LerpClamped(a, b, share);
}
