/*
 * Builds up a charge in physics steps while the trigger is held and lets it sink again after a
 * release. Press and Release set the latch and play the sounds, FixedTriggerUpdate moves the
 * charge, and Discharge shoots once it is full. Changes pass through the charge property, which
 * limits them and tells the animator and the listeners. With m_Repeat the latch survives the shot,
 * and a delay comes before the next charge.
 */
namespace Vantrel.Shooter;

/// <summary>Charges while it is held and fires when the charge is full.</summary>
public class ChargedTrigger : LatchedTrigger
{
    private const float k_Full = 0.99999f; // the shares of all steps may add up to a hair less than 1
    /// <summary>
    /// Keeps the start time short of the clip's end when the share is 1.
    /// </summary>
    private const float k_ClipMargin = 0.01f;

    private static readonly TolvSerializationKey k_ChargeKey = new("charge");

    internal float m_ChargeDuration = 0.5f;
    internal float m_UnchargeDuration = 0.5f;
    internal bool m_Repeat;
    internal float m_RepeatDelay = 0.5f;
    internal SoundSource? m_AudioSource;
    internal SoundClip? m_TriggerAudioCharge;
    internal SoundClip? m_TriggerAudioRelease;
    internal ChargeAnimation m_ChargeAnimation;
    internal int m_LayerIndex = 1;
    internal string m_ChargeAnimKey = "";
    internal readonly WiredEvent<float> m_OnChargeChanged = new();

    private float m_RepeatTimer;

    public event Action<float>? onChargeChanged;

    /// <summary>What of the animator follows the charge.</summary>
    public enum ChargeAnimation
    {
        LayerWeight,
        FloatParameter,
        EventsOnly,
    }

    /// <summary>From 0 to 1.</summary>
    public float charge
    {
        get;
        private set
        {
            value = value > k_Full ? 1f : MathF.Max(0f, value);
            // At rest the charge is set to 0 again in each step, and this keeps the listeners from
            // hearing of it.
            if (field == value)
                return;
            field = value;
            Animate();
            onChargeChanged?.Invoke(value);
            m_OnChargeChanged.Raise(value);
        }
    }

    private bool IsMagazineEmpty => firearm?.reloader is { empty: true };

    public override void Enable()
    {
        base.Enable();
        charge = 0f;
    }

    public override void Disable()
    {
        base.Disable();
        charge = 0f;
    }

    public override void Press()
    {
        base.Press();
        // An empty magazine never latches the trigger here, so no charge builds up. Without a
        // firearm or a reloader the magazine does not count as empty.
        if (IsMagazineEmpty)
        {
            Shoot(); // which the firearm answers with a reload or a click
        }
        else if (!m_Triggered) // a press in every frame must not start the sound over
        {
            m_Triggered = true;
            Play(m_TriggerAudioCharge, 0f);
        }
    }

    public override void Release()
    {
        base.Release();
        if (!m_Triggered)
            return;

        m_Triggered = false;
        // The release clip starts further in the lower the charge is: at 0.25 it skips about three
        // quarters.
        Play(m_TriggerAudioRelease, 1f - charge);
    }

    protected override void FixedTriggerUpdate()
    {
        var dt = Clock.StepTime;
        if (!m_Triggered)
            charge -= Maths.Share(dt, m_UnchargeDuration);
        else if (m_RepeatTimer > 0f)
            m_RepeatTimer -= dt;
        else
            charge += Maths.Share(dt, m_ChargeDuration);

        // The exact comparison works because the setter turns anything above k_Full into 1.
        if (charge == 1f)
            Discharge();
    }

    protected override void OnSetBlocked(bool to)
    {
        base.OnSetBlocked(to);
        // The charge itself is kept, and stands still until the block ends.
        if (to)
            m_RepeatTimer = 0f;
    }

    protected override void WriteCounters(ITolvSerializer writer) => writer.WriteValue(k_ChargeKey, charge);
    protected override void ReadCounters(ITolvDeserializer reader) => charge = reader.ValueOr(k_ChargeKey, charge);

    private void Discharge()
    {
        Shoot();
        // Without m_Repeat a new Press is needed to charge again. The "and" also keeps a release
        // that a listener made during the shot.
        m_Triggered &= m_Repeat;
        // Reset after Shoot, so that its listeners still see a full charge.
        charge = 0f;
        if (!m_Repeat)
            return;

        m_RepeatTimer = m_RepeatDelay;
        if (IsMagazineEmpty)
            Shoot();
        else
            Play(m_TriggerAudioCharge, 0f);
    }

    private void Play(SoundClip? clip, float fromShare)
    {
        // Stopping comes before the test, so a missing clip still silences the one before it.
        m_AudioSource?.Stop();
        if (m_AudioSource == null || clip == null)
            return;

        (m_AudioSource.Clip, m_AudioSource.Time) = (clip, fromShare * (clip.Length - k_ClipMargin));
        m_AudioSource.Play();
    }

    private void Animate()
    {
        if (firearm?.animator is not { IsRunning: true } animator)
            return;

        if (m_ChargeAnimation == ChargeAnimation.FloatParameter)
            animator.SetFloat(m_ChargeAnimKey, charge);
        else if (m_ChargeAnimation == ChargeAnimation.LayerWeight && m_LayerIndex < animator.LayerCount)
            animator.SetLayerWeight(m_LayerIndex, charge);
    }
}
