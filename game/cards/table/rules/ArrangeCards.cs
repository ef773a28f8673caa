using Vantrel.App;

namespace Vantrel.Table;

/// <summary>The deck and the deal, which leans towards the player after a streak of lost hands.</summary>
public static class ArrangeCards
{
    private const int k_MostCandidates = 201;
    private const int k_SimulatedHands = 10_000;
    private const string k_SuitLetters = "shdc";

    public static readonly string[] imageaArray = ["2", "3", "4", "5", "6", "7", "8", "9", "10", "11", "12", "13", "1"];

    public static List<Model.Cards> initCards() =>
    [
        .. from suit in Enumerable.Range(0, k_SuitLetters.Length)
           from rank in Enumerable.Range(2, imageaArray.Length)
           select new Model.Cards(rank, k_SuitLetters[suit] + imageaArray[rank - 2], suit),
    ];

    /// <summary>Deals the player's five cards, then the dealer's five.</summary>
    /// <param name="smDealerwin">Hands lost in a row. Two tilt every fourth deal, five tilt them all.</param>
    public static List<Model.Cards> getBiasedValue(int smDealerwin)
    {
        var deck = initCards();
        var biased = smDealerwin + Chance.Range(0, 4) > 4;

        var (player, dealer) = DealCandidate(deck);
        for (var dealt = 1; biased && dealt < k_MostCandidates && !IsModestWin(dealer, player); dealt++)
            (player, dealer) = DealCandidate(deck);

        dealer.ShuffleMe();
        player.ShuffleMe();
        return [.. player, .. dealer];
    }

    /// <summary>Logs how unbiased hands end.</summary>
    public static void getValueSimulation()
    {
        var deck = initCards();
        var outcomes = Enumerable.Range(0, k_SimulatedHands)
            .Select(_ => DealCandidate(deck))
            .CountBy(hands => Payouts.OutcomeOf(hands.Dealer, hands.Player));
        foreach (var (outcome, count) in outcomes)
            Log.Info($"{outcome}: {count} of {k_SimulatedHands}");
    }

    private static (List<Model.Cards> Player, List<Model.Cards> Dealer) DealCandidate(List<Model.Cards> deck)
    {
        deck.ShuffleMe();
        return ([deck[4], deck[5], OneOf(6, 8), OneOf(9, 12), OneOf(13, 16)],
                [deck[32], deck[33], OneOf(34, 37), OneOf(39, 42), OneOf(45, 49)]);

        Model.Cards OneOf(int first, int end) => deck[Chance.Range(first, end)];
    }

    // The house gives a win away, but none of the two hands that pay most.
    private static bool IsModestWin(List<Model.Cards> dealer, List<Model.Cards> player) =>
        Scoring.CalculatePoints(player) is > Scoring.PAIR and <= Scoring.THREEOFAKIND
        && Rules.CalculateScoreBankervsPlayer(dealer, player) == Rules.PlayerWins;
}
