using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>The last picture of the scene before, which melts away over a new scene and takes no clicks.</summary>
internal sealed class SceneDissolve : Component
{
    private const float k_Time = 0.25f; // real seconds
    private const float k_LongestStep = 0.05f; // a scene's first frames are slow, and would use up all of that time

    private float m_Passed;

    public static SceneObject Build() =>
        Canvas("Dissolve", [], CanvasOrder.k_FullScreen).With(new UiImage(), new SceneDissolve());

    // Only as its scene comes in is the old picture still there; without a window there is none.
    protected override void OnCreated()
    {
        if (Screenshot.Take() is { } picture)
            Require<UiImage>().Texture = Texture.FromBitmap(picture);
        else
            Object.Destroy();
    }

    // The first frame still shows all of it, because a level has no camera yet.
    protected override void OnFrame(float dt)
    {
        Require<UiImage>().Opacity = 1f - Ease.InOut(m_Passed / k_Time);
        if (m_Passed >= k_Time)
            Object.Destroy();
        m_Passed += MathF.Min(Clock.UnscaledFrameTime, k_LongestStep);
    }
}
