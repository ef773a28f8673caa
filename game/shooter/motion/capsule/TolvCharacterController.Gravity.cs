/*
 * Keeps the character's gravity and turns its up direction towards a target over several steps. A
 * change of gravity or of orientUpWithGravity goes through FollowGravity to SetUpVector, which
 * only plans the turn; TurnTowardsUp carries it out step by step. Until it ends, m_TargetUp is the
 * goal and m_CurrentUp is the direction that casts and the capsule's centres use.
 */
namespace Vantrel.Shooter;

// The character's own gravity, and turning it upright when that changes direction.
public sealed partial class TolvCharacterController
{
    internal Vector3 m_Gravity = new(0f, -9.8f, 0f);
    internal bool m_OrientUpWithGravity = true;
    internal float m_UpSmoothing = 2f; // seconds for half a turn; a scene may set up to 3

    private Vector3 m_TargetUp;
    private Vector3 m_CurrentUp;
    private float m_UpLerp = 1f; // 1: no turn under way
    private float m_UpIncrement;

    public ITolvCharacterVariableGravity characterGravity => this;
    public bool lockUpVector { get; set; }
    /// <summary>
    /// The setter stops at 1, while loading writes the field directly and allows more.
    /// </summary>
    public float upSmoothing { get => m_UpSmoothing; set => m_UpSmoothing = Maths.Clamp01(value); }

    public Vector3 up
    {
        get => m_TargetUp;
        set
        {
            // Ignored without notice while gravity decides.
            if (!GravityDecidesUp)
                SetUpVector(value);
        }
    }

    public Vector3 gravity
    {
        get => m_Gravity;
        set
        {
            m_Gravity = value;
            FollowGravity();
        }
    }

    public bool orientUpWithGravity
    {
        get => m_OrientUpWithGravity;
        set
        {
            if (m_OrientUpWithGravity == value)
                return;
            m_OrientUpWithGravity = value;
            FollowGravity();
        }
    }

    /// <summary>
    /// Zero gravity has no direction to normalise, so it leaves up as it is and free to be set.
    /// </summary>
    private bool GravityDecidesUp => m_OrientUpWithGravity && m_Gravity.LengthSquared() > float.Epsilon;

    private void FollowGravity()
    {
        if (GravityDecidesUp)
            SetUpVector(-m_Gravity.Normalized);
    }

    private void SetUpVector(Vector3 to)
    {
        // A quarter turn at a smoothing of 2 takes 1 second, so a step of 0.02 gives an increment
        // of 0.02. A turn no longer than one step is done at once.
        var seconds = Vector3.Angle(to, m_CurrentUp) / 180f * m_UpSmoothing;
        m_TargetUp = to;
        m_UpLerp = 0f;
        m_UpIncrement = seconds > Clock.StepTime ? Clock.StepTime / seconds : 1f;
    }

    /// <summary>Each step turns by a growing share of what is left, about the capsule's middle.</summary>
    private void TurnTowardsUp()
    {
        // Locking only pauses: m_UpLerp is kept and the turn goes on after unlocking.
        if (lockUpVector || m_UpLerp >= 1f)
            return;
        m_UpLerp += m_UpIncrement;
        var remaining = Quaternion.Between(m_TargetRotation * Vector3.Up, m_TargetUp);
        var turn = Quaternion.LerpClamped(Quaternion.Identity, remaining, m_UpLerp);

        // Taken with the old rotation. The feet move by what the middle would have moved: turning
        // a capsule of height 2 upside down lifts them by 2.
        var middle = m_TargetRotation * m_Capsule.Center;
        Displace(middle - turn * middle, VelocityCorrection.Full);
        m_TargetRotation = turn * m_TargetRotation;
        // Read from the rotation just updated, so the two agree.
        m_CurrentUp = m_TargetRotation * Vector3.Up;
    }
}
