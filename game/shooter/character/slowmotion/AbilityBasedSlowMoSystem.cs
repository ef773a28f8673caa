/*
 * Ties one SlowMotion to the ability button, the frame loop, the save and the character's sounds.
 * The button and outside callers go through SetTimeScale and ResetTimescale, which pair the change
 * of speed with its clips. OnFrame advances blend and charge, and ends the slow motion once the
 * charge is gone or the character dead.
 */
namespace Vantrel.Shooter;

/// <summary>A character's slow motion that the player also switches with the ability button.</summary>
public class AbilityBasedSlowMoSystem : CharacterInputBase, ISlowMoSystem, ITolvSerializableComponent
{
    private const float k_LeastCharge = 0.01f;

    internal float m_TransitionDuration = 0.25f; // game seconds
    internal float m_ChargeRate = 0.2f; // for each real second at normal speed
    internal float m_AbilityTimeScale = 0.1f;
    /// <summary>
    /// From a full charge, 1 / 0.1 gives 10 real seconds, plus a little because the drain itself
    /// blends in.
    /// </summary>
    internal float m_AbilityDecayRate = 0.1f; // charge for each real second
    internal bool m_ResetOnLoseFocus;
    internal SoundClip? m_EnterSlowMoAudio;
    internal SoundClip? m_ExitSlowMoAudio;
    internal SoundClip? m_SlowMoLoopAudio;

    private readonly SlowMotion m_Works = new();

    public event Action<float>? onChargeChanged
    {
        add => m_Works.ChargeChanged += value;
        remove => m_Works.ChargeChanged -= value;
    }

    public float charge { get => m_Works.Charge; set => m_Works.Charge = value; }
    public bool isTimeScaled => m_Works.IsOn;

    private ICharacterAudioHandler? Sounds => Get<ICharacterAudioHandler>();

    public void SetTimeScale(float ts, float drainRate)
    {
        // Without charge nothing begins, so the loop must not start either: no ResetTimescale
        // would follow from here to stop it.
        if (!m_Works.Begin(ts, drainRate, m_TransitionDuration))
            return;
        if (m_EnterSlowMoAudio != null)
            Sounds?.PlayClip(m_EnterSlowMoAudio);
        if (m_SlowMoLoopAudio != null)
            Sounds?.StartLoop(m_SlowMoLoopAudio, FpsCharacterAudioSource.Head);
    }

    public void ResetTimescale()
    {
        m_Works.End(m_ChargeRate, m_TransitionDuration);
        if (m_ExitSlowMoAudio != null)
            Sounds?.PlayClip(m_ExitSlowMoAudio);
        Sounds?.StopLoop(FpsCharacterAudioSource.Head);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        m_Works.Write(writer);
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => m_Works.Read(reader);

    protected override void UpdateInput()
    {
        if (!GetButtonDown(FpsInputButton.Ability))
            return;
        if (isTimeScaled)
            ResetTimescale();
        else if (charge > k_LeastCharge)
            SetTimeScale(m_AbilityTimeScale, m_AbilityDecayRate);
    }

    protected override void OnLoseFocus()
    {
        if (m_ResetOnLoseFocus && isTimeScaled)
            ResetTimescale();
    }

    protected override void Validate() => m_TransitionDuration = Maths.Clamp(m_TransitionDuration, 0f, 5f);

    protected override void OnFrame(float dt)
    {
        base.OnFrame(dt);
        // True only while slow motion is on; ResetTimescale turns it off, so the exit clip is not
        // repeated on the next frame.
        if (m_Works.Advance(dt, m_TransitionDuration, m_Character))
            ResetTimescale();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The time scale is global and no later frame would blend it back, so it returns to 1 at
        // once.
        m_Works.Abort();
    }
}
