using Vantrel.Mission;

namespace Vantrel.Survival;

// From the records to the scene. Names that the database does not know are skipped.
public sealed partial class SaveData
{
    /// <summary>Reads the files, since damaged ones will not load.</summary>
    public static bool CanLoad() => SaveSet.Save(Scenes.Current.Name).Read() is [_, ..];

    /// <summary>Puts the level's five files into the scene as it is. If they are refused, nothing changes.</summary>
    public void Load()
    {
        Log.Info("Load started");
        var records = m_Checked ?? ReadSave();
        m_Checked = null;
        if (records is not [PlayerStatsData player, CharactersData characters,
            InventoryData carried, LevelData loose, LootBoxData loot])
            return;

        KitPlayer.Interrupt();
        LoadPlayer(player);
        LoadCharacters(characters);
        LoadLooseItems(loose);
        LoadInventory(carried); // after the loose items, because it may drop some
        LoadBoxesByName(loot);
        FadeMessage.Show("Game loaded");
    }

    private static SaveRecord[]? ReadSave()
    {
        var records = SaveSet.Save(Scenes.Current.Name).Read();
        if (records is [_, ..])
            return records;

        if (records != null)
            Log.Info("No save data found data found");
        FadeMessage.Show(records == null ? "The saved game is damaged" : "This level has no saved game");
        return null;
    }

    private static void LoadPlayer(PlayerStatsData saved)
    {
        var player = KitPlayer.Find()!;
        var (stats, controller) = (player.Require<PlayerStats>(), player.Require<FPSController>());
        (stats.health, stats.useConsumeSystem) = (saved.health, saved.useConsumeSystem);
        (stats.hydration, stats.hydrationSubstractionRate) = (saved.hydratation, saved.hydratationSubstractionRate);
        (stats.thirstDamage, stats.hydrationTimer) = (saved.thirstDamage, saved.hydratationTimer);
        (stats.satiety, stats.satietySubstractionRate) = (saved.satiety, saved.satietySubstractionRate);
        (stats.hungerDamage, stats.satietyTimer) = (saved.hungerDamage, saved.satietyTimer);

        controller.Teleport(saved.playerPosition, saved.playerRotation);
        controller.targetDirection = saved.targetDirection;
        (controller._mouseAbsolute, controller._smoothMouse) = (saved.mouseAbsolute, saved.smoothMouse);
        player.RequireChild("Camera Holder").Transform.Rotation = saved.camRotation;
        Scenes.FindFirst<ActionWait>()?.actionTimer = -1f;
    }

    // At once, or the old soldiers' boxes would take the loot of the new ones. These come unhurt.
    private void LoadCharacters(CharactersData saved)
    {
        Scenes.FindAll<NPC>([]).ForEach(soldier => soldier.Object.DestroyNow());
        Scenes.FindAll<ZombieNPC>([]).ForEach(zombie => zombie.Object.DestroyNow());

        for (var i = 0; i < saved.npcName.Length; i++)
        {
            var soldier = assetsDatabase.FindNPC(saved.npcName[i])?.Spawn(saved.npcPos[i] + Vector3.Up, saved.npcRot[i]);
            soldier?.Require<NPC>().lookPosition = saved.npcLookAtTarget[i];
        }
        for (var i = 0; i < saved.zombiePos.Length; i++)
        {
            var zombie = assetsDatabase.ReturnZombie()?.Spawn(saved.zombiePos[i], saved.zombieRot[i]);
            zombie?.Require<ZombieNPC>().isWorried = saved.zombieIsWorried[i];
        }
    }

    private void LoadLooseItems(LevelData saved)
    {
        LooseItems().ForEach(item => item.Object.DestroyNow());
        for (var i = 0; i < saved.itemName.Length; i++)
            NewItem(saved.itemName[i], saved.itemStackSize[i])?.PutDown(saved.itemPos[i], saved.itemRot[i]);
    }

    private void LoadInventory(InventoryData saved)
    {
        var inventory = Scenes.FindFirst<CvInventory>()!;
        weaponManager.EmptyHands();
        inventory.Empty();
        var autoEquips = inventory.autoEquipItems;
        inventory.autoEquipItems = false;

        // Those without a place wait, so as not to take that of a later one.
        List<Item> homeless = [];
        for (var i = 0; i < saved.itemNames.Length; i++)
        {
            var (x, y) = ((int)saved.itemGridPos[i].x, (int)saved.itemGridPos[i].y);
            if (NewItem(saved.itemNames[i], saved.stackSize[i]) is { } item
                && (x >= CvInventory.LootOrigin || !inventory.AddItem(item, x, y)))
                homeless.Add(item);
        }
        foreach (var item in homeless.Where(item => !inventory.AddItem(item)))
            inventory.PutIntoWorld(item);

        inventory.autoEquipItems = autoEquips;
        inventory.equipmentPanels.ForEach(panel => panel.lastItem = panel.equipedItem); // the save says what is in hand
        weaponManager.ActivateByIndexOnLoad(saved.activeWeaponIndex);
    }

    // Of several boxes with one name, the first takes the first such entry, and so on.
    private void LoadBoxesByName(LootBoxData saved)
    {
        var waiting = Boxes();
        waiting.ForEach(box => box.Empty());
        foreach (var (entry, name) in saved.Names.Index())
        {
            if (waiting.Find(box => box.Object.Name == name) is not { } box)
                continue;

            waiting.Remove(box);
            Fill(box, saved.ContentsOf(entry));
        }
    }

    private void Fill(LootBox box, IEnumerable<(string Title, int? StackSize)> contents)
    {
        foreach (var (title, stackSize) in contents)
        {
            if (NewItem(title, stackSize) is { } item)
                box.Stow(item);
        }
    }

    private Item? NewItem(string title, int? stackSize)
    {
        var item = assetsDatabase.FindItem(title)?.Clone();
        item?.stackSize = Maths.Clamp(stackSize ?? item.stackSize, 1, item.maxStackSize);
        return item;
    }
}
