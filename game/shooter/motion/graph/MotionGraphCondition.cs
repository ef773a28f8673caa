namespace Vantrel.Shooter;

/// <summary>One test that a transition depends on. A test whose parameter is not set is false.</summary>
public abstract class MotionGraphCondition : MotionGraphElement
{
    public IMotionController controller { get; private set; } = null!;

    protected ITolvCharacterController characterController => controller.characterController;

    public virtual void Initialise(IMotionController c) => controller = c;

    /// <param name="connectable">The node that the transition leads out of.</param>
    public abstract bool CheckCondition(MotionGraphConnectable connectable);
}
