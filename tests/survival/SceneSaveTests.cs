/*
 * Checks the files in which a level is saved: a sound set is loaded and written back unchanged, a
 * damaged set is refused as a whole, and lesser faults in the inventory are put right. The
 * constructor enters the yard and writes the fixture; a test then spoils a file, presses F9 to
 * load or F5 to save, and compares health, items, messages and files. Health 72 and the rifle in
 * hand are marks of the fixture, since a fresh player has health 100 and a pistol. The last test
 * covers the separate persistence files, which carry a level's loose items across a change of
 * level.
 */
using Vantrel.Levels;
using Vantrel.Mission;
using Vantrel.Survival;
using Vantrel.Workbench;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class SceneSaveTests : KitTest
{
    /// <summary>
    /// Spacing and member order matter here, because the files are compared as text after a save.
    /// </summary>
    private const string k_Zero = """{"x":0,"y":0,"z":0}""", k_Upright = """{"x":0,"y":0,"z":0,"w":1}""";

    // A save of the yard, as the files have always been.
    private static readonly Dictionary<string, string> s_Fixture = new()
    {
        ["playerData"] = $$$"""
            {"health":72,"useConsumeSystem":false,"hydratation":55,"hydratationSubstractionRate":7,"thirstDamage":2,
            "hydratationTimer":1.5,"satiety":84,"satietySubstractionRate":8,"hungerDamage":3,"satietyTimer":2.5,
            "playerPosition":{"x":2,"y":0.5,"z":-15},"playerRotation":{{{k_Upright}}},"camRotation":{{{k_Upright}}},
            "targetDirection":{"x":0,"y":30},"mouseAbsolute":{"x":-30,"y":0},"smoothMouse":{"x":0,"y":0}}
            """,
        ["charactersData"] = $$"""
            {"npcName":["Heavy"],"npcPos":[{"x":3,"y":0,"z":20}],"npcRot":[{{k_Upright}}],"npcCurrentTarget":[{{k_Zero}}],
            "npcLookAtTarget":[{"x":1,"y":2,"z":3}],"zombiePos":[{"x":-20,"y":0,"z":10}],"zombieRot":[{{k_Upright}}],
            "zombieIsWorried":[true]}
            """,
        ["inventoryData"] = """
            {"itemNames":["Rifle","Grenade"],"stackSize":[1,4],"itemGridPos":[{"x":100,"y":100},{"x":3,"y":2}],
            "activeWeaponIndex":0}
            """,
        ["itemsLevelData"] = $$"""
            {"itemPos":[{"x":1,"y":2,"z":-9}],"itemRot":[{{k_Upright}}],"itemName":["Rifle rounds"],"itemStackSize":[17]}
            """,
        ["lootboxData"] = """
            {"lootBoxSceneNames":"Hot box|Heavy|","itemNames":["Grenade|Food|","Water|"],"stackSize":["5|1|","1|"]}
            """,
    };

    /// <summary>
    /// A new instance is made for each test case, so every case starts from the whole fixture,
    /// whatever the one before did to its files.
    /// </summary>
    public SceneSaveTests()
    {
        Me.Enter(DepotYardScene.Name);
        foreach (var file in s_Fixture.Keys)
            SafeFile.Write(PathOf(file), Fixture(file));
    }

    [Fact]
    public void TheFixtureLoadsAndIsWrittenAgainAsItWas()
    {
        Survival.SaveData.saveInstance!.Load();
        Assert.Equal(("Grenade 4 at 3,2; Rifle at 100,100", Rifle, "Rifle rounds 17"), (Carried(), InHand, Loose()));
        Assert.Equal("Grenade 5, Food", Contents(DepotVisitor.Box("Hot box")));
        // No frame runs between Load and Save, so his height has to be brought to the saved 0 by
        // hand.
        Scenes.FindFirst<NPC>()!.Transform.Position -= Vector3.Up; // where his first frame would put him

        Survival.SaveData.saveInstance.Save();

        Assert.All(s_Fixture.Keys, file => Assert.Equal(Fixture(file), File.ReadAllText(PathOf(file))));
    }

    /// <summary>
    /// The rows cover a missing file, a cut one, wrong or incomplete JSON, excess size and values
    /// out of range. 1e39 is beyond a float, and -1000001 is one past the limit that
    /// PlacesAtTheLimitLoadAndPlayOnWithoutAnException accepts. Member names are case-sensitive,
    /// hence "Z". Lists that belong together must be equally long: [true,false] gives two states
    /// for one zombie, and "5|" gives one size for two items.
    /// </summary>
    [Theory]
    [InlineData("charactersData", null, null)]
    [InlineData("lootboxData", "\"1|\"]}", "\"1")]
    [InlineData("playerData", "*", "")]
    [InlineData("playerData", "*", "{\"health\":50}")]
    [InlineData("inventoryData", "*", "{}")]
    [InlineData("itemsLevelData", "*", "[]")]
    [InlineData("itemsLevelData", "*", "large")]
    [InlineData("lootboxData", "*", "crowded")]
    [InlineData("playerData", "\"health\":72", "\"health\":0")]
    [InlineData("playerData", "\"satietyTimer\":2.5", "\"satietyTimer\":\"NaN\"")]
    [InlineData("playerData", "\"z\":-15", "\"z\":1e39")]
    [InlineData("playerData", "\"z\":-15", "\"Z\":-15")]
    [InlineData("charactersData", "\"x\":-20", "\"x\":-1000001")]
    [InlineData("charactersData", "[true]", "[true,false]")]
    [InlineData("inventoryData", "[1,4]", "[1]")]
    [InlineData("inventoryData", "[1,4]", "[1,2000000]")]
    [InlineData("inventoryData", "{\"x\":3,\"y\":2}", "null")]
    [InlineData("lootboxData", "Heavy|", "")]
    [InlineData("lootboxData", "5|1|", "5|")]
    public void ADamagedSetIsRefusedWithOneErrorAndChangesNothing(string file, string? part, string? replacement)
    {
        // A null part with a null replacement means no file, "*" replaces the whole text, and
        // anything else swaps one part. "large" appends a mebibyte of spaces, which leaves the
        // JSON valid, so size alone can be the reason for refusal. "crowded" repeats the water and
        // its stack size 1995 times each, so the lists still match and only their number is wrong.
        var text = replacement switch
        {
            "large" => Fixture(file) + new string(' ', 1 << 20),
            "crowded" => Fixture(file).Replace("Water|", Many("Water|")).Replace("\"1|\"", $"\"{Many("1|")}\""),
            _ => part is null or "*" ? replacement : Fixture(file).Replace(part, replacement),
        };
        File.Delete(PathOf(file));
        if (text != null)
            File.WriteAllText(PathOf(file), text);
        // Taken before the key, so that the checks below can tell that neither the level, the
        // backpack nor a file has changed.
        var (level, carried, files) = (Scenes.Current, Carried(), Files());

        World.Tap(Key.F9);

        // Exactly one error is allowed, and it must name the file at fault.
        Assert.Contains(PathOf(file), Assert.Single(World.TakeErrors()));
        Assert.Equal((level, carried, "The saved game is damaged"), (Scenes.Current, Carried(), Me.Message));
        Assert.Equal(files, Files());

        static string Many(string member) => string.Concat(Enumerable.Repeat(member, 1995));
    }

    /// <summary>
    /// These faults do not condemn the set. An unknown name is dropped, and a stack is brought into
    /// range: 99 grenades become 5, -3 become 1. A place that does not suit the item gives way to
    /// the first free one. In the row with 1.9, the grenade lands at 0,1; the rifle is two cells
    /// high and would cover that from 0,0, so it goes to 0,2. It is then outside its panel, which
    /// leaves the hand empty, as does an index without a weapon.
    /// </summary>
    [Theory]
    [InlineData("\"Grenade\"", "\"../Grenade\"", "Rifle at 100,100", Rifle)]
    [InlineData("[1,4]", "[7,99]", "Grenade 5 at 3,2; Rifle at 100,100", Rifle)]
    [InlineData("[1,4]", "[0,-3]", "Grenade 1 at 3,2; Rifle at 100,100", Rifle)]
    [InlineData("\"x\":3,", "\"x\":77,", "Grenade 4 at 0,0; Rifle at 100,100", Rifle)]
    [InlineData("{\"x\":3,\"y\":2}", "{\"x\":101,\"y\":101}", "Grenade 4 at 0,0; Rifle at 100,100", Rifle)]
    [InlineData("{\"x\":3,\"y\":2}", "{\"x\":200,\"y\":200}", "Grenade 4 at 0,0; Rifle at 100,100", Rifle)]
    [InlineData("{\"x\":100,\"y\":100},{\"x\":3,\"y\":2}", "{\"x\":9000,\"y\":9000},{\"x\":0,\"y\":1.9}",
        "Grenade 4 at 0,1; Rifle at 0,2", null)]
    [InlineData("Index\":0", "Index\":1", "Grenade 4 at 3,2; Rifle at 100,100", null)]
    [InlineData("Index\":0", "Index\":9", "Grenade 4 at 3,2; Rifle at 100,100", null)]
    public void WithinASoundSetTheInventoryIsPutRight(string part, string replacement, string carried, string? held)
    {
        Change("inventoryData", part, replacement);

        World.Tap(Key.F9);

        Assert.Equal((carried, held), (Carried(), InHand));
        AssertCellsMatchItems();
    }

    [Fact]
    public void WhatFindsNoCellFallsAtHisFeet()
    {
        var rifles = Enumerable.Repeat(Rifle, 3).ToArray();
        File.WriteAllText(PathOf("inventoryData"), Json.Write(new InventoryData
        {
            itemNames = rifles,
            stackSize = [1, 1, 1],
            itemGridPos = [.. rifles.Select(_ => Vector2.Zero)],
            activeWeaponIndex = -1,
        }));

        World.Tap(Key.F9);

        Assert.Equal(("Rifle at 0,0; Rifle at 0,2", "Rifle rounds 17, Rifle"), (Carried(), Loose()));
        // Index 1 is the rifle, listed after the rounds that the fixture puts on the ground.
        Assert.InRange(Vector3.Distance(Me.Position, DepotVisitor.LooseItems()[1].Transform.Position), 0f, 1.6f);
    }

    [Fact]
    public void BoxesOfOneNameTakeTheirEntriesInTurnAndAnOddSizeLeavesTheItemsOwn()
    {
        var (first, second) = (AddBox(Create(Scrap)), AddBox(Create(Scrap)));
        Change("lootboxData", "Hot box|Heavy|", "Box|Box|");
        // Change starts from the fixture each time, so a second edit of the same file has to work
        // on the written text or the first would be lost.
        File.WriteAllText(PathOf("lootboxData"), File.ReadAllText(PathOf("lootboxData")).Replace("5|1|", "five|1|"));
        Change("charactersData", "Heavy", "Nobody");

        Survival.SaveData.saveInstance!.Load();

        // The first box takes the first entry and the second box the next. "five" is no number, so
        // the grenade keeps the count it was made with, 1. The hot box is not named in the file
        // any more and ends up empty.
        Assert.Equal(("Grenade 1, Food", "Water", ""),
            (Contents(first), Contents(second), Contents(DepotVisitor.Box("Hot box"))));
        Assert.Null(Scenes.FindFirst<NPC>());
        Assert.Equal("Rifle rounds 17", Loose());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutASaveOnlyTheDeadStartAfresh(bool isDead)
    {
        // Without playerData there is no save at all, whereas any other missing file counts as
        // damage.
        File.Delete(PathOf("playerData"));
        Me.Give(Food);
        Me.Stats.ApplyDamage(isDead ? 100 : 1);
        var level = Scenes.Current;
        World.RunFrames();

        World.Tap(Key.F9);

        Assert.Single(World.Logged, "No save data found data found");
        Assert.Equal((isDead, isDead ? 100 : 99, "This level has no saved game"),
            (level != Scenes.Current, Me.Stats.health, Me.Message));
        // The living keep the extra food, three items in all; the dead start again with two. The
        // static NPC list and death flag must not carry anything over from the old level.
        Assert.Equal((isDead ? 2 : 3, 2, false), (Me.Carried.Length, CoverList.sceneActiveNPC.Count, PlayerStats.isPlayerDead));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoIsKilledInTheFramesOfALoadIsLoadedAlive(int framesAfterTheKey)
    {
        // The key is fed without running a frame, so the blow falls either before the key is read
        // or one frame into the load.
        InputFeed.Tap(Key.F9);
        World.RunFrames(framesAfterTheKey);
        Me.Stats.ApplyDamage(100);
        World.RunFrames(3);

        Assert.Equal((72, false, Rifle), (Me.Stats.health, PlayerStats.isPlayerDead, InHand));
    }

    [Fact]
    public void TwoReloadsInOneFrameLeaveOnePlayer()
    {
        File.Delete(PathOf("playerData"));
        Me.Stats.ApplyDamage(100);
        World.RunFrames();

        // Both keys ask a dead player's level to start again in the same frame.
        World.Hold(0.2f, Key.F9, Key.T);

        Assert.Equal(100, Assert.Single(Scenes.FindAll<PlayerStats>([])).health);
    }

    [Fact]
    public void PlacesAtTheLimitLoadAndPlayOnWithoutAnException()
    {
        Change("playerData", "\"z\":-15", "\"z\":-1000000");
        // The limit itself, 1000000 in either direction, is still valid; saving from there must
        // work too.
        Change("charactersData", "\"x\":-20", "\"x\":1000000");
        Change("itemsLevelData", "\"y\":2", "\"y\":-1000000");

        World.Tap(Key.F9);
        World.Run(1f);
        World.Tap(Key.T);
        World.Tap(Key.F5);

        Assert.Equal((72, "Game saved"), (Me.Stats.health, Me.Message));
    }

    [Fact]
    public void ADiskThatRefusesGivesAnErrorAndAMessageAndTheOldSaveStillLoads()
    {
        // A directory at the draft's path makes writing that draft fail. Health 72 after the load
        // shows that the old set survived whole, as the new one would have held 100.
        Directory.CreateDirectory(PathOf("itemsLevelData") + SafeFile.DraftEnding);

        World.Tap(Key.F5);
        Assert.Equal("The game could not be saved", Me.Message);
        Assert.Contains(World.TakeErrors(), error => error.Contains("cannot be written"));
        World.Tap(Key.F9);

        Assert.Equal((72, "Game loaded"), (Me.Stats.health, Me.Message));
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("missing")]
    [InlineData("cleared")]
    public void RefusedOrClearedPersistenceLeavesTheLevelAsBuilt(string fate)
    {
        var asBuilt = Loose();
        // If persistence were honoured, the dropped pistol would be among the loose items on
        // return, so equality with asBuilt shows that it was not.
        Bag.DropItem(Me.Element(Pistol));
        Me.ChangeLevel();
        if (fate == "cleared")
            Survival.SaveData.ClearScenePersistence();
        else if (fate == "cut")
            File.WriteAllText(PathOf("persistenceLoot"), File.ReadAllText(PathOf("persistenceLoot"))[..^1]);
        else
            File.Delete(PathOf("persistenceLoot"));

        Me.ChangeLevel();

        // Clearing is a normal act and reports nothing; a cut or missing file gives one error.
        Assert.Equal((asBuilt, fate == "cleared" ? 0 : 1), (Loose(), World.TakeErrors().Length));
    }

    private static string PathOf(string file) => DataFolder.PathOf($"DepotYard_{file}");

    /// <summary>
    /// The fixture is broken into lines for reading, while the real files are a single line.
    /// </summary>
    private static string Fixture(string file) => s_Fixture[file].ReplaceLineEndings("");

    private static void Change(string file, string part, string replacement)
    {
        // Without this check, a part that no longer occurs in the fixture would leave the file
        // sound and the test without meaning.
        Assert.Contains(part, Fixture(file));
        File.WriteAllText(PathOf(file), Fixture(file).Replace(part, replacement));
    }

    private static string[] Files() => [.. Directory.GetFiles(DataFolder.Path, "DepotYard*").Order().Select(File.ReadAllText)];
}
