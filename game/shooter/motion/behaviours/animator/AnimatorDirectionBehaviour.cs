namespace Vantrel.Shooter;

/// <summary>Streams a direction, as forward and strafe, into the character's animator.</summary>
public abstract class AnimatorDirectionBehaviour : AnimatorBehaviour
{
    internal string m_ForwardParamName = "forward";
    internal string m_StrafeParamName = "strafe";

    private int m_ForwardParamHash;
    private int m_StrafeParamHash;

    /// <summary>x is right, y forward.</summary>
    protected abstract Vector2 Direction { get; }

    public override void Initialise(MotionGraphConnectable o)
    {
        m_ForwardParamHash = NameHash.Of(m_ForwardParamName);
        m_StrafeParamHash = NameHash.Of(m_StrafeParamName);
        base.Initialise(o);
    }

    public override void Update()
    {
        var direction = Direction;
        Animator?.SetFloat(m_ForwardParamHash, direction.Y);
        Animator?.SetFloat(m_StrafeParamHash, direction.X);
    }
}

/// <summary>Where the character is asked to go.</summary>
public sealed class AnimatorInputVectorBehaviour : AnimatorDirectionBehaviour
{
    protected override Vector2 Direction => controller.inputMoveDirection * controller.inputMoveScale;
}

/// <summary>Where the character does go.</summary>
public sealed class AnimatorVelocityBehaviour : AnimatorDirectionBehaviour
{
    protected override Vector2 Direction => characterController.ToPlan(characterController.velocity);
}
