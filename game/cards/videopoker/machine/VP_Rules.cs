using Vantrel.App;

namespace Vantrel.VideoPoker;

/// <summary>Settles a hand: reads it from the cards that are shown, names it, pays it and counts it.</summary>
public sealed class VP_Rules : Component
{
    private static readonly Color s_Lost = new(1f, 0f, 0f), s_HandWon = new(0f, 1f, 0f), s_WayWon = Color.Hex(0xFFEB04);

    public static VP_Rules instance = null!;

    /// <summary>The cards that the recognisers look at, and leave sorted.</summary>
    public string[] cardSuiteArr = [];

    /// <summary>The wins of the three ways, which the machine pays together after the third.</summary>
    private readonly long[] total = new long[ThreeWayRules.Ways];

    /// <summary>
    /// The wins of ways 1 and 2 until the machine pays them. The profile has them from the draw on, however the game ends.
    /// </summary>
    public long WinsToCome { get; private set; }

    private static VP_Manager Manager => VP_Manager.instance;

    private static VP_Table Table => VP_Table.instance;

    public void ArrCopy(int count) => cardSuiteArr = Manager.cardNamesArr[..count];

    public string DW_WinningHandName() => DeucesWildRules.NameOf(SortedCards());

    public string JOB_WinningHandName() => JacksOrBetterRules.NameOf(SortedCards());

    public string TWA_WinningHandName(int way) => ThreeWayRules.NameOf(SortedCards(), way);

    public long DW_Payout(string hand) => LightAndPay(Manager.TableHighlight_DW, DeucesWildRules.PayTable, hand);

    public long JOB_Payout(string hand) => LightAndPay(Manager.TableHighlight_JOB, JacksOrBetterRules.PayTable, hand);

    public long TWA_Payout(string hand, int way) => Table.betValue * Table.levelNo * ThreeWayRules.BetsPaid(hand, way);

    /// <summary>The card generator's question.</summary>
    public bool NextCardsWin()
    {
        ArrCopy(VP_Table.IsThreeWay ? CardGenerator.Positions : CardGenerator.HandSize);
        return HandName(way: 0) != PokerHand.GameOver;
    }

    public void ResultsDecoder(int cards, int way)
    {
        cardSuiteArr = Manager.ShownCards(cards);
        var hand = HandName(way);
        var won = hand != PokerHand.GameOver;
        Announce(won);
        if (VP_Table.IsThreeWay)
            SettleWay(hand, way, won ? s_WayWon : s_Lost);
        else
            SettleHand(hand, won ? s_HandWon : s_Lost);

        if (GameVar.canShowAd)
        {
            GameVar.canShowAd = false;
            CoreAdmob.instance.ShowInterstitialAds();
        }
    }

    protected override void OnCreated() => instance = this;

    private static long LightAndPay(PayTableView view, PayTable table, string hand)
    {
        view.LightRow(table.RowOf(hand));
        return Table.betValue * table.BetsPaid(hand, Table.levelNo);
    }

    private static void Announce(bool won)
    {
        Manager.LooseCount = won ? 0 : Manager.LooseCount + 1;
        if (won)
            LocalPlayer.WinsCount++;
        else
            LocalPlayer.LoseCount++;

        VP_GameModeLoader.instance.PlayClip(won ? MachineClip.Win : MachineClip.Lose);
        VP_AnimController.instance.stopLight = true;
        VP_AnimController.instance.Lighting(won ? "Win" : "Loose");
    }

    private static void Pay(long chips)
    {
        Manager.twin += chips;
        Table.balance += chips;
    }

    private static void CountWin(long chips, long counted = 0)
    {
        GameRewards.playerStats.TwinAmt += chips - counted;
        GameRewards.playerStats.MaxWinNo = Math.Max(GameRewards.playerStats.MaxWinNo, chips);
    }

    private string[] SortedCards()
    {
        Array.Sort(cardSuiteArr, StringComparer.Ordinal);
        return cardSuiteArr;
    }

    private string HandName(int way) => VP_GameModeLoader.gameMode switch
    {
        GameMode.DeuceWild => DW_WinningHandName(),
        GameMode.JacksOrBetter => JOB_WinningHandName(),
        _ => TWA_WinningHandName(way),
    };

    // One bet comes on top of every hand, also a lost one. The statistics leave it out here.
    private void SettleHand(string hand, Color color)
    {
        var payout = VP_GameModeLoader.gameMode == GameMode.DeuceWild ? DW_Payout(hand) : JOB_Payout(hand);
        Manager.ShowHandName(hand, color);
        Pay(payout + Table.betValue);
        CountWin(payout);
    }

    // Here the bet on top comes once for the round, and the statistics count it.
    private void SettleWay(string hand, int way, Color color)
    {
        if (way == 1)
            Array.Clear(total);

        total[way - 1] = TWA_Payout(hand, way);
        Manager.PayoutNames[way - 1].Text = hand;
        Manager.PayoutNames[way - 1].Color = color;
        Manager.PayoutWins[way - 1].Text = "Win- " + total[way - 1].ToKMBT();

        if (way == 2)
            CountWin(WinsToCome = total.Sum());
        if (way == ThreeWayRules.Ways)
        {
            Pay(total.Sum() + Table.betValue);
            CountWin(total.Sum() + Table.betValue, counted: WinsToCome);
            WinsToCome = 0;
        }
    }
}
