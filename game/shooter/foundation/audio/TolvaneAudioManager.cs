/*
 * Sets the mixer's groups from the player's volume settings and plays one-shot sounds from two
 * pools of sources. Initialise creates a RuntimeBehaviour, which builds the pools, applies the
 * volumes on its first frame and begins to follow changes shortly after. The static play methods
 * reach the pools through that proxy and do nothing while there is none. Volumes are taken again
 * on each scene entry, since the current scene helps decide whether the player's settings count.
 */
using Vantrel.App;

namespace Vantrel.Shooter;

/// <summary>Gives the mixer the player's volumes, and plays sounds at a place for those who own no source.</summary>
public sealed class TolvaneAudioManager : TolvaneManager<TolvaneAudioManager>
{
    private const float k_SilenceDecibels = -80f;

    internal Dictionary<string, SoundGroup>? m_Mixer; // the group that each named volume turns
    internal SoundGroup m_MasterGroup = SoundGroup.Master;
    internal SoundGroup m_SpatialEffectsGroup = SoundGroup.Effects;
    internal SoundGroup m_UiEffectsGroup = SoundGroup.Ui;
    internal SoundGroup m_AmbienceGroup = SoundGroup.Ambience;
    internal SoundGroup m_MusicGroup = SoundGroup.Music;
    internal string m_MasterVolumeKey = "MasterVolume";
    internal string m_EffectsVolumeKey = "EffectsVolume";
    internal string m_AmbienceVolumeKey = "AmbienceVolume";
    internal string m_MusicVolumeKey = "MusicVolume";
    internal int m_NumSpatialEffectSources = 40;
    internal SoundSource? m_SpatialSourcePrefab;
    internal int m_NumAmbienceOneShotSources = 5;
    internal SoundSource? m_AmbienceSourcePrefab;

    private RuntimeBehaviour? m_ProxyBehaviour;

    /// <summary>
    /// These getters fall back to the standard groups, so callers get a group even before a manager
    /// exists.
    /// </summary>
    public static SoundGroup masterGroup => instance?.m_MasterGroup ?? SoundGroup.Master;
    public static SoundGroup spatialEffectsGroup => instance?.m_SpatialEffectsGroup ?? SoundGroup.Effects;
    public static SoundGroup uiEffectsGroup => instance?.m_UiEffectsGroup ?? SoundGroup.Ui;
    public static SoundGroup ambienceGroup => instance?.m_AmbienceGroup ?? SoundGroup.Ambience;
    public static SoundGroup musicGroup => instance?.m_MusicGroup ?? SoundGroup.Music;

    // Whose screens go by the profile's switches for sounds and music.
    private static bool IsInCasino => GeneralFX.instance.Exists() && Scenes.Current.Name != SceneNames.k_Mission;

    private static RuntimeBehaviour? Proxy => instance?.m_ProxyBehaviour.OrNone();

    public static void LoadAudioManager() => GetInstance("FpsManager_Audio", allowTemporary: true);

    /// <summary>
    /// The sources take turns: with 40 of them, the 41st sound cuts off the first if that is still
    /// playing.
    /// </summary>
    public static void PlayEffectAudioAtPosition(SoundClip? clip, Vector3 position, float volume = 1f) =>
        Proxy?.spatialEffectsSources?.Play(clip, position, volume);

    public static void PlayAmbienceAudioAtPosition(SoundClip? clip, Vector3 position, float volume = 1f) =>
        Proxy?.ambienceSources?.Play(clip, position, volume);

    /// <summary>
    /// The source templates are not required here, because the proxy builds its own where none is
    /// set.
    /// </summary>
    public override bool IsValid() =>
        m_Mixer != null && m_MasterVolumeKey != "" && m_EffectsVolumeKey != "" && m_AmbienceVolumeKey != ""
            && m_MusicVolumeKey != "";

    public override void Destroy()
    {
        base.Destroy();
        // The proxy's OnDestroyed removes the scene handler and destroys the holder with its
        // sources.
        m_ProxyBehaviour?.DestroyComponent();
        m_ProxyBehaviour = null;
    }

    protected override void Initialise()
    {
        // The counts are put right before the proxy is made, because its OnCreated sizes the pools
        // by them and a negative count would throw. Ambience may have 0 sources, and then its
        // sounds are dropped.
        m_NumSpatialEffectSources = Math.Max(1, m_NumSpatialEffectSources);
        m_NumAmbienceOneShotSources = Math.Max(0, m_NumAmbienceOneShotSources);
        m_ProxyBehaviour = GetBehaviourProxy<RuntimeBehaviour>();
    }

    private void TakeVolumeSettings()
    {
        var settings = FpsSettings.audio;
        SetMasterVolume(settings.masterVolume);
        SetEffectsVolume(settings.effectsVolume);
        SetAmbienceVolume(settings.ambienceVolume);
        SetMusicVolume(settings.musicVolume);
    }

    private void FollowVolumeSettings()
    {
        // Taking the values first catches whatever changed while nothing was subscribed. This
        // method runs once for each proxy; a further call would subscribe the handlers a second
        // time.
        TakeVolumeSettings();
        var settings = FpsSettings.audio;
        settings.onMasterVolumeChanged += SetMasterVolume;
        settings.onEffectsVolumeChanged += SetEffectsVolume;
        settings.onAmbienceVolumeChanged += SetAmbienceVolume;
        settings.onMusicVolumeChanged += SetMusicVolume;
    }

    private void SetMasterVolume(float v) => SetVolume(m_MasterVolumeKey, v);
    private void SetEffectsVolume(float v) => SetVolume(m_EffectsVolumeKey, v);
    private void SetAmbienceVolume(float v) => SetVolume(m_AmbienceVolumeKey, v);
    private void SetMusicVolume(float v) => SetVolume(m_MusicVolumeKey, v);

    // From -60 dB it drops straight to silence.
    private void SetVolume(string key, float volume)
    {
        // Full volume, which is 0 dB, replaces the player's setting here, so the same call has a
        // different result after a change of scene.
        if (IsInCasino)
            volume = 1f;
        // Only the current instance may turn the mixer, and a key without a group is passed over.
        // A volume of 0.5 gives about -6 dB and 0.001 gives -60; the limit also keeps 0 away from
        // the logarithm, which would be minus infinity.
        if (instance == this && m_Mixer != null && m_Mixer.TryGetValue(key, out var group))
            Audio.SetDecibels(group, volume >= 0.001 ? 20f * MathF.Log10(volume) : k_SilenceDecibels);
    }

    private sealed class RuntimeBehaviour : Component
    {
        private const float k_VolumeDelay = 0.1f; // real seconds

        /// <summary>
        /// Read while the proxy is being constructed, so the manager must already be the instance
        /// when Initialise asks for its proxy.
        /// </summary>
        private readonly TolvaneAudioManager m_Manager = instance!;
        private SceneObject m_Holder = null!;

        public OneShotSources? spatialEffectsSources { get; private set; }
        public OneShotSources? ambienceSources { get; private set; }

        protected override void OnCreated()
        {
            m_Holder = Object.AddChild(new SceneObject("AudioManagerSources"));
            // OneShotSources spawns its copies of the template under the holder, so destroying the
            // holder later removes them all.
            spatialEffectsSources = new OneShotSources(m_Holder, m_Manager.m_NumSpatialEffectSources,
                m_Manager.m_SpatialSourcePrefab ?? Source("SpatialEffectsSource (1)", m_Manager.m_SpatialEffectsGroup));
            ambienceSources = new OneShotSources(m_Holder, m_Manager.m_NumAmbienceOneShotSources,
                m_Manager.m_AmbienceSourcePrefab ?? Source("AmbienceOneShotSource (1)", m_Manager.m_AmbienceGroup));
            Scenes.Entered.Add(OnSceneEntered);
        }

        protected override void OnFirstFrame() => StartRoutine(ApplyVolumes());

        protected override void OnDestroyed()
        {
            Scenes.Entered.Remove(OnSceneEntered);
            m_Holder.Destroy();
        }

        /// <summary>
        /// Needed because IsInCasino depends on the scene: without it, the volumes chosen for the
        /// last scene would stay in the mixer.
        /// </summary>
        private void OnSceneEntered(Scene scene) => m_Manager.TakeVolumeSettings();

        private static SoundSource Source(string name, SoundGroup group) =>
            new SceneObject(name).Add(new SoundSource { Group = group, Spatial = 1f });

        private IEnumerator<Wait> ApplyVolumes()
        {
            m_Manager.TakeVolumeSettings(); // the first scene's music must not begin louder than the player wants it
            // The wait is in real time, so a paused or slowed game clock does not hold it up. A
            // setting changed meanwhile is picked up by the next call.
            yield return Wait.RealSeconds(k_VolumeDelay);
            m_Manager.FollowVolumeSettings();
        }
    }
}
