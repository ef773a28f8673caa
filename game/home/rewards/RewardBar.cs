/*
 * Draws one reward task and passes its clicks to the rewards panel. Build makes the row for a
 * fixed key, and SetRewardTask can then be called on it again and again as the task's state,
 * target and prize change. The row decides nothing about payment: the panel checks the state
 * itself and answers a click on an open or claimed row with a toast.
 */
using Vantrel.App;
using static Vantrel.App.RewardStatus;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>One reward task in its list: gold when it can be collected, green when it has been.</summary>
public sealed class RewardBar : Component
{
    private UiText TaskNameText = null!;
    private UiText RewardAmountText = null!;
    private UiText progressFilltext = null!;
    private UiBar Progressfill = null!;
    private UiButton collectbtn = null!;
    private SceneObject m_Tick = null!;

    /// <summary>
    /// Set by SetRewardTask and read at the moment of the click, so a reused row hands over the
    /// prize it shows now.
    /// </summary>
    private long m_Prize;

    public static SceneObject Build(int key)
    {
        var bar = new RewardBar();
        void Collect() => HomeSceneUIHandler.Instance.RewardsPanel.onRewardsCollectClick(key, bar.m_Prize);

        return Box($"Reward{key}", Centered(1220, 90), Surfaces.Row,
        [
            Label("Task", "", At(28, 8, 336, 74), Strong(), fit: TextFit.Wrap).Into(out bar.TaskNameText),
            Bar("Bar", At(380, 37, 300, 16), greenWhenFull: true).Into(out bar.Progressfill),
            Label("Progress", "", At(700, 0, 140, 90), Number(24)).Into(out bar.progressFilltext),
            Label("Prize", "", At(840, 0, 120, 90), Number(30), align: Anchor.Right).Into(out bar.RewardAmountText),
            Button("Collect", "Collect", At(990, 14, 206, 62), onClick: Collect).Into(out bar.collectbtn),
            Clickable("Collect", At(990, 14, 206, 62), [Icon("white/check", Centered(40, 40), Palette.GoodText)],
                onClick: Collect).Into(out bar.m_Tick),
        ]).With(bar);
    }

    public void SetRewardTask(string TaskName, long RewardAmount, RewardProgress progress, Status barStatus)
    {
        // Neither flag set means the task is complete and waits to be collected, which gives the
        // ready look below.
        var (isOpen, isClaimed) = (barStatus == Status.NotComplete, barStatus == Status.Collected);
        m_Prize = RewardAmount;
        Require<UiBox>().Look = isOpen ? Surfaces.Row : isClaimed ? Surfaces.ClaimedRow : Surfaces.ReadyRow;
        TaskNameText.Text = TaskName;
        Progressfill.Amount = progress.Fill;
        (progressFilltext.Text, progressFilltext.Color) = (progress.Text, isOpen ? Palette.Muted : Palette.GoodText);
        (RewardAmountText.Text, RewardAmountText.Style, RewardAmountText.Color) =
            isClaimed ? ("Claimed", Caps(26), Palette.GoodText) : ($"${RewardAmount}", Number(30), Palette.Gold);
        collectbtn.Look = isOpen ? HomeWidgets.NotYet : ButtonLooks.Primary;
        (collectbtn.Object.Active, m_Tick.Active) = (!isClaimed, isClaimed);
    }
}
