/*
 * Builds the scaled box, and anew after its size changes.
 */
namespace Vantrel.Engine;

/// <summary>A box along the object's axes.</summary>
public sealed class BoxCollider : SolidCollider
{
    public Vector3 Size { get; set => SetShape(ref field, value); } = Vector3.One;

    /// <summary>
    /// Size 2 at scale -3 gives half extent 3; size 0 gives Convex.Hair.
    /// </summary>
    private protected override Convex Shape(Vector3 scale) =>
        Convex.Box(Center * scale, Vector3.Max(Vector3.Abs(Size * scale) / 2f, new Vector3(Convex.Hair)));
}
