/*
 * Maps axis names to functions that read the current input, and smooths the two axes made of keys.
 * Raw calls the function for a name at once, while Eased answers "Horizontal" and "Vertical" from
 * values that Advance moves on once per sample, and passes other names to Raw. The table is
 * shared, but the eased values belong to the instance.
 */
namespace Vantrel.Engine;

/// <summary>The axes that can be read by name. Gamepad axes take the strongest value of all connected pads.</summary>
internal sealed class NamedAxes
{
    private const float k_MouseScale = 0.1f; // per pixel, and per notch of the wheel
    private const float k_KeySpeed = 3f; // how fast an axis follows its keys, per second

    private static readonly Dictionary<string, Func<float>> s_Axes = new()
    {
        ["Mouse X"] = () => Input.MouseMovement.X * k_MouseScale,
        ["Mouse Y"] = () => Input.MouseMovement.Y * k_MouseScale,
        ["Mouse ScrollWheel"] = () => Input.Wheel * k_MouseScale,
        ["Horizontal"] = () => Either(Key.D, Key.RightArrow) - Either(Key.A, Key.LeftArrow),
        ["Vertical"] = () => Either(Key.W, Key.UpArrow) - Either(Key.S, Key.DownArrow),
        ["Gamepad Axis 1"] = Pad(PadAxis.LeftX),
        ["Gamepad AxisInv 2"] = Pad(PadAxis.LeftY),
        ["Gamepad Axis 4"] = Pad(PadAxis.RightX),
        ["Gamepad AxisInv 5"] = Pad(PadAxis.RightY),
        ["Gamepad AxisBtn 6"] = Pad(PadButton.Right),
        ["Gamepad AxisBtnInv 6"] = Pad(PadButton.Left),
        ["Gamepad AxisBtn 7"] = Pad(PadButton.Up),
        ["Gamepad AxisBtnInv 7"] = Pad(PadButton.Down),
        ["Gamepad AxisBtn 9"] = Pad(PadAxis.LeftTrigger),
        ["Gamepad AxisBtn 10"] = Pad(PadAxis.RightTrigger),
        ["Gamepad Button 0"] = Pad(PadButton.South),
        ["Gamepad Button 1"] = Pad(PadButton.East),
        ["Gamepad Button 2"] = Pad(PadButton.West),
        ["Gamepad Button 3"] = Pad(PadButton.North),
        ["Gamepad Button 4"] = Pad(PadButton.LeftBumper),
        ["Gamepad Button 5"] = Pad(PadButton.RightBumper),
        ["Gamepad Button 6"] = Pad(PadButton.Select),
        ["Gamepad Button 7"] = Pad(PadButton.Start),
        ["Gamepad Button 8"] = Pad(PadButton.LeftStick),
        ["Gamepad Button 9"] = Pad(PadButton.RightStick),
    };

    private float m_Horizontal;
    private float m_Vertical;

    /// <summary>
    /// An unknown name throws rather than reading 0, and so does Eased, which ends up here.
    /// </summary>
    public static float Raw(string name) =>
        s_Axes.TryGetValue(name, out var read) ? read() : throw new ArgumentException($"There is no input axis \"{name}\".");

    public float Eased(string name) => name switch
    {
        "Horizontal" => m_Horizontal,
        "Vertical" => m_Vertical,
        _ => Raw(name),
    };

    /// <summary>
    /// Needs a dt of 0 or more, because Math.Clamp in Follow throws when its lower limit exceeds
    /// the upper; 0 changes nothing unless a key of the opposite direction is held.
    /// </summary>
    public void Advance(float dt)
    {
        m_Horizontal = Follow(m_Horizontal, Raw("Horizontal"), dt);
        m_Vertical = Follow(m_Vertical, Raw("Vertical"), dt);
    }

    public void Centre() => m_Horizontal = m_Vertical = 0f;

    /// <summary>
    /// Moves by at most 3 * dt and never past the target. With dt 0.1, 0.5 towards -1 restarts at 0
    /// and gives -0.3, while 0.9 towards 1 lands on 1. A target of 0 makes the product 0, so
    /// letting go eases out from the present value.
    /// </summary>
    private static float Follow(float value, float target, float dt)
    {
        var from = value * target < 0f ? 0f : value; // the opposite key answers at once
        return from + Math.Clamp(target - from, -k_KeySpeed * dt, k_KeySpeed * dt);
    }

    /// <summary>
    /// Two keys for one direction count once, so D and RightArrow against A still cancel out to 0.
    /// </summary>
    private static float Either(Key first, Key second) => Input.IsHeld(first) || Input.IsHeld(second) ? 1f : 0f;

    private static Func<float> Pad(PadAxis axis) => Strongest(pad => pad.Read(axis));

    private static Func<float> Pad(PadButton button) => Strongest(pad => pad.IsHeld(button) ? 1f : 0f);

    /// <summary>
    /// Compares by size but keeps the sign: -0.8 on one pad beats 0.5 on another. Without pads it
    /// reads 0.
    /// </summary>
    private static Func<float> Strongest(Func<Gamepad, float> read) => () =>
    {
        var strongest = 0f;
        for (var i = 0; i < Input.Gamepads.Count; i++)
            strongest = MathF.MaxMagnitude(strongest, read(Input.Gamepads[i]));

        return strongest;
    };
}
