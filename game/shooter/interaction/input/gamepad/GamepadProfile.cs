/*
 * Maps each button of a pad to any number of the game's buttons, and says which stick moves and
 * which looks.
 */
namespace Vantrel.Shooter;

/// <summary>What the sticks and each button of a pad do.</summary>
public sealed class GamepadProfile
{
    internal string m_Name = "";
    internal AnalogueSetup m_AnalogueSetup;
    internal ButtonMappings[] m_ButtonMappings = []; // by GamepadButton

    public enum AnalogueSetup
    {
        /// <summary>
        /// Stays first, since DefaultControls passes default to mean this setup.
        /// </summary>
        LeftMoveRightLook,
        RightMoveLeftLook,
    }

    public string name => m_Name;
    public AnalogueSetup analogueSetup => m_AnalogueSetup;

    /// <summary>
    /// A pad button past the end of a short table does nothing: with 12 mappings, Start, which is
    /// 14, gives an empty array.
    /// </summary>
    public FpsInputButton[] GetInputButtonsForGamepadButton(GamepadButton button) =>
        (int)button < m_ButtonMappings.Length ? m_ButtonMappings[(int)button].m_Buttons : [];

    public sealed class ButtonMappings(params FpsInputButton[] buttons)
    {
        internal readonly FpsInputButton[] m_Buttons = buttons;
    }
}
