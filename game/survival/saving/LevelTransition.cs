namespace Vantrel.Survival;

/// <summary>A trigger that takes the player to another level, and keeps what lies about in this one for his return.</summary>
[RunOrder(int.MaxValue)] // all that he takes or drops in the frame has happened
public sealed class LevelTransition : Component
{
    /// <summary>The other level's place in the list of scenes.</summary>
    public int sceneId;

    private bool m_WasEntered;

    protected override void OnTriggerEntered(Collider other) => m_WasEntered |= other.IsPlayer();

    protected override void OnLate(float dt)
    {
        if (!m_WasEntered || SaveData.loadDataTrigger || PlayerStats.isPlayerDead)
            return;

        m_WasEntered = false;
        SaveData.saveInstance?.SaveLevelPeristence();
        KitPlayer.GoTo(sceneId);
    }
}
