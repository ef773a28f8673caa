namespace Vantrel.Shooter;

/// <summary>A motion graph parameter such as the normal of a wall. It is not saved.</summary>
public sealed class VectorParameter : ValueParameter<Vector3>
{
    protected override bool Same(Vector3 a, Vector3 b) => Vector3.Approximately(a, b);
}
