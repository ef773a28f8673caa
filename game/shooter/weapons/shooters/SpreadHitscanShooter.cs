namespace Vantrel.Shooter;

/// <summary>Scatters pellets at random within a cone. A poor accuracy moves the cone as a whole.</summary>
public class SpreadHitscanShooter() : RayShooter("Shoot 6", tracerSize: 0.01f)
{
    internal float m_MinAimOffset;
    internal float m_MaxAimOffset = 10f;
    internal int m_BulletCount = 8;
    internal float m_Cone = 15f; // degrees from side to side
    internal int m_ShotsPerTracer = 2;

    protected override void CastRays(Transform aim, float accuracy, IAmmoEffect effect)
    {
        var centre = ShotAim.Spread(accuracy, m_MinAimOffset, m_MaxAimOffset) * aim.Forward;
        for (var i = 0; i < m_BulletCount; i++)
            CastRay(aim, ShotAim.InCone(centre, m_Cone), effect, traced: m_ShotsPerTracer > 0 && i % m_ShotsPerTracer == 0);
    }
}
