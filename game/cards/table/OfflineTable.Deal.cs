/*
 * Carries a hand from Deal to the player's choice, and afterwards clears the table or puts the old
 * bets back. Deal starts DealCards, which ends by opening the decision. Play goes straight on to
 * CalculateResult, while Fold gets there through foldFunction. Once the hand is over, Clear opens
 * betting at once, and Rebet only when RebetFuntion has restored the stakes. Deal, clearing and
 * rebet are kept in m_Step so that they can be stopped.
 */
using Vantrel.App;

namespace Vantrel.Table;

// From Deal to the decision, and from the end of a hand to the next.
public sealed partial class OfflineTable
{
    private const int k_FaceDown = 0, k_FaceUp = 1;

    /// <summary>The player's five cards, then the dealer's.</summary>
    public List<Model.Cards> AllCards = [];

    /// <summary>
    /// Set before the fold sequence starts, since HandOutcome asks it before comparing hands;
    /// gameends resets it for the next hand.
    /// </summary>
    private bool isFold;

    /// <summary>The deal, the clearing or the rebet that is under way.</summary>
    private Routine? m_Step;

    /// <summary>
    /// Each slice is a new list and needs a filled AllCards, so neither hand can be read before the
    /// first deal.
    /// </summary>
    private List<Model.Cards> PlayerHand => AllCards[..PlayerCards.Length];

    private List<Model.Cards> DealerHand => AllCards[PlayerCards.Length..];

    /// <summary>
    /// Play is left out because its stake is chosen anew in each hand: 500 on Ante, 500 on Super
    /// and 1,500 on Play cost 1,000 to rebet.
    /// </summary>
    private long RebetCost => lasttablebets.Where(bet => bet.Key != k_Play).Sum(bet => bet.Value.betValue);

    private static void DimAllButScoring(CardSlot[] slots, List<Model.Cards> hand)
    {
        // Where getCards yields null, the whole hand counts as scoring and no card is dimmed.
        var scoring = ScoringCards.getCards(hand, Scoring.CalculatePoints(hand)) ?? hand;
        foreach (var (slot, card) in slots.Zip(hand))
            slot.IsDimmed = !scoring.Contains(card);
    }

    private void Deal()
    {
        if (Stake(k_Ante) == 0)
        {
            Tell("Place bet first");
            return;
        }

        // Whoever could not pay for Play would have to fold.
        if (LocalPlayer.balance < Stake(k_Ante))
        {
            TellBalanceIsShort();
            return;
        }

        // A clearing begun by Clear may still be running and would go on emptying slots under the
        // new cards. The loop then empties those it had not reached.
        m_Step?.Stop();
        foreach (var slot in PlayerCards.Concat(DealerCards))
            slot.Empty();

        m_Phase = Phase.Dealing;
        m_Step = StartRoutine(DealCards());
        Highlight(k_Play);
        GameRewards.RewardsTaskVariable.RoundCount++;
        LocalPlayer.GamePlayedOffline++;
        LocalPlayer.SaveLocalPlayer();
    }

    private IEnumerator<Wait> DealCards()
    {
        // The cards must be set before the buttons, because RevealButton reads PlayerHand. LastWin
        // holds the losses since the last win, as Count keeps it.
        AllCards = ArrangeCards.getBiasedValue(LocalPlayer.LastWin);
        RevealButton(k_DecisionButtons);
        foreach (var (card, slot) in AllCards.Zip(PlayerCards.Concat(DealerCards)))
        {
            GeneralFX.instance.PlayClip("dealing_card");
            StartRoutine(DealCardsAtPoistions(card.Face, slot, PlayerCards.Contains(slot) ? k_FaceUp : k_FaceDown));
            yield return Wait.Seconds(0.1f);
        }

        // Ten cards at 0.1 s and this second make about two seconds in which the buttons are there
        // but CanDecide stays false.
        yield return Wait.Seconds(1f);
        DimAllButScoring(PlayerCards, PlayerHand);
        m_Phase = Phase.Deciding;
    }

    private void Play(int factor)
    {
        // An Ante of 500 with factor 3 needs 1,500 in the balance. On refusal the phase stays
        // Deciding, so the player can still choose factor 1 or fold.
        if (LocalPlayer.balance < factor * Stake(k_Ante))
        {
            TellBalanceIsShort();
            return;
        }

        Highlight();
        PLacePlayChips(factor);
        TurnDealerCards();
        CalculateResult();
    }

    // The box shows the Ante's chips once, whatever the factor.
    private void PLacePlayChips(int factor)
    {
        // The entry has to exist before CollectBet, whose amount is read back from it through
        // Stake.
        tableBets[k_Play] = new OfflinePokerBetStruct { betValue = factor * Stake(k_Ante), lineChip = ChipsOn(k_Ante) };
        CollectBet(Stake(k_Play));
        updateBets();
        ShowStake(k_Play);
        PlaceChips(k_Play);
        GeneralFX.instance.PlayClip("chips_final");
    }

    private void Fold()
    {
        isFold = true;
        LocalPlayer.FoldCount++;
        LocalPlayer.FoldLocalCount++;
        // Counted here because Settle skips Count, which raises it for the other outcomes, after a
        // fold.
        LocalPlayer.GamePlayedOfflineLocal++;
        LocalPlayer.SaveLocalPlayer();
        TurnDealerCards();
        StartRoutine(foldFunction());
    }

    private void TurnDealerCards()
    {
        // From here on no decision click counts, and Leave waits until gameends ends this phase.
        m_Phase = Phase.Settling;
        RevealButton(k_NoButtons);
        GeneralFX.instance.PlayClip("dealing_card");
        foreach (var (slot, card) in DealerCards.Zip(DealerHand))
            StartRoutine(FlipCards(slot, card.Face));
    }

    private IEnumerator<Wait> foldFunction()
    {
        yield return Wait.Seconds(1f);
        yield return Wait.For(SHowLoseAntePlay());
        yield return Wait.For(SHowLoseSuperBonus());
        if (tableBets.ContainsKey(k_QueensUp) && Scoring.CalculateQueensPoints(PlayerHand) == Scoring.Nothing)
            yield return Wait.For(SHowLoseQueensUp());

        // Copied in depth before the stakes are zeroed in place, so that Rebet still finds the
        // amounts. The entries keep their chips, which Settle counts.
        lasttablebets = tableBets.DeepCopyDic();
        tableBets[k_Ante].betValue = 0;
        tableBets[k_Super].betValue = 0;
        ShowStake(k_Ante);
        ShowStake(k_Super);
        CalculateResult();
    }

    // Betting opens at once, while the cards still fly back.
    private void Clear()
    {
        m_Step = StartRoutine(ClearChipsAndCards());
        OpenBetting();
    }

    private void Rebet()
    {
        if (LocalPlayer.balance < RebetCost)
        {
            TellBalanceIsShort();
            return;
        }

        m_Phase = Phase.Rebetting;
        RevealButton(k_NoButtons);
        m_Step = StartRoutine(RebetFuntion());
        GeneralFX.instance.PlayClip("chips_final");
    }

    private IEnumerator<Wait> ClearChipsAndCards()
    {
        ResultTxtParent.Hide();
        ShowTotalWin(0);
        updateBets();
        foreach (var tag in BetTxtParent.Concat(WinTxtParent))
            tag.Hide();

        foreach (var slot in PlayerCards.Concat(DealerCards))
        {
            GeneralFX.instance.PlayClip("dealing_card");
            StartRoutine(ClearCardsAtPoistions(slot));
            yield return Wait.Seconds(0.2f);
        }
    }

    private IEnumerator<Wait> RebetFuntion()
    {
        yield return Wait.For(ClearChipsAndCards());

        tableBets = lasttablebets.DeepCopyDic();
        // Removed before the stakes are collected, to match RebetCost, which Rebet compared with
        // the balance.
        tableBets.Remove(k_Play);
        lasttablebets.Clear();
        CollectBet(TotalStake);
        updateBets();

        yield return Wait.For(PlaceAgain(k_Ante, k_Super));
        if (tableBets.ContainsKey(k_QueensUp))
            yield return Wait.For(PlaceAgain(k_QueensUp));

        OpenBetting();
    }

    private IEnumerator<Wait> PlaceAgain(params string[] boxes)
    {
        GeneralFX.instance.PlayClip("chips_final");
        Array.ForEach(boxes, PlaceChips);
        yield return Wait.Seconds(0.5f);
        Array.ForEach(boxes, ShowStake);
    }

    private void OpenBetting()
    {
        m_Phase = Phase.Betting;
        RevealButton(k_BettingButtons);
    }
}
