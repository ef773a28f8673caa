namespace Vantrel.Shooter;

/// <summary>A surface of one material.</summary>
public sealed class SimpleSurface : BaseSurface
{
    internal FpsSurfaceMaterial m_Surface;

    public override FpsSurfaceMaterial GetSurface() => m_Surface;
}
