namespace Vantrel.Levels;

/// <summary>Bowls a ball from its place towards the start of the course, again and again.</summary>
internal sealed class RollingBall : Component
{
    internal float m_Speed = 3f;
    internal float m_Interval = 4f;

    protected override void OnFirstFrame()
    {
        var (body, start) = (Require<Body>(), Transform.Position);
        var spin = Vector3.Left * m_Speed / Require<SphereCollider>().Radius;
        Every(m_Interval, () => (body.Position, body.Velocity, body.AngularVelocity) = (start, Vector3.Back * m_Speed, spin));
    }
}
