using Vantrel.Home;
using Vantrel.Mission;

namespace Vantrel.App;

/// <summary>
/// Keeps one interstitial and one rewarded ad ready, shows them on request and pays for a watched video.
/// An ad that is not ready is never waited for: it is requested, and the caller goes on without one.
/// </summary>
public sealed partial class CoreAdmob : Component
{
    private const int k_RoundsPerVideo = 50;
    private const int k_RoundsKept = 31; // never 0 on the way: an item that runs empty may leave the inventory
    private const float totaltime = 360f;

    public static CoreAdmob instance = null!;

    // Both kinds of ad raise the same events.
    public readonly WiredEvent OnAdLoadedEvent = new();
    public readonly WiredEvent OnAdFailedToLoadEvent = new();
    public readonly WiredEvent OnAdOpeningEvent = new();
    public readonly WiredEvent OnAdFailedToShowEvent = new();
    public readonly WiredEvent OnUserEarnedRewardEvent = new();
    public readonly WiredEvent OnAdClosedEvent = new();

    private HouseAd? rewardedAd;
    private HouseAd? interstitialAd;
    private float timeScale = totaltime;

    /// <summary>The chips that a watched video pays at the player's level.</summary>
    public static long VideoRewardvalue() => LocalPlayer.level switch { < 6 => 1000, <= 10 => 2000, _ => 3000 };

    public void RequestRewardBasedVideo() => rewardedAd = Request(AppSettings.Current.RewardedAdUnit, isRewarded: true);

    public void RequestInterstitial() => interstitialAd = Request(AppSettings.Current.InterstitialAdUnit, isRewarded: false);

    public IEnumerator<Wait> RequestForInterstistialAd(float t)
    {
        yield return Wait.Seconds(t);
        RequestInterstitial();
    }

    public void ShowInterstitialAds() => Show(interstitialAd, RequestInterstitial);

    /// <summary>
    /// What it pays is decided by <see cref="GameVar.rewardNo"/> when it has been watched, never during this call.
    /// </summary>
    public void ShowRewardedVideo() => Show(rewardedAd, RequestRewardBasedVideo);

    public bool checkRewarded() => rewardedAd is { IsLoaded: true };

    /// <summary>One frame of a countdown that shows an interstitial every six minutes.</summary>
    public void AdsAfterSixMinutesInterstitial()
    {
        timeScale -= Clock.FrameTime;
        if (timeScale <= 0f)
        {
            ShowInterstitialAds();
            timeScale = totaltime;
        }
    }

    public void GiveVideoReward()
    {
        switch (GameVar.rewardNo)
        {
            case GameVar.k_RewardAmmo:
                PayAmmunition();
                GameVar.rewardNo = GameVar.k_RewardChips;
                break;
            case GameVar.k_RewardLife:
                GameVar.noOfLives++;
                GameSceneController.instance.OrNone()?.Continue();
                GameVar.rewardNo = GameVar.k_RewardChips;
                break;
            default:
                PayChips();
                break;
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        OnUserEarnedRewardEvent.Add(GiveVideoReward);
    }

    protected override void OnFirstFrame()
    {
        RequestRewardBasedVideo();
        RequestInterstitial();
    }

    private static void PayChips()
    {
        var chips = VideoRewardvalue();
        LocalPlayer.balance += chips;
        LocalPlayer.MystryOnSceneload = true;
        LocalPlayer.SaveLocalPlayer();
        CoreWebAPI.instance.StartRoutine(CoreWebAPI.instance.UpdateUserSeesion());
        if (HomeSceneUIHandler.Instance.OrNone() is { } home)
        {
            home.updateUI();
            home.showRewardedPopup(chips.ToText());
        }
    }

    private static void PayAmmunition()
    {
        if (GameVar.spa.OrNone() is not { } pool)
        {
            Log.Warning("The video's ammunition has no pool to go to.");
            return;
        }

        // An empty pool has no item to add to, so the crate is used first. What the crate hands out is then taken back.
        var before = pool.currentAmmo;
        if (GameVar.imp.Exists() && GameVar.cih.OrNone()?.m_Character.OrNone() is { } character)
        {
            GameVar.imp.Interact(character);
            pool.BindTo(character.inventory);
        }
        pool.DecrementAmmo(pool.currentAmmo - k_RoundsKept);
        pool.IncrementAmmo(before + k_RoundsPerVideo - k_RoundsKept);

        if (GameSceneController.instance.OrNone() is { } mission)
        {
            mission.noAmmo.OrNone()?.Active = false;
            mission.recivedPopup.OrNone()?.Active = true;
        }
    }

    private HouseAd Request(string unit, bool isRewarded)
    {
        var ad = new HouseAd(unit, isRewarded);
        StartRoutine(ad.Load(OnAdLoadedEvent.Raise, OnAdFailedToLoadEvent.Raise));
        return ad;
    }

    private void Show(HouseAd? ad, Action requestNext)
    {
        if (HouseAdScreen.IsUp)
        {
            OnAdFailedToShowEvent.Raise();
        }
        else if (ad is not { IsLoaded: true })
        {
            requestNext();
        }
        else
        {
            ad.Show(onClosed: wasEarned =>
            {
                requestNext();
                if (wasEarned)
                    OnUserEarnedRewardEvent.Raise();
                OnAdClosedEvent.Raise();
            });
            OnAdOpeningEvent.Raise();
        }
    }
}
