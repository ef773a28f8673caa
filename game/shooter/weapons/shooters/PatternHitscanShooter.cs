namespace Vantrel.Shooter;

/// <summary>One ray for each point of a fixed pattern. A poor accuracy moves the pattern as a whole.</summary>
public class PatternHitscanShooter() : RayShooter("Shoot 5", tracerSize: 0.01f)
{
    internal Vector2[] m_PatternPoints = [new(0f, 0f), new(0.5f, 0f), new(-0.5f, 0f), new(0f, 0.5f), new(0f, -0.5f)];
    internal float m_PatternDistance = 50f; // at which the points are metres
    internal float m_MinAimOffset;
    internal float m_MaxAimOffset = 10f;

    protected override void CastRays(Transform aim, float accuracy, IAmmoEffect effect)
    {
        var rotation = ShotAim.Spread(accuracy, m_MinAimOffset, m_MaxAimOffset) * aim.Rotation;
        foreach (var point in m_PatternPoints)
        {
            var direction = point == Vector2.Zero ? Vector3.Forward : point.WithZ(m_PatternDistance).Normalized;
            CastRay(aim, rotation * direction, effect);
        }
    }
}
