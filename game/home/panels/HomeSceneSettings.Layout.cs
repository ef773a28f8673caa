/*
 * Lays out the settings sheet, its three switch rows and the login popup. Build stores the widgets
 * in the panel's fields and wires the named buttons to OnUIButtonClick, while buttons with an
 * action of their own call it directly. The panel and the GoogleSignin component are tied together
 * here, but the component is attached to a holder around the sheet. SettingSwitch lets the panel
 * set a toggle and its icon in one call.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class HomeSceneSettings
{
    public static SceneObject Build()
    {
        var panel = new HomeSceneSettings();
        var signIn = new GoogleSignin { hs = panel };
        // Closing with the sheet's button goes through "back", which plays the click; Hide would
        // play the closing sound instead.
        void Close() => panel.OnUIButtonClick("back");

        // SignIn and SignOut lie on the same spot, and ShowSignInState makes one of them active.
        // The login, rules and feedback buttons carry no action here: OnUIButtonClick tells them
        // apart by name, so renaming one means changing the switch there.
        var root = HomeWidgets.Sheet(panel, "SettingsPanel", "Settings", At(580, 150, 760, 780), Close,
        [
            panel.SwitchRow("sounds", "Sounds", "sound", top: 128, out panel.Sound),
            panel.SwitchRow("music", "Music", "music", top: 220, out panel.music),
            panel.SwitchRow("notifications", "Notifications", "bell", top: 312, out panel.notification),
            Button("SignIn", "Sign in", At(48, 424, 664, 72), onClick: () => SignIn(signIn), icon: "gold/profile")
                .Into(out panel.googleLogin),
            Button("SignOut", "Sign out", At(48, 424, 664, 72), onClick: PlayClick + (Action)signIn.OnSignOut,
                icon: "gold/sign-out").Into(out panel.googleLogout),
            Button("login", "Login", At(48, 512, 324, 72), icon: "gold/sign-in"),
            Button("Update", "Update", At(388, 512, 324, 72), onClick: panel.oNUpdateBtnClick, icon: "gold/repeat"),
            Button("rules", "Rules", At(48, 600, 324, 72), icon: "gold/rules"),
            Button("feedback", "Feedback", At(388, 600, 324, 72), icon: "gold/feedback"),
            Label("Version", "", Across(713), Number(22), Palette.Dim, Anchor.Center).Into(out panel.VersionNo),
        ]).WireButtons(panel.OnUIButtonClick);
        // The popup is added after WireButtons has run, and its buttons bring their own actions.
        // Its close action reads Loginpop when clicked, which is why it may be written before the
        // field is set.
        root.AddChild(panel.LoginPopup()).Into(out panel.Loginpop);

        // A sign-in goes on in the browser when the panel is closed, so its component must not lie on the panel.
        return Group("SettingsHolder", Fill, [root]).With(signIn);
    }

    /// <summary>
    /// OnSignIn is called in either case; the toast is added when the client id is still the
    /// placeholder.
    /// </summary>
    private static void SignIn(GoogleSignin signIn)
    {
        PlayClick();
        signIn.OnSignIn();
        if (AppSettings.Current.SignInClientId == AppSettings.k_PlaceholderClientId)
            Home.Toast("Sign-in is not available");
    }

    /// <summary>
    /// The name is what OnUIButtonClick receives, and the icon is the stem of the picture's file
    /// name, to which "-on" or "-off" is added.
    /// </summary>
    private SceneObject SwitchRow(string name, string text, string icon, float top, out SettingSwitch widgets)
    {
        // The toggle's new value is ignored: the handler flips the setting in LocalPlayer, and
        // Show then sets the toggle from it. The stored setting decides, not the widget.
        var row = Box(text, At(48, top, 664, 80), Surfaces.Row,
        [
            Icon($"gold/{icon}-on", At(24, 20, 40, 40)).Into(out UiImage picture),
            Label("Name", text, At(88, 0, 400, 80), Strong()),
            Toggle(name, At(548, 17, 92, 46), onChange: _ => OnUIButtonClick(name)).Into(out UiToggle toggle),
        ]);
        widgets = new(toggle, picture, icon);
        return row;
    }

    /// <summary>
    /// Starts hidden. LogInOrOut opens it, and Display hides it again when the settings are opened.
    /// </summary>
    private SceneObject LoginPopup() =>
        Dimmer("LoginPopup",
        [
            Panel("Panel", Centered(720, 380),
            [
                Heading("Login"),
                CloseButton("Close", PlayClick + (Action)(() => Loginpop.Active = false)),
                Label("Text", "Friends, gifts and their leaderboard need a login.", Across(150, margin: 48), Plain(24),
                    align: Anchor.Center),
                Button("Facebook", "Login with Facebook", At(160, 244, 400, 76), ButtonLooks.Primary, onFaceBookButtonClick),
            ]),
        ]).Hidden();

    private sealed record SettingSwitch(UiToggle Toggle, UiImage Picture, string Icon)
    {
        /// <summary>
        /// With the icon "sound" and isOn false this loads pictures/icons/gold/sound-off and turns
        /// the toggle off.
        /// </summary>
        public void Show(bool isOn) =>
            (Toggle.IsOn, Picture.Texture) = (isOn, Texture.Load($"pictures/icons/gold/{Icon}-{(isOn ? "on" : "off")}"));
    }
}
