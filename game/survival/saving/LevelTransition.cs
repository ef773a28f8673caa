namespace Vantrel.Survival;

/// <summary>A trigger that takes the player to another level, and keeps what lies about in this one for his return.</summary>
public sealed class LevelTransition : Component
{
    /// <summary>The other level's place in the list of scenes.</summary>
    public int sceneId;

    protected override void OnTriggerEntered(Collider other)
    {
        if (!other.IsPlayer())
            return;

        SaveData.saveInstance?.SaveLevelPeristence();
        KitPlayer.GoTo(sceneId);
    }
}
