namespace Vantrel.Table;

/// <summary>The chips on a bet box: one piece for each kind, the lowest at the bottom. The box's name gives way.</summary>
public sealed class ChipPile : Component, ILayout
{
    private const float k_PieceHeight = 9f;

    internal SceneObject m_NameInside = null!, m_NameAbove = null!;

    public bool IsEmpty => Height == 0;

    private int Height => Transform.Children.Count(piece => piece.Object.Active);

    public SceneObject this[int kind] => Transform.Children[kind].Object;

    public void Arrange()
    {
        var height = Height;
        var y = -k_PieceHeight * (height - 1) / 2f;
        foreach (var piece in Transform.Children)
        {
            if (!piece.Object.Active)
                continue;

            piece.UiRect.AnchoredPosition = new Vector2(0f, y);
            y += k_PieceHeight;
        }

        m_NameInside.Active = height == 0;
        m_NameAbove.Active = height > 0;
    }
}
