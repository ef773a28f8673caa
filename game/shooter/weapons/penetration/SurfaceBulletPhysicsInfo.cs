namespace Vantrel.Shooter;

/// <summary>What each surface material does to a bullet. One that has no record stops it.</summary>
public sealed class SurfaceBulletPhysicsInfo : Asset
{
    internal float m_PenetrationSpeed = 850f; // at which a bullet gets through a material's whole depth

    // By material.
    internal PenetrationInfo[] m_Penetration = [.. Enumerable.Repeat(new PenetrationInfo(false), FpsSurfaceMaterial.count)];
    internal RicochetInfo[] m_Ricochet = [.. Enumerable.Repeat(new RicochetInfo(false), FpsSurfaceMaterial.count)];

    public float penetrationSpeed => m_PenetrationSpeed;
    public IReadOnlyList<PenetrationInfo> penetration => m_Penetration;
    public IReadOnlyList<RicochetInfo> ricochet => m_Ricochet;

    public PenetrationInfo PenetrationOf(FpsSurfaceMaterial material) =>
        material.value < m_Penetration.Length ? m_Penetration[material] : new(false);

    public RicochetInfo RicochetOf(FpsSurfaceMaterial material) =>
        material.value < m_Ricochet.Length ? m_Ricochet[material] : new(false);
}

/// <summary>How bullets go through a material. Angles are degrees from the normal.</summary>
/// <param name="canPenetrate">Whether they do at all.</param>
/// <param name="penetrationDepth">Metres, at the table's penetration speed.</param>
/// <param name="maxPenetrationAngle">From here on they do not.</param>
/// <param name="maxDeflection">The share of the effect's deflection that they get.</param>
public readonly record struct PenetrationInfo(
    bool canPenetrate, float penetrationDepth = 0.1f, float maxPenetrationAngle = 40f, float maxDeflection = 0f);

/// <summary>How bullets glance off a material. Angles are degrees from the normal.</summary>
/// <param name="canRicochet">Whether they do at all.</param>
/// <param name="minRicochetSpeed">Up to here they do not.</param>
/// <param name="minRicochetAngle">From here on they may.</param>
/// <param name="strongRicochetAngle">From here on they always do.</param>
/// <param name="minSpeedMultiplier">The share of their speed that they keep at the least angle.</param>
/// <param name="maxSpeedMultiplier">And at the strong one.</param>
/// <param name="surfaceFriction">0 to 1: bends them towards the normal, and scatters them.</param>
public readonly record struct RicochetInfo(
    bool canRicochet, float minRicochetSpeed = 50f, float minRicochetAngle = 45f, float strongRicochetAngle = 75f,
    float minSpeedMultiplier = 0.1f, float maxSpeedMultiplier = 0.9f, float surfaceFriction = 0f);
