/*
 * Enables the group of components that belongs to the current fire mode. A frame after it is first
 * enabled it assigns itself to the firearm in its parents, whose base version answers by calling
 * GetStartingMode; from then on the firearm's SwitchMode steps to the next mode. All changes end
 * in Apply, which enables the new components and raises m_OnSwitchModes.
 */
namespace Vantrel.Shooter;

/// <summary>A firearm's fire modes. Each is a group of components; its modules take the places of the former ones.</summary>
public class ModularFirearmModeSwitcher : Component, IModularFirearmModeSwitcher, ITolvSerializableComponent
{
    private const int k_NoMode = -1;

    private static readonly TolvSerializationKey k_ModeIndexKey = new("modeIndex");

    internal FirearmMode[] m_Modes = [];
    internal readonly WiredEvent m_OnSwitchModes = new();

    private int m_Index = k_NoMode;
    /// <summary>
    /// Keeps GetStartingMode from putting mode 0 over a mode restored by a load.
    /// </summary>
    private bool m_Loaded;
    private bool m_Assigned;

    public virtual string currentMode => m_Index == k_NoMode ? "" : m_Modes[m_Index].descriptiveName;

    public virtual void GetStartingMode()
    {
        if (!m_Loaded && m_Modes.Length > 0)
            Apply(0);
    }

    public virtual void SwitchModes()
    {
        // Wraps round: the last of three modes gives (2 + 1) % 3 = 0. An index other than k_NoMode
        // means that there are modes, so the divisor is not 0.
        if (m_Index != k_NoMode)
            Apply((m_Index + 1) % m_Modes.Length);
    }

    /// <summary>The firearm does not announce a change that is made this way.</summary>
    public void SwitchModes(int index)
    {
        if (m_Index == k_NoMode)
            return;

        if (IsMode(index))
            Apply(index);
        else
            Log.Error("Attempting to set firearm mode by index, out of range.");
    }

    /// <inheritdoc cref="SwitchModes(int)"/>
    public void SwitchModes(string? modeName)
    {
        if (m_Index == k_NoMode)
            return;

        if (string.IsNullOrEmpty(modeName))
            Log.Error("Attempting to set firearm mode by null or empty mode name.");
        else if (Array.FindIndex(m_Modes, mode => mode.descriptiveName == modeName) is >= 0 and var index)
            Apply(index);
        else
            Log.Error($"Firearm mode not found with name: {modeName}");
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_ModeIndexKey, m_Index);

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // A save made before a mode was applied holds -1, which IsMode rejects, so the starting
        // mode still applies.
        if (!reader.TryReadValue(k_ModeIndexKey, out int index) || !IsMode(index))
            return;

        Apply(index);
        m_Loaded = true;
    }

    protected override void OnEnabled()
    {
        if (!m_Assigned)
            StartRoutine(AssignNextFrame());
    }

    // By then the modules have registered and a load is over.
    private IEnumerator<Wait> AssignNextFrame()
    {
        yield return Wait.NextFrame;
        // Asked again after the wait, as disabling and enabling within the frame can leave two of
        // these routines waiting.
        if (!m_Assigned)
            GetInParents<IModularFirearm>()?.modeSwitcher = this;
        m_Assigned = true;
    }

    private bool IsMode(int index) => index >= 0 && index < m_Modes.Length;

    private void Apply(int index)
    {
        // Set first, so whatever the components set off already reads the new currentMode.
        m_Index = index;
        // Former modules are not disabled here; the firearm does that when a new one registers in
        // their place.
        foreach (var component in m_Modes[index].components)
        {
            if (component is IFirearmModule module)
                module.Enable();
            else
                component.Enabled = true;
        }
        m_OnSwitchModes.Raise();
    }

    public sealed record FirearmMode(string descriptiveName, params Component[] components);
}
