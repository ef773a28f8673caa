/*
 * Moves a casing in up to two phases, then pools or destroys it once its lifespan is over. The
 * player's casing is first moved by Fly, kinematic and without collisions; after a quarter of a
 * second SetInFlight(false) hands it to physics with the speed it has by then. Other casings start
 * in the second phase.
 */
namespace Vantrel.Shooter;

/// <summary>A casing that falls and rolls. The player's own first fly past him in full detail, through everything.</summary>
public class PhysicsBulletCasing : Component, IBulletCasing
{
    private const float k_FlightSeconds = 0.25f;

    internal Mesh? m_DetailMesh;
    internal Mesh? m_LowPolyMesh;
    internal float m_Lifespan = 30f;

    private Body m_RigidBody = null!;
    private Vector3 m_Velocity;
    private Vector3 m_Angular;
    private float m_Timer;
    private bool m_InFlight;

    public void Eject(Vector3 velocity, Vector3 angularVelocity, bool isPlayer)
    {
        (m_Velocity, m_Angular, m_Timer) = (velocity, angularVelocity, 0f);
        SetInFlight(isPlayer);
    }

    protected override void OnCreated()
    {
        m_RigidBody = Require<Body>();
        Object.Layer = PhysicsFilter.LayerIndex.Effects;
    }

    protected override void OnFrame(float dt)
    {
        if (m_InFlight && m_Timer < k_FlightSeconds)
            Fly(dt);
        else if (m_InFlight)
            SetInFlight(false);

        m_Timer += dt;
        if (m_Timer > m_Lifespan)
            Object.PoolOrDestroy();
    }

    private void Fly(float dt)
    {
        // The spin is in degrees here: 360 a second over a frame of 0.02 s turns the casing by
        // 7.2.
        Transform.SetPose(Transform.Position + m_Velocity * dt, Quaternion.FromAngles(m_Angular * dt) * Transform.Rotation);
        m_Velocity += Physics.Gravity * dt;
    }

    private void SetInFlight(bool inFlight)
    {
        m_InFlight = m_RigidBody.IsKinematic = inFlight;
        m_RigidBody.DetectsCollisions = m_RigidBody.IsContinuous = !inFlight;
        Require<MeshView>().Mesh = inFlight ? m_DetailMesh : m_LowPolyMesh;
        if (inFlight)
            return;

        // The player's casing is spawned at the scale of its source, which ends with the flight.
        Transform.LocalScale = Vector3.One;
        m_RigidBody.Velocity = m_Velocity;
        m_RigidBody.AngularVelocity = m_Angular * Maths.DegreesToRadians;
    }
}
