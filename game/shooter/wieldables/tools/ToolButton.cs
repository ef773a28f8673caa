/*
 * Steps one button's action through its states and calls its modules on the way. WieldableTool
 * drives it: Begin on a press, then Start, Tick and End from its physics steps, with Release in
 * between. Due picks the modules that take part in each moment.
 */
using static Vantrel.Shooter.WieldableTool;
using Timing = Vantrel.Shooter.WieldableToolActionTiming;

namespace Vantrel.Shooter;

/// <summary>One button of a tool: its modules, and how far its action has come.</summary>
internal sealed class ToolButton
{
    public BaseWieldableToolModule?[] Modules = [];
    public bool Pressed;

    [Transient] public Action? Started;
    [Transient] public Action? Ended;

    public InputState State { get; private set; }

    public bool IsBlocked => Array.Exists(Modules, static module => module is { blocking: true });

    public void Begin()
    {
        State = InputState.Down;
        Started?.Invoke();
    }

    public void Start()
    {
        foreach (var module in Modules)
            Due(module, Timing.Start)?.FireStart();
        // Set after the loop, so a module that interrupts the tool from FireStart still finds Down
        // here and gets no Interrupt call; the tool ends the action later in that step.
        State = InputState.Held;
    }

    /// <summary>Every module is ticked, also after one has failed.</summary>
    public bool Tick()
    {
        var success = true;
        foreach (var module in Modules)
            success &= Due(module, Timing.Continuous)?.TickContinuous() ?? true;
        return success;
    }

    public void Release()
    {
        // In Down only the flag is cleared, so a quick tap still gets its first step.
        Pressed = false;
        if (State == InputState.Held)
            State = InputState.Released;
    }

    public void InterruptIf(InputState state)
    {
        if (State != state)
            return;
        foreach (var module in Modules)
        {
            // Disabled or invalid modules are told too, unlike in Due, so they can drop what they
            // hold.
            if (module is { initialised: true })
                module.Interrupt();
        }
    }

    /// <summary>An action that has not had its first step ends without a word to its modules.</summary>
    public void End(bool success)
    {
        if (State == InputState.None)
            return;
        foreach (var module in State == InputState.Down ? [] : Modules)
            Due(module, Timing.End)?.FireEnd(success);
        // Cleared before the event, so that listeners find the button idle.
        State = InputState.None;
        Ended?.Invoke();
    }

    public void Restore(InputState saved)
    {
        State = Enum.IsDefined(saved) ? saved : InputState.None;
        Pressed = State is InputState.Down or InputState.Held;
    }

    private static BaseWieldableToolModule? Due(BaseWieldableToolModule? module, Timing moment) =>
        module is { initialised: true, Enabled: true, isValid: true } && (module.timing & moment) != 0 ? module : null;
}
