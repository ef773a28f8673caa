/*
 * Lets other code slow time through SetTimeScale and ResetTimescale, with the state kept in one
 * SlowMotion that is also saved and loaded. No input is read here; OnFrame advances blend and
 * charge, and calls ResetTimescale itself once the charge is gone or the character dead.
 */
namespace Vantrel.Shooter;

/// <summary>A character's slow motion that zones and scripts begin and end.</summary>
public class SlowMoSystem : Component, ISlowMoSystem, ITolvSerializableComponent
{
    internal float m_TransitionDuration = 0.25f; // game seconds
    /// <summary>
    /// At 0.2 an empty charge refills in about 5 real seconds. ResetTimescale hands the rate over,
    /// so a change made in between waits for the next call.
    /// </summary>
    internal float m_ChargeRate = 0.2f; // for each real second at normal speed
    internal SoundClip? m_EnterSlowMoAudio;
    internal SoundClip? m_ExitSlowMoAudio;

    private readonly SlowMotion m_Works = new();

    public event Action<float>? onChargeChanged
    {
        add => m_Works.ChargeChanged += value;
        remove => m_Works.ChargeChanged -= value;
    }

    public virtual float charge { get => m_Works.Charge; set => m_Works.Charge = value; }
    public bool isTimeScaled => m_Works.IsOn;

    public virtual void SetTimeScale(float ts, float drainRate)
    {
        // Begin has to stand first: it starts the slow motion even when no clip is set, and its
        // false, for an empty charge, keeps the clip silent.
        if (m_Works.Begin(ts, drainRate, m_TransitionDuration) && m_EnterSlowMoAudio != null)
            Get<ICharacterAudioHandler>()?.PlayClip(m_EnterSlowMoAudio);
    }

    public virtual void ResetTimescale()
    {
        m_Works.End(m_ChargeRate, m_TransitionDuration);
        if (m_ExitSlowMoAudio != null)
            Get<ICharacterAudioHandler>()?.PlayClip(m_ExitSlowMoAudio);
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        m_Works.Write(writer);
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => m_Works.Read(reader);

    protected override void Validate() => m_TransitionDuration = Maths.Clamp(m_TransitionDuration, 0f, 5f);

    protected override void OnFrame(float dt)
    {
        if (m_Works.Advance(dt, m_TransitionDuration, Get<ICharacter>()))
            ResetTimescale();
    }

    protected override void OnDestroyed() => m_Works.Abort();
}
