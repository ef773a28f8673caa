namespace Vantrel.Shooter;

/// <summary>
/// A trigger that picks targets before the wielder's eyes while it is held, and fires when it is let go. It hands them to the
/// missiles of a shooter on or above its object. Every press starts over, so it must be pressed only once.
/// </summary>
/// <param name="coneAngle">What <see cref="m_DetectionConeAngle"/> is unless the scene sets it.</param>
public abstract class LockOnTrigger(float coneAngle) : BaseTriggerBehaviour, ITargetLock, ITargetingSystem
{
    private static readonly Collider[] s_OverlapColliders = new Collider[256];

    internal string m_DetectionTag = "AI"; // blank: any
    internal PhysicsFilter m_DetectionLayers = PhysicsFilter.Masks.Characters;
    internal float m_DetectionConeAngle = coneAngle; // degrees from side to side
    internal float m_DetectionRange = 200f;
    internal bool m_RequireLineOfSight = true;
    internal PhysicsFilter m_BlockingLayers = PhysicsFilter.Masks.BulletBlockers;

    public event Action<Collider, bool>? onTargetLock;
    public event Action<Collider>? onTargetLockBroken;
    public event Action<Collider?, float>? onTargetLockStrengthChanged;

    /// <summary>What a missile that leaves now is sent at.</summary>
    protected abstract Collider? NextTarget { get; }

    protected Transform? Eyes => firearm?.wielder?.fpCamera?.Transform;

    public void RegisterTracker(ITargetTracker tracker)
    {
        if (NextTarget is { } target)
            tracker.SetTargetCollider(target);
    }

    protected static float AngleTo(Collider target, Transform eyes) =>
        Vector3.Angle(eyes.Forward, target.Bounds.Center - eyes.Position);

    /// <summary>The visible target that is nearest to the middle of the view.</summary>
    protected Collider? FindBestTarget(List<Collider>? except = null)
    {
        if (Eyes is not { } eyes)
            return null;

        var (best, bestAngle) = ((Collider?)null, m_DetectionConeAngle / 2f);
        var count = Physics.OverlapSphere(eyes.Position, m_DetectionRange, s_OverlapColliders, m_DetectionLayers);
        foreach (var candidate in s_OverlapColliders.AsSpan(0, count))
        {
            if (!candidate.PassesTag(m_DetectionTag) || except?.Contains(candidate) == true)
                continue;

            var angle = AngleTo(candidate, eyes);
            if (angle < bestAngle && (!m_RequireLineOfSight || IsVisible(candidate, eyes)))
                (best, bestAngle) = (candidate, angle);
        }

        return best;
    }

    protected void SendLock(Collider target, bool partial) => onTargetLock?.Invoke(target, partial);

    protected void SendLockBroken(Collider target) => onTargetLockBroken?.Invoke(target);

    protected void SendLockStrength(Collider? target, float strength) => onTargetLockStrengthChanged?.Invoke(target, strength);

    // Whatever has the target's body, or without a body its root, counts as part of it.
    private bool IsVisible(Collider target, Transform eyes)
    {
        var ray = new Ray(eyes.Position, (target.Bounds.Center - eyes.Position).Normalized);
        return !PhysicsExtensions.RaycastNonAllocSingle(ray, out var hit, m_DetectionRange, m_BlockingLayers, eyes.Root)
            || hit.Collider == target
            || (hit.Body != null ? hit.Body == target.Body : hit.Transform.Root == target.Transform.Root);
    }
}
