/*
 * Runs the home screen from loading until a mission, a table or the exit leaves it. OnFirstFrame
 * resets the mission state, draws the header and starts the music, the gift poll and the network
 * check. From then on OnFrame keeps the timed tiles current and listens for Escape. The header is
 * a copy of LocalPlayer, so code that changes the balance or level must call updateUI afterwards,
 * as Pay does. Saving goes through SaveAndSync, which works without this screen.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The home screen: its header, its buttons, and the hub through which the panels reach one another.</summary>
public sealed partial class HomeSceneUIHandler : Component
{
    internal const string k_Offline = "You are not connected to Internet";
    internal const string k_OfflineShort = "Your Not connected to Internet";
    internal const string k_WentWrong = "Sorry someting went wrong,try again.";
    internal const string k_LoginQuestion = "To use this feature you need to login with Facebook, would you like to login now?";

    private const float k_ToastLift = 108f; // canvas units

    /// <summary>
    /// Set in OnCreated, so it is null until the first home screen has been created.
    /// </summary>
    public static HomeSceneUIHandler Instance = null!;

    internal SceneObject ToastPanel = null!;
    internal UiText PlayerName = null!;
    internal UiText Playerlevel = null!;
    internal UiText PlayerBalance = null!;
    internal UiImage PlayerImage = null!;
    internal UiBar PlayerLevelProgress = null!;
    internal UiText watchVideoText = null!;
    internal SceneObject loadingscreen = null!;
    internal SceneObject[] allMissions = [];

    internal HomeSceneBouns BounsPanel = null!;
    internal HomeSceneFeedback Feedbackpanel = null!;
    internal HomeSceneSettings SettingsPanel = null!;
    internal HomeSceneRank RankPanel = null!;
    internal HomeSceneRules RulesPanel = null!;
    internal HomeSceneStatistics StatisticsPanel = null!;
    internal MysteryGiftAnimation MysterAnimationPanel = null!;
    internal SpinWheelAnimation SpinwheelPanel = null!;
    internal HomeSceneSingleplayerLobby SinglePlayerPanel = null!;
    internal HomeSceneRewards RewardsPanel = null!;
    internal HomeSceneDailyTask1 DailyTaskPanel = null!;
    internal HomeSceneGift GiftPanel = null!;
    internal HomeSceneInventory inventory = null!;

    /// <summary>
    /// Redraws the header, the counts and the statistics from the stored state. It may be called as
    /// often as needed: the rating question at its end moves its own due level on, so a repeated
    /// call does not ask again.
    /// </summary>
    public void updateUI()
    {
        Log.Info($"find id{LocalPlayer.serverID}");
        Log.Info($"find id{LocalPlayer.balance}");
        Log.Info($"islogin{LocalPlayer.isLoggedIn}");
        PlayerBalance.Text = "$" + LocalPlayer.balance.ToMBT();
        Playerlevel.Text = $"{LocalPlayer.level}";
        PlayerName.Text = LocalPlayer.name;
        PlayerLevelProgress.Amount = LocalPlayer.LevelFill;
        watchVideoText.Text = "+$" + CoreAdmob.VideoRewardvalue().ToKMB();
        StartRoutine(LoadProfilePicture());
        ShowWhatWaits();
        StatisticsPanel.DisplayStatistics(); // a task may be claimed above them
        if (AskForRating())
            GeneralFX.instance.ShowRatingPopUp(ToastPanel);
    }

    public IEnumerator<Wait> LoadProfilePicture() => PlayerPicture.ShowOwn(PlayerImage);

    /// <summary>
    /// The text adds the dollar sign, so the amount must come without one.
    /// </summary>
    public void showRewardedPopup(string amount) => Toast($"You recevied ${amount} chips!", 3f);

    public void PlaySound() => GeneralFX.instance.PlayClip("buttonclick");

    /// <summary>
    /// Closes a dialog, or else the open panels, or else asks whether to quit.
    /// The lobby, the rewards, the gifts and the wheel close by their own buttons only.
    /// </summary>
    public void goBack()
    {
        // Escape closes just the panels in this list. A new panel that should react to it has to
        // be added here.
        HomePanel[] panels =
            [RankPanel, SettingsPanel, BounsPanel, Feedbackpanel, RulesPanel, StatisticsPanel, DailyTaskPanel, inventory];
        // The last popup found is taken as the topmost, and one call closes one popup. Panels
        // under it stay open until the next call.
        if (Scenes.FindAll<Popup>([]) is [.., var topmost])
        {
            topmost.Close();
        }
        else if (Array.FindAll(panels, panel => panel.isActive) is [_, ..] open)
        {
            Array.ForEach(open, panel => panel.Hide());
            PlaySound();
        }
        else
        {
            GeneralFX.instance.ShowDialog("Are you sure you want to exit?", false, Exit, () => { });
        }
    }

    /// <summary>
    /// The number is used directly as an index into allMissions, so it must run from 0 to one less
    /// than its length.
    /// </summary>
    public void chooseMission(int no) => allMissions[no].Active = true;

    public void StartMission(string sceneName)
    {
        // Shown before loading begins, because OnFrame ignores Escape while it is active;
        // otherwise the exit question could appear over a scene change.
        loadingscreen.Active = true;
        StartRoutine(GameVar.LoadRealtime(sceneName));
    }

    /// <summary>Below the top bar; while a panel is open, in the top bar, where it hides nothing of the panel.</summary>
    internal void Toast(string message, float seconds = 2f)
    {
        var isPanelOpen = Scenes.FindFirst<HomePanel>() != null;
        ToastPanel.UiRect.AnchoredPosition = Popups.ToastPlace.Position + new Vector2(0f, isPanelOpen ? k_ToastLift : 0f);
        GeneralFX.instance.ShowToast(message, seconds, ToastPanel);
    }

    internal static void SaveAndSync()
    {
        GameRewards.instance.SaveRewardData();
        // Started on the web client and not on this screen, so the upload does not depend on the
        // home scene staying loaded.
        CoreWebAPI.instance.StartRoutine(CoreWebAPI.instance.UpdateUserSeesion());
    }

    /// <summary>Tells the player when there is no network.</summary>
    internal bool IsOnline(string otherwise = k_Offline)
    {
        // Reports the state at this moment only. The caller must stop by itself on false, as the
        // toast blocks nothing.
        var isOnline = CoreWebAPI.instance.CheckInternet();
        if (!isOnline)
            Toast(otherwise);
        return isOnline;
    }

    /// <summary>Adds chips and saves them in one step with whatever marks the prize as taken; set that first.</summary>
    internal void Pay(long chips)
    {
        // Adds only what still fits, so the sum cannot overflow into a negative balance. With 100
        // left below long.MaxValue, a prize of 500 adds 100.
        LocalPlayer.balance += Math.Min(chips, long.MaxValue - LocalPlayer.balance);
        SaveAndSync();
        updateUI();
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnFirstFrame()
    {
        GameVar.ResetMissionRun();
        GameVar.rewardNo = GameVar.k_RewardChips;
        // The or-assignment lets the flag only be switched on here; a flag that is already set
        // survives a level below ReviewValue.
        LocalPlayer.ReviewCheck |= LocalPlayer.level >= LocalPlayer.ReviewValue;
        GameVar.platform = "ANDROID";
        updateUI();
        ShowFreeChips();
        StartRoutine(BacgroundMusic());
        StartRoutine(checkedAndsetGiftBling());
        // The first check comes after 3 seconds and the next ones at intervals of 5.
        Every(5f, checkinternet, first: 3f);
    }

    protected override void OnFrame(float dt)
    {
        ShowFreeChips();
        if (Input.WentDown(Key.Escape) && !loadingscreen.Active)
            goBack();
    }

    protected override void OnAppPaused(bool paused)
    {
        // Saves on the way into the background, since the system may end a paused app without a
        // further call. Coming back needs no save.
        if (paused)
            SaveAndSync();
    }

    private static void Exit()
    {
        // Must come before Quit, after which nothing more is certain to run.
        SaveAndSync();
        Device.Quit();
    }
}
