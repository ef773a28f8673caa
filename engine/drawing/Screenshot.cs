namespace Vantrel.Engine;

/// <summary>The picture that the player is about to see.</summary>
public static class Screenshot
{
    private static (int Frame, int Width, int Height)? s_Drawn;

    /// <summary>For a routine that has waited for the end of the frame. Null when this frame has not been drawn.</summary>
    public static Bitmap? Take() =>
        s_Drawn is var (frame, width, height) && frame == Clock.FrameCount ? Gpu.ReadPicture(width, height) : null;

    /// <summary>Draws what the cameras see once more, alone. Null without a camera or a graphics card.</summary>
    public static Bitmap? TakeWithoutUi() =>
        Gpu.IsReady && Stage.Cameras.Count > 0 ? Renderer.ReadScene(Device.Width, Device.Height) : null;

    internal static void NoteDrawn(int width, int height) => s_Drawn = (Clock.FrameCount, width, height);

    internal static void Reset() => s_Drawn = null;
}
