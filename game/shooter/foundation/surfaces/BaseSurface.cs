namespace Vantrel.Shooter;

/// <summary>Tells what the colliders on and below its object are made of.</summary>
public abstract class BaseSurface : Component
{
    public abstract FpsSurfaceMaterial GetSurface();

    /// <summary>For a surface whose material differs from place to place.</summary>
    public virtual FpsSurfaceMaterial GetSurface(Hit hit) => GetSurface();

    /// <inheritdoc cref="GetSurface(Hit)"/>
    public virtual FpsSurfaceMaterial GetSurface(TolvCharacterControllerHit hit) => GetSurface();
}
