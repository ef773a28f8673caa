namespace Vantrel.VideoPoker;

/// <summary>A card is the name of its picture: a rank character and a suit letter ("0C", "1H"), or "JOKER".</summary>
public static class CardName
{
    public const string Joker = "JOKER";

    // The joker ranks just below the ace.
    public const int JokerRank = 0, Ace = 1, Deuce = 2, Ten = 10, Jack = 11, Queen = 12, King = 13;

    private const string k_RanksFromAce = "1234567890JQK";

    public static string[] NewDeck() => [.. from rank in "0123456789JQK" from suit in "CDHS" select $"{rank}{suit}", Joker];

    public static int RankOf(string card) => card == Joker ? JokerRank : Ace + k_RanksFromAce.IndexOf(card[0]);

    /// <summary>The suit letter; the joker's is one that no other card has.</summary>
    public static char SuitOf(string card) => card[1];

    public static bool IsRed(string card) => SuitOf(card) is 'D' or 'H';

    /// <summary>Jack, queen, king or ace.</summary>
    public static bool IsHigh(int rank) => rank is Ace or >= Jack;
}
