namespace Vantrel.Shooter;

/// <summary>Holds once the state has done its job. A sub-graph never completes.</summary>
public sealed class CompletedCondition : MotionGraphCondition
{
    public override bool CheckCondition(MotionGraphConnectable connectable) =>
        connectable is MotionGraphState { completed: true };
}
