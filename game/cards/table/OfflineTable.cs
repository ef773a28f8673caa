/*
 * Holds the state of the table and steers each hand through its phases. ControlButtonClicked lets
 * a button act only in the phase it belongs to, and the methods it calls move m_Phase on, from
 * Betting through Dealing, Deciding and Settling to HandOver. OnFirstFrame loads the chip values
 * and the limit of the room before the steps that need them. OnLate derives from phase, balance
 * and landing chips what can be used. Leaving and quitting both end in GetUp, which settles what
 * the player is due.
 */
using Vantrel.App;

namespace Vantrel.Table;

/// <summary>The four-card table: one player against the dealer, from the first chip of a hand to its payout.</summary>
public sealed partial class OfflineTable : Component
{
    /// <summary>
    /// These names are the keys of tableBets and lasttablebets as well as the entries of s_Boxes,
    /// so a bet and its place on the felt are found by the same string.
    /// </summary>
    public const string k_Ante = "AnteBox", k_Super = "SuperBox", k_Play = "PlayBox", k_QueensUp = "QueensUp";

    private const int k_NoButtons = 0, k_BettingButtons = 1, k_DecisionButtons = 2, k_HandOverButtons = 3;

    /// <summary>The order of every list that has an entry for each box.</summary>
    internal static readonly string[] s_Boxes = [k_Ante, k_Super, k_Play, k_QueensUp];

    internal ActionButtons ControlButtons = null!;
    internal readonly AmountTag[] BetTxtParent = new AmountTag[4];
    internal readonly AmountTag[] WinTxtParent = new AmountTag[4];
    internal readonly SceneObject[] tableHighlighters = new SceneObject[4];
    /// <summary>
    /// Goes by kind of chip and not by box, although it also has four entries.
    /// </summary>
    internal readonly RackChip[] BetsRootParent = new RackChip[4];
    internal readonly CardSlot[] DealerCards = new CardSlot[5];
    internal readonly CardSlot[] PlayerCards = new CardSlot[5];
    internal ResultPanel ResultTxtParent = null!;
    internal UiText PlayerBalance = null!, Playerlevel = null!, PlayerName = null!, TotalBets = null!, TotalWins = null!;
    internal UiText m_Limit = null!;
    internal SceneObject m_OutOfChips = null!;
    internal UiImage PlayerImage = null!, tableImage = null!;
    internal UiBar PlayerLevelProgress = null!;
    internal Texture[] TableSprites = [];

    /// <summary>
    /// Guards the money as well as the buttons: GetUp decides by it whether bets are returned,
    /// winnings are paid or the stake is lost.
    /// </summary>
    private Phase m_Phase = Phase.Betting;

    private enum Phase
    {
        Betting,
        Dealing,
        Deciding,
        Settling,
        HandOver,
        Rebetting,
        Leaving,
    }

    /// <summary>The lowest chip on Ante, Super and Play.</summary>
    private long CheapestHand => 3 * offlineChipsValues.Min();

    public void ControlButtonClicked(string btnName)
    {
        GeneralFX.instance.PlayClip("buttonclick");
        // A click that does not fit the phase only makes its sound. A second click on Deal, for
        // instance, finds the phase at Dealing and does nothing.
        switch (btnName, m_Phase)
        {
            case ("Deal", Phase.Betting): Deal(); break;
            case ("Undo", Phase.Betting): Undo(); break;
            case ("bet1", Phase.Deciding): Play(factor: 1); break;
            case ("bet3", Phase.Deciding): Play(factor: 3); break;
            case ("Fold", Phase.Deciding): Fold(); break;
            case ("Clear", Phase.HandOver): Clear(); break;
            case ("Rebet", Phase.HandOver): Rebet(); break;
            case ("Back", _): AskToLeave(); break;
        }
    }

    /// <summary>Shows no control buttons (0), or those for betting (1), the decision (2) or the next hand (3).</summary>
    public void RevealButton(int number)
    {
        switch (number)
        {
            case k_BettingButtons: ControlButtons.OfferBetting(); break;
            // Needs dealt cards as well as an Ante, so DealCards fills AllCards first.
            case k_DecisionButtons: ControlButtons.OfferDecision(Stake(k_Ante), Rules.AllowsTriplePlay(PlayerHand)); break;
            case k_HandOverButtons: ControlButtons.OfferNextHand(RebetCost); break;
            default: ControlButtons.OfferNothing(); break;
        }
    }

    public void ShowHighlighter(int index, bool canHighlight) => tableHighlighters[index].Active = canHighlight;

    public void updateUI()
    {
        ShowBalance();
        Playerlevel.Text = $"Level: {LocalPlayer.level}";
        PlayerName.Text = LocalPlayer.name;
        PlayerLevelProgress.Amount = LocalPlayer.LevelFill;
        StartRoutine(LoadProfilePicture());
    }

    public IEnumerator<Wait> LoadProfilePicture() => PlayerPicture.ShowOwn(PlayerImage);

    protected override void OnFirstFrame()
    {
        // The run of losses starts afresh at each table, so losses from an earlier one do not
        // count in the first deal.
        LocalPlayer.LastWin = 0;
        // Must be filled before the rack is labelled and before OnLate, which goes through these
        // values by chip index.
        offlineChipsValues = GameValues.getchipsValues(GameVar.joinedRoomIndex);
        TABLEMAX = GameValues.MaxValue[GameVar.joinedRoomIndex];

        tableImage.Texture = TableSprites[FeltOf(GameVar.joinedRoomIndex)];
        m_Limit.Text = "$" + TABLEMAX.ToKMBT();
        foreach (var (chip, value) in BetsRootParent.Zip(offlineChipsValues))
            chip.Label = value.ToKMBT();

        RevealButton(k_BettingButtons);
        SelectChip(0);
        Highlight(k_Ante, k_Super);
        updateUI();
        updateBets();
        ShowTotalWin(0);
        GeneralFX.instance.Playmusic("bgmusic");
    }

    protected override void OnLate(float dt)
    {
        // Dealing waits until no chip is in the air, so a chip cannot land on its pile after the
        // cards have started.
        ControlButtons.CanDeal = m_LandingChips.Count == 0;
        ControlButtons.CanDecide = m_Phase == Phase.Deciding;
        // With a lowest chip of 100 this shows below a balance of 300, but only while no bet lies
        // on the table.
        m_OutOfChips.Active = m_Phase == Phase.Betting && tableBets.Count == 0 && LocalPlayer.balance < CheapestHand;
        for (var i = 0; i < offlineChipsValues.Length; i++)
            BetsRootParent[i].IsUsable = m_Phase == Phase.Betting && offlineChipsValues[i] <= LocalPlayer.balance;
    }

    protected override void OnAppQuit() => GetUp();

    private static void Tell(string message) => GeneralFX.instance.ShowDialog(message, useEmptyDialog: false, () => { });

    private static void TellBalanceIsShort()
    {
        GeneralFX.instance.PlayClip("nocoin");
        Tell("You don't have enough balance!!!");
    }

    /// <summary>
    /// Gives -1 for a name that is not in s_Boxes, and the lists it serves would then throw.
    /// </summary>
    private static int IndexOf(string box) => Array.IndexOf(s_Boxes, box);

    // Even tables are all green, whatever their picture in the lobby.
    private int FeltOf(int tableNumber)
    {
        // tablePoint counts from 1, and the clamp keeps it inside the list: with four textures, 0
        // gives the first and 9 the last.
        if (DailyTaskAchievement.instance.tableDisplay)
            return (int)Math.Clamp(DailyTask1.instance.tablePoint - 1, 0, TableSprites.Length - 1);

        // With four textures table 6 gets the first, table 7 gets 7 % 4 = 3 and table 5 gets 5 % 4
        // = 1.
        return tableNumber % 2 == 0 ? 0 : tableNumber % TableSprites.Length;
    }

    private void Highlight(params string[] boxes)
    {
        // Goes through all boxes and not just those named, so a call without arguments puts out
        // every light.
        foreach (var box in s_Boxes)
            ShowHighlighter(IndexOf(box), boxes.Contains(box));
    }

    private void ShowBalance() => PlayerBalance.Text = "$" + LocalPlayer.balance.ToMBT();

    private void ShowTotalWin(long chips)
    {
        TotalWins.Text = $"${chips}";
        TotalWins.Color = chips > 0 ? Palette.Gold : Palette.Dim;
    }

    private void AskToLeave() =>
        GeneralFX.instance.ShowDialog("Are you sure you want to exit?", useEmptyDialog: false,
            () => StartRoutine(Leave()), () => { });

    private IEnumerator<Wait> Leave()
    {
        // Lets Settle finish its payouts, counts and saving. gameends then sets HandOver, for
        // which GetUp neither returns nor pays anything.
        yield return Wait.Until(() => m_Phase != Phase.Settling);
        GetUp();
        Scenes.LoadInBackground(SceneNames.k_Home);
    }

    // Chips go back to the player until the cards are dealt; a hand that is left undecided is lost.
    private void GetUp()
    {
        // While a rebet is still clearing the table tableBets is empty, and there is nothing to
        // return yet.
        if (m_Phase is Phase.Betting or Phase.Rebetting)
            TakeBetsBack();
        else if (m_Phase == Phase.Settling) // the program ends and cannot wait
            AddBet(StillOwed);

        // Set after the branches that read the old phase. A second call, such as quitting after
        // Leave, then finds Leaving and pays nothing twice.
        m_Phase = Phase.Leaving;
        // Otherwise a running rebet could still collect its stakes, or a running deal set the
        // phase to Deciding.
        m_Step?.Stop();
        RevealButton(k_NoButtons);
        LocalPlayer.SaveLocalPlayer();
    }
}
