/*
 * Shows the day's tasks in a sheet whose rows are thrown away and built anew at each display.
 * Display lets DailyTask1 check the tasks first, so that ShowDailyTask draws their state after
 * that check.
 */
using Vantrel.App;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>The list of the day's tasks.</summary>
public sealed class HomeSceneDailyTask1 : HomePanel
{
    private const string k_DrawerSound = "1. Button Click";

    private SceneObject DailytaskBarContainer = null!;

    public static SceneObject Build()
    {
        var panel = new HomeSceneDailyTask1();
        return HomeWidgets.Sheet(panel, "TasksPanel", "Daily Tasks", At(360, 160, 1200, 760), panel.Hide,
            [Column("List", At(48, 136, 1104, 568), [], gap: 16, Anchor.Top).Into(out panel.DailytaskBarContainer)]);
    }

    public override void Display()
    {
        Log.Info("Display");
        FX.PlayClip(k_DrawerSound);
        base.Display();
        DailyTask1.instance.checkDailyTask();
        ShowDailyTask();
    }

    public override void Hide()
    {
        FX.PlayClip(k_DrawerSound);
        Home.updateUI();
        base.Hide();
    }

    /// <summary>
    /// Clearing comes first, or each call would add a second set of rows. KEYNo also picks the
    /// row's picture, so it must be 0 to 4.
    /// </summary>
    public void ShowDailyTask()
    {
        Clear(DailytaskBarContainer);
        foreach (var task in DailyTask1.TodaysTasksDict.Values)
            DailytaskBarContainer.AddChild(DailyTaskBar.Build(task.KEYNo)).Require<DailyTaskBar>().SetDailyTaskBar(task);
    }
}
