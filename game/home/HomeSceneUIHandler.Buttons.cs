/*
 * Decides what a click on the home screen does. OnUIButtonClick puts the name into lower case, and
 * ButtonNamed turns it into a HomeButton that holds the effect, an event to log and whether a
 * network is needed. The effect runs if no network is needed or IsOnline agrees. Most effects open
 * a panel or load a scene; the invitation and the video are routines that go on over several
 * frames.
 */
using Vantrel.App;

namespace Vantrel.Home;

// What each button of the home screen does.
public sealed partial class HomeSceneUIHandler
{
    /// <summary>Finds the button by its name, whatever its case.</summary>
    public void OnUIButtonClick(string name)
    {
        Log.Info($"panel click{name}");
        PlaySound();
        // The keys in ButtonNamed are lower case. The invariant form matters: under Turkish rules
        // "Invite" would start with a dotless i and match nothing.
        name = name.ToLowerInvariant();
        if (name == "rank")
            RankPanel.Object.Active = true; // also without a network, then with empty lists

        if (ButtonNamed(name) is not { } button)
        {
            Log.Info($"could not find button {name}");
        }
        else if (!button.NeedsNetwork || IsOnline())
        {
            // Logged just before the effect, so a click refused for want of a network leaves no
            // event.
            if (button.Event != null)
                GameVar.LogEventToFirebase(button.Event);
            button.Effect();
        }
    }

    public IEnumerator<Wait> inviteFrnd()
    {
        if (!Store.Share("Play Vantrel", $"Play Vantrel! \n Google Play Store- {AppSettings.Current.StorePageAddress} "))
            Toast("Sharing is not available");
        yield return Wait.Seconds(1f);
        GameRewards.RewardsTaskVariable.invite++;
        updateUI();
        StartRoutine(BacgroundMusic());
    }

    /// <summary>
    /// Waits for a fresh check before it asks IsOnline, as the network may have gone while the
    /// offer stood open.
    /// </summary>
    public IEnumerator<Wait> WatchVideo()
    {
        yield return Wait.For(CheckInternetConnectivity());
        if (IsOnline())
        {
            // Set before the video starts, so that the kind of reward is settled by the time it
            // ends.
            GameVar.rewardNo = GameVar.k_RewardChips;
            CoreAdmob.instance.ShowRewardedVideo();
        }
    }

    /// <summary>No social login exists, so all that asks for one ends here, and the player is told.</summary>
    internal void LogIn()
    {
        updateUI();
        Toast(LocalPlayer.isLoggedIn ? "You are logged in" : "Login is not available");
    }

    /// <summary>
    /// YES leads to LogIn, which refreshes the screen and shows a toast; NO does nothing.
    /// </summary>
    internal void AskToLogIn() => GeneralFX.instance.ShowFacebookDialog(k_LoginQuestion, LogIn, () => { });

    /// <summary>
    /// Expects the name in lower case and gives null for an unknown one. Just the matching arm is
    /// evaluated, so a click touches no panel but those of its own button.
    /// </summary>
    private HomeButton? ButtonNamed(string name) => name switch
    {
        "cardtables" => new(SinglePlayerPanel.Display),
        "videopoker" => new(() => Scenes.Load(SceneNames.k_MachineChoice)),
        "mission" => new(() => StartMission(SceneNames.k_Mission)),
        "back" => new(goBack),
        "stats" => new(StatisticsPanel.Display),
        "inventory" => new(inventory.Display),
        "settings" => new(SettingsPanel.Display, "setting_clicked"),
        "rules" => new(RulesPanel.Display, "rules_clicked"),
        "bouns" => new(OpenBonus, "bonus_clicked"),
        "spinwheel" => new(OpenWheel, "spinWheel_clicked"),
        "mystrygift" => new(OpenMysteryGift, "mystryGift_clicked"),
        "invite" => new(() => StartRoutine(inviteFrnd()), NeedsNetwork: true),
        "fblogin" => new(LogIn, "fblogin_clicked", NeedsNetwork: true),
        "feedback" => new(Feedbackpanel.Display, "feedbac_clicked", NeedsNetwork: true),
        "dailytask" => new(() => SwitchPanels(from: RewardsPanel, to: DailyTaskPanel), "dailyTask_clicked", NeedsNetwork: true),
        "rewards" => new(() => SwitchPanels(from: DailyTaskPanel, to: RewardsPanel), "rewards_clicked", NeedsNetwork: true),
        "gift" => new(OpenGifts, "gift_clicked", NeedsNetwork: true),
        "rank" => new(RankPanel.Display, "rank_clicked", NeedsNetwork: true),
        "watchvideo" => new(OfferVideo, "watchvideo_clicked", NeedsNetwork: true),
        _ => null,
    };

    /// <summary>
    /// Keeps daily tasks and rewards from being open together. It switches the object off directly,
    /// so an override of Hide in the panel left behind does not run.
    /// </summary>
    private static void SwitchPanels(HomePanel from, HomePanel to)
    {
        from.Object.Active = false;
        to.Display();
    }

    /// <summary>
    /// The bonus is due once the remaining time is negative; at exactly zero or above the click
    /// opens nothing.
    /// </summary>
    private void OpenBonus()
    {
        Log.Info("bonus panel display");
        if (TimeUntilBonus < TimeSpan.Zero)
            BounsPanel.Display();
    }

    private void OpenWheel()
    {
        Log.Info("spin wheel");
        SpinwheelPanel.Display();
    }

    private void OpenMysteryGift()
    {
        MysterAnimationPanel.Display();
        ShowMysteryGift(); // at once, or a second finger could open another
    }

    /// <summary>
    /// Without a login the question takes the panel's place, and its YES does not open the gifts
    /// afterwards.
    /// </summary>
    private void OpenGifts()
    {
        if (LocalPlayer.isLoggedIn)
            GiftPanel.Display();
        else
            AskToLogIn();
    }

    /// <summary>
    /// Asks first; YES starts WatchVideo as a routine, and NO leaves things as they are.
    /// </summary>
    private void OfferVideo()
    {
        var offer = $"Would you like to watch video and \nget ${CoreAdmob.VideoRewardvalue()} Chips?";
        GeneralFX.instance.ShowDialog(offer, useEmptyDialog: true, () => StartRoutine(WatchVideo()), () => { });
    }

    /// <summary>
    /// The defaults describe a button that logs no event and works offline, as "stats" does.
    /// </summary>
    private sealed record HomeButton(Action Effect, string? Event = null, bool NeedsNetwork = false);
}
