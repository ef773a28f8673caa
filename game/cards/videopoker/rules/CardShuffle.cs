namespace Vantrel.VideoPoker;

/// <summary>The machines' shuffle.</summary>
public static class CardShuffle
{
    /// <summary>Shuffles the first <paramref name="n"/> names in place and returns the same array.</summary>
    public static string[] randomize(string[] names, int n)
    {
        for (var i = n - 1; i > 0; i--)
        {
            var j = Chance.Range(0, i + 1);
            (names[i], names[j]) = (names[j], names[i]);
        }
        return names;
    }
}
