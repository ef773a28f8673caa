namespace Vantrel.Survival;

// What lies about in a level and in its boxes, from the player's leaving to his return. Its soldiers are all back by then.
public sealed partial class SaveData
{
    public static void ClearScenePersistence()
    {
        foreach (var scene in Scenes.Definitions)
            ClearPersistence(scene.Name);
        Log.Info("Persistence for all levels in build was removed");
    }

    public void SaveLevelPeristence()
    {
        KitPlayer.CloseScreen();
        if (!SaveSet.Persistence(Scenes.Current.Name).Write(LooseItemsRecord(), LootBoxData.Of(Boxes())))
            FadeMessage.Show("The level could not be saved");
    }

    /// <summary>Unlike a load, it matches the boxes by their order. Refused files leave the level as it was built.</summary>
    public void LoadLevelPersistence()
    {
        if (!MayLoadPersistence)
            return;

        Log.Info("Loading persistence data");
        if (SaveSet.Persistence(Scenes.Current.Name).Read() is not [LevelData loose, LootBoxData loot])
            return;

        LoadLooseItems(loose);
        foreach (var (entry, box) in Boxes().Index())
        {
            box.Empty();
            if (entry >= loot.itemNames.Length)
                continue;

            var contents = loot.ContentsOf(entry);
            Log.Info($"{contents.Length}");
            Fill(box, contents.Select(thing => (thing.Title, thing.StackSize >= 0 ? thing.StackSize : null)));
        }
    }

    private static void ClearPersistence(string scene)
    {
        if (!SaveSet.Persistence(scene).Delete())
            Log.Info($"Attemp to clear persistence for scene {scene} is failed. Probably, scene persistent data not exist");
    }
}
