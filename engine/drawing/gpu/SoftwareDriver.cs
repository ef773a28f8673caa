using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>What is different when the processor does the graphics card's work.</summary>
internal static unsafe class SoftwareDriver
{
    private const int k_TrimThreshold = -1, k_MapThreshold = -3, k_Megabyte = 1 << 20;

    private static readonly string[] s_Names = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    public static bool IsInUse { get; private set; }

    /// <summary>Asks the context that has just been made.</summary>
    public static void Detect()
    {
        string renderer = new(Gl.GetString(Gl.RendererName));
        IsInUse = s_Names.Any(renderer.Contains);
        if (IsInUse && OperatingSystem.IsLinux())
            KeepFreedMemory();
    }

    // The driver takes and frees megabytes in every frame. Left alone, the C library hands them back to the system each time,
    // and the page faults then cost as much as the drawing.
    private static void KeepFreedMemory()
    {
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var address))
            return;
        var setOption = (delegate* unmanaged<int, int, int>)address;
        setOption(k_TrimThreshold, 128 * k_Megabyte);
        setOption(k_MapThreshold, 32 * k_Megabyte);
    }
}
