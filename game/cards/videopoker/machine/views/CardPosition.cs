namespace Vantrel.VideoPoker;

/// <summary>One of the machine's seven cards with its hold marker. The picture that it shows is the card.</summary>
public sealed class CardPosition : Component
{
    public const float k_FlipTime = 0.25f;

    internal UiImage m_Picture = null!;
    internal SceneObject m_HoldMarker = null!, m_HoldOffer = null!;
    internal readonly UiText[] m_WildLabels = new UiText[3];

    public string CardShown => NameOf(m_Picture.Texture!);

    public bool IsHeld
    {
        get => m_HoldMarker.Active;
        set => m_HoldMarker.Active = value;
    }

    public bool OffersHold
    {
        set => m_HoldOffer.Active = value;
    }

    public static string NameOf(Texture picture) => Path.GetFileName(picture.Name);

    public void Show(Texture picture, bool deucesAreWild = false)
    {
        m_Picture.Texture = picture;
        var isWild = deucesAreWild && CardName.RankOf(CardShown) == CardName.Deuce;
        var ink = isWild && CardName.IsRed(CardShown) ? new Color(1f, 0f, 0f) : Color.Black;
        for (var i = 0; i < m_WildLabels.Length; i++)
        {
            m_WildLabels[i].Object.Active = isWild;
            m_WildLabels[i].Color = ink.WithAlpha(1f - 0.25f * i);
        }
    }

    public void TurnDown(Texture back)
    {
        if (m_Picture.Texture == back)
            return;

        StartRoutine(Flip());
        After(k_FlipTime / 2f, () => Show(back));
    }

    /// <summary>Turns the card to its edge and on; whoever flips it changes the picture half way.</summary>
    public IEnumerator<Wait> Flip() => Tween.Over(k_FlipTime, m_Picture.Transform.TurnOver, Ease.InOut);
}
