namespace Vantrel.Shooter;

/// <summary>Sends its missile at the nearest collider with a tag, and looks for a nearer one now and then.</summary>
public class NearestObjectWithTagTracker : Component, IGuidedProjectileTargetTracker
{
    private static readonly Collider[] s_OverlapColliders = new Collider[32];

    internal string m_DetectionTag = "AI"; // blank: any
    internal PhysicsFilter m_DetectionLayers = PhysicsFilter.Masks.Characters;
    internal float m_DetectionRange = 50f;
    internal float m_DetectionCounter = 0.5f; // seconds from one search to the next

    private Collider? m_Target;
    private float m_DetectionTimer;

    public bool GetTargetPosition(out Vector3 targetPosition)
    {
        m_DetectionTimer -= Clock.StepTime;
        if (m_DetectionTimer <= 0f)
            (m_Target, m_DetectionTimer) = (FindNearest(), m_DetectionCounter);
        targetPosition = m_Target.OrNone()?.Bounds.Center ?? Vector3.Zero;
        return m_Target.Exists();
    }

    protected override void Validate()
    {
        m_DetectionRange = Maths.Clamp(m_DetectionRange, 1f, 500f);
        m_DetectionCounter = Maths.Clamp(m_DetectionCounter, 0f, 10f);
    }

    protected override void OnEnabled() => m_DetectionTimer = 0f;

    // The next flight's first step comes before it is enabled again.
    protected override void OnDisabled() => (m_Target, m_DetectionTimer) = (null, 0f);

    private Collider? FindNearest()
    {
        var (nearest, least) = ((Collider?)null, float.PositiveInfinity);
        var count = Physics.OverlapSphere(Transform.Position, m_DetectionRange, s_OverlapColliders, m_DetectionLayers);
        foreach (var collider in s_OverlapColliders.AsSpan(0, count))
        {
            var squared = Vector3.DistanceSquared(collider.Bounds.Center, Transform.Position);
            if (squared < least && collider.PassesTag(m_DetectionTag))
                (nearest, least) = (collider, squared);
        }

        return nearest;
    }
}
