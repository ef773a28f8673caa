namespace Vantrel.Levels;

/// <summary>A piece of the tower's kit on a ground plan. At yaw 0 it looks along z.</summary>
internal readonly record struct Furnishing(string Piece, float X, float Z, float Yaw = 0f, float Y = 0f, float Stretch = 1f)
{
    public Vector3 Position => new(X, Y, Z);

    public Furnishing MovedBy(Vector3 way) => this with { X = X + way.X, Z = Z + way.Z };
}
