namespace Vantrel.Survival;

/// <summary>Where the player enters a level. It also makes the level what it was when he left it.</summary>
public sealed class LevelPoint : Component
{
    public Transform? myTransform;
    public bool loadPersistentItemsOnSceneStart;
    public bool movePlayerHereOnSceneEnter = true;

    protected override void OnFirstFrame()
    {
        myTransform = Transform;
        if (movePlayerHereOnSceneEnter)
            KitPlayer.Find()?.Require<FPSController>().Teleport(Transform.Position, Transform.Rotation);
        Scenes.FindFirst<CvInventory>()?.levelPoint = myTransform;

        if (!loadPersistentItemsOnSceneStart || !SaveData.MayLoadPersistence)
        {
            Log.Info("Scene persistence wasn't loaded due to condition mismatch");
            return;
        }

        Log.Info("Loading scene persistence");
        SaveData.saveInstance?.LoadLevelPersistence();
    }
}
