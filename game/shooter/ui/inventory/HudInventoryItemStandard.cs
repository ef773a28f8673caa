namespace Vantrel.Shooter;

/// <summary>A slot of the plain row. Selected, it shows its mark and shifts its first child.</summary>
public class HudInventoryItemStandard : HudInventoryItemBase
{
    public SceneObject selectionImage = null!;

    internal Vector2 m_SelectionOffset = new(0f, -12f);

    protected override void OnSelect() => Mark(true);

    protected override void OnDeselect() => Mark(false);

    protected virtual void Mark(bool marked)
    {
        Transform.Children[0].UiRect.AnchoredPosition = marked ? m_SelectionOffset : Vector2.Zero;
        selectionImage.Active = marked;
    }
}
