namespace Vantrel.Engine;

/// <summary>A connected gamepad. Whatever its make, its controls are reported in one layout, and its name says so.</summary>
public sealed class Gamepad
{
    private const float k_DeadZone = 0.19f;

    private readonly float[] m_Axes = new float[(int)PadAxis.RightTrigger + 1];

    internal Gamepad(string model) => (Model, Name) = (model, $"{model} (Xbox layout)");

    /// <summary>What the pad calls itself.</summary>
    public string Model { get; }

    public string Name { get; }

    internal ButtonStates Buttons { get; } = new((int)PadButton.Right + 1);

    public bool IsHeld(PadButton button) => Buttons.IsHeld((int)button);

    /// <summary>From -1 to 1, right and up positive; triggers from 0 to 1. A stick near its centre reads 0.</summary>
    public float Read(PadAxis axis)
    {
        var value = m_Axes[(int)axis];
        return MathF.CopySign(MathF.Max(0f, MathF.Abs(value) - k_DeadZone) / (1f - k_DeadZone), value);
    }

    internal void Set(PadAxis axis, float value) => m_Axes[(int)axis] = Math.Clamp(value, -1f, 1f);
}

public enum PadButton
{
    None,
    South, East, West, North,
    LeftBumper, RightBumper, Select, Start, LeftStick, RightStick,
    Up, Down, Left, Right,
}

public enum PadAxis
{
    LeftX, LeftY, RightX, RightY, LeftTrigger, RightTrigger,
}
