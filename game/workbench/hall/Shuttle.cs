namespace Vantrel.Workbench;

/// <summary>Moves its kinematic body to and fro, pushing what is in the way.</summary>
internal sealed class Shuttle : Component
{
    internal Vector3 m_Way;
    internal float m_Seconds = 3f; // one way

    private Vector3 m_Start;
    private float m_Time;

    protected override void OnCreated() => m_Start = Transform.Position;

    protected override void OnStep(float dt)
    {
        m_Time += dt;
        Require<Body>().MoveTo(m_Start + m_Way * Maths.SmoothStep(0f, 1f, Maths.PingPong(m_Time / m_Seconds, 1f)));
    }
}
