/*
 * Decides what the home screen offers as time passes and draws it on the tiles. OnFrame reaches
 * ShowFreeChips, which compares the clock with times kept in LocalPlayer, so a tile needs no timer
 * of its own. Counts that change through play, such as tasks and gifts, are redrawn by
 * ShowWhatWaits, which updateUI and the gift poll call. AskForRating keeps its next level in
 * Preferences, so its answer carries over to later runs.
 */
using Vantrel.App;

namespace Vantrel.Home;

// What comes due with time: the free chips, the question for a rating, the ping and the poll for gifts.
public sealed partial class HomeSceneUIHandler
{
    private const string k_RatingLevelKey = "Ratinglvl";
    private const int k_FirstRatingLevel = 10;
    private const int k_LevelsBetweenRatings = 5;

    internal float bounsHoursOffset = 2f;

    internal PrizeTile m_BonusTile = null!;
    internal PrizeTile MystryGiftButton = null!;
    internal PrizeTile spinbutton = null!;
    internal PrizeTile m_RestingWheel = null!;
    internal PrizeTile m_TasksTile = null!;
    internal PrizeTile m_RewardsTile = null!;
    internal UiText m_TablesUnlocked = null!;
    internal SceneObject m_GiftBadge = null!;

    private long? m_BonusSecondsShown;

    /// <summary>
    /// With the last bonus at 10:00 and an offset of 2 hours, this gives 30 minutes at 11:30. It
    /// turns negative after 12:00, and negative is what counts as ready.
    /// </summary>
    private TimeSpan TimeUntilBonus => LocalPlayer.lastBounsTime - Clock.Now + TimeSpan.FromHours(bounsHoursOffset);

    public void UpdateBounsTime()
    {
        var left = TimeUntilBonus;
        // The cast cuts toward zero, so 0.4 seconds past due would give 0, the same as the last
        // moment of the wait. The separate -1 makes the change to Ready visible to the comparison
        // below, which redraws at most once for each new second.
        var seconds = left < TimeSpan.Zero ? -1 : (long)left.TotalSeconds;
        if (seconds != m_BonusSecondsShown)
        {
            m_BonusSecondsShown = seconds;
            SetBonusSprite(left);
        }
    }

    /// <summary>True once at level 10 and then once at every fifth level.</summary>
    public static bool AskForRating()
    {
        var level = LocalPlayer.level;
        var due = Preferences.GetText(k_RatingLevelKey).AsLong() ?? k_FirstRatingLevel;
        // Covers a due level that was skipped. With 15 stored, a jump from 14 to 17 does not ask,
        // because 17 % 5 is 2; the question then comes at 20.
        var hasJumpedPast = level > Math.Max(due, k_FirstRatingLevel) && level % k_LevelsBetweenRatings == 0;
        if (LocalPlayer.WillNotRateApp || (level != due && !hasJumpedPast))
            return false;

        // Stored before true is returned, because updateUI asks here on each refresh and would
        // raise the question again at the same level. At level 10 this stores 15.
        Preferences.SetText(k_RatingLevelKey, (level + k_LevelsBetweenRatings).ToText());
        Preferences.Flush();
        Log.Info($"ratelvle{level + k_LevelsBetweenRatings}");
        return true;
    }

    /// <summary>Draws the wait for the next gift. Call it once for each gift that is collected.</summary>
    public void CheckAndSetMysteryGift()
    {
        // In hours, since ShowMysteryGift compares it with TotalHours.
        LocalPlayer.MystryWait = Chance.Range(4f, 13f);
        ShowMysteryGift();
    }

    public void CheckSpinWheelTimeAndSet()
    {
        spinbutton.Object.Active = (Clock.Now - LocalPlayer.SpinWheelTime).TotalDays > 1;
        m_RestingWheel.Object.Active = !spinbutton.Object.Active; // or the row would have a hole
        m_RestingWheel.Show(isDue: false, "Once a day");
        m_RestingWheel.Require<UiButton>().Interactable = false;
    }

    public void checkinternet() => StartRoutine(CheckInternetConnectivity());

    public static IEnumerator<Wait> CheckInternetConnectivity() => CoreWebAPI.instance.CheckNetwork();

    public IEnumerator<Wait> checkedAndsetGiftBling()
    {
        // Ends at the first check that finds the player logged out. The wait starts after the
        // reply, so a slow request delays the next one.
        while (LocalPlayer.isLoggedIn)
        {
            yield return Wait.For(CoreWebAPI.instance.GetReceivedGifts(LocalPlayer.facebookID));
            ShowWhatWaits();
            yield return Wait.Seconds(HomeSceneGift.k_PollTime);
        }
    }

    private void SetBonusSprite(TimeSpan left) =>
        m_BonusTile.Show(isDue: left < TimeSpan.Zero, left < TimeSpan.Zero ? "Ready" : $@"{left:hh\:mm\:ss}");

    // The tiles come due by themselves while the screen stays open.
    private void ShowFreeChips()
    {
        UpdateBounsTime();
        CheckSpinWheelTimeAndSet();
        ShowMysteryGift();
    }

    private void ShowMysteryGift()
    {
        var isFirst = GameRewards.RewardsTaskVariable.mysterycount == 0;
        // A player who has had no mystery gift gets the first without a wait. While its animation
        // is open the tile stays shut, so the gift cannot be opened twice.
        var isDue = (isFirst || (Clock.Now - LocalPlayer.MystryTime).TotalHours > LocalPlayer.MystryWait)
            && !MysterAnimationPanel.isActive;
        MystryGiftButton.Show(isDue, isDue ? "Ready" : "Later");
        MystryGiftButton.Require<UiButton>().Interactable = isDue;
    }

    private void ShowWhatWaits()
    {
        var tasks = DailyTask1.TodaysTasksDict.Values.Count(task => task.CanBeClaimed);
        m_TasksTile.Show(tasks > 0, tasks > 0 ? $"{tasks} to claim" : "Nothing to claim");

        var rewards = GameRewards.instance.CountCollectable();
        m_RewardsTile.Show(rewards > 0, rewards > 0 ? $"{rewards} to collect" : "Nothing to collect");

        var tables = GameVar.TablesUnlockedAt(LocalPlayer.level);
        m_TablesUnlocked.Text = $"{tables} of {GameVar.TableLockArray.Length} tables unlocked";
        m_GiftBadge.Active = LocalPlayer.isLoggedIn && GameVar.GiftRecievedNo > 0;
        m_GiftBadge.RequireInChildren<UiText>().Text = $"{GameVar.GiftRecievedNo}";
    }
}
