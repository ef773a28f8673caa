/*
 * Subscribes to the impact events of the MotionController above it and turns them into kicks of
 * m_Kicker. Each handler picks a direction and an axis in the character's local space, Strength
 * rates the impulse between two limits, and Kick scales the distance and angle by it.
 */
namespace Vantrel.Shooter;

/// <summary>Lets the view feel a landing, a low ceiling and a wall.</summary>
public class CharacterEventKickTrigger : Component
{
    private const float k_StraightDown = -0.9f;

    internal AdditiveKicker? m_Kicker;
    internal float m_KickDuration = 0.5f;
    internal float m_MaxKickDistance = 0.05f;
    internal float m_MaxKickAngle = 15f;

    // Metres a second into the surface: from no kick to the full one.
    internal float m_MinGroundImpact = 7.5f;
    internal float m_MaxGroundImpact = 30f;
    internal float m_MinHeadImpact = 2.5f;
    internal float m_MaxHeadImpact = 12.5f;
    internal float m_MinBodyImpact = 15f;
    internal float m_MaxBodyImpact = 30f;

    private Transform m_RootTransform = null!;

    protected override void OnFirstFrame()
    {
        if (GetInParents<MotionController>() is not { } motion)
            return;
        // Set before the subscriptions, because the head and body handlers need it in ToLocal.
        m_RootTransform = motion.Transform;
        motion.onGroundImpact += OnGroundImpact;
        motion.onBodyImpact += OnBodyImpact;
        motion.onHeadImpact += OnHeadImpact;
    }

    /// <summary>
    /// For a landing at 18.75 the strength is (18.75 - 7.5) / 22.5 = 0.5, which kicks by 0.025 m
    /// and 7.5 degrees.
    /// </summary>
    private static float Strength(Vector3 impulse, float min, float max) => Maths.Share(impulse.Length() - min, max - min);

    private void OnGroundImpact(Vector3 impulse) =>
        Kick(Strength(impulse, m_MinGroundImpact, m_MaxGroundImpact), Vector3.Down, axis: Vector3.Right);

    private void OnHeadImpact(Vector3 impulse)
    {
        var local = ToLocal(impulse);
        // A vertical impulse has a zero cross product with Up and so gives no axis. With a
        // downward part beyond 0.9, a horizontal axis of random heading takes its place.
        var axis = local.Y < k_StraightDown
            ? Quaternion.AroundAxis(Vector3.Up, Chance.Range(0f, 360f)) * Vector3.Forward
            : Vector3.Cross(Vector3.Up, local);
        Kick(Strength(impulse, m_MinHeadImpact, m_MaxHeadImpact), local.Normalized, axis);
    }

    // The body stops and the head goes on, towards the wall.
    private void OnBodyImpact(Vector3 impulse)
    {
        var local = -ToLocal(impulse);
        Kick(Strength(impulse, m_MinBodyImpact, m_MaxBodyImpact), local.Normalized, axis: Vector3.Cross(Vector3.Up, local));
    }

    /// <summary>
    /// Adding the root's position cancels its translation and leaves the impulse in local axes.
    /// </summary>
    private Vector3 ToLocal(Vector3 impulse) => m_RootTransform.PointToLocal(m_RootTransform.Position + impulse);

    private void Kick(float strength, Vector3 direction, Vector3 axis)
    {
        // Returning here also keeps a weak impact from restarting a kick that is still under way.
        if (strength == 0f || !m_Kicker.Exists())
            return;
        if (m_MaxKickDistance > 0f)
            m_Kicker.KickPosition(direction * strength * m_MaxKickDistance, m_KickDuration);
        m_Kicker.KickRotation(Quaternion.AroundAxis(axis, strength * m_MaxKickAngle), m_KickDuration);
    }
}
