namespace Vantrel.Mission;

/// <summary>Bends a chain of bones, after the animation, until the weapon at its end points at a target.</summary>
public sealed class AimIKLite : Component
{
    /// <summary>From the root of the chain outward. The further out, the greater its share of the turn.</summary>
    public List<Transform> bones = [];

    public Transform aimTransform = null!;

    /// <summary>What must point at the target, in the aim transform's own frame.</summary>
    public Vector3 axis = Vector3.Forward;

    public Transform? target;
    public int iterations = 4;

    /// <summary>How much of the way from the animation's aim to the target is gone, from 0 to 1.</summary>
    public float Weight { get; set; } = 1f;

    protected override void OnLate(float dt)
    {
        if (!target.Exists() || Weight <= 0f)
            return;

        var way = target.Position - aimTransform.Position;
        var animated = aimTransform.DirectionToWorld(axis).Normalized * way.Length();
        var point = aimTransform.Position + Vector3.Slerp(animated, way, Weight);
        for (var pass = 0; pass < iterations; pass++)
        {
            for (var i = 0; i < bones.Count; i++)
            {
                var correction = Quaternion.Between(aimTransform.DirectionToWorld(axis), point - aimTransform.Position);
                bones[i].Rotation = Quaternion.Slerp(Quaternion.Identity, correction, (i + 1f) / bones.Count) * bones[i].Rotation;
            }
        }
    }
}
