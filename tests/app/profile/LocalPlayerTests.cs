/*
 * Checks how the static LocalPlayer loads, saves and mends a profile, and how chips turn into
 * level progress. A test creates its TestWorld first, then sets or loads values. What survives is
 * tested by saving, calling KillAndRestart and loading again in the new world, while Preferences
 * reaches single stored keys directly. Tests that also need the GameRewards records boot the whole
 * app instead of calling LoadLocalPlayer.
 */
using System.Reflection;
using Vantrel.App;

namespace Vantrel.Tests;

public class LocalPlayerTests
{
    [Fact]
    public void ANewPlayerIsAGuestWithoutChipsWhosePrizesAreDue()
    {
        using var world = new TestWorld();

        LocalPlayer.LoadLocalPlayer();

        Assert.Matches(@"^Guest\d{4}$", LocalPlayer.name);
        Assert.Equal((0, 1, -1), (LocalPlayer.balance, LocalPlayer.level, LocalPlayer.AvatarIndex));
        Assert.True(LocalPlayer.isSoundEnabled && LocalPlayer.isMusicEnabled && LocalPlayer.isNotificationsEnabled);
        Assert.True(LocalPlayer.lastBounsTime.AddHours(2) < Clock.Now && LocalPlayer.SpinWheelTime.AddDays(1) < Clock.Now);
    }

    [Fact]
    public void EveryValueSurvivesAKillAndAChangeOfLanguage()
    {
        // These are changed before the save like the rest, but must come back with the defaults of
        // a new player.
        string[] startAfresh = ["TournmentWinAmount", "TournmentStatBalance", "ReviewValue", "LoginCount", "LastWin"];
        // Reflection picks up a new public settable property by itself; it then has to survive a
        // restart or be named in startAfresh.
        var properties = typeof(LocalPlayer).GetProperties().Where(property => property.SetMethod is { IsPublic: true }).ToList();
        using var first = new TestWorld();
        LocalPlayer.LoadLocalPlayer();
        var defaults = properties.ToDictionary(property => property, property => property.GetValue(null));
        // The index goes into the value, so two numbers, dates or texts stored under the same key
        // would be noticed.
        var changed = properties.Index().ToDictionary(entry => entry.Item, entry => OtherValue(entry.Item, entry.Index));
        properties.ForEach(property => property.SetValue(null, changed[property]));
        // German applies to the save alone. A decimal comma or a day-first date written here would
        // be misread by the load that follows in the other language.
        using (SystemLanguage.German())
        {
            LocalPlayer.SaveLocalPlayer();
        }

        using var second = first.KillAndRestart();
        LocalPlayer.LoadLocalPlayer();

        Assert.All(properties, property =>
            Assert.Equal((startAfresh.Contains(property.Name) ? defaults : changed)[property], property.GetValue(null)));
    }

    [Fact]
    public void StoresEachKindOfValueInItsOwnForm()
    {
        using var world = new TestWorld();
        LocalPlayer.LoadLocalPlayer();
        (LocalPlayer.balance, LocalPlayer.levelProgress, LocalPlayer.TimeTaken) = (5_000_000_000, 12.5f, 1.5f);

        LocalPlayer.SaveLocalPlayer();

        // Numbers and dates are kept as text in a form that doesn't depend on the device's
        // language, which is why 5000000000 fits although it exceeds an int.
        Assert.Equal(
            ["5000000000", "12.5", "True", "False", "03/03/2026 12:00:00"],
            new[] { "_balance", "_levelProgres", "_sounds", "_firstTime", "_lastBouns" }.Select(key => Preferences.GetText(key)));
        Assert.Equal((-1, 1.5f), (Preferences.GetInt("_avatarindex"), Preferences.GetFloat("timeTaken")));
    }

    [Fact]
    public void SavingBeforeLoadingWritesNothing()
    {
        using var world = new TestWorld();
        Preferences.SetInt("ReservedAmmo", 40);

        LocalPlayer.SaveLocalPlayer();

        Assert.Equal(40, Preferences.GetInt("ReservedAmmo"));
        Assert.False(Preferences.Has("_balance"));
    }

    /// <summary>
    /// The stored form has to be tried first: German rules alone would take the point in "12.5" for
    /// a thousands separator and read 125. NaN parses as a float but is refused, and a refused
    /// value becomes 0 with a log line naming its key.
    /// </summary>
    [Theory]
    [InlineData(true, "12.5", 12.5f)]
    [InlineData(true, "12,5", 12.5f)]
    [InlineData(false, "12,5", 0f)]
    [InlineData(false, "NaN", 0f)]
    public void ReadsProgressInTheStoredOrTheDevicesFormOrNotAtAll(bool isGerman, string stored, float expected)
    {
        using var world = new TestWorld();
        using var language = isGerman ? SystemLanguage.German() : null;
        Preferences.SetText("_levelProgres", stored);

        LocalPlayer.LoadLocalPlayer();

        Assert.Equal(expected, LocalPlayer.levelProgress);
        Assert.Equal(expected == 0f, world.Logged.Any(line => line.Contains("_levelProgres")));
    }

    [Fact]
    public void ReadsADateInTheDevicesOrderOfDayAndMonth()
    {
        // Day first gives 3 April; month first would give 4 March.
        using var german = SystemLanguage.German();

        Assert.Equal(new DateTime(2026, 4, 3, 8, 0, 0), "03.04.2026 08:00:00".AsTime());
    }

    /// <summary>
    /// After the good file come an unreadable number with a level below 1, a value outside its
    /// attribute, an unclosed document and one with a DTD entity. They leave the defaults, balance
    /// 0 and level 1.
    /// </summary>
    [Theory]
    [InlineData("""<map><long name="BALANCE" value="7000000000"/><int name="currentlevel" value="9"/></map>""", 7_000_000_000, 9)]
    [InlineData("""<map><long name="BALANCE" value="x"/><int name="currentlevel" value="0"/></map>""", 0, 1)]
    [InlineData("""<map><long name="BALANCE">50</long></map>""", 0, 1)]
    [InlineData("""<map><long name="BALANCE" value="50"/>""", 0, 1)]
    [InlineData("""<!DOCTYPE map [<!ENTITY x "50">]><map><long name="BALANCE" value="&x;"/></map>""", 0, 1)]
    public void ImportsTheOlderAppsFileOnceAndSavesItAtOnce(string xml, long balance, long level)
    {
        static void StartWith(string xml)
        {
            SafeFile.Write(AppSettings.Current.LegacyProfileFile = DataFolder.PathOf("pref.xml"), xml);
            LocalPlayer.LoadLocalPlayer();
        }

        using var first = new TestWorld();
        StartWith(xml);
        using var second = first.KillAndRestart();
        // Nothing was saved explicitly, so the first result is there only if the import stored it.
        // A balance of 1 would mean a second import, which must not happen even after a file that
        // gave nothing.
        StartWith("""<map><long name="BALANCE" value="1"/></map>""");

        Assert.Equal((balance, level), (LocalPlayer.balance, LocalPlayer.level));
    }

    /// <summary>
    /// The progress added is weight * 100 / divisor, so weight 4 at level 6 adds 400 / 760, about
    /// 0.53. Within a band the divisor grows by 30 a level: saved level 5 gives 640 at level 5 and
    /// 670 at level 6, while saved level 6 moves on to 760.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, 430)]
    [InlineData(5, 5, 1, 640)]
    [InlineData(6, 6, 4, 760)]
    [InlineData(5, 6, 1, 670)] // the band goes by the saved level
    [InlineData(100, 100, 1, 4930)]
    [InlineData(150, 150, 1, 6430)]
    public void AChipAddsLessProgressAtHigherLevels(long savedLevel, long level, int weight, float divisor)
    {
        using var world = new TestWorld();
        Preferences.SetText("_level", $"{savedLevel}");
        LocalPlayer.level = level;

        LocalPlayer.AppendProgress(weight, () => Assert.Fail("No level is due."));

        Assert.Equal(weight * 100f / divisor, LocalPlayer.levelProgress);
    }

    [Fact]
    public void ALevelUpDropsTheProgressAboveAHundred()
    {
        using var world = new TestWorld();
        LocalPlayer.levelProgress = 99.9f;
        List<(long, float)> seen = [];

        // 400 / 430 adds about 0.93 to 99.9 and passes 100. The callback must already see level 2
        // and progress 0, with the surplus gone.
        LocalPlayer.AppendProgress(4, () => seen.Add((LocalPlayer.level, LocalPlayer.levelProgress)));

        Assert.Equal([(2, 0f)], seen);
    }

    /// <summary>
    /// Two saves leave 1000, 7, 1 in the older file and 2000, 8, 2 in the newer. Just the damaged
    /// value falls back, be it unreadable, missing under its key, or a broken record inside a text
    /// that is itself intact.
    /// </summary>
    [Theory]
    [InlineData("\"2000\"", "\"2p00\"", 1000, 8, 2)]
    [InlineData("\"_balance\"", "\"_calance\"", 1000, 8, 2)]
    [InlineData("\"_level\": \"8\"", "\"_level\": \"x\"", 2000, 7, 2)]
    [InlineData("TRoundNo\\u0022:", "TRoundNo\\u0022;", 2000, 8, 1)]
    public void AnUnreadableValueComesFromTheFileBeforeAndTheDamagedFileIsKeptAside(
        string sound, string damaged, long balance, long level, long rounds)
    {
        using var first = new TestWorld();
        first.Boot();
        for (var i = 1; i <= 2; i++)
        {
            (LocalPlayer.balance, LocalPlayer.level, GameRewards.playerStats.TRoundNo) = (1000 * i, 6 + i, i);
            GameRewards.instance.SaveRewardData();
        }
        var text = File.ReadAllText(DataFolder.PathOf("preferences.json")).Replace(sound, damaged);
        File.WriteAllText(DataFolder.PathOf("preferences.json"), text);

        using var second = first.KillAndRestart();
        second.Boot();
        // A further start shows that the mended values were stored and that no second copy of the
        // damaged file is made.
        using var third = second.KillAndRestart();
        third.Boot();

        Assert.Equal((balance, level, rounds), (LocalPlayer.balance, LocalPlayer.SavedLevel, GameRewards.playerStats.TRoundNo));
        Assert.Equal(text, File.ReadAllText(Assert.Single(Directory.GetFiles(DataFolder.Path, "*.damaged*"))));
    }

    [Fact]
    public void OnlyTheFirstFailedSaveIsToldAlsoWithTheLogOffAndAcrossAChangeOfScene()
    {
        using var world = new TestWorld();
        world.Load(SceneNames.k_Home);
        Log.KeptOn = false;
        // A directory where the new file should be written makes saving fail until it is deleted.
        var obstacle = Directory.CreateDirectory(DataFolder.PathOf("preferences.json.new"));

        Win();
        // The scene changes right after the failure, so the message has to appear in the scene
        // that follows.
        world.Load(SceneNames.k_Table);
        Assert.Contains("cannot be saved", world.TextOf("Toast"));
        world.Run(10f);
        Win();
        Assert.False(world.IsShown("Toast"));
        Assert.Single(world.Logged, line => line.Contains("cannot be saved"));

        obstacle.Delete();
        Win();
        using var next = world.KillAndRestart();
        // Three wins of 100 are stored, so the two whose saves failed stayed in memory and went
        // out with the third.
        Assert.Equal("300", Preferences.GetText("_balance"));

        void Win()
        {
            LocalPlayer.balance += 100;
            LocalPlayer.SaveLocalPlayer();
            world.RunFrames();
        }
    }

    /// <summary>
    /// Gives a value unlike the present one, chosen by its runtime type. Null and text both reach
    /// the last arm, whose quotes, braces and non-ASCII letter test the escaping; the long lies
    /// beyond an int, and quarters are exact in a float.
    /// </summary>
    private static object? OtherValue(PropertyInfo property, int salt) => property.GetValue(null) switch
    {
        bool flag => !flag,
        int => 100 + salt,
        long => 5_000_000_000 + salt,
        float => salt + 0.25f,
        DateTime => new DateTime(2026, 1, 2, 15, 4, 5).AddDays(salt),
        _ => $$"""{"é": {{salt}}}""",
    };
}
