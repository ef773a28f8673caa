namespace Vantrel.Shooter;

/// <summary>An impact of chips, dust and a bullet hole. The counts and the hole grow with the size of the hit.</summary>
public sealed class ParticleSystemHitFxBehaviour : BaseHitFxBehaviour
{
    internal ParticleEmitter? m_ChipsSystem;
    internal int m_DefaultChipCount = 5;
    internal ParticleEmitter? m_DustSystem;
    internal int m_DefaultDustCount = 12;
    internal ParticleEmitter? m_DecalSystem; // its own roll turns each hole at random
    internal float m_DefaultDecalSize = 0.1f;
    internal float m_Deflection = 0.25f; // 0 sprays along the normal, 1 along the ricochet
    internal float m_SurfaceOffset = 0.01f;

    public override bool forceInitialise => true;

    public override void OnActiveSceneChange()
    {
        m_ChipsSystem?.Clear();
        m_DustSystem?.Clear();
        m_DecalSystem?.Clear();
    }

    public override void Hit(
        SceneObject? hitObject, Vector3 position, Vector3 normal, Vector3 ray, float size, bool decal = false)
    {
        var outwards = Quaternion.Looking(normal);
        var spray = m_Deflection > 0f && !Vector3.Approximately(ray, Vector3.Zero)
            ? Quaternion.LerpClamped(outwards, Quaternion.Looking(Vector3.Reflect(ray, normal)), m_Deflection)
            : outwards;
        Transform.SetPose(position + normal * m_SurfaceOffset, spray);

        m_ChipsSystem?.Emit((int)(m_DefaultChipCount * size));
        m_DustSystem?.Emit((int)(m_DefaultDustCount * size));
        if (!decal || m_DecalSystem == null)
            return;

        m_DecalSystem.Angles = outwards.Angles with { Z = 0f };
        m_DecalSystem.Size = (m_DefaultDecalSize * size, m_DefaultDecalSize * size);
        m_DecalSystem.Emit(1);
    }
}
