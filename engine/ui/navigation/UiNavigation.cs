namespace Vantrel.Engine;

/// <summary>Hands each frame's keys and gamepad buttons to the selected widget.</summary>
internal static class UiNavigation
{
    private const float k_RepeatDelay = 0.35f; // real seconds
    private const float k_RepeatTime = 1f / 15f;
    private const float k_StickThreshold = 0.5f;

    private static readonly Key[] s_SubmitKeys = [Key.Return, Key.KeypadEnter, Key.Space];

    private static readonly (MoveDirection Direction, Key Key, PadButton Button, PadAxis Axis, float Sign)[] s_Moves =
    [
        (MoveDirection.Up,    Key.UpArrow,    PadButton.Up,    PadAxis.LeftY,  1f),
        (MoveDirection.Down,  Key.DownArrow,  PadButton.Down,  PadAxis.LeftY, -1f),
        (MoveDirection.Left,  Key.LeftArrow,  PadButton.Left,  PadAxis.LeftX, -1f),
        (MoveDirection.Right, Key.RightArrow, PadButton.Right, PadAxis.LeftX,  1f),
    ];

    private static MoveDirection s_Held;
    private static float s_UntilRepeat;

    /// <summary>The selected widget, if it takes part.</summary>
    public static ISelectable? Target => Ui.Selected?.Get<ISelectable>() is Component { IsRunning: true } target
        ? (ISelectable)target
        : null;

    // Keys that are typed into a field do not navigate.
    private static bool ReadsKeys => !Input.ExpectsText;

    public static void Dispatch()
    {
        var target = Ui.TakesInput ? Target : null;
        var move = NextMove(isHeard: target != null);
        if (target == null)
            return;

        if (TakeSubmit())
            Guarded.Call(static target => target.OnSubmit(), target, target);
        else if (Input.WentDown(Key.Escape) || Input.WentDown(PadButton.East))
            Guarded.Call(static target => target.OnCancel(), target, target);
        else if (move != MoveDirection.None)
            Guarded.Call(static call => call.target.OnMove(call.move), (target, move), target);
    }

    public static void Reset() => s_Held = MoveDirection.None;

    // The press is used up, or it would also jump in the game that it resumes, or end the edit that it begins.
    private static bool TakeSubmit()
    {
        if (!Input.Take(PadButton.South) && !(ReadsKeys && Array.Exists(s_SubmitKeys, Input.Take)))
            return false;
        Input.State.Keystrokes.Clear();
        return true;
    }

    private static MoveDirection NextMove(bool isHeard)
    {
        var (direction, isNew) = ReadDirection();
        isNew |= direction != s_Held;
        s_Held = direction;

        // What was held before there was a menu, as for walking, never repeats in it.
        s_UntilRepeat = !isHeard ? float.PositiveInfinity : isNew ? k_RepeatDelay : s_UntilRepeat - Clock.UnscaledFrameTime;
        if (s_UntilRepeat > 0f)
            return isNew ? direction : MoveDirection.None;
        s_UntilRepeat = MathF.Max(0f, s_UntilRepeat + k_RepeatTime);
        return direction;
    }

    // A new press counts before what is held, and of what is held the direction of the last frame stays.
    private static (MoveDirection Direction, bool WentDown) ReadDirection()
    {
        var held = MoveDirection.None;
        foreach (var (direction, key, button, axis, sign) in s_Moves)
        {
            if ((ReadsKeys && Input.WentDown(key)) || Input.WentDown(button))
                return (direction, true);
            var isHeld = ReadsKeys && Input.IsHeld(key);
            foreach (var pad in Input.State.Gamepads)
                isHeld |= pad.IsHeld(button) || pad.Read(axis) * sign > k_StickThreshold;
            if (isHeld && (held == MoveDirection.None || direction == s_Held))
                held = direction;
        }
        return (held, false);
    }
}
