/*
 * Runs a round as routines that the table's buttons start. OnDeal charges way 1 and offers the
 * draw. OnDraw replaces the cards and settles them; with one way the round ends there, while Three
 * Way Action charges a second way and goes on to SevenHand for the third. Each step locks the
 * buttons through BeginWay and ends by offering the next one, which keeps the steps in order. The
 * bet, the level and the balance of VP_Table carry over between them.
 */
using Vantrel.App;

namespace Vantrel.VideoPoker;

// The deal, the draw and the seven-card hand.
public sealed partial class VP_Manager
{
    private const float k_FaceDownTime = 1f, k_ResultTime = 0.5f;

    public void OnDealClick() => StartRoutine(OnDeal());

    public void OnDrawClick() => StartRoutine(OnDraw());

    public void OnSevenHandClick() => StartRoutine(SevenHand());

    private IEnumerator<Wait> OnDeal()
    {
        VP_AnimController.instance.Lighting("Normal");
        // Zeroes tbet, so it has to come before Charge adds the new stake.
        ClearLastRound();
        BeginWay(1);
        Charge(way: 1);
        EarnProgress();
        Table.BetValue.Color = Color.White.WithAlpha(0.5f);

        // After a draw with held cards the flag is still set, so the deal that follows gets no help.
        yield return Wait.For(ReplaceCards(Hand));
        yield return Wait.Seconds(k_ResultTime);
        if (VP_Table.IsThreeWay)
            Settle(CardGenerator.HandSize, way: 1);

        AllowHolding(true);
        Table.Offer(Table.DrawBtn);
    }

    private IEnumerator<Wait> OnDraw()
    {
        BeginWay(2);
        AllowHolding(false);
        isHold = false;
        if (VP_Table.IsThreeWay)
        {
            Charge(way: 2);
            EarnProgress();
        }

        yield return Wait.For(ReplaceCards(Hand));
        ReleaseHolds();
        // Way 0 is the only hand of a one-way machine. It differs from 1, so Settle writes the
        // balance to the profile.
        Settle(CardGenerator.HandSize, way: VP_Table.IsThreeWay ? 2 : 0);
        yield return Wait.Seconds(k_ResultTime);

        if (VP_Table.IsThreeWay)
            OfferSevenCards();
        else
            EndRound();
    }

    private IEnumerator<Wait> SevenHand()
    {
        BeginWay(3);
        isHold = false;
        Charge(way: 3);

        yield return Wait.For(ReplaceCards(ExtraCards));
        Settle(CardGenerator.Positions, way: 3);
        yield return Wait.Seconds(k_ResultTime);
        EndRound();
    }

    private void ClearLastRound()
    {
        tbet = twin = 0;
        ShowHandName("", Color.White);
        PayTableInUse?.LightRow(-1);
        foreach (var text in PayoutNames.Concat(PayoutValues).Concat(PayoutWins))
            text.Text = "";
        foreach (var card in ExtraCards)
            card.Object.Active = false;
    }

    private void BeginWay(int way)
    {
        Table.InterctableBtnSwitch(false);
        Table.ClosePages();
        MarkWay(way);
        // Read before ReplaceCards changes the pictures; a new deal starts with none.
        m_CardsOnTable = way == 1 ? [] : ShownCards(CardGenerator.HandSize);
    }

    private void Charge(int way)
    {
        // A bet of 100 at level 3 takes 300 from the balance but adds 100 to the statistics.
        var stake = Table.betValue * Table.levelNo;
        tbet += stake;
        Table.balance -= stake;
        PayoutValues[way - 1].Text = "Bet- " + Table.betValue.ToKMBT();
        ShowTotals();

        // The statistics count the bet of one coin level, and each way as a round.
        var statistics = GameRewards.playerStats;
        statistics.TRoundNo++;
        statistics.TBetAmt += Table.betValue;
        statistics.MaxBetNo = Math.Max(statistics.MaxBetNo, Table.betValue);
    }

    /// <summary>
    /// LevelUp gets its own routine, so its two-second notice does not hold up the hand.
    /// </summary>
    private void EarnProgress() => LocalPlayer.AppendProgress(1, () => StartRoutine(LevelUp()));

    private void Settle(int cards, int way)
    {
        // Goes first, as it changes the balance and WinsToCome. After way 2 the wins are only in
        // WinsToCome; after way 3 they are in the balance and WinsToCome is 0.
        VP_Rules.instance.ResultsDecoder(cards, way);
        ShowTotals();
        if (way != 1) // until the draw, the player may still leave with his stake
            LocalPlayer.balance = Table.balance + VP_Rules.instance.WinsToCome;
        GameRewards.instance.SaveRewardData(); // with the whole profile
    }

    private void OfferSevenCards()
    {
        foreach (var card in ExtraCards)
        {
            card.Show(m_Back);
            card.Object.Active = true;
        }
        Table.Offer(Table.DrawBlueBtn);
    }

    private void EndRound()
    {
        Table.Offer(Table.DealBtn);
        Table.InterctableBtnSwitch(true);
        // Has to wait until Settle has paid by the old level. The lit row keeps its paid column
        // marked.
        Table.levelNo = 1;
        Table.ResetLevel();
        PayTableInUse?.LightColumn(Table.levelNo);
        Table.BetValue.Color = Color.White;
    }
}
