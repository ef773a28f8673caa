/*
 * Reads one model of pad through the engine's named axes, so that callers ask for a stick or a
 * GamepadButton without knowing the model. Pad and Axes build the entries of BuiltIn,
 * TolvaneInputManager picks one by the name of the connected pad, and its GamepadInput then asks
 * that entry for buttons and sticks. An instance holds names and no readings, so a value is the
 * engine's at the time of the call.
 */
namespace Vantrel.Shooter;

/// <summary>
/// The named axes through which one model of pad is read. Buttons are axes too, listed by <see cref="GamepadButton"/>.
/// </summary>
public sealed class GamepadAxisInputs(
    string name, string leftH, string leftV, string rightH, string rightV, string gyroH, string gyroV, string[] buttons)
{
    /// <summary>
    /// Exactly 0.75 does not count yet: an axis at 0.7 leaves the button up, one at 0.8 holds it.
    /// </summary>
    private const float k_PressedAbove = 0.75f;

    /// <summary>
    /// The position is the GamepadButton: LTrigger is 5 and so reads "Gamepad AxisBtn 9".
    /// </summary>
    private static readonly string[] s_XboxButtons = Axes(
        "Button 0", "Button 1", "Button 2", "Button 3",
        "Button 4", "AxisBtn 9", "Button 5", "AxisBtn 10",
        "AxisBtn 7", "AxisBtnInv 7", "AxisBtnInv 6", "AxisBtn 6",
        "Button 8", "Button 9", "Button 7", "Button 6");

    /// <summary>
    /// In the same order, but with other numbers: the bottom button is Button 1 here and Button 0
    /// on the Xbox pads.
    /// </summary>
    private static readonly string[] s_DualshockButtons = Axes(
        "Button 1", "Button 2", "Button 0", "Button 3",
        "Button 4", "Button 6", "Button 5", "Button 7",
        "AxisBtn 8", "AxisBtnInv 8", "AxisBtnInv 7", "AxisBtn 7",
        "Button 10", "Button 11", "Button 9", "Button 13");

    /// <summary>
    /// The positions are the k_GamepadIndex constants of TolvaneInputManager, so both must change
    /// together. Static fields are set from top to bottom: above the two button tables, this one
    /// would receive null for them.
    /// </summary>
    internal static readonly GamepadAxisInputs[] BuiltIn =
    [
        //  name                       right stick                             buttons
        Pad("XBox 360",                "Gamepad Axis 4", "Gamepad AxisInv 5", s_XboxButtons),
        Pad("XBox One",                "Gamepad Axis 4", "Gamepad AxisInv 5", s_XboxButtons),
        Pad("Playstation Dualshock 4", "Gamepad Axis 3", "Gamepad AxisInv 6", s_DualshockButtons),
    ];

    public string name { get; set; } = name;

    /// <summary>
    /// Count is no button and lies past the end of the 16 names.
    /// </summary>
    public bool GetButton(GamepadButton button) => Input.Axis(buttons[(int)button]) > k_PressedAbove;

    public float GetLeftAnalogH() => Input.Axis(leftH);
    public float GetLeftAnalogV() => Input.Axis(leftV);
    public float GetRightAnalogH() => Input.Axis(rightH);
    public float GetRightAnalogV() => Input.Axis(rightV);
    public Vector2 GetLeftAnalog() => new(GetLeftAnalogH(), GetLeftAnalogV());
    public Vector2 GetRightAnalog() => new(GetRightAnalogH(), GetRightAnalogV());

    public float GetLeftAnalogRawH() => Input.RawAxis(leftH);
    public float GetLeftAnalogRawV() => Input.RawAxis(leftV);
    public float GetRightAnalogRawH() => Input.RawAxis(rightH);
    public float GetRightAnalogRawV() => Input.RawAxis(rightV);
    public Vector2 GetLeftAnalogRaw() => new(GetLeftAnalogRawH(), GetLeftAnalogRawV());
    public Vector2 GetRightAnalogRaw() => new(GetRightAnalogRawH(), GetRightAnalogRawV());

    /// <summary>
    /// Needs both names; if one is missing, the answer is zero and the engine is not asked.
    /// </summary>
    public Vector2 GetGyro() => gyroH == "" || gyroV == "" ? Vector2.Zero : new(Input.Axis(gyroH), Input.Axis(gyroV));

    private static GamepadAxisInputs Pad(string name, string rightH, string rightV, string[] buttons) =>
        new(name, "Gamepad Axis 1", "Gamepad AxisInv 2", rightH, rightV, gyroH: "", gyroV: "", buttons);

    private static string[] Axes(params string[] names) => [.. names.Select(axis => "Gamepad " + axis)];
}
