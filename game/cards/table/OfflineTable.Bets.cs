/*
 * Handles the betting phase: a tap on the rack picks a chip, and a tap on a box passes its value
 * to placeBet. That checks balance and table maximum, records the chip in tableBets and takes the
 * cost from the balance. Chips in tableBets are thus already paid for, so code that removes them
 * must settle the balance too, as TakeBetsBack does.
 */
using Vantrel.App;

namespace Vantrel.Table;

// Choosing chips, placing them and taking them back.
public sealed partial class OfflineTable
{
    /// <summary>The rack's buttons, by kind of chip.</summary>
    internal static readonly string[] s_ChipNames = ["chipLow", "chipMid", "chipHigh", "chip777"];

    public Dictionary<string, OfflinePokerBetStruct> tableBets = [];
    public Dictionary<string, OfflinePokerBetStruct> lasttablebets = [];

    private int selectedChip;
    /// <summary>
    /// Indexed by kind of chip, like s_ChipNames. It must be filled before a box is tapped, since
    /// the empty array has no entry for selectedChip.
    /// </summary>
    private long[] offlineChipsValues = [];
    private long TABLEMAX;

    private long TotalStake => tableBets.Values.Sum(bet => bet.betValue);

    public void OnChipClicked(string btnName)
    {
        GeneralFX.instance.PlayClip("buttonclick");
        if (Array.IndexOf(s_ChipNames, btnName) is >= 0 and var kind)
            SelectChip(kind);
    }

    public void OnButtonClicked(string btnName)
    {
        if (m_Phase != Phase.Betting || btnName is not (k_Ante or k_QueensUp))
            return;

        placeBet(btnName, offlineChipsValues[selectedChip]);
        Highlight(BoxesFedBy(btnName));
    }

    /// <summary>
    /// The chip recorded and drawn is selectedChip whatever betvalue says, so callers must pass
    /// that chip's value.
    /// </summary>
    public void placeBet(string name, long betvalue)
    {
        var boxes = BoxesFedBy(name);
        var cost = boxes.Length * betvalue;
        if (LocalPlayer.balance < cost)
        {
            TellBalanceIsShort();
            return;
        }

        // Only the chips that already lie count, so the last one accepted may pass the maximum.
        if (TotalStake > TABLEMAX)
        {
            Tell("You have reached table max limit");
            return;
        }

        GeneralFX.instance.PlayClip("chips_final");
        foreach (var box in boxes)
        {
            addbet(box, betvalue);
            ShowStake(box);
            StartRoutine(PlaceChipAtLine(PileOf(box)[selectedChip], selectedChip));
        }
        // CollectBet refuses silently, which is why the balance is checked before any chip is
        // recorded.
        CollectBet(cost);
        updateBets();
    }

    public void addbet(string name, long betvalue)
    {
        tableBets.TryAdd(name, new OfflinePokerBetStruct());
        tableBets[name].betValue += betvalue;
        tableBets[name].lineChip.Add(selectedChip);
    }

    /// <summary>Takes a stake from the balance, if that covers it.</summary>
    public void CollectBet(long bet)
    {
        if (LocalPlayer.balance >= bet)
        {
            LocalPlayer.balance -= bet;
            GameRewards.RewardsTaskVariable.Bet += bet;
        }
        ShowBalance();
    }

    /// <summary>Credits chips to the balance.</summary>
    public void AddBet(long bet)
    {
        LocalPlayer.balance += bet;
        ShowBalance();
    }

    public void updateBets() => TotalBets.Text = $"${TotalStake}";

    /// <summary>
    /// A tap on the ante feeds two boxes: a chip of 100 puts 100 on each and costs 200.
    /// </summary>
    private static string[] BoxesFedBy(string tappedBox) => tappedBox == k_Ante ? [k_Ante, k_Super] : [tappedBox];

    private long Stake(string box) => tableBets.GetValueOrDefault(box)?.betValue ?? 0;

    /// <summary>
    /// For a box without an entry this is a new list, so adding to it puts no chip on the table.
    /// </summary>
    private List<int> ChipsOn(string box) => tableBets.GetValueOrDefault(box)?.lineChip ?? [];

    private void ShowStake(string box) => BetTxtParent[IndexOf(box)].Show($"${Stake(box)}");

    private void ShowNoStakes()
    {
        foreach (var box in s_Boxes.Except([k_Play]))
            BetTxtParent[IndexOf(box)].Show("$0");
    }

    private void SelectChip(int kind)
    {
        selectedChip = kind;
        for (var i = 0; i < BetsRootParent.Length; i++)
            BetsRootParent[i].IsSelected = i == kind;
    }

    private void Undo()
    {
        if (tableBets.Count == 0)
            Tell("No bets on the table to undo");

        TakeBetsBack();
    }

    // The stakes still count towards the reward for chips bet.
    private void TakeBetsBack()
    {
        foreach (var box in tableBets.Keys)
            Sweep(box, ChipTowardsBottom);

        DropLandingChips();
        // The credit must come before the clearing, because TotalStake sums tableBets: with 100 on
        // each of two boxes it returns 200, but afterwards it would return 0.
        AddBet(TotalStake);
        tableBets.Clear();
        ShowNoStakes();
        updateBets();
    }
}
