/*
 * Drives the settings sheet: it shows the stored settings, changes them and opens other panels. A
 * switch flips its value in LocalPlayer, and Switched then logs it and redraws all three. The new
 * values are saved when the panel closes, since both ways of closing end in SaveAndHide. Login has
 * its own path, through a popup or straight to logging out.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The settings: three switches, signing in, and the ways to the rules, the feedback chat and the store.</summary>
public sealed partial class HomeSceneSettings : HomePanel
{
    private SettingSwitch Sound = null!;
    private SettingSwitch music = null!;
    private SettingSwitch notification = null!;
    private UiText VersionNo = null!;
    private SceneObject Loginpop = null!;
    private SceneObject googleLogin = null!;
    private SceneObject googleLogout = null!;

    public override void Display()
    {
        ShowSignInState();
        UpdateSettingsUI();
        // A popup left open earlier must not greet the player on the next opening.
        Loginpop.Active = false;
        VersionNo.Text = "V." + typeof(HomeSceneSettings).Assembly.GetName().Version!.ToString(fieldCount: 3);
        base.Display();
    }

    public override void Hide()
    {
        FX.PlayClip("close_button_sound");
        SaveAndHide();
    }

    public void UpdateSettingsUI()
    {
        Sound.Show(LocalPlayer.isSoundEnabled);
        music.Show(LocalPlayer.isMusicEnabled);
        notification.Show(LocalPlayer.isNotificationsEnabled);
        Home.updateUI();
    }

    /// <summary>
    /// The two buttons share one place, so exactly one is active at a time.
    /// </summary>
    public void ShowSignInState() =>
        (googleLogin.Active, googleLogout.Active) = (!LocalPlayer.IsGoogleSigned, LocalPlayer.IsGoogleSigned);

    public void OnUIButtonClick(string btnName)
    {
        PlayClick();
        // Flipping with ^= also yields the new value, which is what Switched receives. Where a
        // case has a guard and IsOnline returns false, no other case matches and the click ends
        // there.
        switch (btnName)
        {
            case "sounds":
                Switched("Sound", LocalPlayer.isSoundEnabled ^= true);
                break;
            case "music":
                Switched("music", LocalPlayer.isMusicEnabled ^= true);
                // Started after the flag has been flipped, and on Home instead of on this panel.
                Home.StartRoutine(HomeSceneUIHandler.BacgroundMusic());
                break;
            case "notifications":
                Switched("Notification", LocalPlayer.isNotificationsEnabled ^= true);
                ApplyReminderSetting();
                break;
            case "feedback" when Home.IsOnline(HomeSceneUIHandler.k_OfflineShort):
                Home.Feedbackpanel.Display();
                break;
            case "login" when Home.IsOnline():
                LogInOrOut();
                break;
            case "rules":
                Home.RulesPanel.Display();
                break;
            case "back":
                SaveAndHide(); // without the sound that the back key gets
                break;
        }
    }

    public void oNUpdateBtnClick()
    {
        PlayClick();
        if (!Store.OpenPage())
            Home.Toast("The store page is not available");
    }

    /// <summary>
    /// Hide runs before LogIn, so switches changed in this visit are saved before the login begins.
    /// </summary>
    public void onFaceBookButtonClick()
    {
        Loginpop.Active = false;
        Hide();
        Home.LogIn();
    }

    private static void ApplyReminderSetting()
    {
        Log.Info(LocalPlayer.isNotificationsEnabled ? "notification rescheduled" : "notification cancled");
        if (LocalPlayer.isNotificationsEnabled)
            NotificationManagerAndroid.Instance.SendNotificationAndroid();
        else
            NotificationManagerAndroid.Instance.CancleNotification();
    }

    /// <summary>
    /// The one place in this class that saves. A new way of closing must come through here, or
    /// changed switches stay in memory only.
    /// </summary>
    private void SaveAndHide()
    {
        LocalPlayer.SaveLocalPlayer();
        base.Hide();
    }

    /// <summary>
    /// The event name holds the new state: turning the sound off logs "Sound_False_Clicked".
    /// </summary>
    private void Switched(string setting, bool isOn)
    {
        GameVar.LogEventToFirebase($"{setting}_{isOn}_Clicked");
        UpdateSettingsUI();
    }

    /// <summary>
    /// A logged-out player gets the popup. Logging out needs a facebookID; a player logged in
    /// without one sees no change.
    /// </summary>
    private void LogInOrOut()
    {
        GameVar.LogEventToFirebase("login_clicked");
        if (!LocalPlayer.isLoggedIn)
        {
            Loginpop.Active = true;
        }
        else if (LocalPlayer.facebookID != "")
        {
            LocalPlayer.isLoggedIn = false;
            Home.Toast("You have logged out");
            Home.updateUI();
        }
    }
}
