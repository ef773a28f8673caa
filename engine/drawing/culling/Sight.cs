using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>
/// Answers whether a camera can see a box: it must reach into the view and not lie wholly behind a view blocker.
/// </summary>
internal sealed class Sight
{
    private const int k_PlanesOfBlocker = 5;
    private const float k_LeastBlockerSize = 0.03f; // its area over its squared distance
    private const float k_PixelsOfDetail = 1.5f;

    private readonly Plane[] m_View = new Plane[6];
    private readonly List<Plane> m_Hidden = [];
    private float m_PixelSpan;

    public Vector3 Eye { get; private set; }

    public void Aim(Camera camera)
    {
        (Eye, m_PixelSpan) = (camera.Transform.Position, camera.PixelSpan);
        var rows = Matrix4x4.Transpose(camera.WorldToClip(inHand: false));
        for (var axis = 0; axis < 3; axis++)
            (m_View[2 * axis], m_View[2 * axis + 1]) = (new(rows[3] + rows[axis]), new(rows[3] - rows[axis]));

        m_Hidden.Clear();
        foreach (var blocker in Stage.Blockers)
            Add(blocker.Transform, blocker.Size / 2f);
    }

    /// <summary>In metres: the size below which nothing can be made out at a point.</summary>
    public float FinestDetail(Vector3 at) => k_PixelsOfDetail * m_PixelSpan * Vector3.Distance(Eye, at);

    public bool Sees(Bounds box)
    {
        var (center, half) = (box.Center, box.Size / 2f);
        if (!Reaches(m_View, center, half))
            return false;

        // With its half size negated, a box "reaches" a volume only when all of it is inside.
        var hidden = CollectionsMarshal.AsSpan(m_Hidden);
        for (var i = 0; i < hidden.Length; i += k_PlanesOfBlocker)
        {
            if (Reaches(hidden.Slice(i, k_PlanesOfBlocker), center, -half))
                return false;
        }
        return true;
    }

    private static bool Reaches(ReadOnlySpan<Plane> volume, Vector3 center, Vector3 half)
    {
        foreach (var plane in volume)
        {
            if (Plane.DotCoordinate(plane, center) + Vector3.Dot(Vector3.Abs(plane.Normal), half) < 0f)
                return false;
        }
        return true;
    }

    private void Add(Transform blocker, Vector2 half)
    {
        var (center, right, up) = (blocker.Position, blocker.Right * half.X, blocker.Up * half.Y);
        var away = Vector3.Cross(right, up);
        if (4f * away.Length() < k_LeastBlockerSize * Vector3.DistanceSquared(Eye, center)
            || MathF.Abs(Vector3.Dot(Vector3.Normalize(away), center - Eye)) < 0.01f
            || !Reaches(m_View, center, Vector3.Abs(right) + Vector3.Abs(up)))
            return;

        var behind = 2f * center - Eye;
        void AddSide(Vector3 normal, Vector3 on)
        {
            normal *= MathF.CopySign(1f, Vector3.Dot(normal, behind - on));
            m_Hidden.Add(new(normal, -Vector3.Dot(normal, on)));
        }

        AddSide(away, center);
        AddSide(Vector3.Cross(center + right - Eye, up), Eye);
        AddSide(Vector3.Cross(center - right - Eye, up), Eye);
        AddSide(Vector3.Cross(center + up - Eye, right), Eye);
        AddSide(Vector3.Cross(center - up - Eye, right), Eye);
    }
}
