namespace Vantrel.Shooter;

/// <summary>
/// What melee weapons, thrown weapons and tools share: a wielder, a pose of their own object, a crosshair that does not
/// spread, and being drawn and lowered by an animator.
/// </summary>
public abstract class WieldableBase : Component, IWieldable, IPoseHandler
{
    internal Animator? m_Animator;
    internal FpsCrosshair m_Crosshair = FpsCrosshair.Default;
    internal SoundClip? m_AudioSelect;
    internal float m_LowerDuration;

    private DeselectionWaitable? m_DeselectionWaitable;
    private bool m_HideCrosshair;
    private float m_Accuracy = 1f;

    public event Action<ICharacter?>? onWielderChanged;
    public event Action<FpsCrosshair>? onCrosshairChanged;
    public event Action<float>? onAccuracyChanged;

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

    public FpsCrosshair crosshair
    {
        get => m_Crosshair;
        set
        {
            m_Crosshair = value;
            onCrosshairChanged?.Invoke(value);
        }
    }

    public float accuracy
    {
        get => m_Accuracy;
        set
        {
            m_Accuracy = value;
            onAccuracyChanged?.Invoke(value);
        }
    }

    /// <summary>The animator's triggers. An empty name stands for none.</summary>
    protected abstract (string Draw, string Lower) Triggers { get; }

    protected abstract bool LoweringTakesTime { get; }

    protected bool IsBeingLowered => m_DeselectionWaitable is { isComplete: false };

    /// <summary>False in the moment for which an item is enabled when its inventory makes or loads it.</summary>
    protected bool IsInHand => Get<IQuickSlotItem>() is null or { isSelected: true };

    private PoseHandler m_PoseHandler => field ??= new(Transform);

    public void Select()
    {
        m_Animator?.ResetTrigger(Triggers.Lower); // left over when a quick switch passed this item by
        m_Animator?.SetTrigger(Triggers.Draw);
    }

    public void DeselectInstant()
    {
    }

    public virtual Waitable? Deselect()
    {
        m_Animator?.SetTrigger(Triggers.Lower);
        m_DeselectionWaitable?.ResetTimer();
        return m_DeselectionWaitable;
    }

    public void HideCrosshair() => SetCrosshairHidden(true);
    public void ShowCrosshair() => SetCrosshairHidden(false);

    public void SetPose(Vector3 position, Quaternion rotation, float duration) =>
        m_PoseHandler.SetPose(position, rotation, duration);

    public void SetPose(
        Vector3 position, CustomPositionInterpolation? posInterp,
        Quaternion rotation, CustomRotationInterpolation? rotInterp, float duration) =>
        m_PoseHandler.SetPose(position, posInterp, rotation, rotInterp, duration);

    public void ResetPose(float duration) => m_PoseHandler.ResetPose(duration);

    public void ResetPose(CustomPositionInterpolation? posInterp, CustomRotationInterpolation? rotInterp, float duration) =>
        m_PoseHandler.ResetPose(posInterp, rotInterp, duration);

    protected override void OnCreated()
    {
        if (LoweringTakesTime)
            m_DeselectionWaitable = new DeselectionWaitable(m_LowerDuration);
    }

    protected override void OnEnabled()
    {
        wielder = GetInParents<ICharacter>();
        m_Animator?.SetTrigger(Triggers.Draw);
    }

    protected override void OnFrame(float dt) => m_PoseHandler.UpdatePose();

    protected override void OnDisabled() => m_PoseHandler.OnDisable();

    private void SetCrosshairHidden(bool hidden)
    {
        if (hidden == m_HideCrosshair)
            return;

        m_HideCrosshair = hidden;
        if (m_Crosshair != FpsCrosshair.None)
            onCrosshairChanged?.Invoke(hidden ? FpsCrosshair.None : m_Crosshair);
    }

    /// <summary>Complete when more than its duration has passed since it was last reset.</summary>
    public sealed class DeselectionWaitable(float duration) : Waitable
    {
        private float m_StartTime;

        public void ResetTimer() => m_StartTime = Clock.Time;

        protected override bool CheckComplete() => Clock.Time - m_StartTime > duration;
    }
}
