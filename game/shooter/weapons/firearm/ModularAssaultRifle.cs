/*
 * Keeps a list of triggers and a current index, and changes mode by enabling the next trigger. The
 * base firearm's SwitchMode calls SwitchModeInternal here and then announces the new mode, and a
 * load goes the same way to restore a saved index.
 */
namespace Vantrel.Shooter;

/// <summary>A firearm that steps through named triggers: the older form of <see cref="ModularFirearmModeSwitcher"/>.</summary>
public class ModularAssaultRifle : ModularFirearm
{
    private static readonly TolvSerializationKey k_ModeKey = new("mode");

    internal FireMode[] m_Modes = [];
    internal int m_StartIndex; // counts only when a mode switcher is assigned
    internal SoundClip? m_SwitchAudio;

    private int m_CurrentTrigger;

    public override string mode => m_Modes[m_CurrentTrigger].name;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ModeKey, m_CurrentTrigger);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        if (!reader.TryReadValue(k_ModeKey, out int saved) || saved < 0 || saved >= m_Modes.Length)
            return;

        // SwitchMode steps on before it enables, so the index is set one short: a saved 0 becomes
        // -1, and with three modes (-1 + 1) % 3 gives 0 again. The load thus also plays the switch
        // sound and raises onModeChange.
        m_CurrentTrigger = saved - 1;
        SwitchMode();
    }

    protected override void Validate()
    {
        // An empty array would break the index in mode and the remainder in SwitchModeInternal.
        if (m_Modes.Length == 0)
            throw new InvalidOperationException($"{this} has no fire modes.");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Log.Info("The ModularAssaultRifle component is deprecated. Please replace it with a standard ModularFirearm component "
            + "and FirearmModeSwitcher for the trigger switching. See the sample assault rifles for an example");
    }

    protected override void GetStartingModeInternal() => m_CurrentTrigger = m_StartIndex;

    protected override bool SwitchModeInternal()
    {
        m_CurrentTrigger = (m_CurrentTrigger + 1) % m_Modes.Length;
        // The former trigger is not turned off here; SetTrigger disables the one it replaces.
        m_Modes[m_CurrentTrigger].trigger.Enabled = true;
        PlaySound(m_SwitchAudio);
        return true;
    }

    public sealed record FireMode(string name, BaseTriggerBehaviour trigger);
}
