/*
 * Turns the velocity he wishes for into animator parameters and, for a dynamic body, into physics.
 * Move must call CheckGround first, because the projection, the choice between Fall and Jump, and
 * Animate all use the footing it finds. Jump and Fall also set m_GroundCheckDistance, which takes
 * effect with the ray of the next frame. OnRootMoved is called by the animator, to which OnCreated
 * subscribes it, and makes a velocity of the animation's own step.
 */
using Vantrel.Shooter;

namespace Vantrel.Mission;

// What his body and his animator hear of the way he wants to go. The agent owns the position of a soldier whose body is
// kinematic, as in the mission; jumps, falls and root motion only move a dynamic one.
public sealed partial class NPC
{
    private const float k_Damping = 0.1f;

    private static readonly int s_LookAtTarget = NameHash.Of("LookAtTarget");
    private static readonly int s_Forward = NameHash.Of("Forward");
    private static readonly int s_Horizontal = NameHash.Of("Horizontal");
    private static readonly int s_OnGround = NameHash.Of("OnGround");
    private static readonly int s_Jump = NameHash.Of("Jump");
    private static readonly int s_JumpLeg = NameHash.Of("JumpLeg");

    internal float m_JumpPower = 12f;
    internal float m_GravityMultiplier = 2f;
    internal float m_RunCycleLegOffset = 0.2f;
    internal float m_MoveSpeedMultiplier = 1f;
    internal float m_AnimSpeedMultiplier = 1f;
    internal float m_GroundCheckDistance = 0.1f;

    private float m_OrigGroundCheckDistance;
    private bool m_IsGrounded;
    private Vector3 m_GroundNormal;
    private float m_ForwardAmount;
    private bool m_HasCrouchCapsule;

    /// <summary>One frame of walking with a velocity in the world, of which no more than 1 counts.</summary>
    public void Move(Vector3 move, bool crouch, bool jump)
    {
        m_Animator.SetBool(s_LookAtTarget, lookAtTarget);
        CheckGround();
        // In his own space Z is forward and X sideways, as the animator parameters expect. A
        // length of 1.3 is cut to 1, while 0.9 stays.
        move = Vector3.ProjectOnPlane(Transform.DirectionToLocal(Vector3.ClampLength(move, 1f)), m_GroundNormal);
        m_ForwardAmount = move.Z;

        if (!m_IsGrounded)
            Fall();
        else if (jump && !crouch && m_Animator.Current().Name == "Grounded")
            Jump();
        // Comes after Jump, which clears m_IsGrounded, so that root motion ends in the frame of
        // the take-off.
        m_Animator.AppliesRootMotion = m_IsGrounded;
        Animate(move);
    }

    /// <summary>Halves his capsule, once, when he crouches on the ground.</summary>
    public void ScaleCapsuleForCrouching(bool crouch)
    {
        if (!crouch || !m_IsGrounded || m_HasCrouchCapsule || Get<CapsuleCollider>() is not { } capsule)
            return;
        // Height and centre shrink together to keep the lower end in place: 1.8 around 0.9 becomes
        // 0.9 around 0.45, and both start at 0.
        capsule.Height /= 2f;
        capsule.Center /= 2f;
        m_HasCrouchCapsule = true;
    }

    private void CheckGround()
    {
        var isHit = Physics.CastRay(
            Position + Vector3.Up * 0.1f, Vector3.Down, out var hit, m_GroundCheckDistance,
            PhysicsFilter.Masks.CharacterBlockers, ignore: Transform);
        m_GroundNormal = isHit ? hit.Normal : Vector3.Up;
        // A soldier on the mesh counts as grounded even when the ray misses; the normal is then
        // straight up.
        m_IsGrounded = isHit || m_Agent.IsOnMesh;
    }

    private void Jump()
    {
        m_Rigidbody.Velocity = m_Rigidbody.Velocity with { Y = m_JumpPower };
        m_IsGrounded = false;
        m_GroundCheckDistance = 0.1f;
    }

    private void Fall()
    {
        m_Rigidbody.AddForce(Physics.Gravity * (m_GravityMultiplier - 1f));
        // The ray starts 0.1 above his origin, so while he rises 0.01 ends it short of the ground
        // he has just left. Once he falls, the full distance lets him land.
        m_GroundCheckDistance = m_Rigidbody.Velocity.Y < 0f ? m_OrigGroundCheckDistance : 0.01f;
    }

    private void Animate(Vector3 move)
    {
        var dt = Clock.FrameTime;
        var forward = Maths.LerpClamped(m_Animator.GetFloat(s_Forward), m_ForwardAmount, 3f * dt);
        m_Animator.SetFloat(s_Forward, forward, k_Damping, dt);
        m_Animator.SetFloat(s_Horizontal, move.X, k_Damping, dt);
        m_Animator.SetBool(s_OnGround, m_IsGrounded);
        m_Animator.Speed = m_IsGrounded && move != Vector3.Zero ? m_AnimSpeedMultiplier : 1f;

        var legCycle = Maths.Repeat(m_Animator.Current().Played + m_RunCycleLegOffset, 1f);
        // The leg is written only on the ground, so in the air it keeps its value from the
        // take-off. A cycle of 2.9 plus the offset of 0.2 wraps to 0.1, the half with the positive
        // sign.
        if (m_IsGrounded)
            m_Animator.SetFloat(s_JumpLeg, legCycle < 0.5f ? m_ForwardAmount : -m_ForwardAmount);
        else
            m_Animator.SetFloat(s_Jump, m_Rigidbody.Velocity.Y);
    }

    private void OnRootMoved(Vector3 way)
    {
        // A frame of no length would divide by zero. The vertical speed is kept, since the step
        // replaces only the horizontal part.
        if (m_IsGrounded && Clock.FrameTime > 0f)
            m_Rigidbody.Velocity = (way * m_MoveSpeedMultiplier / Clock.FrameTime) with { Y = m_Rigidbody.Velocity.Y };
    }
}
