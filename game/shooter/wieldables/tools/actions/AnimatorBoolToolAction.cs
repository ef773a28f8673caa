/*
 * Mirrors an action in an animator flag, set at its start and reversed at its end. Hold is the one
 * place that writes both the saved state and the animator, so the two stay in step. Loading
 * changes the saved state alone, and Initialise then shows it.
 */
namespace Vantrel.Shooter;

/// <summary>Holds a flag of the tool's animator for as long as an action lasts.</summary>
public class AnimatorBoolToolAction : BaseWieldableToolModule, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_HeldKey = new("held");

    internal string m_ParameterKey = "";
    internal bool m_HoldValue = true;
    internal bool m_Interruptable = true;

    private Animator? m_Animator;
    private bool m_Held;

    public override bool isValid => !string.IsNullOrWhiteSpace(m_ParameterKey);
    public override WieldableToolActionTiming timing => k_TimingsStartAndEnd;

    public override void Initialise(IWieldableTool tool)
    {
        base.Initialise(tool);
        m_Animator = GetInChildren<Animator>();
        Enabled &= isValid && m_Animator != null;
        Hold(m_Held);
    }

    public override void FireStart() => Hold(true);

    public override bool TickContinuous() => true;

    public override void FireEnd(bool success) => Hold(false);

    public override void Interrupt()
    {
        // When this is off, the flag outlasts the interruption and waits for FireEnd.
        if (m_Interruptable)
            Hold(false);
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_HeldKey, m_Held);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => reader.Read(k_HeldKey, ref m_Held);

    private void Hold(bool held)
    {
        m_Held = held;
        // With m_HoldValue false the flag is inverted: false during the action, true at rest.
        m_Animator?.SetBool(m_ParameterKey, held == m_HoldValue);
    }
}
