/*
 * Settles a decided hand and hands the table over to the next one. CalculateResult starts Settle,
 * which names both hands, settles Ante and Play, then Super, then Queens Up, and finishes with
 * gameends. Box payouts pass through Credit, which adds them to m_TotalWin as well as paying them
 * out. StillOwed can therefore tell at any point of the sequence what remains to be paid if the
 * program ends. The order inside gameends matters, since the buttons it shows depend on the bets
 * it has just saved.
 */
using Vantrel.App;

namespace Vantrel.Table;

// Settling the boxes one after the other, and closing the hand.
public sealed partial class OfflineTable
{
    private const float k_NamesTime = 1.5f; // seconds from the decision to the first payout
    private const float k_BoxPause = 0.2f;

    /// <summary>What this hand has been credited so far.</summary>
    private long m_TotalWin;

    /// <summary>
    /// A fold overrides the cards. Settle reads this once at its start and passes the value on.
    /// </summary>
    private Outcome HandOutcome => isFold ? Outcome.Folded : Payouts.OutcomeOf(DealerHand, PlayerHand);

    /// <summary>
    /// If the boxes come to 2,500 and 2,000 of that has been credited, 500 is owed. The level bonus
    /// bypasses Credit and so does not lower this figure.
    /// </summary>
    private long StillOwed =>
        Payouts.AnteOrPlay(Stake(k_Ante) + Stake(k_Play), HandOutcome) + Payouts.Super(Stake(k_Super), HandOutcome, PlayerHand)
        + Payouts.QueensUp(Stake(k_QueensUp), PlayerHand) - m_TotalWin;

    public void CalculateResult() => StartRoutine(Settle());

    private static string NameOf(List<Model.Cards> hand) => Rules.CalculateNamePlus(Scoring.CalculatePoints(hand), hand);

    private static void Count(Outcome outcome)
    {
        switch (outcome)
        {
            case Outcome.Win:
                // LastWin is a run of losses: a win sets it to 0, a loss adds 1, and a tie or a
                // dealer who does not qualify leaves it alone. The next deal passes it to
                // ArrangeCards.
                LocalPlayer.LastWin = 0;
                LocalPlayer.WinsCount++;
                LocalPlayer.WinsCountLocal++;
                break;
            case Outcome.Loss:
                LocalPlayer.LastWin++;
                LocalPlayer.LoseCount++;
                LocalPlayer.LoseCountLocal++;
                break;
            default:
                LocalPlayer.PushCountLocal++;
                break;
        }
        LocalPlayer.GamePlayedOfflineLocal++;
        LocalPlayer.SaveLocalPlayer();

        if (outcome is Outcome.Win or Outcome.Loss)
            DailyTaskAchievement.instance.UpdateDailyTaskValues((int)GameRewards.RewardsTaskVariable.mysterycount);
    }

    private static void NoteFirstWinWith(int code)
    {
        var rewards = GameRewards.RewardsTaskVariable;
        // With |= a flag that is set once stays set, whatever later hands bring.
        rewards.FirstFlush |= code == Scoring.FLUSH;
        rewards.FirstStraight |= code == Scoring.STRAIGHT;
        rewards.FirstThreeKind |= code == Scoring.THREEOFAKIND;
        rewards.FirstStraightFlush |= code == Scoring.STRAIGHTFLUSH;
        GameRewards.instance.SaveRewardData();
    }

    private static void CheckForRewardComplete() => GameRewards.instance.CheckforRewardStatus();

    private static IEnumerator<Wait> ThenPause(IEnumerator<Wait> sequence)
    {
        yield return Wait.For(sequence);
        yield return Wait.Seconds(k_BoxPause);
    }

    private IEnumerator<Wait> Settle()
    {
        // Taken before the first wait and kept in a local, so that all boxes are settled by the
        // same outcome.
        var outcome = HandOutcome;
        ResultTxtParent.NamePlayerHand(NameOf(PlayerHand));
        yield return Wait.Seconds(k_FaceDownTime);
        ResultTxtParent.NameDealerHand(NameOf(DealerHand));
        // The wait for the dealer's cards has used 0.5 s of k_NamesTime, which leaves 1 s here.
        yield return Wait.Seconds(k_NamesTime - k_FaceDownTime);
        DimAllButScoring(DealerCards, DealerHand);

        if (outcome != Outcome.Folded)
            yield return Wait.For(SettleAnteAndPlay(outcome));
        // Super is settled after a fold too, whereas Ante and Play were already swept by
        // foldFunction.
        yield return Wait.For(SettleSuper(outcome));
        if (tableBets.ContainsKey(k_QueensUp))
            yield return Wait.For(SettleQueensUp());

        // Every chip on every box counts, so an Ante chip counts again on Super and on Play.
        foreach (var kind in tableBets.Values.SelectMany(bet => bet.lineChip))
            LocalPlayer.AppendProgress(kind + 1, PayLevelBonus);

        // Has to come before gameends, which sets m_TotalWin back to 0.
        ShowTotalWin(m_TotalWin);
        gameends();
        // Runs as a routine of CoreWebAPI and not of the table, and Settle does not wait for it.
        CoreWebAPI.instance.StartRoutine(CoreWebAPI.instance.UpdateUserSeesion());
        Log.Info($"lastwin count {LocalPlayer.LastWin}");
    }

    private IEnumerator<Wait> SettleAnteAndPlay(Outcome outcome)
    {
        // The sequences are iterators, so picking one here moves no chip yet; that begins when
        // ThenPause is awaited below. The last case is a dealer who does not qualify, since Settle
        // keeps folds away from this method.
        var (shown, spoken, sequence) = outcome switch
        {
            Outcome.Win => ("You win.", "You win.", SHowWinAntePlay()),
            Outcome.Loss => ("You lose.", "You lose.", SHowLoseAntePlay()),
            Outcome.Tie => ("It's a tie", "It's a push.", SHowPushAnimation()),
            _ => ("Dealer does not qualify", "It's a push.", SHowPushAnimation()),
        };
        ResultTxtParent.Announce(shown, outcome);
        StartRoutine(TextToSpeech.instance.TexttoSpeech(spoken));
        Count(outcome);

        // A push is credited at once, a win when its chips have reached the rack.
        var payout = Payouts.AnteOrPlay(Stake(k_Ante) + Stake(k_Play), outcome);
        if (outcome != Outcome.Win)
            Credit(payout);

        yield return Wait.For(ThenPause(sequence));
        if (outcome == Outcome.Win)
        {
            Credit(payout);
            NoteFirstWinWith(Scoring.CalculatePoints(PlayerHand));
        }
    }

    private IEnumerator<Wait> SettleSuper(Outcome outcome)
    {
        var payout = Payouts.Super(Stake(k_Super), outcome, PlayerHand);
        var factor = Scoring.CalculateSuperPoints(PlayerHand);
        // With no yield in this method, the credit is made at the call, before the sequence it
        // returns moves any chip.
        Credit(payout);
        // No payout is a loss. A payout without a paying hand is shown as a push, and one with a
        // paying hand as a win.
        return ThenPause(payout == 0 ? SHowLoseSuperBonus() : factor > 0f ? SHowWinSuperBonus(payout) : SHowPushSuperBonus());
    }

    private IEnumerator<Wait> SettleQueensUp()
    {
        var factor = Scoring.CalculateQueensPoints(PlayerHand);
        LocalPlayer.BonusPlayCount++;
        LocalPlayer.BonusPlayLocalCount++;
        if (factor > 0)
        {
            // These two rise when Queens Up pays, next to the pair above that counts each hand
            // played with the box.
            LocalPlayer.BonusFoldCount++;
            LocalPlayer.BonusFoldLocalCount++;
        }

        Credit(Payouts.QueensUp(Stake(k_QueensUp), PlayerHand));
        LocalPlayer.SaveLocalPlayer();
        return ThenPause(factor > 0 ? SHowWinQueensUp(factor) : SHowLoseQueensUp());
    }

    private void Credit(long chips)
    {
        // Box payouts must come through here: paid by AddBet alone, they would be missing from the
        // total shown and be paid again through StillOwed.
        m_TotalWin += chips;
        AddBet(chips);
    }

    private void PayLevelBonus()
    {
        // A draw of 1 gives 5,500 chips and a draw of 4 gives 7,000. The level is held within the
        // range of int before it serves as the upper bound.
        long bonus = 5_000 + 500L * Chance.Range(1, int.CreateSaturating(LocalPlayer.level));
        AddBet(bonus);
        if (LocalPlayer.Activetask1 == 0)
            LocalPlayer.Dailyunlocktask = true;

        CheckForRewardComplete();
        GeneralFX.instance.PlayClip("leveluppop");
        Tell($"Congratulations!\nNew Level unlocked.\n +{bonus} Bonus Chips");
    }

    private void gameends()
    {
        if (!isFold) // a fold has put its bets aside before it emptied them
            lasttablebets = tableBets.DeepCopyDic();

        isFold = false;
        m_TotalWin = 0;
        tableBets.Clear();
        m_Phase = Phase.HandOver;
        // Reads RebetCost, so lasttablebets has to be filled by now, here or in foldFunction.
        RevealButton(k_HandOverButtons);
        Highlight(k_Ante, k_Super);
        CheckForRewardComplete();
        GameRewards.instance.SaveRewardData(); // saves the whole profile, whether or not a backend answers

        if (GameVar.canShowAd)
        {
            CoreAdmob.instance.ShowInterstitialAds();
            StartRoutine(CoreAdmob.instance.RequestForInterstistialAd(0.2f));
            GameVar.canShowAd = false;
        }
        updateUI();
    }
}
