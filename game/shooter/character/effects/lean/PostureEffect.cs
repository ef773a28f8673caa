namespace Vantrel.Shooter;

/// <summary>A posture that the character takes on purpose. Steadying the springs, as aiming does, leaves it as it is.</summary>
public abstract class PostureEffect() : AdditiveEffect(bypassPosition: true, bypassRotation: true)
{
    private const float k_NoClearance = 0.0001f;
    private const float k_UsualRadius = 0.5f;

    private float m_Radius = k_UsualRadius;

    protected MotionController? Motion { get; private set; }

    protected float Speed => Motion?.characterController.velocity.Length() ?? 0f;

    /// <summary>The time in which a posture is taken, for a speed setting from 0 to 1.</summary>
    protected static float SmoothTime(float speed) => Maths.LerpClamped(0.25f, 0.01f, speed);

    /// <summary>Moves an amount between -1 and 1 towards its target at a speed setting from 0 to 1.</summary>
    protected static float Approach(float current, float target, ref float velocity, float speed, float dt) =>
        Maths.SmoothDamp(current, target, ref velocity, SmoothTime(speed), Maths.LerpClamped(2.5f, 50f, speed * speed), dt);

    /// <summary>The position that makes a rotation turn about a point that high above the pivot.</summary>
    protected static Vector3 AboutHeight(Quaternion turn, float height) => Vector3.Up * height - turn * Vector3.Up * height;

    protected SwitchParameter? FindSwitch(string key) => Motion?.motionGraph?.GetSwitchProperty(key);

    /// <summary>How much of a clearance beside the body is free, from 0 to 1, in a direction of the pivot's parent.</summary>
    protected float FreeShare(Vector3 direction, float clearance)
    {
        if (clearance <= k_NoClearance || Transform.Parent is not { } parent)
            return 1f;
        var blocked = Physics.CastRay(parent.Position, parent.DirectionToWorld(direction), out var hit,
            m_Radius + clearance, PhysicsFilter.Masks.CharacterBlockers, TriggerMode.Never);
        return blocked ? Maths.Share(hit.Distance - m_Radius, clearance) : 1f;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Motion = GetInParents<MotionController>();
    }

    protected override void OnFirstFrame() => m_Radius = Motion?.characterController.radius ?? k_UsualRadius;
}
