/*
 * Turns a bullet's hit into a visible effect and a sound. ShowBulletHit finds the material from
 * the surface component of the object hit, has the proxy's live effect for it play, and leaves the
 * sound to PlayImpact. Overrides work in two ways: their effects replace the proxy's copies as
 * soon as they are applied, while their sounds are looked up through currentOverrides at each
 * impact. Until the manager is loaded, hits and overrides are ignored.
 */
namespace Vantrel.Shooter;

/// <summary>Shows and sounds what a bullet or a blade does to the material that it hits.</summary>
public sealed partial class SurfaceManager : TolvaneManager<SurfaceManager>
{
    private const float k_LeastAudioDistance = 10f;

    /// <summary>
    /// Kept between impacts, so that the main camera is looked up again only when this one is gone
    /// or not running.
    /// </summary>
    private static Camera? s_CurrentMainCamera;

    internal SurfaceHitFxData? m_ImpactEffects;
    internal PhysicsFilter m_DecalLayers = PhysicsFilter.LayerFilter.EnvironmentDetail;
    internal SurfaceAudioData? m_ImpactAudio;
    internal bool m_ScaleVolumeToHitSize;
    internal float m_MaxImpactAudioDistance = 20f; // metres from the main camera

    private RuntimeBehaviour? m_ProxyBehaviour;

    /// <summary>
    /// Reads as null once the overrides have been destroyed, even if the reference is still set.
    /// </summary>
    public static SurfaceFxOverrides? currentOverrides { get => field.OrNone(); set; }

    public static PhysicsFilter decalLayers => instance?.m_DecalLayers ?? PhysicsFilter.LayerFilter.EnvironmentDetail;

    private static RuntimeBehaviour? Proxy => instance?.m_ProxyBehaviour.OrNone();

    public static void LoadSurfaceManager() => GetInstance("FpsManager_Surfaces", allowTemporary: true);

    /// <summary>A body gets no decal: the hole would stay behind when it moves.</summary>
    public static void ShowBulletHit(Hit hit, Vector3 rayDirection, float size, bool rigidBody = false)
    {
        if (instance == null)
            return;
        if (!hit.Collider.Exists())
        {
            Log.Error("SurfaceManager.ShowBulletHit() called with invalid hit data. "
                + "Are you checking the raycast actually hit before sending?");
            return;
        }

        // An object with no surface component on itself or its parents gets the default value of
        // the material.
        var material = hit.Transform.GetInParents<BaseSurface>()?.GetSurface(hit) ?? default;
        var decal = !rigidBody && decalLayers.ContainsLayer(hit.Collider.Object.Layer);
        Proxy?.EffectOf(material)?.Hit(hit.Transform.Object, hit.Point, hit.Normal, rayDirection, size, decal);
        instance.PlayImpact(material, hit.Point, size);
    }

    /// <summary>The sound alone, at any distance and whatever the scene overrides.</summary>
    public static void PlayImpactNoiseAtPosition(FpsSurfaceMaterial material, Vector3 position, float volume)
    {
        // The material's own volume scales the requested one: 0.4 for the material and 0.5 asked
        // for play at 0.2.
        if (instance?.m_ImpactAudio is { } sounds)
            TolvaneAudioManager.PlayEffectAudioAtPosition(sounds.GetAudioClip(material, out var own), position, own * volume);
    }

    public static void ApplyOverrides(SurfaceFxOverrides overrides)
    {
        if (instance == null)
            return;

        currentOverrides = overrides;
        // Overrides without effects change nothing here, because the proxy ignores null.
        Proxy?.SetSurfaceHitFx(overrides.impactEffects);
    }

    /// <summary>Brings the usual effects back, whichever overrides are current.</summary>
    public static void RemoveOverrides(SurfaceFxOverrides overrides)
    {
        // Other overrides may have been applied since, and those must not be cleared by the ones
        // that leave.
        if (currentOverrides == overrides)
            currentOverrides = null;
        Proxy?.SetSurfaceHitFx(instance?.m_ImpactEffects);
    }

    public override bool IsValid() => m_ImpactEffects != null && m_ImpactAudio != null;

    public override void Destroy()
    {
        base.Destroy();
        m_ProxyBehaviour?.DestroyComponent();
        m_ProxyBehaviour = null;
    }

    protected override void Initialise()
    {
        // Raises a smaller setting to the minimum: 4 becomes 10, while 20 stays. The proxy has to
        // exist before the effects can be handed to it.
        m_MaxImpactAudioDistance = MathF.Max(k_LeastAudioDistance, m_MaxImpactAudioDistance);
        m_ProxyBehaviour = GetBehaviourProxy<RuntimeBehaviour>();
        m_ProxyBehaviour.SetSurfaceHitFx(m_ImpactEffects);
    }

    private void PlayImpact(FpsSurfaceMaterial material, Vector3 point, float size)
    {
        if (s_CurrentMainCamera is not { IsRunning: true })
            s_CurrentMainCamera = Camera.Main;
        // Impacts beyond the limit are dropped, not faded; one exactly at the limit still plays.
        if (m_ImpactAudio == null || s_CurrentMainCamera == null
            || Vector3.Distance(s_CurrentMainCamera.Transform.Position, point) > m_MaxImpactAudioDistance)
            return;

        // Needs a value up front, because the conditional call may be skipped and then sets
        // nothing. If the overrides yield no clip, the second lookup sets the volume anew, so clip
        // and volume come from the same data.
        var volume = 1f;
        var clip = currentOverrides?.impactAudio?.GetAudioClip(material, out volume)
            ?? m_ImpactAudio.GetAudioClip(material, out volume);
        // With scaling on, a volume of 0.8 and a hit of size 0.5 play at 0.4.
        TolvaneAudioManager.PlayEffectAudioAtPosition(clip, point, m_ScaleVolumeToHitSize ? volume * size : volume);
    }
}
