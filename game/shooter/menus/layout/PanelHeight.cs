namespace Vantrel.Shooter;

/// <summary>Makes a panel as high as its content needs, up to a height from which that must scroll.</summary>
public sealed class PanelHeight : Component, ILayout
{
    internal UiRect m_Content = null!;
    internal float m_Frame; // what the panel has above and below its content
    internal float m_Highest = float.PositiveInfinity;

    public void Arrange() => UiRect.Size = UiRect.Size with { Y = MathF.Min(m_Highest, m_Frame + m_Content.Size.Y) };
}
