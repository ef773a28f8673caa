namespace Vantrel.Shooter;

/// <summary>A named tuning value of a motion graph, such as the walking speed, which several states can share.</summary>
public abstract class MotionGraphDataBase : MotionGraphElement
{
    /// <summary>The same in every copy of the graph.</summary>
    public int dataID => NameHash.Of(Name);

    public abstract void AddOverride(IMotionGraphDataOverride over);

    public abstract void RemoveOverride(IMotionGraphDataOverride over);
}
