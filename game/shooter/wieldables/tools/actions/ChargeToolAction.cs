/*
 * Turns a held button into a timed charge, shown through an animator and the pitch of a looping
 * sound. Each tick adds a share of the duration and returns false until the charge is full, so
 * letting go early ends the action without success. One tick after it is full, the module
 * interrupts the tool itself. FireEnd then clears the charge for the next action.
 */
namespace Vantrel.Shooter;

/// <summary>Makes an action take time, with a rising hum: it ends by itself, and with success, only once it is charged.</summary>
public class ChargeToolAction : BaseWieldableToolModule, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_ChargeKey = new("charge");

    internal float m_ChargeDuration = 3f;
    internal SoundClip? m_ChargeLoop;
    internal float m_Volume = 1f;
    internal float m_StartPitch = 0.75f;
    internal float m_EndPitch = 1.25f;
    internal string m_IsChargingBool = "";
    internal string m_ChargeFloat = "";

    private SoundSource? m_AudioSource;
    private Animator? m_Animator;
    private float m_ChargeValue;
    private bool m_Completed;
    private bool m_Charging;

    public override bool isValid => true;
    public override WieldableToolActionTiming timing => k_TimingsAll;

    /// <summary>From 0 to 1 while an action runs, and 0 between actions.</summary>
    public float charge => m_ChargeValue;

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_Animator = GetInChildren<Animator>();
        // Without a clip or a source m_AudioSource stays null, and charging runs silently.
        if (m_ChargeLoop == null || Get<SoundSource>() is not { } source)
            return;

        (source.Clip, source.Loop, source.Pitch, source.Volume) = (m_ChargeLoop, true, m_StartPitch, m_Volume);
        m_AudioSource = source;
    }

    public override void FireStart()
    {
        (m_ChargeValue, m_Completed) = (0f, false);
        BeginCharging();
    }

    public override bool TickContinuous()
    {
        // The tool ends the action once this step's ticks are done, and takes its success from
        // them, so this one must return true.
        if (m_Completed)
        {
            Log.Info("Interrupt");
            tool.Interrupt();
            return true;
        }

        // The saved charge is kept; only the animator flag and the sound are started again.
        if (!m_Charging)
            BeginCharging(); // a loaded action has had no start
        // Full means above 1, not equal to it. With a duration of 2 and steps of 0.5, four ticks
        // reach exactly 1, the fifth completes and the sixth interrupts.
        var next = m_ChargeValue + Clock.StepTime / m_ChargeDuration;
        (m_ChargeValue, m_Completed) = (MathF.Min(next, 1f), next > 1f);
        m_Animator?.SetFloat(m_ChargeFloat, m_ChargeValue);
        m_AudioSource?.Pitch = float.Lerp(m_StartPitch, m_EndPitch, m_ChargeValue);
        return m_Completed;
    }

    public override void FireEnd(bool success)
    {
        m_Animator?.SetBool(m_IsChargingBool, false);
        m_AudioSource?.Stop();
        (m_ChargeValue, m_Completed, m_Charging) = (0f, false, false);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_ChargeKey, m_ChargeValue);

    /// <summary>
    /// Completion is not saved, but a charge loaded as 1 passes the limit again on its next tick.
    /// </summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        m_ChargeValue = Maths.Clamp01(reader.ValueOr(k_ChargeKey, 0f));

    protected override void Validate()
    {
        // The lower bound keeps the division in TickContinuous away from zero.
        m_ChargeDuration = Maths.Clamp(m_ChargeDuration, 0.1f, 100f);
        (m_StartPitch, m_EndPitch) = (Maths.Clamp(m_StartPitch, 0.1f, 2f), Maths.Clamp(m_EndPitch, 0.1f, 2f));
    }

    private void BeginCharging()
    {
        m_Charging = true;
        m_Animator?.SetBool(m_IsChargingBool, true);
        m_AudioSource?.Pitch = m_StartPitch;
        m_AudioSource?.Play();
    }
}
