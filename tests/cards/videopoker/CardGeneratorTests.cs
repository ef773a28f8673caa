/*
 * Checks the machines' card generator: its bias after losses, its search for a winning hand and
 * that it deals no card twice. What counts as a win comes from a callback, here a joker as the
 * last card, which reads the generator's own Next during the search.
 */
using Vantrel.VideoPoker;

namespace Vantrel.Tests;

public sealed class CardGeneratorTests : IDisposable
{
    private static readonly string[] s_Table = CardNames.Parse("KS KH 2D 7C 9H");

    private readonly TestWorld m_World = new();
    private readonly CardGenerator m_Generator;

    public CardGeneratorTests() => m_Generator = new CardGenerator(EndsWithJoker);

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// The bounds surround 0.2 + 0.1 per loss: 0.2, 0.6 and 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0.12, 0.30)]
    [InlineData(4, 0.50, 0.70)]
    [InlineData(8, 1.00, 1.00)]
    public void EveryLossMakesAWinningDealATenthMoreLikely(int lostInARow, double least, double most)
    {
        var wins = Enumerable.Range(0, 300).Count(_ =>
        {
            m_Generator.Deal(lostInARow);
            return EndsWithJoker();
        });

        Assert.InRange(wins / 300.0, least, most);
    }

    [Fact]
    public void WinningCardsStayThroughABiasedDeal()
    {
        m_Generator.Deal(lostInARow: 8);
        string[] first = [.. m_Generator.Next];

        m_Generator.Deal(lostInARow: 8);

        Assert.Equal(first, m_Generator.Next);
    }

    [Fact]
    public void TheSearchForAWinGivesUp()
    {
        var tries = 0;

        // The condition is never true, so tries counts how often the search asks before it stops.
        new CardGenerator(() => ++tries < 0).Deal(lostInARow: 8);

        Assert.Equal(1407, tries);
    }

    [Fact]
    public void NewCardsAreNeverOnTheTableAlready()
    {
        for (var round = 0; round < 100; round++)
        {
            m_Generator.Replace(s_Table);
            // Five cards on the table and seven new ones make twelve only if no card is repeated.
            Assert.Equal(12, m_Generator.Next.Union(s_Table).Count());

            m_Generator.Extend(s_Table, lostInARow: round % 9);
            Assert.Equal(s_Table, m_Generator.Next[..5]);
            Assert.Equal(7, m_Generator.Next.Distinct().Count());
        }
    }

    // A win that is rare by luck alone.
    private bool EndsWithJoker() => m_Generator.Next[^1] == CardName.Joker;
}
