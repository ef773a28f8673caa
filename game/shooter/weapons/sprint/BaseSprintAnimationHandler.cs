/*
 * Drives a wieldable's sprint pose from its wielder's motion graph. Enabling subscribes to wielder
 * changes and attaches to the current wielder; the graph's sprinting switch then leads to Enter or
 * Exit, and OnFrame moves sprintWeight until the state arrives at Sprinting or NotSprinting.
 * OnFrame also smooths the wielder's speed and holds one animation blocker of its own while that
 * is too low. Blockers of both kinds are counted, so an Add needs its own Remove unless a reset
 * clears the count.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Takes a wieldable into its sprint pose while its wielder sprints fast enough. An animation blocker keeps the pose off;
/// a sprint blocker stops the sprint itself.
/// </summary>
public abstract class BaseSprintAnimationHandler : Component
{
    private const float k_SpeedRate = 5f;
    private const float k_SpeedMargin = 0.001f;

    internal float m_MinSpeed = 2.5f;
    internal string m_SprintInputParamKey = "sprint";
    internal string m_IsSprintingParamKey = "isSprinting";
    internal string m_CanSprintParamKey = "canSprint";
    internal float m_InTime = 0.5f;
    internal float m_OutTime = 0.25f;

    private IWieldable? m_Wieldable;
    private ICharacter? m_Wielder;
    private SwitchParameter? m_SprintInputParameter;
    private SwitchParameter? m_IsSprintingParameter;
    private SwitchParameter? m_CanSprintParameter;
    private int m_SprintBlockers;
    private int m_AnimationBlockers;
    private bool m_TooSlow;

    public enum SprintState
    {
        NotSprinting,
        EnteringSprint,
        Sprinting,
        ExitingSprint,
    }

    public float inTime => m_InTime;
    public float outTime => m_OutTime;

    /// <summary>The wielder's, smoothed.</summary>
    public float sprintSpeed { get; protected set; }

    /// <summary>How far the pose has been taken, from 0 to 1.</summary>
    public float sprintWeight { get; protected set; }

    public SprintState sprintState
    {
        get;
        private set
        {
            // Setting the same state again notifies nobody. A new one is stored before the rules
            // and then the subclass hear of it, so both read the current state.
            if (field == value)
                return;
            field = value;
            Rules?.OnSprintStateChanged(value);
            OnSprintStateChanged(value);
        }
    }

    /// <summary>What the kind of wieldable adds, if anything.</summary>
    private protected virtual ISprintRules? Rules => null;

    /// <summary>The player has to ask for the sprint again afterwards.</summary>
    public void AddSprintBlocker()
    {
        m_SprintBlockers++;
        // Turns the request itself off; lifting the blocker later restores only canSprint.
        m_SprintInputParameter?.on = false;
        m_CanSprintParameter?.on = false;
    }

    public void RemoveSprintBlocker()
    {
        // A surplus removal takes the count below 0, and the reset brings it back, so that the
        // next blocker counts in full.
        if (--m_SprintBlockers <= 0)
            ResetSprintBlockers();
    }

    public void ResetSprintBlockers()
    {
        m_SprintBlockers = 0;
        m_CanSprintParameter?.on = true;
    }

    public void AddAnimationBlocker()
    {
        m_AnimationBlockers++;
        Exit();
    }

    public void RemoveAnimationBlocker()
    {
        // Stops at 0 because ResetAnimationBlockers may already have dropped the blocker that is
        // being removed.
        m_AnimationBlockers = Math.Max(0, m_AnimationBlockers - 1);
        // The sprint may have begun while the pose was blocked, so the pose is taken up now if the
        // switch is still on.
        if (m_AnimationBlockers == 0 && m_IsSprintingParameter is { on: true })
            Enter();
    }

    public void ResetAnimationBlockers() => m_AnimationBlockers = 0;

    protected abstract void OnSprintStateChanged(SprintState state);

    protected virtual void AttachToWielder(ICharacter wielder)
    {
        if (wielder.motionController?.motionGraph is not { } graph)
            return;

        m_SprintInputParameter = graph.GetSwitchProperty(m_SprintInputParamKey);
        m_CanSprintParameter = graph.GetSwitchProperty(m_CanSprintParamKey);
        m_IsSprintingParameter = graph.GetSwitchProperty(m_IsSprintingParamKey);
        if (m_IsSprintingParameter == null)
        {
            // Without the switch no event would end a pose left over from an earlier wielder, so
            // it ends here.
            sprintState = SprintState.NotSprinting;
            return;
        }

        m_IsSprintingParameter.onValueChanged += OnIsSprintingChanged;
        // The event reports only changes, so this call picks up a wielder who is already
        // sprinting.
        OnIsSprintingChanged(m_IsSprintingParameter.on);
    }

    protected virtual void DetachFromWielder(ICharacter wielder)
    {
        m_IsSprintingParameter?.onValueChanged -= OnIsSprintingChanged;
        m_IsSprintingParameter = m_SprintInputParameter = m_CanSprintParameter = null;
    }

    /// <summary>
    /// Negative settings become 0; for the two times, 0 means that the pose changes without a
    /// blend.
    /// </summary>
    protected override void Validate() =>
        (m_MinSpeed, m_InTime, m_OutTime) = (MathF.Max(0f, m_MinSpeed), MathF.Max(0f, m_InTime), MathF.Max(0f, m_OutTime));

    protected override void OnCreated()
    {
        m_Wieldable = Get<IWieldable>();
        if (m_Wieldable == null)
            Log.Error("Sprint animation handler requires a wieldable component such as a firearm or melee weapon");
        Rules?.Connect(this);
    }

    protected override void OnEnabled()
    {
        m_Wieldable?.onWielderChanged += OnWielderChanged;
        OnWielderChanged(m_Wieldable?.wielder);
    }

    protected override void OnFrame(float dt)
    {
        Rules?.Advance(dt);
        // Comes before the weight is moved, so a blocker that it adds or lifts turns the pose in
        // the same frame.
        if (m_Wielder?.motionController is { } motion)
            FollowSpeed(motion.characterController.velocity.Length(), dt);

        if (sprintState == SprintState.EnteringSprint)
            MoveWeight(1f, Maths.Share(dt, m_InTime), SprintState.Sprinting);
        else if (sprintState == SprintState.ExitingSprint)
            MoveWeight(0f, Maths.Share(dt, m_OutTime), SprintState.NotSprinting);
    }

    protected override void OnDisabled()
    {
        m_Wieldable?.onWielderChanged -= OnWielderChanged;
        // Has to precede the detaching, which lets go of the canSprint switch: afterwards it could
        // not be turned back on in the wielder's graph.
        ResetSprintBlockers();
        OnWielderChanged(null);
        ResetAnimationBlockers();
        // Goes with the cleared count: left true, it would stand for a blocker that is no longer
        // counted.
        m_TooSlow = false;
        Rules?.Forget();
    }

    private void OnWielderChanged(ICharacter? wielder)
    {
        if (m_Wielder != null)
            DetachFromWielder(m_Wielder);
        m_Wielder = wielder;
        if (wielder != null)
            AttachToWielder(wielder);
    }

    private void OnIsSprintingChanged(bool sprinting)
    {
        if (!sprinting)
        {
            Exit();
        }
        else if (m_AnimationBlockers + m_SprintBlockers == 0)
        {
            // The smoothing starts again from 0. At a real speed of 8 and frames of 0.02 s it
            // gives 0.8 after one frame, and passes the default minimum of 2.5 on the fourth, at
            // about 2.75.
            sprintSpeed = 0f;
            Enter();
        }
    }

    private void Enter()
    {
        // The weight is kept, so a pose that is taken up again on its way out goes on from where
        // it stands. With an in-time of 0 it is 1 at once.
        sprintWeight = m_InTime > 0f ? sprintWeight : 1f;
        sprintState = m_InTime > 0f ? SprintState.EnteringSprint : SprintState.Sprinting;
    }

    private void Exit()
    {
        // Acts only on a pose that is held or on its way in, so a second blocker does not restart
        // the exit.
        if (sprintState is SprintState.EnteringSprint or SprintState.Sprinting)
            sprintState = m_OutTime > 0f ? SprintState.ExitingSprint : SprintState.NotSprinting;
    }

    private void MoveWeight(float end, float change, SprintState arrival)
    {
        sprintWeight = Maths.MoveTowards(sprintWeight, end, change);
        // The exact comparison relies on MoveTowards landing on the end itself; a weight that only
        // came near would leave the state in transit.
        if (sprintWeight == end)
            sprintState = arrival;
    }

    private void FollowSpeed(float speed, float dt)
    {
        sprintSpeed = Maths.LerpClamped(sprintSpeed, speed, k_SpeedRate * dt);
        // The margin keeps a speed that hovers at the limit from toggling the blocker: with a
        // minimum of 2.5, the wielder becomes too slow below 2.499 and fast enough again above
        // 2.501. Each crossing adds or removes one blocker.
        if (m_TooSlow ? sprintSpeed <= m_MinSpeed + k_SpeedMargin : sprintSpeed >= m_MinSpeed - k_SpeedMargin)
            return;

        m_TooSlow = !m_TooSlow;
        if (m_TooSlow)
            AddAnimationBlocker();
        else
            RemoveAnimationBlocker();
    }
}
