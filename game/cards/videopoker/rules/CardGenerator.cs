namespace Vantrel.VideoPoker;

/// <summary>A machine's deck. It chooses the next seven cards: the more losses in a row, the more often winning ones.</summary>
public sealed class CardGenerator
{
    public const int HandSize = 5, Positions = 7;

    private const int k_MostTries = 7 * 201;

    private readonly Func<bool> m_NextCardsWin;

    /// <param name="nextCardsWin">The machine's verdict on <see cref="Next"/>.</param>
    public CardGenerator(Func<bool> nextCardsWin)
    {
        m_NextCardsWin = nextCardsWin;
        Refill(kept: [], onTable: []);
    }

    public string[] Deck { get; } = CardName.NewDeck();

    /// <summary>The card that each position shows when it is turned next.</summary>
    public string[] Next { get; } = new string[Positions];

    /// <summary>Chooses all cards from the whole deck.</summary>
    public void Deal(int lostInARow) => Choose(kept: [], lostInARow);

    /// <summary>Chooses cards that are not on the table, without any help for the player.</summary>
    public void Replace(string[] onTable) => Refill(kept: [], onTable);

    /// <summary>Chooses two more cards for the five on the table.</summary>
    public void Extend(string[] onTable, int lostInARow)
    {
        Refill(kept: onTable, onTable);
        Choose(kept: onTable, lostInARow);
    }

    private void Choose(string[] kept, int lostInARow)
    {
        var biased = Chance.Range(0, 10) + lostInARow >= 8;
        if (!biased)
        {
            Refill(kept, onTable: kept);
            return;
        }

        // Cards that are already waiting and win stay as they are.
        for (var tries = 0; tries < k_MostTries && !m_NextCardsWin(); tries++)
            Refill(kept, onTable: kept);
    }

    private void Refill(string[] kept, string[] onTable)
    {
        CardShuffle.randomize(Deck, Deck.Length);
        string[] cards = [.. kept, .. Deck.Except(onTable).Take(Positions - kept.Length)];
        cards.CopyTo(Next, 0);
    }
}
