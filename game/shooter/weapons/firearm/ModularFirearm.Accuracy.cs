/*
 * Computes the accuracy as a product of three factors, movement, shot kicks and the aimer's cap,
 * clamped to the firearm's range. OnStep moves the first towards what the wielder's speed and
 * footing allow and lets the second recover, while SpendRound and Select write the second. Both
 * are changed through ChangeFactor, which announces the result. The crosshair comes from the aimer
 * unless it is hidden.
 */
namespace Vantrel.Shooter;

// What moving, firing and aiming do to the accuracy, and the crosshair that shows it.
public partial class ModularFirearm
{
    internal float m_ZeroAccuracySpeed = 15f;
    internal float m_MoveAccuracyDamping = 0.5f; // 0 to 1
    internal float m_AirAccuracy;
    internal float m_MinAccuracy;
    internal float m_MaxAccuracy = 1f;

    private float m_MoveAccuracyModifier;
    private float m_CurrentAccuracy = 1f;
    private bool m_HideCrosshair;

    public event Action<float>? onAccuracyChanged;
    public event Action<FpsCrosshair>? onCrosshairChanged;

    public float accuracy =>
        Maths.Clamp(currentAccuracy * moveAccuracyModifier * currentAimerAccuracy, m_MinAccuracy, m_MaxAccuracy);

    public FpsCrosshair crosshair => m_HideCrosshair ? FpsCrosshair.None : aimer?.crosshair ?? FpsCrosshair.Default;

    public float minAccuracy
    {
        get => m_MinAccuracy;
        set
        {
            // Bounded by the other limit, so the clamp in accuracy keeps its bounds in order.
            m_MinAccuracy = Maths.Clamp(value, 0f, m_MaxAccuracy);
            AnnounceAccuracy();
        }
    }

    public float maxAccuracy
    {
        get => m_MaxAccuracy;
        set
        {
            m_MaxAccuracy = Maths.Clamp(value, m_MinAccuracy, 1f);
            AnnounceAccuracy();
        }
    }

    private float moveAccuracyModifier { get => m_MoveAccuracyModifier; set => ChangeFactor(ref m_MoveAccuracyModifier, value); }

    /// <summary>What the shots' kicks have left of it.</summary>
    private float currentAccuracy { get => m_CurrentAccuracy; set => ChangeFactor(ref m_CurrentAccuracy, value); }

    private float currentAimerAccuracy => aimer == null ? 1f : aimer.isAiming ? aimer.aimedAccuracyCap : aimer.hipAccuracyCap;

    public void HideCrosshair() => SetCrosshairHidden(true);
    public void ShowCrosshair() => SetCrosshairHidden(false);

    protected override void OnStep(float dt)
    {
        // A blocker destroyed without being removed would otherwise keep the trigger blocked.
        ForgetDestroyedBlockers();
        moveAccuracyModifier = wielder?.motionController is { } motion ? FollowMovement(motion.characterController) : 1f;
        if (m_CurrentAccuracy < 1f && recoilHandler != null)
            currentAccuracy += dt * (aimToggleHold.on ? recoilHandler.sightedAccuracyRecover : recoilHandler.hipAccuracyRecover);
    }

    private float FollowMovement(ITolvCharacterController body)
    {
        var target = (1f - Maths.Share(body.velocity.Length(), m_ZeroAccuracySpeed)) * (body.isGrounded ? 1f : m_AirAccuracy);
        // Covers a fixed share of the remaining way per step: a damping of 0.5 gives 0.4, so from
        // 0 towards 1 it goes 0.4, 0.64, 0.784.
        var next = float.Lerp(m_MoveAccuracyModifier, target, Maths.LerpClamped(0.75f, 0.05f, m_MoveAccuracyDamping));
        // The steps shrink without arriving, so the ends are snapped to; after that the value
        // stays equal and ChangeFactor stops announcing.
        return next > 0.999f ? 1f : next < 0.001f ? 0f : next;
    }

    private void ChangeFactor(ref float factor, float value)
    {
        // Compares the clamped value, so recovery past 1 at a factor of 1 announces nothing; 0.98
        // + 0.05 is stored as 1.
        if (factor == Maths.Clamp01(value))
            return;

        factor = Maths.Clamp01(value);
        AnnounceAccuracy();
    }

    private void AnnounceAccuracy() => onAccuracyChanged?.Invoke(accuracy);

    private void OnAimStateChanged(IModularFirearm firearm, FirearmAimState state) => AnnounceAccuracy();

    private void PassOnCrosshair(FpsCrosshair kind)
    {
        if (!m_HideCrosshair)
            onCrosshairChanged?.Invoke(kind);
    }

    private void SetCrosshairHidden(bool hidden)
    {
        // Compared as shown to the player, so hiding a crosshair that is None already raises
        // nothing.
        var before = crosshair;
        m_HideCrosshair = hidden;
        if (crosshair != before)
            onCrosshairChanged?.Invoke(crosshair);
    }
}
