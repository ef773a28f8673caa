/*
 * Shows the player's profile and counters and lets him reset them. Display writes what LocalPlayer
 * already holds and starts two routines that bring the rank and the picture later.
 * DisplayStatistics redraws the counters alone, which is all that Reset needs. The editor calls
 * Display again after saving, so it must also work on an open panel.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The player's profile and counters. The profile editor opens beside it.</summary>
public sealed partial class HomeSceneStatistics : HomePanel
{
    /// <summary>
    /// Set in OnCreated, so it is null until the panel has been created.
    /// </summary>
    public static HomeSceneStatistics instance = null!;

    private UiText TableSP = null!;
    private UiText HandsPlayed = null!;
    private UiText Playerwins = null!;
    private UiText Playerlose = null!;
    private UiText Playername = null!;
    private UiText PlayerLevel = null!;
    private UiText PlayerBalance = null!;
    private UiText playerrank = null!;
    private UiText TaskCompleteText = null!;
    private UiText RewardCompleteText = null!;
    private UiImage playerimage = null!;
    private UiBar playerlevelprogress = null!;

    public override void Display()
    {
        // Asked before base.Display, while isActive still tells whether the panel was open. A
        // fresh opening starts without the editor; a refresh leaves it as it is.
        if (!isActive)
            ShowEditor(false);
        base.Display();
        DisplayStatistics();
        PlayerLevel.Text = $"{LocalPlayer.level}";
        Playername.Text = LocalPlayer.name;
        playerlevelprogress.Amount = LocalPlayer.LevelFill;
        // The method rank is the callback that writes the answer, so the previous rank stays
        // visible until then.
        StartRoutine(Api.OtherUserData(LocalPlayer.serverID, rank));
        StartRoutine(PlayerPicture.Show(playerimage, LocalPlayer.AvatarIndex, PlayerPicture.OwnSocialId));
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
    }

    /// <summary>
    /// Drawing also stores the number of unlocked tables, through GetUnlockTablesNo.
    /// </summary>
    public void DisplayStatistics()
    {
        TableSP.Text = $"{GetUnlockTablesNo()}";
        PlayerBalance.Text = "$" + LocalPlayer.balance.ToMBT();
        HandsPlayed.Text = $"{LocalPlayer.GamePlayedOffline}";
        Playerwins.Text = $"{LocalPlayer.WinsCount}";
        Playerlose.Text = $"{LocalPlayer.LoseCount}";
        TaskCompleteText.Text = GameVar.taskcompleteNo;
        RewardCompleteText.Text = $"{GameRewards.playerStats.RewardNo}";
    }

    public void OnButtonclick(string btnname)
    {
        PlayClick();
        // Names are compared in lower case, which is how the button named "Reset" meets its case.
        switch (btnname.ToLowerInvariant())
        {
            case "reset":
                FX.ShowDialog("Are you sure you want to RESET STATS?", true, Reset, () => { });
                break;
            case "back":
                Hide();
                break;
        }
    }

    /// <summary>
    /// The click sounds only when the player is online, unlike in OnButtonclick, where it comes
    /// first.
    /// </summary>
    public void onTaskbuttonClick()
    {
        if (Home.IsOnline())
        {
            PlayClick();
            Home.DailyTaskPanel.Display();
        }
    }

    protected override void OnCreated() => instance = this;

    /// <summary>
    /// The assignment passes its value on: the count for the current level is kept in playerStats
    /// and returned for display.
    /// </summary>
    private static int GetUnlockTablesNo() => GameRewards.playerStats.uMultiplayer = GameVar.TablesUnlockedAt(LocalPlayer.level);

    /// <summary>
    /// Handed to the dialog as a callback. Both sets of counters are cleared before the save, so
    /// one SaveAndSync covers them; level, balance and name are not touched here.
    /// </summary>
    private void Reset()
    {
        LocalPlayer.GamePlayedOffline = LocalPlayer.WinsCount = LocalPlayer.LoseCount = 0;
        LocalPlayer.ResetLocalStatistics(); // those of the card table's own panel
        HomeSceneUIHandler.SaveAndSync();
        DisplayStatistics();
    }

    /// <summary>
    /// A message of "0" becomes "--" and any other text is shown as it came, so "12" stays "12".
    /// PlayerData must be set before this runs.
    /// </summary>
    private void rank() => playerrank.Text = GameVar.PlayerData!.message is not "0" and var place ? place : "--";
}
