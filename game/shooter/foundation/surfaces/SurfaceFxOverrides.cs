namespace Vantrel.Shooter;

/// <summary>Gives a scene impact effects and sounds of its own for as long as it lives.</summary>
public sealed class SurfaceFxOverrides : Component
{
    internal SurfaceHitFxData? m_ImpactEffects;
    internal SurfaceAudioData? m_ImpactAudio;

    public SurfaceHitFxData? impactEffects => m_ImpactEffects;
    public SurfaceAudioData? impactAudio => m_ImpactAudio;

    protected override void OnCreated() => SurfaceManager.ApplyOverrides(this);

    protected override void OnDestroyed() => SurfaceManager.RemoveOverrides(this);
}
