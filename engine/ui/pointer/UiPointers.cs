namespace Vantrel.Engine;

/// <summary>Hands each frame's mouse and finger events to the widgets.</summary>
public static class UiPointers
{
    private static readonly List<UiPointer> s_Present = [];

    /// <summary>Shared by all pointers, since each tap is a new finger.</summary>
    internal static ClickCounter Clicks { get; private set; } = new();

    /// <summary>Whether the mouse, or the touch with that id, is over a widget or holds one.</summary>
    public static bool IsOverUi(int id = PointerEvent.Mouse) => Find(id)?.IsOverUi ?? false;

    internal static void Dispatch()
    {
        if (Clicks.IsDoubling && (Input.CursorCaptured || !Ui.TakesInput))
            Input.Take(Key.MouseLeft); // or the click that closed a menu would also fire

        if (!Ui.TakesInput)
        {
            s_Present.ForEach(static pointer => pointer.Vanish());
            s_Present.Clear();
            return;
        }

        for (var i = 0; Ui.TakesInput && i < Input.PointerEvents.Count; i++)
            Dispatch(Input.PointerEvents[i]);
        foreach (var pointer in s_Present)
            pointer.UpdateHover();
    }

    internal static void Reset()
    {
        s_Present.Clear();
        Clicks = new();
    }

    private static void Dispatch(PointerEvent happened)
    {
        var position = happened.Position / Ui.Scale;
        if (Find(happened.Pointer) is not { } pointer)
            s_Present.Add(pointer = new UiPointer(happened.Pointer, position));
        if (happened.Action != PointerAction.Cancelled)
            pointer.MoveTo(position);

        switch (happened.Action)
        {
            case PointerAction.Down: pointer.Press(); break;
            case PointerAction.Up: pointer.Release(); break;
            case PointerAction.RightDown: pointer.PressRight(); break;
            case PointerAction.RightUp: pointer.ReleaseRight(); break;
            case PointerAction.Wheel: pointer.TurnWheel(happened.Wheel.Y); break;
        }

        if (happened.Action == PointerAction.Cancelled || (happened.Action == PointerAction.Up && !pointer.IsMouse))
        {
            pointer.Vanish();
            s_Present.Remove(pointer);
        }
    }

    private static UiPointer? Find(int id)
    {
        foreach (var pointer in s_Present)
        {
            if (pointer.Id == id)
                return pointer;
        }
        return null;
    }
}
