namespace Vantrel.Table;

/// <summary>The buttons at the lower right. The next sensible step is always gold and outermost.</summary>
public sealed class ActionButtons : Component
{
    internal UiButton m_Undo = null!, m_Deal = null!, m_Clear = null!, m_Rebet = null!;
    internal UiButton m_Fold = null!, m_Play = null!, m_TriplePlay = null!;

    /// <summary>Alone, Play 1x covers the place of Play 3x too, so that Fold never moves under the pointer.</summary>
    internal Place m_PlayBesideTriple, m_PlayAlone;

    public bool CanDeal
    {
        set => m_Deal.Interactable = value;
    }

    public bool CanDecide
    {
        set => m_Fold.Interactable = m_Play.Interactable = m_TriplePlay.Interactable = value;
    }

    public void OfferNothing() => Offer();

    public void OfferBetting() => Offer(m_Undo, m_Deal);

    public void OfferDecision(long ante, bool allowsTriple)
    {
        m_Play.UiRect.Place = allowsTriple ? m_PlayBesideTriple : m_PlayAlone;
        m_Play.Look = allowsTriple ? ButtonLooks.Secondary : ButtonLooks.Primary;
        ShowCost(m_Play, ante);
        ShowCost(m_TriplePlay, 3 * ante);
        Offer(allowsTriple ? [m_Fold, m_Play, m_TriplePlay] : [m_Fold, m_Play]);
    }

    public void OfferNextHand(long rebetCost)
    {
        ShowCost(m_Rebet, rebetCost);
        Offer(m_Clear, m_Rebet);
    }

    private static void ShowCost(UiButton button, long chips) =>
        button.GetAllInChildren<UiText>([], includeInactive: true)[^1].Text = $"${chips}";

    private void Offer(params UiButton[] buttons)
    {
        foreach (var child in Transform.Children)
            child.Object.Active = buttons.Contains(child.Require<UiButton>());
    }
}
