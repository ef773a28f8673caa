namespace Vantrel.Shooter;

/// <summary>One projectile for each point of a fixed pattern.</summary>
public class PatternBallisticShooter() : VolleyShooter("Shoot 2")
{
    internal Vector2[] m_PatternPoints = ShotAim.CrossPattern();
    internal float m_PatternDistance = 50f; // at which the points are metres
    internal float m_MuzzleSpeed = 100f;

    protected override void LaunchAll(Vector3 start, Quaternion aim, IAmmoEffect effect)
    {
        foreach (var point in m_PatternPoints)
            Launch(start, aim * ShotAim.ToPatternPoint(point, m_PatternDistance) * m_MuzzleSpeed, effect);
    }
}
