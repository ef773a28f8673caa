using SDL;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>
/// X11 tells a minimised window nothing of a mouse button that is let go. The library then takes it for held, and swallows its
/// next press. This lets such buttons go, and makes up for that press.
/// </summary>
internal sealed unsafe class SwallowedPresses
{
    private readonly List<SDLButton> m_Stuck = [];

    public void NoteMinimised()
    {
        if (SDL_GetCurrentVideoDriver() != "x11")
            return;

        var held = SDL_GetMouseState(null, null);
        m_Stuck.Clear();
        m_Stuck.AddRange(Enum.GetValues<SDLButton>().Where(button => held.HasFlag(SDL_BUTTON(button))));
        InputFeed.CancelMouse(); // letting go is no click
        m_Stuck.ForEach(button => InputFeed.KeyUp(SystemKeys.Of(button)));
    }

    /// <summary>Once a frame: asks the system itself, so that a press that is held counts from its beginning.</summary>
    public void Watch()
    {
        for (var i = m_Stuck.Count - 1; i >= 0 && SDL_GetMouseFocus() is not null; i--)
        {
            if (SDL_GetGlobalMouseState(null, null).HasFlag(SDL_BUTTON(m_Stuck[i])))
                MakeUpFor(m_Stuck[i]);
        }
    }

    /// <summary>Also before each report of a button: a short click shows only by its release.</summary>
    public void MakeUpFor(SDLButton button)
    {
        if (m_Stuck.Remove(button))
            InputFeed.KeyDown(SystemKeys.Of(button));
    }
}
