/*
 * Runs one attempt at a lock at a time. The base class calls Initialise, which draws the hidden
 * range and resets the state, and then activates the object. From then on ApplyInput stores the
 * pick's angle and the tension, and OnStep turns the barrel by them, shakes the pick and poses
 * both. An opened lock or the loss of the last pick makes OnStep wait half a second and then call
 * Cancel; that deactivates the object, and OnDisabled puts away the overlay.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A lock whose barrel turns the further, the nearer the pick is to a hidden safe range. Held against that limit, the pick
/// snags, and in the end breaks. All angles are degrees.
/// </summary>
public sealed class LockpickPopup3D : LockpickPopup, IPickAngleLockpickPopup
{
    private const float k_FullTurn = 90f; // of the barrel, and of the pick to either side
    private const float k_OpensAt = 89.99f;
    private const float k_LeastTurn = 2f;
    private const float k_ClosingSeconds = 0.5f;
    private const float k_ReplacementSeconds = 1f;
    private const float k_BrokenTilt = 10f;

    internal LockpickPopupUI? m_UiPrefab;
    internal Transform? m_LockTransform; // the barrel
    internal float m_RotationSpeed = 90f;
    internal Transform? m_LockPickTransform; // a child of the barrel, with its pivot in the keyhole
    internal float m_MinSafeRange = 2f; // half its width, at difficulty 1
    internal float m_MaxSafeRange = 5f; // at difficulty 0
    internal float m_MinFalloff = 10f;
    internal float m_MaxFalloff = 30f;
    internal int m_PickBreakTicks = 50; // physics steps of snagging that a pick stands
    internal Vector3 m_JiggleMin = new(0f, 0f, -1f);
    internal Vector3 m_JiggleMax = new(0f, 0f, 1f);
    internal float m_JiggleRate = 15f;
    internal float m_JiggleStartDamping = 0.25f;
    internal float m_JiggleEndDamping = 0.5f;
    internal SoundClip? m_PickRattleLoop;
    internal SoundClip? m_UnlockClip;
    internal SoundClip? m_PickBreakClip;
    internal SoundClip? m_TensionClip;

    /// <summary>
    /// Found in Validate, which has to run before Initialise and ApplyInput use it.
    /// </summary>
    private SoundSource m_AudioSource = null!;
    private LockpickPopupUI? m_ActiveUI;
    private bool m_Unlocked;
    private bool m_OutOfPicks;
    private bool m_HittingLimit;
    private bool m_Resetting;
    private bool m_Tension;
    private Vector3 m_PickRotationOffset;
    private float m_LockRotation;
    private float m_PickRotation;
    private float m_SafeRangeStart;
    private float m_SafeRangeEnd;
    private float m_Falloff;
    private float m_Timeout;
    private float m_Jiggle;
    private int m_CurrentPickHealth; // wears down over all the snags of one attempt

    /// <summary>How far the barrel turns while the pick is that far outside the safe range.</summary>
    public static float TurnLimit(float miss, float falloff)
    {
        // The square makes the limit rise steeply close to the range. With a falloff of 30, a miss
        // of 15 gives nearness 0.5 and a limit of 2 + 88 * 0.25 = 24 degrees; a miss of 0 gives
        // the full 90.
        var nearness = 1f - Maths.Share(miss, falloff);
        return float.Lerp(k_LeastTurn, k_FullTurn, nearness * nearness);
    }

    /// <summary>Under tension the pick cannot move.</summary>
    public void ApplyInput(float pickRotation, bool tension)
    {
        // Compared with the previous call's tension before that is overwritten, so the click
        // sounds once per pull and not in each frame.
        if (tension && !m_Tension)
            m_AudioSource.PlayOnce(m_TensionClip);
        m_Tension = tension;
        if (!tension)
            m_PickRotation = Maths.Clamp(m_PickRotation + pickRotation, -k_FullTurn, k_FullTurn);
    }

    protected override void Initialise(ICharacter character)
    {
        (m_AudioSource.Clip, m_AudioSource.Loop, m_AudioSource.PlayOnEnable) = (m_PickRattleLoop, true, false);
        m_CurrentPickHealth = m_PickBreakTicks;

        var halfWidth = float.Lerp(m_MaxSafeRange, m_MinSafeRange, difficulty);
        // Keeps the whole range within the pick's reach. At difficulty 0.5 the half width is 3.5,
        // so the middle lies between -86.5 and 86.5.
        var middle = Chance.Range(halfWidth - k_FullTurn, k_FullTurn - halfWidth);
        (m_SafeRangeStart, m_SafeRangeEnd) = (middle - halfWidth, middle + halfWidth);
        m_Falloff = float.Lerp(m_MaxFalloff, m_MinFalloff, difficulty);

        // The same popup serves one attempt after another, so what the last one left must go, and
        // Pose must show it before the object becomes visible.
        m_Unlocked = m_OutOfPicks = m_Resetting = m_HittingLimit = m_Tension = false;
        m_LockRotation = m_PickRotation = m_Timeout = m_Jiggle = 0f;
        m_PickRotationOffset = Vector3.Zero;
        Pose();

        m_ActiveUI = PrefabPopupContainer.ShowPrefabPopup(m_UiPrefab);
        m_ActiveUI?.Initialise(this);
        HudHider.HideHUD();
    }

    protected override void Validate()
    {
        m_AudioSource = Require<SoundSource>();
        m_RotationSpeed = Maths.Clamp(m_RotationSpeed, 5f, 360f);
        (m_MinSafeRange, m_MaxSafeRange) = (Maths.Clamp(m_MinSafeRange, 0.5f, 30f), Maths.Clamp(m_MaxSafeRange, 1f, 60f));
        (m_MinFalloff, m_MaxFalloff) = (Maths.Clamp(m_MinFalloff, 0f, 30f), Maths.Clamp(m_MaxFalloff, 1f, 60f));
        m_PickBreakTicks = Maths.Clamp(m_PickBreakTicks, 1, 500);
    }

    protected override void OnStep(float dt)
    {
        if (m_Unlocked || m_OutOfPicks)
        {
            if ((m_Timeout += dt) > k_ClosingSeconds)
                Cancel();
            return;
        }
        // The barrel goes first because it sets m_HittingLimit, which ShakePick reads. During a
        // replacement the shaking is skipped, or it would overwrite the tilt of the broken pick.
        TurnBarrel(dt);
        if (!m_Resetting && !m_Unlocked)
            ShakePick();
        Pose();
    }

    // The menu can take the overlay away: for its back button, or for another popup.
    protected override void OnFrame(float dt)
    {
        if (m_ActiveUI is { IsRunning: false })
            Cancel();
    }

    protected override void OnDisabled()
    {
        (var overlay, m_ActiveUI) = (m_ActiveUI, null);
        if (overlay is { IsRunning: true })
            overlay.menu.OrNone()?.ShowPopup(null);
        // If another popup has taken the overlay's place, the HUD stays hidden. With no overlay or
        // no menu the comparison holds too, and the HUD returns.
        if (overlay?.menu.OrNone()?.currentPopup == null)
            HudHider.ShowHUD();
    }

    private void TurnBarrel(float dt)
    {
        // The miss is positive outside the range and negative within it. For a range from 10 to 14
        // and a pick at 7 it is the larger of 3 and -7, so 3.
        var limit = TurnLimit(MathF.Max(m_SafeRangeStart - m_PickRotation, m_PickRotation - m_SafeRangeEnd), m_Falloff);
        var turned = m_LockRotation + (m_Tension && !m_Resetting ? m_RotationSpeed : -m_RotationSpeed) * dt;
        m_LockRotation = Maths.Clamp(turned, 0f, limit);
        // Tests the unclamped angle, and does so before the limit: in the safe range the step that
        // reaches 90 may also pass the limit, and would otherwise count as a snag.
        if (turned >= k_OpensAt)
        {
            m_Unlocked = true;
            m_AudioSource.PlayOnce(m_UnlockClip);
            Unlock();
        }
        else if (turned > limit)
        {
            Snag();
        }
        else if (m_HittingLimit)
        {
            m_HittingLimit = false;
            m_AudioSource.StopClip();
        }
    }

    private void Snag()
    {
        // The first step of a snag only starts the rattle; each further one wears the pick by 1.
        // Without a pick item nothing wears or breaks.
        if (!m_HittingLimit)
            m_AudioSource.Play();
        else if (pickItem.Exists() && --m_CurrentPickHealth <= 0)
            BreakPick(pickItem);
        m_HittingLimit = true;
    }

    private void BreakPick(IInventoryItem picks)
    {
        m_AudioSource.PlayOnce(m_PickBreakClip);
        // Tested before the count goes down: 2 picks leave one to go on with, 1 leaves none and
        // ends the attempt.
        m_OutOfPicks = picks.quantity < 2;
        picks.quantity--;
        if (m_OutOfPicks)
            return;
        (m_Resetting, m_CurrentPickHealth, m_PickRotationOffset) = (true, m_PickBreakTicks, Vector3.Right * k_BrokenTilt);
        // Until then TurnBarrel ignores tension and lets the barrel turn back.
        After(k_ReplacementSeconds, () => m_Resetting = false);
    }

    private void ShakePick()
    {
        if (!m_HittingLimit && m_Jiggle < 0.001f)
        {
            m_PickRotationOffset = Vector3.Zero;
            return;
        }
        var (target, damping) = m_HittingLimit ? (1f, m_JiggleStartDamping) : (0f, m_JiggleEndDamping);
        // Higher damping means slower change: 0.25 moves the strength 57.5% of the way each step,
        // 0.5 moves it 40%.
        m_Jiggle = float.Lerp(m_Jiggle, target, 0.75f - 0.7f * Maths.Clamp01(damping));
        // Shifts the sine from -1..1 to 0..1 for the Lerp. A rate of 15 makes 7.5 full swings a
        // second.
        var wave = MathF.Sin(Clock.TimeSinceSceneLoad * MathF.PI * m_JiggleRate) * 0.5f + 0.5f;
        m_PickRotationOffset = Vector3.Lerp(m_JiggleMin, m_JiggleMax, wave) * m_Jiggle;
    }

    private void Pose()
    {
        m_LockTransform?.LocalAngles = Vector3.Forward * m_LockRotation;
        // The pick hangs on the barrel, so the barrel's turn is taken off again. A pick at 30 with
        // the barrel at 20 gets a local 10 and still points to 30.
        m_LockPickTransform?.LocalAngles = m_PickRotationOffset + Vector3.Forward * (m_PickRotation - m_LockRotation);
    }
}
