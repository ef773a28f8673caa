/*
 * Gathers the running scene into five records and hands them to the level's SaveSet in one write.
 * Save first turns away a dead player, then closes the inventory screen, so that the lists of
 * items and boxes are settled before they are read. The records hold parallel arrays, in which one
 * index means one soldier, zombie or item throughout. Leaving a level uses LooseItemsRecord and
 * Boxes too, but passes no boxes of the fallen.
 */
using Vantrel.Mission;

namespace Vantrel.Survival;

// From the scene to the records.
public sealed partial class SaveData
{
    private const float k_Abyss = -100f; // what has fallen this far is lost

    /// <summary>Replaces the level's five files. Buildings are not saved.</summary>
    public void Save()
    {
        var stats = Scenes.FindFirst<PlayerStats>()!;
        // Health is tested as well, because a hit lowers it at once, while isPlayerDead is set
        // only in the next OnFrame of PlayerStats.
        if (PlayerStats.isPlayerDead || stats.health < 1)
        {
            FadeMessage.Show("The dead cannot save");
            return;
        }

        KitPlayer.CloseScreen();
        var ofTheFallen = Boxes().FindAll(box => box.Get<NPC>() is { } soldier && !IsAlive(soldier));
        // Load matches these records by position and type, so another order here would make it
        // return without loading anything.
        var isSaved = SaveSet.Save(Scenes.Current.Name).Write(PlayerRecord(stats), CharactersRecord(), InventoryRecord(),
            LooseItemsRecord(ofTheFallen), LootBoxData.Of([.. Boxes().Except(ofTheFallen)]));
        FadeMessage.Show(isSaved ? "Game saved" : "The game could not be saved");
    }

    /// <summary>
    /// This one test decides who is recorded, whose box is spilt and whose rifle counts as loose.
    /// Were the three to differ, a soldier's things could be saved twice or not at all.
    /// </summary>
    private static bool IsAlive(NPC soldier) => soldier.health > 0 && !soldier.didCheckHealth;

    private static List<LootBox> Boxes() => Scenes.FindAll<LootBox>([]);

    // The rifle in a soldier's hands is an item too. He lets go of it in the frame after the deadly shot.
    private static List<Item> LooseItems() =>
        Scenes.FindAll<Item>([]).FindAll(item => item.GetInParents<NPC>() is not { } soldier || !IsAlive(soldier));

    /// <summary>
    /// The view is kept in parts: with a targetDirection.Y of 90 and a _mouseAbsolute.X of 30 he
    /// faces 120 degrees. A load writes them after Teleport, which resets them.
    /// </summary>
    private static PlayerStatsData PlayerRecord(PlayerStats stats)
    {
        var controller = stats.Require<FPSController>();
        return new()
        {
            health = stats.health,
            useConsumeSystem = stats.useConsumeSystem,
            hydratation = stats.hydration,
            hydratationSubstractionRate = stats.hydrationSubstractionRate,
            thirstDamage = stats.thirstDamage,
            hydratationTimer = stats.hydrationTimer,
            satiety = stats.satiety,
            satietySubstractionRate = stats.satietySubstractionRate,
            hungerDamage = stats.hungerDamage,
            satietyTimer = stats.satietyTimer,
            playerPosition = stats.playerPosition,
            playerRotation = stats.playerRotation,
            camRotation = Camera.Main!.Transform.Rotation,
            targetDirection = controller.targetDirection,
            mouseAbsolute = controller._mouseAbsolute,
            smoothMouse = controller._smoothMouse,
        };
    }

    /// <summary>
    /// The current target is written as zero for each soldier, and loading does not read it.
    /// </summary>
    private static CharactersData CharactersRecord()
    {
        var soldiers = Scenes.FindAll<NPC>([]).FindAll(IsAlive);
        var zombies = Scenes.FindAll<ZombieNPC>([]).FindAll(zombie => !zombie.IsDead);
        return new()
        {
            npcName = [.. soldiers.Select(soldier => soldier.NPCNameInDatabase)],
            npcPos = [.. soldiers.Select(soldier => soldier.Transform.Position)],
            npcRot = [.. soldiers.Select(soldier => soldier.Transform.Rotation)],
            npcCurrentTarget = [.. soldiers.Select(_ => Vector3.Zero)],
            npcLookAtTarget = [.. soldiers.Select(soldier => soldier.lookPosition)],
            zombiePos = [.. zombies.Select(zombie => zombie.Transform.Position)],
            zombieRot = [.. zombies.Select(zombie => zombie.Transform.Rotation)],
            zombieIsWorried = [.. zombies.Select(zombie => zombie.isWorried)],
        };
    }

    /// <summary>
    /// The cell is saved with each item, so that a load can try the same place first and look for
    /// another only if that fails.
    /// </summary>
    private static InventoryData InventoryRecord()
    {
        var elements = Scenes.FindFirst<CvInventory>()!.inventoryItems;
        return new()
        {
            itemNames = [.. elements.Select(element => element.item.title)],
            stackSize = [.. elements.Select(element => element.item.stackSize)],
            itemGridPos = [.. elements.Select(element => new Vector2(element.x, element.y))],
            activeWeaponIndex = weaponManager.GetActiveWeaponIndex(),
        };
    }

    // A load brings back no fallen soldier, and so no box of his. What is in it is saved as lying around where he stood.
    private static LevelData LooseItemsRecord(params IEnumerable<LootBox> ofTheFallen)
    {
        (Item Item, Vector3 At, Quaternion Turn)[] things =
        [
            .. LooseItems().FindAll(item => item.Transform.Position.Y > k_Abyss)
                .Select(item => (item, item.Transform.Position, item.Transform.Rotation)),
            .. ofTheFallen.SelectMany(box => box.lootBoxItems.Select((item, i) => Spilt(item, i, box.Transform.Position))),
        ];
        return new()
        {
            itemPos = [.. things.Select(thing => thing.At)],
            itemRot = [.. things.Select(thing => thing.Turn)],
            itemName = [.. things.Select(thing => thing.Item.title)],
            itemStackSize = [.. things.Select(thing => thing.Item.stackSize)],
        };
    }

    // Three to a circle, which is no wider than a soldier, and the next ones above them.
    private static (Item, Vector3, Quaternion) Spilt(Item item, int index, Vector3 around)
    {
        // Index 0 lies at 0 degrees and 0.2 up, 1 at 120 and 0.3, 2 at 240 and 0.4; index 3 is
        // back at 0 degrees, but at 0.5.
        var turn = Quaternion.FromAngles(0f, 120f * index, 0f);
        return (item, around + turn * new Vector3(0.2f, 0.2f + 0.1f * index, 0f), turn);
    }
}
