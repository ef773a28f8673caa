namespace Vantrel.Survival;

/// <summary>Lets a plate, and all else on it, come and go with one text.</summary>
public sealed class TextBacking : Component
{
    internal UiText m_Text = null!;

    private readonly List<UiGraphic> m_Rest = [];

    protected override void OnCreated() => GetAllInChildren(m_Rest).Remove(m_Text);

    protected override void OnLate(float dt)
    {
        foreach (var graphic in m_Rest)
            graphic.Opacity = m_Text.Text.Length == 0 ? 0f : m_Text.Opacity;
    }
}
