namespace Vantrel.Levels;

/// <summary>Bowls the ball below it along its own forward axis, again and again.</summary>
internal sealed class RollingBall : Component
{
    internal float m_Speed = 3f;
    internal float m_Interval = 4f;

    protected override void OnFirstFrame()
    {
        var ball = RequireInChildren<Body>();
        var radius = ball.Require<SphereCollider>().Radius;
        var start = Transform.Position + Vector3.Up * radius;
        var (velocity, spin) = (Transform.Forward * m_Speed, Transform.Right * m_Speed / radius);
        Every(m_Interval, () => (ball.Position, ball.Velocity, ball.AngularVelocity) = (start, velocity, spin));
    }
}
