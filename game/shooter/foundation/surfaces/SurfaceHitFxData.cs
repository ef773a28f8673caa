namespace Vantrel.Shooter;

/// <summary>The template of each material's impact effect.</summary>
public sealed class SurfaceHitFxData : Asset
{
    private readonly BaseHitFxBehaviour?[] m_Data = new BaseHitFxBehaviour?[FpsSurfaceMaterial.count];

    public BaseHitFxBehaviour? this[FpsSurfaceMaterial material]
    {
        get => m_Data.ElementAtOrDefault(material);
        set => m_Data[material] = value;
    }

    /// <summary>A material without an effect takes that of the default material.</summary>
    public BaseHitFxBehaviour? GetImpactEffect(FpsSurfaceMaterial material) => this[material] ?? this[FpsSurfaceMaterial.Default];
}
