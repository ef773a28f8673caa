using Vantrel.App;
using Vantrel.Shooter;

namespace Vantrel.Mission;

// Which soldiers are live, and which stairs are open.
public sealed partial class GameSceneController
{
    private const string k_Instruction = "Kill all enemies on 4 floors.You can proceed to above floor after killing all enemies";
    private const float k_AboveStairs = FloorPlan.StoreyHeight - 0.5f;

    /// <summary>The number of the group that was drawn for the current floor.</summary>
    public static int no;

    internal FloorEnemys[] enemySoldiers = [];

    /// <summary>The shutter at the foot of each stairway, from the bottom up.</summary>
    internal SceneObject[] ladderHider = [];

    internal SceneObject checkpointPanel = null!;
    internal UiText floorText = null!;
    internal UiText missionText = null!;
    internal UiText enemyLeftText = null!;

    private int m_OpenStairs = -1;

    /// <summary>Makes one group of the current floor live, and takes away the soldiers and bodies of all other floors.</summary>
    public void EnableEnemy()
    {
        for (var floor = 0; floor < enemySoldiers.Length; floor++)
        {
            var groups = enemySoldiers[floor].enemys;
            if (floor != GameVar.floorNo)
            {
                Array.ForEach(groups, group => group.Active = false);
                continue;
            }

            if (!GameVar.didDied || no >= groups.Length)
                no = Chance.Range(0, groups.Length);
            groups.ElementAtOrDefault(no)?.Active = true;
            UpdateMissionInfo(floor);
        }
    }

    public void UpdateMissionInfo(int floorNo)
    {
        if (floorNo is >= 0 and <= 3)
            missionText.Text = k_Instruction;
    }

    /// <summary>Shows the floor's name for <paramref name="t"/> seconds, then opens the way up.</summary>
    public IEnumerator<Wait> setFloorCleared(float t, string msg)
    {
        floorText.Text = msg;
        checkpointPanel.Active = true;
        yield return Wait.Seconds(t);
        checkpointPanel.Active = false;
        GeneralFX.instance.ShowToast("Find a stairs to go up", t - 0.2f, tostHolder);
        UpdateLadderStatus();
    }

    public void UpdateLadderStatus()
    {
        m_OpenStairs = GameVar.ladderCount;
        for (var i = Math.Max(m_OpenStairs, 0); i < ladderHider.Length; i++)
            ladderHider[i].Active = i != m_OpenStairs;
        if (ladderHider.ElementAtOrDefault(m_OpenStairs) is { } opened)
            Audio.PlayAt(MissionSounds.Clip("sliding-door"), opened.Transform.Position);
        CloseStairsBelowPlayer();
        EnableEnemy();
    }

    // Only once he is above them: a last kill from their foot would lock him out for good.
    private void CloseStairsBelowPlayer()
    {
        if (FpsSoloCharacter.localPlayerCharacter is not { } player)
            return;
        for (var i = 0; i < Math.Min(m_OpenStairs, ladderHider.Length); i++)
            ladderHider[i].Active |= player.Transform.Position.Y > ladderHider[i].Transform.Position.Y + k_AboveStairs;
    }
}

/// <summary>The alternative groups of soldiers of one floor.</summary>
public sealed record FloorEnemys(SceneObject[] enemys);
