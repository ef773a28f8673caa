namespace Vantrel.Shooter;

/// <summary>Raises and lowers a water zone, with a rest at each end. It begins with half a rest.</summary>
public sealed class WaterZoneMover : Component
{
    internal float m_PauseDuration = 4f;
    internal float m_MoveDuration = 5f; // 0 jumps
    internal Vector3 m_MoveOffset = new(0f, -10f, 0f);

    private Vector3 m_StartingPosition;
    private Body? m_Rigidbody;

    private Vector3 LocalTarget
    {
        get
        {
            var oneWay = m_PauseDuration + m_MoveDuration;
            var moving = oneWay > 0f ? Maths.PingPong(Clock.TimeSinceSceneLoad, oneWay) - m_PauseDuration / 2f : 0f;
            var share = moving <= 0f ? 0f : moving >= m_MoveDuration ? 1f : moving / m_MoveDuration;
            return m_StartingPosition + share * m_MoveOffset;
        }
    }

    // At creation, because by the first frame a load may have put the zone half way.
    protected override void OnCreated() => (m_StartingPosition, m_Rigidbody) = (Transform.LocalPosition, Get<Body>());

    protected override void OnStep(float dt) =>
        m_Rigidbody.OrNone()?.MoveTo(Transform.Parent?.PointToWorld(LocalTarget) ?? LocalTarget);

    protected override void OnFrame(float dt)
    {
        if (!m_Rigidbody.Exists())
            Transform.LocalPosition = LocalTarget;
    }
}
