/*
 * Copies the local counters of LocalPlayer into text labels and holds no numbers of its own. The
 * labels are filled on creation, on each opening and after a reset, so a counter that changes in
 * between shows only at the next of these. The labels must be assigned before OnCreated runs,
 * because it already writes to them.
 */
using Vantrel.App;

namespace Vantrel.Table;

/// <summary>The table's counters since the player last set them back.</summary>
public sealed class GameStatsPanel : Component
{
    internal UiText HandsPlayed = null!, Playerwins = null!, Playerpush = null!, Playerfold = null!, Playerlose = null!;
    internal UiText QueensUpPlayed = null!, QueensUpWon = null!;
    internal SceneObject StatsPanel = null!;

    public void DisplayStatistics()
    {
        HandsPlayed.Text = $"{LocalPlayer.GamePlayedOfflineLocal}";
        Playerwins.Text = $"{LocalPlayer.WinsCountLocal}";
        Playerpush.Text = $"{LocalPlayer.PushCountLocal}";
        Playerfold.Text = $"{LocalPlayer.FoldLocalCount}";
        Playerlose.Text = $"{LocalPlayer.LoseCountLocal}";
        QueensUpPlayed.Text = $"{LocalPlayer.BonusPlayLocalCount}";
        QueensUpWon.Text = $"{LocalPlayer.BonusFoldLocalCount}";
    }

    public void Display()
    {
        GeneralFX.instance.PlayClip("buttonclick");
        StatsPanel.Active = true;
        DisplayStatistics();
    }

    public void Hide()
    {
        GeneralFX.instance.PlayClip("buttonclick");
        StatsPanel.Active = false;
    }

    /// <summary>
    /// Erases nothing itself: the counters change only if the dialog calls Reset, and its other
    /// callback does nothing.
    /// </summary>
    public void ResetStatistics()
    {
        GeneralFX.instance.PlayClip("buttonclick");
        GeneralFX.instance.ShowDialog("Are you sure you want to RESET STATS?", useEmptyDialog: true, Reset, () => { });
    }

    protected override void OnCreated() => DisplayStatistics();

    /// <summary>
    /// Saves at once, so that the old counts do not return with the next start, then refills the
    /// labels from the cleared counters.
    /// </summary>
    private void Reset()
    {
        LocalPlayer.ResetLocalStatistics();
        LocalPlayer.SaveLocalPlayer();
        DisplayStatistics();
    }
}
