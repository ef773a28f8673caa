namespace Vantrel.Shooter;

/// <summary>A round that glances off the first thing that it hits, whole or in splinters.</summary>
/// <param name="mostSplits">The limit of <see cref="m_SplitCount"/>.</param>
public abstract class RicochetAmmoEffect(int mostSplits) : PassingAmmoEffect
{
    internal BaseAmmoEffect? m_HitEffect; // where it glances off
    internal BaseAmmoEffect? m_RicochetEffect; // where it lands after that
    internal float m_NormalVsDeflection = 1f; // 0 leaves along the normal, 1 as from a mirror
    internal float m_MaxScatterAngle = 15f;
    internal int m_SplitCount = 1;

    public override bool isModuleValid => m_HitEffect != null && m_RicochetEffect != null;

    protected Vector3 DrawWayOff(in Strike strike)
    {
        var normal = strike.Hit.Normal;
        var centre = Vector3.Slerp(normal, Vector3.Reflect(strike.Direction, normal), m_NormalVsDeflection);
        return Scatter(centre, m_MaxScatterAngle, normal);
    }

    protected override void Validate()
    {
        RefuseItself(ref m_HitEffect, k_EndlessRicochet);
        RefuseItself(ref m_RicochetEffect, k_EndlessRicochet);
        m_MaxScatterAngle = Maths.Clamp(m_MaxScatterAngle, 0f, 45f);
        m_SplitCount = Maths.Clamp(m_SplitCount, 1, mostSplits);
    }
}
