using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>The last picture of the scene before, which melts away over a new scene and takes no clicks.</summary>
internal sealed class SceneDissolve : Component
{
    private const float k_Time = 0.25f; // real seconds
    private const float k_LongestStep = 0.05f; // a scene's first frames are slow, and would use up all of that time

    private float m_Passed;

    /// <summary>Only while a scene is built is the old picture still there; without a window there is none.</summary>
    public static SceneObject[] Build() => Screenshot.Take() is { } picture
        ? [Canvas("Dissolve", [], CanvasOrder.k_FullScreen)
            .With(new UiImage { Texture = Texture.FromBitmap(picture) }, new SceneDissolve())]
        : [];

    protected override void OnFrame(float dt)
    {
        m_Passed += MathF.Min(Clock.UnscaledFrameTime, k_LongestStep);
        Require<UiImage>().Opacity = 1f - Ease.InOut(m_Passed / k_Time);
        if (m_Passed >= k_Time)
            Object.Destroy();
    }
}
