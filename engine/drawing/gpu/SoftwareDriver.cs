namespace Vantrel.Engine;

/// <summary>What is different when the processor does the graphics card's work.</summary>
internal static unsafe class SoftwareDriver
{
    private const int k_TrianglesOfBatch = 6000;

    private static readonly string[] s_Names = ["llvmpipe", "softpipe", "Software", "Basic Render"];
    private static int s_WaitingTriangles;

    public static bool IsInUse { get; private set; }

    /// <summary>Asks the context that has just been made.</summary>
    public static void Detect()
    {
        string renderer = new(Gl.GetString(Gl.RendererName));
        IsInUse = s_Names.Any(renderer.Contains);
        if (IsInUse)
            ProcessMemory.KeepFreedBlocks();
    }

    /// <summary>
    /// The driver sets up triangles on our thread, and its own threads paint none of them until it is flushed.
    /// Flushed in batches, they paint one while we set up the next.
    /// </summary>
    public static void NoteDrawn(int triangles)
    {
        if (!IsInUse)
            return;
        s_WaitingTriangles += triangles;
        if (s_WaitingTriangles < k_TrianglesOfBatch)
            return;
        s_WaitingTriangles = 0;
        Gl.Flush();
    }
}
