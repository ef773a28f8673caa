namespace Vantrel.Engine;

/// <summary>The picture that the player is about to see.</summary>
public static class Screenshot
{
    private static (int Frame, int Width, int Height)? s_Drawn;

    /// <summary>For a routine that has waited for the end of the frame. Null when this frame has not been drawn.</summary>
    public static Bitmap? Take() =>
        s_Drawn is var (frame, width, height) && frame == Clock.FrameCount ? Gpu.ReadPicture(width, height) : null;

    internal static void NoteDrawn(int width, int height) => s_Drawn = (Clock.FrameCount, width, height);

    internal static void Reset() => s_Drawn = null;
}
