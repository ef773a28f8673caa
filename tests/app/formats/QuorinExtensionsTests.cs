/*
 * Tests the extension methods that shorten chip counts, split comma lists and shuffle. They are
 * plain functions apart from two shared states, the current culture and the seeded Chance, which
 * the tests set themselves.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public class QuorinExtensionsTests
{
    /// <summary>
    /// 12,345 is 12.345K and rounds up to 12.35K. The unit is chosen before rounding, so 999,999
    /// becomes 1000K and not 1M. A method without the fitting unit leaves the number whole, as ToBT
    /// does with -1,500,000.
    /// </summary>
    [Theory]
    // chips, then ToKMB, ToMBT, ToKMBT and ToBT
    [InlineData(-999, "-999", "-999", "-999", "-999")]
    [InlineData(1_000, "1K", "1000", "1K", "1000")]
    [InlineData(12_344, "12.34K", "12344", "12.34K", "12344")]
    [InlineData(12_345, "12.35K", "12345", "12.35K", "12345")]
    [InlineData(999_999, "1000K", "999999", "1000K", "999999")]
    [InlineData(-1_500_000, "-1.5M", "-1.5M", "-1.5M", "-1500000")]
    [InlineData(1_000_000_000, "1B", "1B", "1B", "1B")]
    [InlineData(999_999_999_999, "1000B", "1000B", "1000B", "1000B")]
    [InlineData(5_000_000_000_000, "5000B", "5T", "5T", "5T")]
    public void ShortensChipsInEveryLanguageAlike(long chips, string kmb, string mbt, string kmbt, string bt)
    {
        // German writes a decimal comma, so formatting by the current culture would give 12,35K
        // and fail.
        using var german = SystemLanguage.German();

        Assert.Equal([kmb, mbt, kmbt, bt], [chips.ToKMB(), chips.ToMBT(), chips.ToKMBT(), chips.ToBT()]);
    }

    [Fact]
    public void CommaListsKeepEmptyParts()
    {
        Assert.Equal(["a", "", "b"], "a,,\"b\"".toStrArray());
        Assert.Equal([1, -2], "1,-2".toIntArray());
        // The empty part is kept here too, and it is no number.
        Assert.Throws<FormatException>(() => "1,,2".toIntArray());
    }

    [Fact]
    public void ShufflingMakesEveryOrderEquallyLikely()
    {
        // A fixed seed makes the counts repeatable, so the test can't fail by chance.
        Chance.Seed(1);
        var counts = Enumerable.Range(0, 6000).CountBy(_ =>
        {
            List<char> letters = ['a', 'b', 'c'];
            letters.ShuffleMe();
            return string.Concat(letters);
        }).ToList();

        Assert.Equal(6, counts.Count);
        // Three letters have 6 orders, so 6000 shuffles should give about 1000 each. A biased
        // shuffle would push some counts out of the range.
        Assert.All(counts, order => Assert.InRange(order.Value, 900, 1100));
    }
}
