using System.Globalization;

namespace Vantrel.Table;

/// <summary>Whether the dealer qualifies, who wins, and what a hand is called.</summary>
public static class Rules
{
    public const int DealerWins = 0, PlayerWins = 1, Tie = 2;

    /// <summary>The dealer needs a king or better.</summary>
    public static bool DealerQualify(IReadOnlyList<Model.Cards> dealerList) =>
        Scoring.CalculatePoints(dealerList) > 0 || dealerList.Any(card => card.index >= Model.Cards.King);

    /// <summary>Play 3x takes a pair of aces or better.</summary>
    public static bool AllowsTriplePlay(IReadOnlyList<Model.Cards> playerList) =>
        Scoring.CalculatePoints(playerList) > Scoring.PAIR || Scoring.pointIndexcheckPAIR(playerList) == Model.Cards.Ace;

    /// <summary>Compares two hands, whether or not the dealer qualifies.</summary>
    public static int CalculateScoreBankervsPlayer(IReadOnlyList<Model.Cards> dealerLsit1,
        IReadOnlyList<Model.Cards> playerList1) =>
        Strength(dealerLsit1).SequenceCompareTo(Strength(playerList1)) switch
        {
            > 0 => DealerWins,
            < 0 => PlayerWins,
            _ => Tie,
        };

    public static string CalculateNamePlus(int score, IReadOnlyList<Model.Cards> playerList) => score switch
    {
        Scoring.FOUROFAKIND => "FOUR OF A KIND",
        Scoring.STRAIGHTFLUSH => "STRAIGHT FLUSH",
        Scoring.THREEOFAKIND => "THREE OF A KIND  - " + getIndex3kIND(playerList),
        Scoring.FLUSH => "FLUSH",
        Scoring.STRAIGHT => "STRAIGHT ",
        Scoring.TWOPAIR => "DOUBLE PAIR",
        Scoring.PAIR => getIndexPAIR(playerList) + "'s PAIR ",
        _ => "HIGH CARD",
    };

    public static string getIndexPAIR(IReadOnlyList<Model.Cards> hand) => RankWord(Scoring.pointIndexcheckPAIR(hand));

    public static string getIndex3kIND(IReadOnlyList<Model.Cards> hand) => RankWord(Scoring.pointIndexcheckThreePair(hand));

    // What decides, in order: the category, the rank of a pair or three, then four cards. A fifth card never breaks a tie.
    // The ace is high here even in A-4-3-2, which therefore beats K-Q-J-10.
    private static int[] Strength(IReadOnlyList<Model.Cards> hand)
    {
        var code = Scoring.CalculatePoints(hand);
        var (rank, cards) = code switch
        {
            Scoring.THREEOFAKIND => (Scoring.pointIndexcheckThreePair(hand), hand),
            Scoring.PAIR => (Scoring.pointIndexcheckPAIR(hand), hand),
            _ => (0, FindCards.FindCardList(code, hand) ?? hand),
        };
        return [code, rank, .. cards.Select(card => card.index).OrderDescending().Take(4)];
    }

    private static string RankWord(int rank) => rank switch
    {
        Model.Cards.Jack => "JACK",
        Model.Cards.Queen => "QUEEN",
        Model.Cards.King => "KING",
        Model.Cards.Ace => "ACE",
        _ => rank.ToString(CultureInfo.InvariantCulture),
    };
}
