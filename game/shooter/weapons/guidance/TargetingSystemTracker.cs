/*
 * Holds one target in one of several forms and works out its position anew whenever the missile
 * asks. Each setter records the form together with the fields it needs, and GetTargetPosition
 * reads only the fields of the current form. Disabling clears the target and then tells the
 * listeners that this flight is over.
 */
namespace Vantrel.Shooter;

/// <summary>Sends its missile at whatever the weapon that fired it says.</summary>
public class TargetingSystemTracker : Component, IGuidedProjectileTargetTracker, ITargetTracker
{
    private TargetType m_TargetType;
    private Vector3 m_TargetVector; // the position, or the offset
    private Collider? m_TargetCollider;
    private Transform? m_TargetTransform;
    private bool m_WorldOffset;

    public event Action<ITargetTracker>? onDestroyed;

    private enum TargetType
    {
        None,
        Vector,
        Collider,
        Transform,
        TransformWithOffset,
    }

    /// <summary>
    /// Tells whether a target was set, not whether it still exists: once a followed object is gone
    /// this stays true, while GetTargetPosition returns false.
    /// </summary>
    public bool hasTarget => m_TargetType != TargetType.None;

    /// <summary>
    /// References from an earlier form may stay behind here; they are not read while the type says
    /// otherwise.
    /// </summary>
    public void SetTargetPosition(Vector3 target) => (m_TargetType, m_TargetVector) = (TargetType.Vector, target);

    public void SetTargetCollider(Collider target) => (m_TargetType, m_TargetCollider) = (TargetType.Collider, target);

    public void SetTargetTransform(Transform target) => (m_TargetType, m_TargetTransform) = (TargetType.Transform, target);

    public void SetTargetTransform(Transform target, Vector3 offset, bool worldOffset) =>
        (m_TargetType, m_TargetTransform, m_TargetVector, m_WorldOffset) =
            (TargetType.TransformWithOffset, target, offset, worldOffset);

    public void ClearTarget() => (m_TargetType, m_TargetCollider, m_TargetTransform) = (TargetType.None, null, null);

    public bool GetTargetPosition(out Vector3 targetPosition)
    {
        if (m_TargetType == TargetType.Transform)
            Log.Info(m_TargetTransform.Exists() ? "Target transform" : "Target transform failed");
        // The result is nullable, so a vanished object gives null and not a position. An offset of
        // (0, 1, 0) stays above the target as a world offset, but tips over with the target when
        // it is not one.
        var found = m_TargetType switch
        {
            TargetType.Vector => m_TargetVector,
            TargetType.Collider => m_TargetCollider.OrNone()?.Bounds.Center,
            TargetType.Transform => m_TargetTransform.OrNone()?.Position,
            TargetType.TransformWithOffset when m_TargetTransform.Exists() =>
                m_TargetTransform.Position + (m_WorldOffset ? m_TargetVector : m_TargetTransform.Rotation * m_TargetVector),
            _ => null,
        };
        targetPosition = found ?? Vector3.Zero;
        return found != null;
    }

    protected override void OnDisabled()
    {
        // Cleared before the event, so listeners find hasTarget false.
        ClearTarget();
        onDestroyed?.Invoke(this);
    }
}
