namespace Vantrel.Shooter;

/// <summary>
/// A simple thing to hold, such as a tool: it is drawn and lowered with an animation and a sound, and can be posed.
/// </summary>
public abstract class BaseWieldableItem : Component, IWieldable, IPoseHandler, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_DrawTimerKey = new("drawTimer");

    internal Animator? m_Animator;
    internal string m_AnimKeyDraw = "Draw"; // without it, drawing takes no time
    internal string m_AnimKeyLower = ""; // without it, lowering takes no time
    internal SoundClip? m_AudioSelect;
    internal SoundClip? m_AudioDeselect;
    internal float m_DrawDuration = 0.5f;
    internal float m_LowerDuration;

    private DeselectionWaitable? m_DeselectionWaitable;
    private Routine? m_BlockingCoroutine;
    private float m_DrawTimer;

    public event Action<ICharacter?>? onWielderChanged;

    public Animator? animator => m_Animator;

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

    private PoseHandler Pose => field ??= new(Transform);
    private bool IsBeingDrawn => m_BlockingCoroutine is { IsDone: false };

    public void Select() => Animate(m_AnimKeyDraw);

    public void DeselectInstant()
    {
    }

    public Waitable? Deselect()
    {
        Animate(m_AnimKeyLower);
        Play(m_AudioDeselect);
        m_DeselectionWaitable?.ResetTimer();
        return m_DeselectionWaitable;
    }

    public void SetPose(Vector3 position, Quaternion rotation, float duration) => Pose.SetPose(position, rotation, duration);

    public void SetPose(
        Vector3 position, CustomPositionInterpolation? posInterp,
        Quaternion rotation, CustomRotationInterpolation? rotInterp, float duration) =>
        Pose.SetPose(position, posInterp, rotation, rotInterp, duration);

    public void ResetPose(float duration) => Pose.ResetPose(duration);

    public void ResetPose(CustomPositionInterpolation? posInterp, CustomRotationInterpolation? rotInterp, float duration) =>
        Pose.ResetPose(posInterp, rotInterp, duration);

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode == SaveMode.Default && IsBeingDrawn && m_DrawTimer > 0f)
            writer.WriteValue(k_DrawTimerKey, m_DrawTimer);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_DrawTimerKey, out float left) && Object.IsActiveInScene)
            Block(left);
    }

    /// <summary>Whether the item cannot be used because it is being drawn or lowered.</summary>
    protected virtual bool CheckIsBlocked() => IsBeingDrawn || m_DeselectionWaitable is { isComplete: false };

    protected override void OnCreated()
    {
        if (string.IsNullOrWhiteSpace(m_AnimKeyDraw))
            m_DrawDuration = 0f;
        if (!string.IsNullOrWhiteSpace(m_AnimKeyLower) && m_LowerDuration > 0f)
            m_DeselectionWaitable = new DeselectionWaitable(m_LowerDuration);
    }

    protected override void OnEnabled()
    {
        wielder = GetInParents<ICharacter>();
        Animate(m_AnimKeyDraw);
        Block(m_DrawDuration);

        // An item is also enabled for a moment when its inventory makes or loads it.
        if (Get<IQuickSlotItem>() is null or { isSelected: true })
            Play(m_AudioSelect);
    }

    protected override void OnFrame(float dt) => Pose.UpdatePose();

    protected override void OnDisabled()
    {
        m_BlockingCoroutine?.Stop();
        Pose.OnDisable();
    }

    private void Animate(string trigger)
    {
        if (!string.IsNullOrWhiteSpace(trigger))
            m_Animator?.SetTrigger(NameHash.Of(trigger));
    }

    private void Play(SoundClip? clip)
    {
        if (clip != null)
            wielder?.audioHandler?.PlayClip(clip, FpsCharacterAudioSource.Body, 1f);
    }

    private void Block(float seconds)
    {
        m_BlockingCoroutine?.Stop();
        m_BlockingCoroutine = StartRoutine(CountDown(seconds));
    }

    private IEnumerator<Wait> CountDown(float seconds)
    {
        for (m_DrawTimer = seconds; m_DrawTimer > 0f; m_DrawTimer -= Clock.FrameTime)
            yield return Wait.NextFrame;
    }

    /// <summary>Complete when more than its duration has passed since it was last reset.</summary>
    public sealed class DeselectionWaitable(float duration) : Waitable
    {
        private float m_StartTime;

        public void ResetTimer() => m_StartTime = Clock.Time;

        protected override bool CheckComplete() => Clock.Time - m_StartTime > duration;
    }
}
