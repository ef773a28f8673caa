namespace Vantrel.Engine;

/// <summary>Keeps its object at another's place and turn, as a child would be, without leaving its own parent.</summary>
[RunOrder(1000)] // after whatever moves the source late in the frame
public sealed class PoseFollower : Component
{
    /// <summary>Without one, or once it is destroyed, the object stays where it is.</summary>
    public Transform? Source;

    protected override void OnLate(float dt)
    {
        if (Source.Exists())
            Transform.SetPose(Source.Position, Source.Rotation);
    }
}
