/*
 * Takes the firearm through its time in a wielder's hands. OnEnabled finds the wielder, Select
 * starts the Raise routine, and Deselect stops it, blocks the trigger and returns what the caller
 * can wait on. The firearm itself serves as the trigger blocker for raising, lowering and
 * reloading alike, so these share one entry in the blocker list. Saving writes accuracy, reload,
 * raise, aim and pose, and a load starts the reload and raise routines again if they were under
 * way.
 */
namespace Vantrel.Shooter;

// The firearm in somebody's hands: raised and lowered, posed, heard and saved.
public partial class ModularFirearm
{
    private const float k_AccuracyWhenDrawn = 0.75f;
    private const float k_ShortestLowering = 0.001f;

    private static readonly TolvSerializationKey k_MoveAccuracyKey = new("moveAccuracy");
    private static readonly TolvSerializationKey k_CurrentAccuracyKey = new("currentAccuracy");
    private static readonly TolvSerializationKey k_ReloadingKey = new("reloading");
    private static readonly TolvSerializationKey k_AimKey = new("aim");
    private static readonly TolvSerializationKey k_RaiseTimerKey = new("raiseTimer");

    internal bool m_RequiresWielder = true;
    internal Transform? m_PoseTransform; // none: it takes no poses
    internal FirearmDelayType m_RaiseDelayType = FirearmDelayType.ElapsedTime;
    internal float m_RaiseDuration = 0.5f;
    internal string m_RaiseAnimTrigger = "Draw";
    internal string m_LowerAnimTrigger = "";
    internal float m_DeselectDuration;
    internal SoundClip? m_WeaponRaiseSound;
    internal float m_WeaponVolume = 1f;

    private readonly List<MeshView> m_MeshRenderers = [];
    private SoundSource? m_AudioSource;
    private PoseHandler? m_PoseHandler;
    private WieldableBase.DeselectionWaitable? m_DeselectionWaitable;
    private Routine? m_OnSelectCoroutine;
    private float m_RaiseTimer;
    /// <summary>
    /// Set by Raise and cleared by ManualWeaponRaised; holds the raise open whatever the timer
    /// says.
    /// </summary>
    private bool m_WaitingForExternalTrigger;

    public event Action<ICharacter?>? onWielderChanged;

    public ICharacter? wielder
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            onWielderChanged?.Invoke(value);
        }
    }

    public ToggleOrHold aimToggleHold => field ??= new ToggleHoldAim(this);
    public FirearmDelayType raiseDelayType => m_RaiseDelayType;

    public DamageFilter outDamageFilter { get; set; } = DamageFilter.AllDamageAllTeams;
    public IController? controller => wielder?.controller;
    public Transform damageSourceTransform => Transform;
    public string description => Object.Name;

    private bool IsBeingRaised => m_OnSelectCoroutine is { IsDone: false };
    private bool LacksWielder => m_RequiresWielder && wielder == null;

    public void Select()
    {
        if (LacksWielder)
            return;

        m_AudioSource?.PlayOnce(m_WeaponRaiseSound, m_WeaponVolume);
        // Drawn at less than full accuracy; OnStep brings it back up if there is a recoil handler.
        currentAccuracy = k_AccuracyWhenDrawn;
        StartRaise(m_RaiseDuration);
    }

    /// <summary>The trigger stays blocked until the end of the next raise.</summary>
    public void DeselectInstant()
    {
        // A raise that ran on would end by removing the blocker added below.
        m_OnSelectCoroutine?.Stop();
        AddTriggerBlocker(this);
    }

    public Waitable? Deselect()
    {
        DeselectInstant();
        m_Animator?.SetTrigger(m_LowerAnimTrigger);
        // Null if the lowering time is no longer than k_ShortestLowering; the caller then gets
        // nothing to wait for.
        m_DeselectionWaitable?.ResetTimer();
        return m_DeselectionWaitable;
    }

    /// <summary>
    /// Raise begins to expect the signal a frame after Select, so an earlier one is refused with an
    /// error.
    /// </summary>
    public void ManualWeaponRaised()
    {
        if (m_RaiseDelayType != FirearmDelayType.ExternalTrigger)
            Log.Error("Attempting to manually signal weapon raised when delay type is not set to custom");
        else if (!m_WaitingForExternalTrigger)
            Log.Error("Attempting to manually signal weapon raised, not expected");
        else
            m_WaitingForExternalTrigger = false;
    }

    public void PlaySound(SoundClip? clip, float volume = 1f)
    {
        // The wielder's audio gets the plain volume; the weapon's own source scales it, so 0.5
        // with a weapon volume of 0.8 plays at 0.4.
        if (clip != null && wielder?.audioHandler is { } audio)
            audio.PlayClip(clip, volume);
        else
            m_AudioSource?.PlayOnce(clip, m_WeaponVolume * volume);
    }

    public void HideGeometry() => m_MeshRenderers.ForEach(static view => view.Enabled = false);
    public void ShowGeometry() => m_MeshRenderers.ForEach(static view => view.Enabled = true);

    public void SetPose(Vector3 position, Quaternion rotation, float duration) =>
        m_PoseHandler?.SetPose(position, rotation, duration);

    public void SetPose(Vector3 position, CustomPositionInterpolation? posInterp,
        Quaternion rotation, CustomRotationInterpolation? rotInterp, float duration) =>
        m_PoseHandler?.SetPose(position, posInterp, rotation, rotInterp, duration);

    public void ResetPose(float duration) => m_PoseHandler?.ResetPose(duration);

    public void ResetPose(CustomPositionInterpolation? posInterp, CustomRotationInterpolation? rotInterp, float duration) =>
        m_PoseHandler?.ResetPose(posInterp, rotInterp, duration);

    public void ResetInstant() => m_PoseHandler?.ResetInstant();

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode != SaveMode.Default)
            return;

        writer.WriteValue(k_MoveAccuracyKey, m_MoveAccuracyModifier);
        writer.WriteValue(k_CurrentAccuracyKey, m_CurrentAccuracy);
        writer.WriteValue(k_ReloadingKey, reloading);
        if (IsBeingRaised)
            writer.WriteValue(k_RaiseTimerKey, m_RaiseTimer);
        aimToggleHold.WriteProperties(writer, k_AimKey);
        m_PoseHandler?.WriteProperties(writer);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        moveAccuracyModifier = reader.ValueOr(k_MoveAccuracyKey, m_MoveAccuracyModifier);
        currentAccuracy = reader.ValueOr(k_CurrentAccuracyKey, m_CurrentAccuracy);
        // The reload starts from its beginning, and without the checks that Reload makes.
        if (reader.ValueOr(k_ReloadingKey, false))
            m_ReloadRoutine = StartRoutine(RunReload());
        aimToggleHold.ReadProperties(reader, k_AimKey);
        // The key is written just while the weapon is being raised. Saved with 0.2 of 0.5 seconds
        // left, the raise waits 0.2 seconds more, and its animation is triggered anew.
        if (reader.TryReadValue(k_RaiseTimerKey, out float left))
            StartRaise(left);
        m_PoseHandler?.ReadProperties(reader);
    }

    protected override void OnCreated()
    {
        GetAllInChildren(m_MeshRenderers, includeInactive: true);
        m_AudioSource = Get<SoundSource>();
        if (m_PoseTransform != null)
            m_PoseHandler = new(m_PoseTransform);
        if (m_DeselectDuration > k_ShortestLowering)
            m_DeselectionWaitable = new(m_DeselectDuration);
    }

    protected override void OnEnabled() => wielder = GetInParents<ICharacter>();

    protected override void OnFirstFrame()
    {
        if (LacksWielder)
            Object.Destroy();
    }

    protected override void OnFrame(float dt) => m_PoseHandler?.UpdatePose();

    protected override void OnDisabled()
    {
        m_OnSelectCoroutine?.Stop();
        aimToggleHold.on = false;
        aimer?.StopAimInstant();
        aimToggleHold.SetInput(toggle: false, hold: false); // or a load would have it aim from the holster
        // Cleared by hand in case their routines do not get to their ends; a stale reloading would
        // have the next Raise leave the trigger blocked.
        reloading = m_ContinuousShooting = false;
        m_PoseHandler?.OnDisable();
    }

    protected override void OnDestroyed() => wielder = null;

    private void StartRaise(float seconds)
    {
        m_OnSelectCoroutine?.Stop();
        m_OnSelectCoroutine = StartRoutine(Raise(seconds));
    }

    private IEnumerator<Wait> Raise(float seconds)
    {
        // With another delay type the timer starts at 0, so the loop below waits for the signal if
        // one is expected, or not at all.
        m_RaiseTimer = m_RaiseDelayType == FirearmDelayType.ElapsedTime ? seconds : 0f;
        ShowGeometry();
        m_Animator?.ResetTrigger(m_LowerAnimTrigger); // left over when a quick switch passed this weapon by
        m_Animator?.SetTrigger(m_RaiseAnimTrigger);
        yield return Wait.NextFrame;

        // DeselectInstant may have left this blocker already. AddTriggerBlocker does not add it
        // twice, so one removal is enough.
        AddTriggerBlocker(this);
        m_WaitingForExternalTrigger = m_RaiseDelayType == FirearmDelayType.ExternalTrigger;
        // The frame's time is taken off after the wait: 0.5 seconds at 0.25 a frame take two
        // waits.
        for (; m_WaitingForExternalTrigger || m_RaiseTimer > 0f; m_RaiseTimer -= Clock.FrameTime)
            yield return Wait.NextFrame;

        // A reload that began meanwhile shares the blocker, and removes it at its own end.
        if (!reloading)
            RemoveTriggerBlocker(this);
    }

    /// <summary>
    /// Holds the aim off while the firearm is not running, has no aimer, is being raised or
    /// lowered, or reloads with an aimer that does not allow it. A weapon with no lowering time has
    /// no waitable, which does not count as lowering.
    /// </summary>
    private bool IsAimBlocked() =>
        !IsRunning || aimer == null || IsBeingRaised || m_DeselectionWaitable is { isComplete: false }
        || (reloading && !aimer.canAimWhileReloading);

    /// <summary>
    /// Looks up the aimer at the time of the call, so the same input outlives a swap of aimers.
    /// </summary>
    private sealed class ToggleHoldAim(ModularFirearm firearm) : ToggleOrHold(firearm.IsAimBlocked)
    {
        protected override void OnActivate() => firearm.aimer?.Aim();
        protected override void OnDeactivate() => firearm.aimer?.StopAim();
    }
}
