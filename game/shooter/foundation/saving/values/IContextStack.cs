namespace Vantrel.Shooter;

/// <summary>The contexts that a writer or a reader has entered.</summary>
public interface IContextStack
{
    int ContextDepth { get; }

    /// <summary>Leaves every context that was entered beyond this depth, whatever its kind.</summary>
    void LeaveContextsTo(int depth);
}
