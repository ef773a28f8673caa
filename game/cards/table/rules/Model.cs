namespace Vantrel.Table;

/// <summary>The records of the four-card table.</summary>
public static class Model
{
    /// <summary>One playing card. Two records are the same card only if they are the same object.</summary>
    public sealed class Cards(int index, string image, int suit)
    {
        public const int Jack = 11, Queen = 12, King = 13, Ace = 14;

        /// <summary>The rank, from 2 to 14.</summary>
        public readonly int index = index;

        /// <summary>0 spades, 1 hearts, 2 diamonds, 3 clubs.</summary>
        public readonly int suit = suit;

        public readonly string image = image;

        /// <summary>The card's place in a fresh deck and among the table's card pictures.</summary>
        public int Face => index - 2 + 13 * suit;
    }
}
