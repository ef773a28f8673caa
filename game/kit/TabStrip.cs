/*
 * Slides a marker between equally wide tabs and tints their labels to match. Setting Chosen only
 * names the goal; Arrange moves towards it.
 */
namespace Vantrel.Kit;

/// <summary>The gold marker that slides to the chosen tab.</summary>
public sealed class TabStrip : Component, ILayout
{
    private const float k_SlideTime = 0.14f; // seconds from one tab to the next

    internal UiRect m_Marker = null!;
    internal UiText[] m_Labels = [];

    /// <summary>
    /// In tabs, with fractions while sliding. Null makes the next Arrange start at Chosen without a
    /// slide.
    /// </summary>
    private float? m_Shown;

    public int Chosen { get; set; }

    public void Arrange()
    {
        m_Shown = Maths.MoveTowards(m_Shown ?? Chosen, Chosen, Clock.UnscaledFrameTime / k_SlideTime);
        var passed = MathF.Floor(m_Shown.Value);
        var eased = passed + Ease.InOut(m_Shown.Value - passed);
        // Child 0 is the marker, so the tabs start at 1.
        var firstTab = Transform.Children[1].UiRect;
        m_Marker.AnchoredPosition = firstTab.AnchoredPosition + new Vector2(eased * firstTab.Size.X, 0f);
        for (var i = 0; i < m_Labels.Length; i++)
            m_Labels[i].Color = Color.Lerp(Palette.InkOnGold, Palette.Muted, MathF.Abs(eased - i));
    }

    protected override void OnDisabled() => m_Shown = null;
}
