/*
 * Frees the capsule from colliders it overlaps, in a few passes. Each pass finds the overlaps at
 * the target position, adds up their pushes and displaces the character. Bodies are considered
 * only in a pass where nothing without a body pushes, so the level has precedence. Teleporting,
 * changing the radius and turning collisions on all rely on it.
 */
namespace Vantrel.Shooter;

// Pushing the capsule out of what it overlaps: out of the level first, then out of bodies.
public sealed partial class TolvCharacterController
{
    private const int k_MaxOverlapColliders = 10;
    private const int k_LowDepenetrationLimit = 4; // passes against the level
    private const int k_HighDepenetrationLimit = 6; // passes in all
    private const float k_MaxDepenetrationDistance = 0.1f; // for each collider and pass

    internal PhysicsFilter m_DepenetrationMask = Physics.DefaultLayers;

    private readonly Collider[] m_OverlapColliders = new Collider[k_MaxOverlapColliders];
    private bool m_CollisionsEnabled = true;

    public int debugDepenetrationCount { get; private set; }

    public PhysicsFilter depenetrationMask
    {
        // Masked on reading as well, so a layer later taken out of collisionMask drops out here
        // too.
        get => (int)m_DepenetrationMask & collisionMask;
        set => m_DepenetrationMask = (int)value & collisionMask;
    }

    public bool collisionsEnabled
    {
        get => m_CollisionsEnabled;
        set
        {
            if (m_CollisionsEnabled == value)
                return;
            m_CollisionsEnabled = value;
            // Does nothing when collisions were just turned off; when turned on, it frees the
            // capsule from whatever it entered meanwhile.
            Depenetrate();
        }
    }

    private void Depenetrate()
    {
        if (!m_CollisionsEnabled)
            return;

        // Each pass moves by the sum of all pushes so far, not only by its own, which frees a deeply buried capsule sooner.
        var total = Vector3.Zero;
        debugDepenetrationCount = 0;
        // The kind of push found last sets the limit. Three passes against the level can be
        // followed by three against bodies, but a level push in the fourth pass or later ends the
        // loop. Without any push the method returns with the count at the passes made.
        for (var limit = k_HighDepenetrationLimit; debugDepenetrationCount < limit; debugDepenetrationCount++)
        {
            var count = Physics.OverlapCapsule(
                LowerCenter, UpperCenter, CastRadius, m_OverlapColliders, depenetrationMask, TriggerMode.Never);
            // The array is reused, so entries past count are left from earlier queries.
            var overlaps = m_OverlapColliders.AsSpan(0, count);
            if (AddPushes(overlaps, ofBodies: false, ref total))
                limit = k_LowDepenetrationLimit;
            else if (AddPushes(overlaps, ofBodies: true, ref total))
                limit = k_HighDepenetrationLimit;
            else
                return;
            Displace(total, VelocityCorrection.Full);
        }
    }

    private bool AddPushes(ReadOnlySpan<Collider> overlaps, bool ofBodies, ref Vector3 total)
    {
        var found = false;
        foreach (var other in overlaps)
        {
            // Reads as (other.Body != null) == ofBodies. The character's own colliders are
            // skipped, and the costlier penetration test comes last.
            if (other.Body != null == ofBodies && !other.Transform.IsWithin(Transform) && GetPenetration(other, out var push))
            {
                total += push;
                found = true;
            }
        }
        return found;
    }

    private bool GetPenetration(Collider other, out Vector3 push)
    {
        var overlaps = Physics.Penetration(m_Capsule, m_TargetPosition, m_TargetRotation,
            other, other.Transform.Position, other.Transform.Rotation, out var direction, out var depth);
        // The cap limits one pass, but the running total makes up for it: from a wall 0.5 deep the
        // moves are 0.1, 0.2 and 0.3, so three passes are enough. The push has meaning only when
        // the result is true.
        push = direction * MathF.Min(depth, k_MaxDepenetrationDistance);
        return overlaps;
    }
}
