namespace Vantrel.Shooter;

/// <summary>Scatters projectiles at random within a cone, each at a speed of its own.</summary>
public class SpreadBallisticShooter() : VolleyShooter("Shoot 3")
{
    internal float m_MaxMuzzleSpeed = 100f;
    internal float m_MinMuzzleSpeed = 100f;
    internal int m_BulletCount = 8;
    internal float m_Cone = 15f; // degrees from side to side

    protected override void LaunchAll(Vector3 start, Quaternion aim, IAmmoEffect effect)
    {
        for (var i = 0; i < m_BulletCount; i++)
            Launch(start, ShotAim.InCone(aim * Vector3.Forward, m_Cone) * DrawSpeed(), effect);
    }

    private float DrawSpeed() =>
        Maths.Approximately(m_MinMuzzleSpeed, m_MaxMuzzleSpeed)
            ? m_MaxMuzzleSpeed
            : Chance.Range(m_MinMuzzleSpeed, m_MaxMuzzleSpeed);
}
