namespace Vantrel.Shooter;

// What the camera sees, and which of it it follows.
public partial class CameraSeeker
{
    private const int k_MostTargets = 32;

    internal Transform m_LookTransform = null!; // turns with both servos, and sits where their axes cross
    internal float m_DetectionRange = 10f;

    private readonly Collider[] m_ColliderBuffer = new Collider[k_MostTargets];
    private readonly List<SeekerTarget> m_SortedTargets = new(k_MostTargets);
    private Vector3[] m_FustrumNormals = []; // of the view's four sides, pointing in
    private Vector3 m_PivotOffset;

    public Transform? currentTarget => m_SortedTargets.Count > 0 ? m_SortedTargets[0].transform.OrNone() : null;

    private void SetUpSight()
    {
        m_PivotOffset = Transform.PointToLocal(m_LookTransform.Position);
        m_FustrumNormals =
        [
            Quaternion.FromAngles(0f, m_MinAngles.X, 0f) * Vector3.Right,
            Quaternion.FromAngles(0f, m_MaxAngles.X, 0f) * Vector3.Left,
            Quaternion.FromAngles(-m_MinAngles.Y, 0f, 0f) * Vector3.Up,
            Quaternion.FromAngles(-m_MaxAngles.Y, 0f, 0f) * Vector3.Down,
        ];
    }

    /// <summary>Lists the targets that are seen now, and tells whether there is one.</summary>
    private bool CheckVisibility()
    {
        m_SortedTargets.Clear();
        var eye = m_LookTransform.Position;
        var count = Physics.OverlapSphere(eye, m_DetectionRange, m_ColliderBuffer, PhysicsFilter.LayerFilter.AiVisibility);
        foreach (var candidate in m_ColliderBuffer.AsSpan(0, count))
        {
            var way = candidate.Transform.Position - eye;
            if (IsInView(m_LookTransform.DirectionToLocal(way)) && MeetsTargetFirst(new Ray(eye, way)))
                m_SortedTargets.Add(new(candidate.Transform, way.LengthSquared()));
        }
        m_SortedTargets.Sort();
        return m_SortedTargets.Count > 0;
    }

    private bool IsInView(Vector3 fromHead)
    {
        foreach (var normal in m_FustrumNormals)
        {
            if (Vector3.Dot(fromHead, normal) < 0f)
                return false;
        }
        return true;
    }

    // Any target will do, so one never hides another.
    private bool MeetsTargetFirst(Ray ray) =>
        PhysicsExtensions.RaycastNonAllocSingle(ray, out var hit, m_DetectionRange, PhysicsFilter.Masks.AiVisibilityCheck)
        && hit.Collider.Object.Layer == PhysicsFilter.LayerIndex.AiVisibility;

    private Vector2 AimAtTarget()
    {
        var angles = Quaternion.Looking(Transform.PointToLocal(m_SortedTargets[0].transform.Position) - m_PivotOffset).Angles;
        return WithinLimits(new(Maths.DeltaAngle(0f, angles.Y), -Maths.DeltaAngle(0f, angles.X)));
    }

    /// <summary>The name decides which comes first; the distance only decides between namesakes.</summary>
    private readonly record struct SeekerTarget(Transform transform, float sqrDistance) : IComparable<SeekerTarget>
    {
        public int CompareTo(SeekerTarget other)
        {
            var byName = string.Compare(transform.Object.Name, other.transform.Object.Name, StringComparison.CurrentCulture);
            return byName != 0 ? byName : sqrDistance.CompareTo(other.sqrDistance);
        }
    }
}
