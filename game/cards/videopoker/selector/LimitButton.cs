namespace Vantrel.VideoPoker;

/// <summary>The plate of one bet limit; dark and with a padlock while the player cannot afford it.</summary>
public sealed class LimitButton : Component
{
    private static readonly Color s_LockedTint = new(0.4f, 0.42f, 0.4f);

    internal int m_Limit;
    internal UiImage m_Plate = null!;
    internal UiText m_Amount = null!;
    internal SceneObject m_Lock = null!;

    public Texture Plate
    {
        set => m_Plate.Texture = value;
    }

    public void SetLocked(bool locked)
    {
        Require<UiButton>().Interactable = !locked;
        m_Lock.Active = locked;
        m_Plate.Color = locked ? s_LockedTint : Color.White;
        m_Amount.Color = locked ? Palette.Dim : Palette.Ivory;
    }
}
