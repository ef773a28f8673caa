/*
 * Lists the reward tasks and pays those that are complete. The texts come from
 * GameRewards.SetRewards and are kept here, while states, prizes and progress are read from
 * GameRewards at each refresh. A click in a RewardBar comes back to onRewardsCollectClick, which
 * marks the task, fetches the texts again, pays and refreshes the rows.
 */
using Vantrel.App;
using static Vantrel.App.RewardStatus;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

/// <summary>The list of the twelve reward tasks, which pays those that are complete.</summary>
public sealed class HomeSceneRewards : HomePanel
{
    internal const string k_AlreadyCollected = "You have already Completed this task";
    internal const string k_NotComplete = "This task is not yet complete";

    private SceneObject rewardContainer = null!;
    /// <summary>
    /// Null until the first Display, which loads it; after that a collected reward replaces it.
    /// GenerateRewardBar needs it set.
    /// </summary>
    private Dictionary<int, string>? TaskToset;

    public static SceneObject Build()
    {
        var panel = new HomeSceneRewards();
        var list = ScrollList("List", At(36, 124, 1220, 696), gap: 10);
        panel.rewardContainer = list.RequireInChildren<UiScroll>().Content.Object;
        return HomeWidgets.Sheet(panel, "RewardsPanel", "Rewards", At(300, 140, 1320, 860), panel.Hide, [list]);
    }

    public override void Display()
    {
        base.Display();
        if (TaskToset == null)
            InitilizerewardData();
        showReward();
        Home.updateUI();
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
        Home.updateUI();
    }

    /// <summary>Moves collected tasks on to their next targets.</summary>
    public void InitilizerewardData()
    {
        TaskToset = GameRewards.instance.SetRewards();
        Log.Info($"reward task count{TaskToset.Count}");
    }

    /// <summary>
    /// The states are checked before the rows are drawn, because each row takes its look from them.
    /// </summary>
    public void showReward()
    {
        GameRewards.instance.CheckforRewardStatus();
        GenerateRewardBar();
    }

    public void onRewardsCollectClick(int rewardsIndex, long rewardamount)
    {
        PlayClick();
        // A ref, so that the assignment below changes the stored state and not a local copy.
        ref var state = ref GameRewards.RewardStatusEnum.Of(rewardsIndex);
        Log.Info($"RewardIndex= {rewardsIndex} RewardStatus= {state}");
        if (state != Status.Complete)
        {
            Home.Toast(state == Status.Collected ? k_AlreadyCollected : k_NotComplete);
            return;
        }

        // Must precede InitilizerewardData, which moves on only the tasks already marked as
        // collected. The amount came in as an argument, so the payment is still the prize that was
        // clicked, even if the next target has another.
        state = Status.Collected;
        GameRewards.playerStats.RewardNo++;
        InitilizerewardData();
        Home.Pay(rewardamount);
        Home.Toast($"You have recieved ${rewardamount} chips");
        showReward();
    }

    // The rows stay, so that the list keeps its place and the bars glide to their new targets.
    private void GenerateRewardBar()
    {
        Log.Info($"TaskCount{TaskToset!.Count}");
        foreach (var (key, text) in TaskToset!)
        {
            var rows = rewardContainer.Transform.Children;
            // The key doubles as the row's index, so new keys must arrive in order from 0: with
            // three rows present, key 3 adds the fourth, and key 1 reuses the second.
            var row = key < rows.Count ? rows[key].Object : rewardContainer.AddChild(RewardBar.Build(key));
            row.Require<RewardBar>().SetRewardTask(text, GameRewards.instance.RewardValues[key],
                GameRewards.GetProgressText(key), GameRewards.RewardStatusEnum.Of(key));
        }
    }
}
