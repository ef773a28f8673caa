namespace Vantrel.Engine;

/// <summary>
/// Walks its object over the navigation mesh to a destination, around obstacles and other agents. It owns the object's position
/// and leaves its rotation alone; moving the object from outside puts the agent on the mesh anew.
/// </summary>
[RunOrder(100)]
public sealed class NavigationAgent : Component
{
    private const float k_Acceleration = 8f;
    private const float k_SnapAside = 0.5f; // generous: an agent that is not on the mesh is lost
    private const float k_Overrun = 0.18f; // it halts this far within the stopping distance, so that it surely gets there
    private const float k_Patience = 1f; // seconds without progress, after which it squeezes past the others for as long

    [Transient]
    private readonly List<Spot> m_Corners = new(32);
    [Transient]
    private Spot? m_Spot;
    [Transient]
    private Vector3? m_PutAt; // where the transform was left
    [Transient]
    private Vector3? m_Wanted; // the destination that the path was found for
    private Vector2 m_Velocity;
    private float m_Blocked;
    private float m_Squeezing;

    /// <summary>In metres a second.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>How near the end of the path is near enough.</summary>
    public float StoppingDistance { get; set; }

    public bool IsOnMesh => Footing is not null;

    /// <summary>
    /// Cheap to set in every frame: a way is searched, at once, only when it has moved noticeably. Reads as the end of the path:
    /// the point that can be reached and lies nearest to what was set.
    /// </summary>
    public Vector3 Destination
    {
        get => m_Corners.Count > 0 ? m_Corners[^1].Position : Transform.Position;
        set
        {
            if (!IsOnMesh || m_Wanted == value)
                return;
            if (m_Wanted is not { } wanted || Vector3.Distance(wanted, value) > MathF.Min(0.5f, RemainingDistance / 8f))
                FindPath(value);
        }
    }

    /// <summary>Whether the destination lies on a part of the mesh to which there is no way.</summary>
    public bool IsPathPartial { get; private set; }

    /// <summary>Along the path; 0 without one.</summary>
    public float RemainingDistance
    {
        get
        {
            var (distance, from) = (0f, Footing?.Position ?? default);
            foreach (var corner in m_Corners)
                (distance, from) = (distance + Vector3.Distance(from, corner.Position), corner.Position);
            return distance;
        }
    }

    /// <summary>How it would walk if nobody were in the way and it had no inertia.</summary>
    public Vector3 DesiredVelocity => Unflatten(Wish());

    /// <summary>How it really moved in the last frame.</summary>
    public Vector3 Velocity { get; private set; }

    internal Spot? LastFooting => m_Spot;

    private Spot? Footing
    {
        get
        {
            if (IsRunning && (m_Spot is null || m_PutAt != Transform.Position))
                Snap(k_SnapAside);
            return m_Spot;
        }
    }

    /// <summary>Puts it on the mesh anew, if that is no further to the side than so many metres.</summary>
    internal void Snap(float aside)
    {
        var position = Transform.Position;
        m_Spot = null;
        m_Corners.Clear();
        if (Navigation.Mesh?.Nearest(position, WalkerSize.Height) is not { } spot
            || Vector2.Distance(spot.Flat, Spot.Flatten(position)) > aside)
            return;

        Put(spot);
        if (m_Wanted is { } destination)
            FindPath(destination);
    }

    protected override void OnEnabled() => Navigation.Agents.Add(this);

    protected override void OnDisabled()
    {
        Navigation.Agents.Remove(this);
        (m_Spot, m_Wanted, m_Velocity, Velocity) = (null, null, default, default);
        m_Corners.Clear();
    }

    protected override void OnFrame(float dt)
    {
        if (Footing is not { } spot || dt <= 0f)
            return;

        KeepToPath(spot);
        var wish = Wish();
        var mindsOthers = (m_Squeezing -= dt) <= 0f;
        m_Velocity = Vector2.MoveTowards(m_Velocity, mindsOthers ? Avoidance.Steer(this, wish) : wish, k_Acceleration * dt);
        var shove = mindsOthers ? Vector2.ClampLength(Avoidance.Separation(this), MathF.Max(Speed, 1f) * 1.5f * dt) : default;
        var moved = spot.Moved(m_Velocity * dt + shove);
        Velocity = Unflatten(moved.Flat - spot.Flat) / dt;
        Put(moved);

        var advances = Vector2.Dot(moved.Flat - spot.Flat, wish) >= 0.3f * wish.LengthSquared() * dt;
        m_Blocked = MathF.Max(0f, m_Blocked + (advances ? -dt / 2f : dt));
        if (m_Blocked > k_Patience)
            (m_Blocked, m_Squeezing) = (0f, k_Patience);
    }

    private static Vector3 Unflatten(Vector2 flat) => new(flat.X, 0f, flat.Y);

    private Vector2 Wish()
    {
        var toGo = RemainingDistance - MathF.Max(StoppingDistance - k_Overrun, 0.02f);
        if (toGo <= 0f || m_Spot is not { } spot)
            return Vector2.Zero;
        return (m_Corners[0].Flat - spot.Flat).Normalized * MathF.Min(Speed, MathF.Sqrt(k_Acceleration * toGo));
    }

    /// <summary>
    /// Drops a corner as soon as the next is in reach, and searches anew when it has been pushed behind something.
    /// </summary>
    private void KeepToPath(Spot spot)
    {
        while (m_Corners.Count > 1
            && (Vector2.Distance(spot.Flat, m_Corners[0].Flat) < 0.01f || spot.HasStraightWayTo(m_Corners[1])))
            m_Corners.RemoveAt(0);
        if (m_Corners.Count > 0 && !spot.HasStraightWayTo(m_Corners[0]))
            Navigation.Mesh?.Search.Find(spot, m_Corners[^1], m_Corners);
    }

    private void FindPath(Vector3 destination)
    {
        m_Wanted = destination;
        if (m_Spot is not { } start || Navigation.Mesh is not { } mesh
            || mesh.Nearest(destination, float.PositiveInfinity) is not { } goal)
            return;
        IsPathPartial = goal.Patch.Island != start.Patch.Island;
        if (IsPathPartial)
            goal = mesh.Nearest(destination, float.PositiveInfinity, start.Patch.Island) ?? start;
        mesh.Search.Find(start, goal, m_Corners);
    }

    private void Put(Spot spot)
    {
        if (Transform.Position != spot.Position)
            Transform.Position = spot.Position;
        (m_Spot, m_PutAt) = (spot, Transform.Position);
    }
}
