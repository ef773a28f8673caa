namespace Vantrel.Engine;

/// <summary>Where a collider's object lies in the unscaled frame of its body's object, and how it is scaled.</summary>
internal readonly record struct Placement(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    /// <summary>Made of local values alone, so it stays the same to the bit however the frame moves.</summary>
    public static Placement Of(Transform transform, Transform frame)
    {
        if (transform == frame)
            return new Placement(Vector3.Zero, Quaternion.Identity, frame.Scale);

        var parent = Of(transform.Parent!, frame);
        return new Placement(
            parent.Position + Vector3.Transform(parent.Scale * transform.LocalPosition, parent.Rotation),
            parent.Rotation * transform.LocalRotation,
            parent.Scale * transform.LocalScale);
    }
}
