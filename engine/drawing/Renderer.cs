using Raylib_cs;

namespace Vantrel.Engine;

/// <summary>Draws the world as it stands.</summary>
internal static class Renderer
{
    private static UiRenderer? s_Ui;
    private static ScenePass? s_Scene; // made for the first camera: the card games need none
    private static Scene? s_LastDrawn;
    private static uint s_Surface;

    /// <summary>Draws into the window, or into the surface with this id. A pass that binds another puts it back.</summary>
    public static unsafe void Draw(int width, int height, uint surface = 0)
    {
        Gpu.DeleteUnusedTextures();
        Rlgl.EnableFramebuffer(s_Surface = surface);
        Rlgl.Viewport(0, 0, width, height);
        if (!Stage.Cameras.Exists(static camera => camera.Target is null)) // whose picture would cover it all
        {
            Gl.ClearColor(0f, 0f, 0f, 1f);
            Gl.Clear(Gl.ColorBit);
        }
        if (Stage.Cameras.Count > 0)
            s_Scene ??= new();
        s_Scene?.Draw(width, height, surface);
        (s_Ui ??= new()).Draw(width, height);
        Screenshot.NoteDrawn(width, height);

        // With a scene's first picture, the old scene and the new one's decoded pictures are garbage, and nothing moves yet.
        if (s_LastDrawn != Scenes.Current)
            ProcessMemory.GiveBack();
        s_LastDrawn = Scenes.Current;
    }

    /// <summary>The 3D picture alone. What has been drawn stays as it is.</summary>
    public static Bitmap ReadScene(int width, int height)
    {
        var surface = DrawSurface.Picture(width, height, samples: 0);
        (s_Scene ??= new()).Draw(width, height, surface.Id);
        var picture = Gpu.ReadPicture(width, height);
        surface.Dispose();
        Rlgl.EnableFramebuffer(s_Surface);
        return picture;
    }
}
