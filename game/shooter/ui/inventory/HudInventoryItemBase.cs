/*
 * Keeps one quick slot's item, index and selected state, which its owner sets, and draws the
 * picture and the key from them. Subclasses answer OnSelect and OnDeselect with a look of their
 * own. A rebinding letters the key again without the owner's help.
 */
namespace Vantrel.Shooter;

/// <summary>The picture of one quick slot's item, with the key that is bound to it.</summary>
public abstract class HudInventoryItemBase : Component
{
    private const int k_SlotsWithKey = 10;

    internal UiImage m_IconImage = null!;
    internal UiText m_SlotText = null!;

    public IQuickSlotItem? item { get; private set; }

    /// <summary>Counted from 0. Only the first ten have a key.</summary>
    public int slotIndex
    {
        get;
        set
        {
            field = value;
            LetterKey();
        }
    }

    public bool selected
    {
        get;
        set
        {
            // Setting the same value again must not run the hooks a second time.
            if (value == field)
                return;

            field = value;
            if (value)
                OnSelect();
            else
                OnDeselect();
        }
    }

    public virtual void SetItem(IQuickSlotItem? shown)
    {
        item = shown;
        m_IconImage.Texture = shown?.displayImage;
        m_IconImage.Object.Active = m_IconImage.Texture != null;
    }

    /// <summary>Neither holds an item nor is selected.</summary>
    public void Clear()
    {
        SetItem(null);
        selected = false;
    }

    protected virtual void OnSelect() { }

    protected virtual void OnDeselect() { }

    protected virtual void LetterKey()
    {
        // Index 0 gives Quickslot1 and index 9 gives Quickslot1 + 9; index 10 gives no text, which
        // hides the cap below.
        var key = slotIndex is >= 0 and < k_SlotsWithKey ? KeyNames.Of(FpsInputButton.Quickslot1 + slotIndex) : "";
        Kit.Widgets.LetterCap(m_SlotText, key);
        m_SlotText.Object.Active = key != "";
    }

    protected override void OnCreated()
    {
        // The settings' event holds on to this widget until OnDestroyed takes the handler off.
        FpsSettings.keyBindings.onRebind += OnRebind;
        LetterKey();
    }

    protected override void OnDestroyed() => FpsSettings.keyBindings.onRebind -= OnRebind;

    private void OnRebind(FpsInputButton button, bool primary, Key to) => LetterKey();
}
