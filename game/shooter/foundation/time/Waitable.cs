namespace Vantrel.Shooter;

/// <summary>Something under way, such as putting a weapon away. A routine waits for it with <c>Wait.For</c>.</summary>
public abstract class Waitable : ICompletion
{
    public bool isComplete => CheckComplete();

    bool ICompletion.IsDone => isComplete;

    protected abstract bool CheckComplete();
}
