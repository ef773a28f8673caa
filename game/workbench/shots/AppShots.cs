/*
 * Photographs the boot scene, then dialogs, popups and ads over the home scene. Except for the
 * boot picture, the shots go through Showing, which boots a rich profile, loads the home scene and
 * calls the method that brings the popup up. The popups are called for directly on GeneralFX or
 * CoreAdmob, so no button has to lead to them.
 */
using Vantrel.App;

namespace Vantrel.Workbench;

/// <summary>The pictures of the first scene, the popups and the ads.</summary>
internal static class AppShots
{
    public static readonly Shot[] All =
    [
        new("app-boot", SceneNames.k_Boot, d => d.Run(0.6f)),
        Showing("dialog", fx => fx.ShowDialog("Are you sure you want to exit?", false, null, () => { })),
        Showing("dialog-ok", fx => fx.ShowDialog("Congratulations!\nNew Level unlocked.\n +5000 Bonus Chips", false, null)),
        Showing("dialog-plain", fx => fx.ShowDialog("Are you sure you want to RESET STATS?", true, null, () => { })),
        Showing("dialog-login", fx => fx.ShowFacebookDialog(
            "To use this feature you need to login with Facebook, would you like to login now?", null, () => { })),
        Showing("toast", fx => fx.ShowToast("You are not connected to Internet", 2f)),
        Showing("popup-offline", fx => fx.ShowNoInternetPopUp(fx.ActiveCanvasTransform().Object)),
        Showing("popup-table", fx => fx.ShowLvlUnlockpop(fx.ActiveCanvasTransform().Object)),
        Showing("popup-reward", fx => fx.ShowRewarCompletePop(fx.ActiveCanvasTransform().Object, "First Flush")),
        Showing("popup-level", fx => fx.ShowLvlUpPop(fx.ActiveCanvasTransform().Object, "5000")),
        Showing("rating", fx => fx.ShowRatingPopUp(fx.ActiveCanvasTransform().Object), then: d => d.Press("Star3")),
        Showing("ad-interstitial", _ => CoreAdmob.instance.ShowInterstitialAds()),
        Showing("ad-watched", _ => CoreAdmob.instance.ShowRewardedVideo(), then: d => d.Run(10f)),
    ];

    /// <summary>
    /// Before runs ahead of the load, though it is written beside the script. The popup gets 0.6
    /// seconds to come up before the optional last step, so a press finds its button; "ad-watched"
    /// is thus drawn after about 10.6 seconds.
    /// </summary>
    private static Shot Showing(string name, Action<GeneralFX> show, Action<Driver>? then = null) =>
        new($"app-{name}", SceneNames.k_Home, Before: d => d.Boot(SampleProfiles.Rich), Script: d =>
        {
            d.RunFrames(2);
            show(GeneralFX.instance);
            d.Run(0.6f);
            then?.Invoke(d);
        });
}
