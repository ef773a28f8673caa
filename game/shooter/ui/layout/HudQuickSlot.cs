namespace Vantrel.Shooter;

/// <summary>The game's look of a slot, with the key that is bound to it. Chosen, that key turns gold and its weapon bright.</summary>
public sealed class HudQuickSlot : HudInventoryItemStandard
{
    public const float UnchosenOpacity = 0.6f;

    private const int k_SlotsWithKey = 10;

    protected override void OnCreated()
    {
        FpsSettings.keyBindings.onRebind += OnRebind;
        LetterKey();
        Mark(selected);
    }

    protected override void OnDestroyed() => FpsSettings.keyBindings.onRebind -= OnRebind;

    protected override void LetterKey()
    {
        m_SlotText.Text = slotIndex is >= 0 and < k_SlotsWithKey ? KeyNames.Of(FpsInputButton.Quickslot1 + slotIndex) : "";
        m_SlotText.Object.Active = m_SlotText.Text != "";
    }

    protected override void Mark(bool marked)
    {
        base.Mark(marked);
        m_IconImage.Opacity = marked ? 1f : UnchosenOpacity;
        m_SlotText.Color = marked ? Palette.InkOnGold : Palette.Ivory;
        m_SlotText.Require<UiBox>().Look = marked ? Surfaces.LitKeyCap : Surfaces.KeyCap;
    }

    private void OnRebind(FpsInputButton button, bool primary, Key to) => LetterKey();
}
