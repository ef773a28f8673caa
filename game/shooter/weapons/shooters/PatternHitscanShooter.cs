namespace Vantrel.Shooter;

/// <summary>One ray for each point of a fixed pattern. A poor accuracy moves the pattern as a whole.</summary>
public class PatternHitscanShooter() : RayShooter("Shoot 5", tracerSize: 0.01f)
{
    internal Vector2[] m_PatternPoints = ShotAim.CrossPattern();
    internal float m_PatternDistance = 50f; // at which the points are metres
    internal float m_MinAimOffset;
    internal float m_MaxAimOffset = 10f;

    protected override void CastRays(Transform aim, float accuracy, IAmmoEffect effect)
    {
        var rotation = ShotAim.Spread(accuracy, m_MinAimOffset, m_MaxAimOffset) * aim.Rotation;
        foreach (var point in m_PatternPoints)
            CastRay(aim, rotation * ShotAim.ToPatternPoint(point, m_PatternDistance), effect);
    }
}
