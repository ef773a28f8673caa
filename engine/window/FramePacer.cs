using System.Diagnostics;
using static SDL.SDL3;

namespace Vantrel.Engine;

/// <summary>Measures real frames, and holds them to the target frame rate.</summary>
internal sealed class FramePacer
{
    private const double k_VSyncSlack = 0.98;
    private const int k_LowestSyncedRate = 60;

    private readonly Stopwatch m_Watch = Stopwatch.StartNew();
    private double m_LastFrame;
    private double m_Due;

    /// <summary>With vertical sync the player cannot see or change the cap, so a low one must not go on.</summary>
    public static int RateFor(int cap) => cap > 0 && Device.VSyncInterval > 0 ? Math.Max(cap, k_LowestSyncedRate) : cap;

    /// <summary>Waits until the next frame is due, and returns the seconds since the last one.</summary>
    public float NextFrame(int cap)
    {
        var targetRate = RateFor(cap);
        if (targetRate > 0)
        {
            // A screen at about the target rate sets the pace itself; two clocks would beat against each other.
            var screenPaces = Device.VSyncInterval > 0 && Math.Abs(Device.DesktopMode.RefreshRate - targetRate) <= 1;
            var now = m_Watch.Elapsed.TotalSeconds;
            m_Due = Math.Max(now, m_Due + (screenPaces ? k_VSyncSlack : 1.0) / targetRate); // lost time is not made up for
            SDL_DelayPrecise((ulong)((m_Due - now) * 1e9));
        }

        var before = m_LastFrame;
        m_LastFrame = m_Watch.Elapsed.TotalSeconds;
        return (float)(m_LastFrame - before);
    }

    /// <summary>Leaves the time since the last frame out of the next one.</summary>
    public void SkipPause() => m_LastFrame = m_Watch.Elapsed.TotalSeconds;
}
