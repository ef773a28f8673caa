using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// A casing that clinks, bounces and comes to lie along a ray of its own. With a body, each would have to enter the
/// simulation anew, ten times a second.
/// </summary>
internal sealed class BouncingCasing : Component, IBulletCasing
{
    private const float k_Lifespan = 6f;
    private const float k_Radius = 0.006f;
    private const float k_Scatter = 0.45f; // metres a second, or all would land in one heap
    private const float k_Bounce = 0.35f;
    private const float k_RestingSpeed = 0.4f;
    private const float k_LevelFloor = 0.7f; // the least upward share of its normal

    internal SoundClip[] m_Clinks = [];

    private Vector3 m_Velocity;
    private Vector3 m_Spin;
    private float m_Age;
    private bool m_HasClinked;
    private bool m_Lies;

    public void Eject(Vector3 velocity, Vector3 angularVelocity, bool isPlayer)
    {
        (m_Velocity, m_Spin) = (velocity + Chance.InsideSphere() * k_Scatter, angularVelocity);
        (m_Age, m_HasClinked, m_Lies) = (0f, false, false);
    }

    protected override void OnFrame(float dt)
    {
        m_Age += dt;
        if (m_Age > k_Lifespan)
            Object.PoolOrDestroy();
        else if (!m_Lies && dt > 0f)
            Fly(dt);
    }

    private void Fly(float dt)
    {
        m_Velocity += Physics.Gravity * dt;
        var way = m_Velocity * dt;
        if (Physics.CastRay(Transform.Position, way, out var hit, way.Length() + k_Radius, PhysicsFilter.Masks.CharacterBlockers,
            TriggerMode.Never))
            Bounce(hit);
        else
            Transform.SetPose(Transform.Position + way, Quaternion.FromAngles(m_Spin * dt) * Transform.Rotation);
    }

    private void Bounce(Hit hit)
    {
        if (!m_HasClinked)
            Audio.PlayAt(Chance.Pick(m_Clinks), hit.Point);
        m_HasClinked = true;

        m_Velocity = Vector3.Reflect(m_Velocity, hit.Normal) * k_Bounce;
        m_Lies = m_Velocity.Length() < k_RestingSpeed && hit.Normal.Y > k_LevelFloor;
        Transform.SetPose(hit.Point + hit.Normal * k_Radius,
            Quaternion.Looking(Vector3.ProjectOnPlane(Transform.Forward, hit.Normal)));
    }
}
