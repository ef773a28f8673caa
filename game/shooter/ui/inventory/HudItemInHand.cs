namespace Vantrel.Shooter;

/// <summary>The picture and the name of what the player holds.</summary>
public sealed class HudItemInHand : SelectionHudBase
{
    internal UiImage m_Picture = null!;
    internal UiText m_Name = null!;

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        m_Picture.Texture = item?.displayImage;
        m_Picture.Object.Active = m_Picture.Texture != null;
        m_Name.Text = item?.Object.Name ?? "Hands";
    }
}
