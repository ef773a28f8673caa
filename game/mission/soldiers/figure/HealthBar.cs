/*
 * Draws a health bar as a coloured fill over a slightly larger plate; the fill's fraction alone
 * stores the health shown, and OnLate rescales the bar after SoldierFigure has moved it in
 * OnFrame.
 */
namespace Vantrel.Mission;

/// <summary>The bar above a soldier's head.</summary>
public sealed class HealthBar : Component
{
    private const float k_Full = 100f;
    private const float k_LargestAt = 5f; // metres; nearer, it keeps its size on the screen

    private QuadView m_Fill = null!;

    public float Value => m_Fill.Fill * k_Full;

    public static SceneObject Create(Vector3 at)
    {
        var bar = new HealthBar { m_Fill = new() { Size = new(0.6f, 0.05f), Color = Palette.Hurt, FacesCamera = true } };
        var plate = new QuadView { Size = new(0.63f, 0.08f), Color = Palette.HudShade, FacesCamera = true };
        return new("HealthBar", at, components: [plate, bar.m_Fill, bar]);
    }

    /// <summary>
    /// Health 40 fills 0.4 of the bar; -20 gives 0 and 130 gives 1, so Value then reads back 0 or
    /// 100.
    /// </summary>
    public void Show(int health) => m_Fill.Fill = Maths.Clamp01(health / k_Full);

    protected override void OnLate(float dt)
    {
        if (Camera.Main is { } camera)
            Transform.LocalScale = new(Maths.Share(Vector3.Distance(camera.Transform.Position, Transform.Position), k_LargestAt));
    }
}
