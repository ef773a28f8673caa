using System.Runtime.InteropServices;

namespace Vantrel.Engine;

/// <summary>Keeps the process from holding memory that it has no use for. The C library can only be told on Linux.</summary>
internal static unsafe class ProcessMemory
{
    private const int k_TrimThreshold = -1, k_MapThreshold = -3, k_MostArenas = -8, k_Megabyte = 1 << 20;

    /// <summary>Or each thread gets a pool of its own, which stays as large as the largest picture it decoded.</summary>
    public static void LimitPools() => SetOption(k_MostArenas, 2);

    /// <summary>
    /// For a driver that takes and frees megabytes in every frame: if they went back to the system each time, the page faults
    /// would cost as much as the drawing.
    /// </summary>
    public static void KeepFreedBlocks()
    {
        SetOption(k_TrimThreshold, 128 * k_Megabyte);
        SetOption(k_MapThreshold, 32 * k_Megabyte);
    }

    /// <summary>Hands all that is free back to the system. It takes several frames' time.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (Function("malloc_trim") is { } trim)
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    private static void SetOption(int option, int value)
    {
        if (Function("mallopt") is { } set)
            ((delegate* unmanaged<int, int, int>)set)(option, value);
    }

    private static nint? Function(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out var address)
            ? address
            : null;
}
