namespace Vantrel.Table;

/// <summary>What each bet box gives back at the end of a hand, the stake included.</summary>
public static class Payouts
{
    /// <summary>The outcome of a hand that was played to the end.</summary>
    public static Outcome OutcomeOf(IReadOnlyList<Model.Cards> dealer, IReadOnlyList<Model.Cards> player)
    {
        if (!Rules.DealerQualify(dealer))
            return Outcome.DealerOut;

        return Rules.CalculateScoreBankervsPlayer(dealer, player) switch
        {
            Rules.PlayerWins => Outcome.Win,
            Rules.DealerWins => Outcome.Loss,
            _ => Outcome.Tie,
        };
    }

    public static long AnteOrPlay(long stake, Outcome outcome) => outcome switch
    {
        Outcome.Win => 2 * stake,
        Outcome.DealerOut or Outcome.Tie => stake,
        _ => 0,
    };

    /// <summary>A straight or better pays even when the dealer wins; a lesser hand only keeps the stake if he does not.</summary>
    public static long Super(long stake, Outcome outcome, IReadOnlyList<Model.Cards> player)
    {
        if (outcome == Outcome.Folded)
            return 0;

        // Single precision is the house's arithmetic: very large wins are rounded to seven digits.
        var factor = Scoring.CalculateSuperPoints(player);
        if (factor > 0f)
            return (long)(stake * factor);

        return outcome == Outcome.Loss ? 0 : stake;
    }

    /// <summary>Queens Up looks at the player's cards alone, also after a fold.</summary>
    public static long QueensUp(long stake, IReadOnlyList<Model.Cards> player) =>
        stake * Math.Max(0, Scoring.CalculateQueensPoints(player));
}
