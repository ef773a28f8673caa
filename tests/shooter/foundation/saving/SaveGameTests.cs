/*
 * Plays saving and loading through SaveGameManager with real files in the data folder, starting
 * from the SaveYard scene. A request only starts a save; Finish runs the world until it is no
 * longer in progress, and Save joins the two and returns the latest file. The tests then compare
 * the files on disk, the kinds collected in m_Failures, the logged errors and the notices on
 * screen. QuitAndStart replaces the world to imitate a new session.
 */
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class SaveGameTests : IDisposable
{
    /// <summary>
    /// Receives the kind of each refused or failed save, in order, from the manager's event.
    /// </summary>
    private readonly List<SaveGameType> m_Failures = [];
    private TestWorld m_World = new();

    public SaveGameTests()
    {
        m_World.Load(SaveYard.Name);
        SaveGameManager.onSaveFailed += m_Failures.Add;
    }

    private static string Folder => DataFolder.PathOf("SaveFiles");

    /// <summary>
    /// The folder may not exist before the first save, which counts as no files. Subfolders are not
    /// listed, which the test of the refusing disk relies on.
    /// </summary>
    private static string[] Files =>
        Directory.Exists(Folder) ? [.. Directory.GetFiles(Folder).Select(path => Path.GetFileName(path)).Order()] : [];

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void TheYardIsAsItWasAfterSavingAndQuittingInOneFrame()
    {
        SaveYard.MessUp(m_World);
        var before = Bodies();
        // No frame runs between the request and quitting, so the save has to be completed while
        // the world is being disposed.
        SaveGameManager.AutoSave();
        QuitAndStart();

        Assert.True(SaveGameManager.Continue());
        // Continue only starts the load; the bodies can be compared once the yard is the current
        // scene again.
        m_World.RunUntil(() => Scenes.Current.Name == SaveYard.Name);

        Assert.Equal(14, before.Length); // twelve placed crates, a new one and the ball
        Assert.Equal(before, Bodies());
        m_World.RunUntil(() => SaveGameManager.canQuickSave);

        static string[] Bodies() => [.. Scenes.FindAll<Body>([]).Select(Describe).Order()];

        // Three decimals let tiny rounding differences pass, and the sorting above makes the order
        // of loading irrelevant.
        static string Describe(Body body) =>
            $"{body.Object.Path} {body.Transform.Position:F3} {body.Transform.Forward:F3} {body.Velocity:F3}";
    }

    [Fact]
    public void ASecondRequestIsRefusedAndOnlyTheNewestQuickSavesAreKept()
    {
        // With the clock held still, the names share one stamp, the date and time without padding:
        // 2021, 3, 7, 9, 5, 4. Further saves of the same kind get a letter.
        Clock.Now = new DateTime(2021, 3, 7, 9, 5, 4);
        Assert.True(SaveGameManager.SaveGame("Mine"));
        Assert.False(SaveGameManager.QuickSave());
        Assert.Equal([SaveGameType.Quicksave], m_Failures);
        Finish();
        // Three quick saves are kept, so the fourth pushes out the first, the one without a
        // letter. The manual save does not count towards that limit.
        for (var i = 0; i < 4; i++)
            Save(SaveGameManager.QuickSave);

        Assert.Equal(
            ["202137954_manual", "202137954a_quick", "202137954b_quick", "202137954c_quick"],
            Files.Select(Path.GetFileNameWithoutExtension));
        Assert.Equal("202137954c_quick.saveData", SaveGameManager.GetLatestSave(SaveGameTypeFilter.All)!.Name);
        Assert.Equal((true, true), (SaveGameManager.canQuickLoad, SaveGameManager.canContinue));
    }

    [Fact]
    public void ANewSaveIsTheLatestAlsoAfterTheClockWasSetBack()
    {
        // The older file now claims to be a year ahead; the autosave made after it must still be
        // returned as the latest.
        File.SetLastWriteTimeUtc(Save(SaveGameManager.QuickSave).FullName, DateTime.UtcNow.AddYears(1));

        Assert.EndsWith("_auto.saveData", Save(SaveGameManager.AutoSave).Name);
    }

    [Fact]
    public void TheReplacedSaveGoesForTheNewOne()
    {
        var old = Save(() => SaveGameManager.SaveGame("Old"));

        var saved = Save(() => SaveGameManager.SaveGame("New", old));

        Assert.NotEqual(old.Name, saved.Name);
        Assert.Equal([saved.Name], Files);
    }

    [Theory]
    [InlineData(SaveGameType.Quicksave)]
    [InlineData(SaveGameType.Autosave)]
    [InlineData(SaveGameType.Manual)]
    public void ASaveInWhichAComponentThrowsFailsAndCostsNoWholeOne(SaveGameType kind)
    {
        FileInfo? whole = null;
        // The manual request captures the variable, not its value: the first call replaces
        // nothing, while the later ones name the whole save as the one to replace.
        Func<bool> request = kind switch
        {
            SaveGameType.Quicksave => SaveGameManager.QuickSave,
            SaveGameType.Autosave => SaveGameManager.AutoSave,
            _ => () => SaveGameManager.SaveGame("Mine", whole),
        };
        whole = Save(request);
        SceneSaveInfo.currentActiveScene!.sceneObjects.CreateChildObject("Note").Object.Add(new SavedNote { m_Fails = true });

        // Three failures are as many as there are quick saves kept, so if failed saves counted,
        // the whole one would be pushed out.
        for (var i = 0; i < 3; i++)
            Save(request);

        Assert.Equal(3, m_World.TakeErrors().Length);
        Assert.Equal([kind, kind, kind], m_Failures);
        Assert.Equal([whole.Name], Files);
    }

    [Fact]
    public void ADiskThatRefusesLosesNothingAndBlocksNothing()
    {
        Clock.Now = new DateTime(2021, 3, 7, 9, 5, 4);
        var old = Save(() => SaveGameManager.SaveGame("Old"));
        // A folder under the name of the file about to be written stands in its way. The fixed
        // clock makes both names predictable: the second manual save gets the letter a, the first
        // quick save none.
        Directory.CreateDirectory(Path.Combine(Folder, "202137954a_manual.saveData.new"));
        Directory.CreateDirectory(Path.Combine(Folder, "202137954_quick.saveData.new"));

        Save(() => SaveGameManager.SaveGame("New", old));
        Save(SaveGameManager.QuickSave);

        Assert.Equal([old.Name], Files);
        Assert.Equal([SaveGameType.Manual, SaveGameType.Quicksave], m_Failures);
        Assert.Equal(
            (2, false, true),
            (m_World.TakeErrors().Length, m_World.IsShown("SaveInProgress"), m_World.IsShown("SaveFailed")));

        // With the folder gone too, the next save must create it anew.
        Directory.Delete(Folder, recursive: true);
        Assert.True(Save(SaveGameManager.QuickSave).Exists);
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut short")]
    [InlineData("no scene")]
    [InlineData("scene manager busy")]
    public void ALoadThatCannotStartChangesNothing(string fault)
    {
        var file = Save(SaveGameManager.QuickSave);
        var (scene, bytes) = (Scenes.Current, File.ReadAllBytes(file.FullName));
        if (fault == "missing")
            file.Delete();
        else if (fault == "scene manager busy")
            TolvSceneManager.LoadScene(SaveYard.Name);
        else
            File.WriteAllBytes(file.FullName,
                fault == "cut short" ? bytes[..^9] : SaveData.Bytes(writer => writer.WriteValue("title", "")));

        Assert.False(SaveGameManager.LoadGame(file));

        Assert.Equal((scene, true), (Scenes.Current, SaveGameManager.canQuickSave));
        // A busy scene manager is a plain refusal and logs nothing; the three bad files log one
        // error each.
        Assert.Equal(fault == "scene manager busy" ? 0 : 1, m_World.TakeErrors().Length);
    }

    [Fact]
    public void DetailsArriveOneByOneWithoutHoldingAnythingUp()
    {
        // Two pixels of four bytes each; the width of 2 identifies the picture when it is read
        // back.
        SaveGameManager.instance!.m_MsThumbnailTexture = new Bitmap(2, 1, new byte[8]);
        Save(SaveGameManager.QuickSave);
        Save(() => SaveGameManager.SaveGame("Before the vault"));

        var details = SaveGameManager.LoadFileMetaData(SaveGameTypeFilter.All);
        // The list is returned at once and filled later. 0.2 seconds are enough for the first
        // entry, the newest save, but not for the second, which the cancelling then leaves
        // unloaded.
        m_World.Run(0.2f);
        Assert.True(SaveGameManager.canQuickSave && SaveGameManager.canQuickLoad);
        SaveGameManager.CancelLoadingFileMetaData();
        m_World.Run(1f);

        Assert.Equal([true, false], details.Select(entry => entry.loaded));
        Assert.Equal(
            ("Before the vault", SaveGameType.Manual, 2),
            (details[0].title, details[0].saveType, details[0].thumbnail!.Width));
        Assert.Equal(Clock.Now, details[0].saveTime, TimeSpan.FromSeconds(2));
    }

    [Fact]
    public void AScreenshotIsScaledAndComesBackFromItsPacking()
    {
        var picture = new Bitmap(4, 1, [.. Enumerable.Range(0, 16).Select(i => (byte)(10 * i))]).Scaled(2, 1);

        var read = SaveThumbnail.Read(SaveData.Write(new SaveThumbnail(picture, compress: true).Write))!;

        // Halving the width averages neighbouring pixels: 0 and 40 give 20, 80 and 120 give 100.
        // The packing must return the bytes unchanged.
        Assert.Equal([20, 30, 40, 50, 100, 110, 120, 130], read.Bytes);
    }

    [Theory]
    [InlineData(true, 11f, 1)]
    [InlineData(false, 5f, 1)]
    [InlineData(false, 11f, 2)]
    public void AnAutosavePointRestsAfterASave(bool oneShot, float secondsBetween, int saves)
    {
        var point = m_World.Add(new AutoSaveBehaviour { m_OneShot = oneShot });
        // Game time stands still, yet the third row expects a second save after 11 seconds, so the
        // rest must run on unscaled time. A one-shot point never saves again.
        TolvaneTimeScale.FreezeTime();

        point.AutoSave();
        m_World.Run(secondsBetween);
        point.AutoSave();
        Finish();

        Assert.Equal(saves, Files.Length);
    }

    [Fact]
    public void ARefusedAutosaveIsTriedAgainAndItsNoticeStaysThreeSeconds()
    {
        // This save is still in progress when the autosave is asked for, so the first attempt is
        // refused.
        SaveGameManager.SaveGame("In the way");
        m_World.Add(new AutoSaveBehaviour { m_RetryAttempts = 3 }).AutoSave();

        // The notice is absent at 0.9 seconds, present at 3.9 and gone at 4.1, which fits a retry
        // after about one second and a notice of three.
        m_World.Run(0.9f);
        Assert.False(m_World.IsShown("SaveInProgress"));
        m_World.Run(3f);
        Assert.True(m_World.IsShown("SaveInProgress"));
        m_World.Run(0.2f);

        Assert.Equal((false, 2), (m_World.IsShown("SaveInProgress"), Files.Length));
    }

    /// <summary>
    /// Backslashes become slashes, empty, "." and ".." parts are dropped, and slashes at either end
    /// go.
    /// </summary>
    [Theory]
    [InlineData(@"\My saves//one_1-a/", "My saves/one_1-a")]
    [InlineData("../../etc/./x", "etc/x")]
    public void TypedPathsCannotLeaveTheFolder(string typed, string filtered) =>
        Assert.Equal(filtered, SaveGameUtilities.FilterPathString(typed));

    /// <summary>
    /// After a failed save this returns the latest one that did succeed, so only a changed name
    /// proves a new file.
    /// </summary>
    private FileInfo Save(Func<bool> request)
    {
        Assert.True(request());
        Finish();
        return SaveGameManager.GetLatestSave(SaveGameTypeFilter.All)!;
    }

    private void Finish() => m_World.RunUntil(() => !SaveGameManager.inProgress);

    /// <summary>
    /// Disposing the inner world is the quitting. The shooter must be started again in the new
    /// world before its first frames run.
    /// </summary>
    private void QuitAndStart()
    {
        m_World.World.Dispose();
        m_World = m_World.KillAndRestart();
        ShooterStartUp.Run();
        m_World.RunFrames();
    }
}
