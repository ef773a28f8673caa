namespace Vantrel.Shooter;

/// <summary>The picture of one quick slot's item, with the number of its key.</summary>
public abstract class HudInventoryItemBase : Component
{
    internal UiImage m_IconImage = null!;
    internal UiText m_SlotText = null!;

    public IQuickSlotItem? item { get; private set; }

    /// <summary>Counted from 0. The tenth slot is on the key 0.</summary>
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

    protected virtual void LetterKey() => m_SlotText.Text = $"{(slotIndex < 9 ? slotIndex + 1 : slotIndex - 9)}";
}
