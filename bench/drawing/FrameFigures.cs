/*
 * Runs frames of a driver's world and sums up their cost in time and memory. Warm-up frames run
 * first and are not counted; a null draw measures the world without a picture.
 */
using System.Diagnostics;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>What a run of frames cost. The processor time of all threads together suffers least from a busy machine.</summary>
internal readonly record struct FrameFigures(double MedianMs, double WorstMs, double ProcessorMs, long Bytes)
{
    public static FrameFigures Measure(Driver driver, Action? draw, int frames = 150, int warmUp = 30)
    {
        for (var i = 0; i < warmUp; i++)
            driver.World.RunFrame(driver.FrameTime, draw);

        var milliseconds = new double[frames];
        // The processor time covers the whole process, but the bytes only this thread, so what
        // other threads allocate is not in the figure.
        var (processor, bytes) = (Environment.CpuUsage.TotalTime, GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            driver.World.RunFrame(driver.FrameTime, draw);
            milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        (processor, bytes) = (Environment.CpuUsage.TotalTime - processor, GC.GetAllocatedBytesForCurrentThread() - bytes);

        Array.Sort(milliseconds);
        // Needs at least one frame. With 150 sorted times the median is the one at index 75, and
        // the last is the worst.
        return new(milliseconds[frames / 2], milliseconds[^1], processor.TotalMilliseconds / frames, bytes / frames);
    }

    public override string ToString() =>
        $"median {MedianMs:F2} ms, worst {WorstMs:F1} ms; a frame takes {ProcessorMs:F1} ms of processor time and {Bytes} bytes";
}
