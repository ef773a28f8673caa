/*
 * Moves the body along a queue of legs, the first of which starts at m_SourceIndex. GoToWaypoint
 * and LoopWaypoints both call Stop to trim the queue and then add to it: a route is queued whole,
 * while a loop adds one leg on each arrival. In each step PreFixedUpdate runs down the pause or
 * advances the progress, the pose methods blend between the leg's two waypoints, and
 * PostFixedUpdate takes a finished leg off the queue. Progress above 0 requires a queued leg.
 */
namespace Vantrel.Shooter;

/// <summary>A platform that travels along a row or ring of waypoints, on command or for ever.</summary>
public partial class WaypointMovingPlatform : BaseMovingPlatform
{
    internal Waypoint[] m_Waypoints = [];
    internal float[] m_JourneyTimes = []; // entry i: the seconds between waypoint i and the next
    internal int m_StartingWaypoint;
    internal Curve m_SpeedCurve = Curve.Eased(0f, 0f, 1f, 1f);
    internal float m_Delay; // seconds at each waypoint on the way
    internal bool m_Circular = true;
    internal StartingBehaviour m_OnStart;
    internal WiredEvent m_OnStartMoving = new();
    internal WiredEvent m_OnDestinationReached = new();

    private readonly List<MoveSegment> m_MoveSegments = []; // the first is the leg in progress
    private int m_SourceIndex;
    private float m_Progress;
    private float m_Timeout;
    private int m_LoopDirection; // 1 forwards, -1 backwards, 0 not looping

    public event Action<int>? onReachedWaypoint;

    public enum StartingBehaviour { Nothing, LoopForwards, LoopBackwards }

    public Waypoint[] waypoints => m_Waypoints;

    /// <summary>Goes by the shorter way round, stopping at each waypoint, or directly in the same total time.</summary>
    public void GoToWaypoint(int index, bool direct = false)
    {
        if (index < 0 || index >= m_Waypoints.Length)
            return;
        // Must precede the reads below: it may initialise the platform, which sets m_SourceIndex,
        // and it leaves at most one leg, whose end is where the new route starts.
        Stop();
        var from = m_MoveSegments.Count > 0 ? m_MoveSegments[0].index : m_SourceIndex;
        if (from == index)
            return;

        var route = Route(from, index);
        m_MoveSegments.AddRange(direct ? [new MoveSegment(index, route.Sum(leg => leg.duration))] : route);
        m_OnStartMoving.Raise();
    }

    /// <summary>Round and round, or back and forth where the waypoints form no ring.</summary>
    public void LoopWaypoints(bool forward)
    {
        if (m_Waypoints.Length < 2)
            return;
        Stop();
        m_LoopDirection = forward ? 1 : -1;
        // If a leg was kept, its arrival queues the next one.
        if (m_MoveSegments.Count == 0)
            QueueNextLoopLeg();
    }

    /// <summary>A leg that has begun is always finished.</summary>
    public void Stop()
    {
        EnsureInitialised();
        // While a pause runs, the next leg has not begun, so it is dropped as well.
        var kept = m_Timeout > 0f ? 0 : Math.Min(m_MoveSegments.Count, 1);
        m_MoveSegments.RemoveRange(kept, m_MoveSegments.Count - kept);
        m_LoopDirection = 0;
        m_Timeout = 0f;
    }

    protected override void Validate()
    {
        // A ring of 4 needs 4 times, the last for the way from 3 back to 0; a row of 4 needs 3.
        if (m_Waypoints.Length == 0 || m_JourneyTimes.Length < m_Waypoints.Length - (m_Circular ? 0 : 1))
            throw new InvalidOperationException($"{Object.Path} needs waypoints, and a journey time for each leg between them.");
        m_StartingWaypoint = Math.Clamp(m_StartingWaypoint, 0, m_Waypoints.Length - 1);
    }

    protected override void Initialise()
    {
        // Set before the base call, which asks for the starting pose.
        m_SourceIndex = m_StartingWaypoint;
        base.Initialise();
        if (m_OnStart != StartingBehaviour.Nothing)
            LoopWaypoints(m_OnStart == StartingBehaviour.LoopForwards);
    }

    protected override Vector3 GetStartingPosition() => m_Waypoints[m_SourceIndex].position;

    protected override Quaternion GetStartingRotation() => RotationAt(m_SourceIndex);

    protected override void PreFixedUpdate()
    {
        if (m_MoveSegments.Count == 0)
            return;
        m_Timeout = MathF.Max(0f, m_Timeout - Clock.StepTime);
        if (m_Timeout == 0f)
            m_Progress = MathF.Min(m_Progress + StepShareOf(m_MoveSegments[0].duration), 1f);
    }

    protected override Vector3 GetNextPosition() => m_Progress > 0f
        ? Vector3.Lerp(m_Waypoints[m_SourceIndex].position, m_Waypoints[m_MoveSegments[0].index].position, Travelled())
        : fixedPosition;

    protected override Quaternion GetNextRotation() => m_Progress > 0f
        ? Quaternion.Slerp(RotationAt(m_SourceIndex), RotationAt(m_MoveSegments[0].index), Travelled())
        : fixedRotation;

    protected override void PostFixedUpdate()
    {
        if (m_Progress < 1f)
            return;
        // Reset before the events are raised, as their listeners may change the queue.
        m_Progress = 0f;
        PopHeadSegment();
        OnReachedWaypoint(m_SourceIndex);
    }

    protected virtual void OnReachedWaypoint(int index)
    {
        if (m_LoopDirection != 0 && m_MoveSegments.Count == 0)
        {
            m_Timeout = m_Delay;
            QueueNextLoopLeg();
        }
        onReachedWaypoint?.Invoke(index);
    }

    private void PopHeadSegment()
    {
        m_SourceIndex = m_MoveSegments[0].index;
        m_MoveSegments.RemoveAt(0);
        if (m_MoveSegments.Count > 0)
            m_Timeout = m_Delay;
        else
            m_OnDestinationReached.Raise();
    }

    /// <summary>
    /// The curve is skipped at the end, so the platform lands on the waypoint whatever value the
    /// curve ends on.
    /// </summary>
    private float Travelled() => m_Progress < 1f ? m_SpeedCurve.Evaluate(m_Progress) : 1f;

    private Quaternion RotationAt(int index) => Quaternion.FromAngles(m_Waypoints[index].rotation);

    private void QueueNextLoopLeg()
    {
        // In a row of 4 the direction becomes -1 at waypoint 3 and 1 at waypoint 0.
        if (!m_Circular && (m_SourceIndex == 0 || m_SourceIndex == m_Waypoints.Length - 1))
            m_LoopDirection = m_SourceIndex == 0 ? 1 : -1;
        m_MoveSegments.Add(Leg(m_SourceIndex, m_LoopDirection));
    }

    private List<MoveSegment> Route(int from, int to)
    {
        var (ahead, half) = (to - from, m_Waypoints.Length / 2);
        // In a ring of 6, going from 5 to 1 is -4 ahead, which is below -3, so it runs forwards
        // over 0. Opposite waypoints tie: 0 to 3 goes forwards, 3 to 0 backwards. A row never
        // wraps.
        var forwards = m_Circular ? (ahead > 0 && ahead <= half) || ahead < -half : ahead > 0;
        var route = new List<MoveSegment>();
        for (var at = from; at != to; at = route[^1].index)
            route.Add(Leg(at, forwards ? 1 : -1));
        return route;
    }

    private MoveSegment Leg(int from, int direction)
    {
        // Adding the length keeps the remainder from going negative: backwards from 0 among 4
        // gives 3. A backward leg takes its destination's time, since entry 3 covers the way
        // between 3 and 0.
        var to = (from + direction + m_Waypoints.Length) % m_Waypoints.Length;
        return new MoveSegment(to, m_JourneyTimes[direction > 0 ? from : to]);
    }

    /// <summary>A pose in the world; the rotation is in degrees.</summary>
    public readonly record struct Waypoint(Vector3 position, Vector3 rotation = default);

    private readonly record struct MoveSegment(int index, float duration);
}
