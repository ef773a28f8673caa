/*
 * Simulates three video poker machines and prints what share of the stakes comes back. Each
 * machine gets its own instance, so that the hand, the run of losses and the hold flag carry over
 * from round to round but not between machines. A round deals, draws and settles; the three-way
 * game settles after the deal, after the draw and after two more cards. Settling must follow each
 * step at once, since the next step replaces the hand and uses the new run of losses.
 */
using Vantrel.VideoPoker;
using static Vantrel.VideoPoker.CardName;

namespace Vantrel.Bench;

/// <summary>Plays each machine for a long time like a casual player and prints how much of the stakes comes back.</summary>
internal sealed class VideoPokerReturn
{
    private const int k_Rounds = 100_000;
    private const int k_BetOnTop = 1; // every settled hand gets one bet back, won or lost

    private readonly CardGenerator m_Generator;
    private readonly Func<string[], int, string> m_NameOf;
    private readonly bool m_DeucesAreWild;
    private string[] m_Hand = [];
    private int m_LostInARow;
    private bool m_Held;

    private VideoPokerReturn(Func<string[], int, string> nameOf, int judged = CardGenerator.HandSize, bool deucesAreWild = false)
    {
        m_NameOf = nameOf;
        m_DeucesAreWild = deucesAreWild;
        // The generator needs a test that looks at the generator's own cards. The lambda reads the
        // field when it is called, so the field must be set before the first deal. It judges as
        // many leading cards as the machine settles at most.
        m_Generator = new CardGenerator(() => nameOf(m_Generator!.Next[..judged], 0) != PokerHand.GameOver);
    }

    public static void Run()
    {
        new VideoPokerReturn((cards, _) => DeucesWildRules.NameOf(cards), deucesAreWild: true)
            .PlayOneWay("Deuces Wild", DeucesWildRules.PayTable);
        new VideoPokerReturn((cards, _) => JacksOrBetterRules.NameOf(cards))
            .PlayOneWay("Jacks or Better", JacksOrBetterRules.PayTable);
        new VideoPokerReturn(ThreeWayRules.NameOf, judged: CardGenerator.Positions).PlayThreeWays();
    }

    private void PlayOneWay(string machine, PayTable table)
    {
        Takings lowest = new(), highest = new();
        for (var round = 0; round < k_Rounds; round++)
        {
            Deal();
            Draw();
            var hand = Settle(way: 0);
            // The same hand is paid at both coin levels, so the two figures differ by the pay
            // table and not by luck. The bet on top is added once, whatever the level.
            lowest.Add(1, table.BetsPaid(hand, 1) + k_BetOnTop);
            highest.Add(PayTable.CoinLevels, table.BetsPaid(hand, PayTable.CoinLevels) + k_BetOnTop);
        }
        Console.WriteLine($"{machine}, {k_Rounds} hands: {lowest} at coin level 1, {highest} at level {PayTable.CoinLevels}");
    }

    private void PlayThreeWays()
    {
        Takings takings = new();
        for (var round = 0; round < k_Rounds; round++)
        {
            Deal();
            // The dealt hand counts for the first way, so it is settled before the draw changes
            // it. Three settlements can add up to 3 to the run of losses in one round.
            var paid = ThreeWayRules.BetsPaid(Settle(way: 1), 1);
            Draw();
            paid += ThreeWayRules.BetsPaid(Settle(way: 2), 2);
            DealTwoMore();
            paid += ThreeWayRules.BetsPaid(Settle(way: 3), 3);
            takings.Add(ThreeWayRules.Ways, paid + k_BetOnTop);
        }
        Console.WriteLine($"Three Way Action, {k_Rounds} rounds: {takings}");
    }

    private void Deal()
    {
        Generate();
        Generate();
        m_Hand = m_Generator.Next[..CardGenerator.HandSize];
    }

    private void Draw()
    {
        // Chosen first, because the cards to keep come from the hand that is replaced below.
        var held = WorthHolding();
        m_Held = false;
        Generate();
        m_Held = held.Length > 0;
        Generate();
        // Kept cards stay at their positions. With a pair at positions 1 and 3, the new cards come
        // from positions 0, 2 and 4 of the generator.
        m_Hand = [.. m_Hand.Select((card, position) => held.Contains(card) ? card : m_Generator.Next[position])];
    }

    private void DealTwoMore()
    {
        // Clearing the flag also makes the next round of this game start with a fresh deal.
        m_Held = false;
        m_Generator.Extend(m_Hand, m_LostInARow);
        m_Hand = [.. m_Generator.Next];
    }

    private void Generate()
    {
        if (m_Held)
            m_Generator.Replace(m_Hand);
        else
            m_Generator.Deal(m_LostInARow);
    }

    private string Settle(int way)
    {
        var name = m_NameOf(m_Hand, way);
        m_LostInARow = name == PokerHand.GameOver ? m_LostInARow + 1 : 0;
        return name;
    }

    // Keeps a made five-card hand, otherwise wild cards and cards of equal rank.
    private string[] WorthHolding()
    {
        var hand = new PokerHand(m_Hand, m_DeucesAreWild);
        if (hand.IsStraight || hand.IsFlush)
            return m_Hand;

        // A full house is kept whole here, since both its ranks occur more than once. A hand
        // without a pair or a wild card gives an empty array, and Draw then replaces all five.
        return [.. m_Hand.GroupBy(RankOf).Where(rank => rank.Count() > 1 || (m_DeucesAreWild && rank.Key == Deuce))
            .SelectMany(rank => rank)];
    }
}
