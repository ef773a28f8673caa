namespace Vantrel.Shooter;

/// <summary>A piece of a motion graph that has to point at the right neighbours after the graph was copied.</summary>
public interface IMotionGraphElement
{
    /// <summary>Replaces every reference to a copied element by that element's copy.</summary>
    void CheckReferences(IMotionGraphMap map);
}
