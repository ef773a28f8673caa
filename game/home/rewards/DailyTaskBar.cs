/*
 * Builds one row for a daily task and pays its prize when claimed. Build creates the widgets once
 * with empty texts, and SetDailyTaskBar then fills them from a task; it must run before a click,
 * because ClaimRewardBtn reads the task kept there. A claim changes that shared task object and
 * the global count, saves, pays, and then has the panel display itself again, which replaces this
 * row with a new one.
 */
using Vantrel.App;
using static Vantrel.App.DailyTaskInfo;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>One task of the day in its list, with the button that claims its prize.</summary>
public sealed class DailyTaskBar : Component
{
    /// <summary>
    /// Indexed by the kind given to Build, so a kind outside 0 to 4 throws.
    /// </summary>
    private static readonly string[] s_PicturesByKind = ["profile", "mystery-gift", "leaderboard", "chips", "card-table"];

    private UiText TaskNameText = null!;
    private UiText RewardAmountText = null!;
    private UiText ProgressBarPercentText = null!;
    private UiBar ProgressBar = null!;
    private UiButton ClamButtonImage = null!;
    private SceneObject m_Offer = null!;
    private SceneObject CompleteBox = null!;

    private DailyTaskInfo TaskInfo = null!;

    public static SceneObject Build(int kind)
    {
        var bar = new DailyTaskBar();
        // The claim button and the "Claimed" mark lie on the same spot, and SetDailyTaskBar shows
        // one of them at a time. Neither is given a listener here, so WireButtons, which also
        // finds inactive buttons, sends both to ClaimRewardBtn.
        return Box($"Task{kind}", Centered(1104, 130), Surfaces.Row,
        [
            Picture("Picture", $"pictures/menu/{s_PicturesByKind[kind]}", At(24, 25, 80, 80)),
            Label("Task", "", At(128, 26, 580), Strong()).Into(out bar.TaskNameText),
            Bar("Bar", At(128, 80, 470, 16), greenWhenFull: true).Into(out bar.ProgressBar),
            Label("Percent", "", At(612, 74, 80), Number(24)).Into(out bar.ProgressBarPercentText),
            Group("Offer", Fill,
            [
                Picture("Coin", "chips/coin-01", At(722, 45, 40, 40)),
                Label("Prize", "", At(772, 0, 110, 130), Number(36), Palette.Gold).Into(out bar.RewardAmountText),
                Button("Claim", "Claim", At(890, 31, 190, 68)).Into(out bar.ClamButtonImage),
            ]).Into(out bar.m_Offer),
            Clickable("Claim", At(890, 31, 190, 68),
            [
                Icon("white/check", At(12, 12, 44, 44), Palette.GoodText),
                Label("Text", "Claimed", At(66, 0, 124, 68), Caps(26), Palette.GoodText),
            ]).Into(out bar.CompleteBox),
        ]).With(bar).WireButtons(_ => bar.ClaimRewardBtn());
    }

    public void SetDailyTaskBar(DailyTaskInfo task)
    {
        var (isOpen, isClaimed) = (task.State == TaskSate.InComplete, task.State == TaskSate.Collected);
        TaskInfo = task;
        Require<UiBox>().Look = isOpen ? Surfaces.Row : isClaimed ? Surfaces.ClaimedRow : Surfaces.ReadyRow;
        TaskNameText.Text = task.TaskName;
        RewardAmountText.Text = $"{task.RewadAmt}";
        // Percent counts to 100 and the bar takes a share: 45 becomes 0.45.
        ProgressBar.Amount = task.Percent / 100f;
        (ProgressBarPercentText.Text, ProgressBarPercentText.Color) =
            ($"{task.Percent}%", isOpen ? Palette.Muted : Palette.GoodText);
        ClamButtonImage.Look = isOpen ? HomeWidgets.NotYet : ButtonLooks.Primary;
        (m_Offer.Active, CompleteBox.Active) = (!isClaimed, isClaimed);
    }

    public void ClaimRewardBtn()
    {
        var home = HomeSceneUIHandler.Instance;
        home.PlaySound();
        if (TaskInfo.State != TaskSate.Complete)
        {
            var isClaimed = TaskInfo.State == TaskSate.Collected;
            home.Toast(isClaimed ? HomeSceneRewards.k_AlreadyCollected : HomeSceneRewards.k_NotComplete);
            return;
        }

        // Marked before the payment, so a second click finds the task collected and gets only a
        // toast.
        TaskInfo.State = TaskSate.Collected;
        // The count is kept as text. Text that gives no number counts as 0, so the first claim
        // writes "1", and "4" becomes "5".
        GameVar.taskcompleteNo = ((GameVar.taskcompleteNo.AsInt() ?? 0) + 1).ToText();
        DailyTask1.saveDailyTask();
        home.Pay(TaskInfo.RewadAmt);
        home.Toast($"You have recieved ${TaskInfo.RewadAmt} chips");
        Log.Info("daily task reward claimed");
        home.DailyTaskPanel.Display();
    }
}
