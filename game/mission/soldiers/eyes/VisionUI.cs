using static Vantrel.Kit.Widgets;

namespace Vantrel.Mission;

/// <summary>The eye on the HUD that warns the player of being seen, the more the longer and the nearer.</summary>
public sealed class VisionUI : Component
{
    private const float k_SharePerSecond = 0.33f;

    /// <summary>The fullest detection meter of the soldiers who watch the player or have not detected him yet.</summary>
    public static float visionAmount;

    public UiImage image = null!;
    public UiImage eye = null!;

    internal UiGraphic m_Plate = null!;

    /// <summary>For a canvas that fills the screen.</summary>
    public static SceneObject Create()
    {
        var widget = new VisionUI { image = new UiImage { Color = Palette.Hurt, FillAmount = 0f } };
        return Group("Vision", From(Anchor.Top, 0f, 132f, 96f, 68f),
        [
            Box("Plate", Fill, Surfaces.HudPlate).Into(out widget.m_Plate),
            Picture("Eye", "mission/hud/icons/eye", At(22f, 1f, 52f, 52f)).Into(out widget.eye),
            Group("Meter", At(16f, 53f, 64f, 6f)).With(widget.image),
        ]).With(widget);
    }

    protected override void OnCreated() => Show();

    protected override void OnFrame(float dt)
    {
        if (visionAmount > 0f)
            visionAmount -= dt;
        Show();
    }

    private void Show()
    {
        var share = Maths.Clamp01(visionAmount * k_SharePerSecond);
        eye.Color = Color.White.WithAlpha(share);
        image.FillAmount = share;
        m_Plate.Opacity = share;
    }
}
