/*
 * Gives each shot a single ray, turned by a random spread that shrinks as accuracy rises;
 * RayShooter handles the cast, the hit and the tracer.
 */
namespace Vantrel.Shooter;

/// <summary>One ray for each shot.</summary>
public class HitscanShooter() : RayShooter("Shoot 4", tracerSize: 0.05f)
{
    internal float m_MinimumSpread;
    internal float m_MaximumSpread = 5f;

    protected override Transform IgnoreRoot => Transform.Root;

    protected override void CastRays(Transform aim, float accuracy, IAmmoEffect effect) =>
        CastRay(aim, ShotAim.Spread(accuracy, m_MinimumSpread, m_MaximumSpread) * aim.Forward, effect);
}
