using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Vantrel.Engine;

/// <summary>
/// X11 reports each click twice, for the device and for the pointer that it moves. A tap that is over before the second
/// report begins would count twice, perhaps only after a scene change. The copy gives itself away by its time stamp.
/// </summary>
internal sealed unsafe class ClickEchoes
{
    private const int k_GenericEvent = 35;
    private const int k_ButtonPress = 4;
    private const int k_ButtonRelease = 5;

    private static readonly ClickEchoes s_OfDisplay = new();

    private (int Button, ulong Time) m_LastPress;
    private bool m_WasReleased;

    /// <summary>Keeps the copies from the library from now on. Other systems make none.</summary>
    public static void Filter()
    {
        if (SDL3.SDL_GetCurrentVideoDriver() == "x11")
            SDL3.SDL_SetX11EventHook(&Admits, 0);
    }

    public bool IsEcho(int button, bool pressed, ulong time)
    {
        if (!pressed)
        {
            m_WasReleased |= button == m_LastPress.Button;
            return false;
        }
        if (m_LastPress != (button, time))
            (m_LastPress, m_WasReleased) = ((button, time), false);
        return m_WasReleased;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Admits(nint unused, nint raw)
    {
        var cookie = (Cookie*)raw;
        if (cookie->Type != k_GenericEvent || cookie->Kind is not (k_ButtonPress or k_ButtonRelease) || cookie->Data is null)
            return true;
        // Buttons 4 to 7 are the wheel, whose notches may well share a millisecond.
        var (button, time) = (cookie->Data->Button, cookie->Data->Time);
        return button is >= 4 and <= 7 || !s_OfDisplay.IsEcho(button, cookie->Kind == k_ButtonPress, time);
    }

    /// <summary>What we read of an XGenericEventCookie on a 64-bit system.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct Cookie
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public DeviceEvent* Data;
    }

    /// <summary>What we read of an XIDeviceEvent on a 64-bit system.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct DeviceEvent
    {
        [FieldOffset(40)] public ulong Time;
        [FieldOffset(56)] public int Button;
    }
}
