using Vantrel.App;

namespace Vantrel.Mission;

/// <summary>Tells the mission how many soldiers its group has when the group goes live.</summary>
public sealed class EnemyCount : Component
{
    internal int enemyCount;

    protected override void OnFirstFrame()
    {
        GameVar.getEnemyCount = enemyCount;
        GameSceneController.instance?.enemyLeftText.Text = $"{enemyCount}";
    }
}
