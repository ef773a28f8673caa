namespace Vantrel.Table;

/// <summary>The cards of a hand that the table shows bright.</summary>
public static class ScoringCards
{
    /// <summary>The cards that form the category <paramref name="score"/>; null for a high card.</summary>
    public static List<Model.Cards>? getCards(IReadOnlyList<Model.Cards> hand, int score) => FindCards.FindCardList(score, hand);
}
