namespace Vantrel.Shooter;

/// <summary>The game's look of a slot. Chosen, its key turns gold and its weapon bright.</summary>
public sealed class HudQuickSlot : HudInventoryItemStandard
{
    public const float UnchosenOpacity = 0.6f;

    protected override void OnCreated()
    {
        base.OnCreated();
        Mark(selected);
    }

    protected override void Mark(bool marked)
    {
        base.Mark(marked);
        m_IconImage.Opacity = marked ? 1f : UnchosenOpacity;
        m_SlotText.Color = marked ? Palette.InkOnGold : Palette.Ivory;
        m_SlotText.Require<UiBox>().Look = marked ? Surfaces.LitKeyCap : Surfaces.KeyCap;
    }
}
