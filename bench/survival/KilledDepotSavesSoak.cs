/*
 * Tests that a save cut off by a kill still leaves complete sets on disk. Run starts the victim
 * under VictimName, has it killed, and reads what is left in the folder, which all the kills
 * share. The victim's work is SaveForEver, which stamps a rising number into the saved values and
 * prints it after each round. NumberOf reads that number back and so shows whether a set is all of
 * one save.
 */
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Survival;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>Kills a Depot that does nothing but save, again and again, and looks whether it has left a mix of files.</summary>
internal static class KilledDepotSavesSoak
{
    public const string VictimName = "save-depot-for-ever";

    private const int k_Kills = 100;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("vantrel-").FullName;
        var (whole, drafts) = (0, 0);
        for (var kill = 0; kill < k_Kills; kill++)
        {
            using var world = new Driver(seed: kill);
            var lastFinished = KilledSavesSoak.StartAndKill(VictimName, folder, Chance.Range(0, 60));
            // A draft still lying in the folder shows that the kill came before a set was
            // finished.
            drafts += Directory.GetFiles(folder, "*" + SafeFile.DraftEnding).Length > 0 ? 1 : 0;
            DataFolder.Path = folder;
            // Newer is fine, since the kill may fall between saving and announcing: with 7
            // announced, sets numbered 8 still pass. Each set is judged alone, so the two may
            // differ.
            whole += NumberOf(SaveSet.Save(DepotYardScene.Name)) >= lastFinished
                && NumberOf(SaveSet.Persistence(DepotYardScene.Name)) >= lastFinished ? 1 : 0;
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"The Depot: {k_Kills} kills, {drafts} of them in the middle of a set: "
            + $"both sets were whole, and no older than the last finished save, {whole} times");
    }

    /// <summary>Each save has its number in every file, and is announced once it is over.</summary>
    public static void SaveForEver()
    {
        using var world = new Driver();
        DataFolder.Path = Environment.GetEnvironmentVariable(KilledSavesSoak.FolderVariable)!;
        var me = new DepotVisitor(world).Enter(DepotYardScene.Name);
        var (soldier, box) = (CoverList.sceneActiveNPC[0], Scenes.FindFirst<LootBox>()!);
        // One item each from the bag, the loose items and the box, so that every place that stores
        // stack sizes carries the number.
        Item[] items = [me.Bag.inventoryItems[0].item, DepotVisitor.LooseItems()[0], box.lootBoxItems[0]];
        for (var number = 1; ; number++)
        {
            (me.Stats.health, soldier.lookPosition) = (number, new(number));
            Array.ForEach(items, item => item.stackSize = number);
            SaveData.saveInstance!.Save();
            SaveData.saveInstance.SaveLevelPeristence();
            // Printed only after both saves have returned, so a number that was announced is a
            // lower limit for what must be on disk.
            Console.WriteLine(number);
        }
    }

    /// <summary>The number that all files of the set agree on, or 0.</summary>
    private static int NumberOf(SaveSet set)
    {
        // Each kind of record gives back the value that SaveForEver stamped into it; a new kind of
        // record needs a stamp there and a case here.
        var numbers = set.Read()?.Select(record => record switch
        {
            PlayerStatsData player => player.health,
            CharactersData characters => (int)characters.npcLookAtTarget[0].x,
            InventoryData inventory => inventory.stackSize[0],
            LevelData level => level.itemStackSize[0],
            _ => ((LootBoxData)record).ContentsOf(0)[0].StackSize ?? 0,
        });
        // Numbers 12, 12, 12 shrink to one and give 12; 12, 13, 12 leave two and give 0. A set
        // that can't be read, being null, gives 0 too.
        return numbers?.Distinct().ToArray() is [var number] ? number : 0;
    }
}
