namespace Vantrel.App;

// Listeners that a scene may wire to the ad events in order to trace them. None is wired by default.
public sealed partial class CoreAdmob
{
    public static void HandleOnAdLoaded() => Log.Info("HandleAdLoaded event received");

    public static void HandleOnAdOpened() => Log.Info("HandleAdOpened event received");

    public static void HandleRewardBasedVideoLoaded() => Log.Info("HandleRewardBasedVideoLoaded event received");

    public static void HandleRewardBasedVideoOpened() => Log.Info("HandleRewardBasedVideoOpened event received");

    public static void HandleRewardBasedVideoStarted() => Log.Info("HandleRewardBasedVideoStarted event received");

    public static void HandleRewardBasedVideoLeftApplication() =>
        Log.Info("HandleRewardBasedVideoLeftApplication event received");

    public void HandleRewardBasedVideoClosed() => RequestRewardBasedVideo();
}
