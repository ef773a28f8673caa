namespace Vantrel.VideoPoker;

/// <summary>The pay table of a machine with coin levels: for each hand, how many bets it pays at each level.</summary>
public sealed record PayTable(PayTable.Row[] Rows)
{
    public const int CoinLevels = 5;

    /// <summary>The row of a hand, or -1.</summary>
    public int RowOf(string hand) => Array.FindIndex(Rows, row => row.Hand == hand);

    public int BetsPaid(string hand, int coinLevel) =>
        RowOf(hand) is >= 0 and var row && coinLevel is >= 1 and <= CoinLevels ? Rows[row].Bets[coinLevel - 1] : 0;

    public sealed record Row(string Hand, int[] Bets);
}
