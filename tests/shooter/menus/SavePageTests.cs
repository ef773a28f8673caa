/*
 * Saves a real game into files and drives the pages that list, load and write them. The
 * constructor enters a level before each test, because F5 and the pause menu need a running game.
 * Entries read their files one after another and show "???" until their turn, so many tests depend
 * on how many frames have run before they look. A path such as "Save/Type" finds one entry among
 * several, which is the oldest save in these tests. A load counts as done when AwaitNextLife sees
 * the player start anew.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Engine.Key;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Tests;

public sealed class SavePageTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public SavePageTests() => m_World.Enter(CourseScene.Name);

    /// <summary>
    /// Leaves out the sounds of the level and keeps the last part of each name, such as "back".
    /// Reading does not clear the list, so tests clear World sounds just before the press they
    /// judge.
    /// </summary>
    private string[] MenuSounds =>
        [.. m_World.Sounds.Where(sound => sound.Contains("menu-")).Select(sound => sound.Split('-')[^1])];

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void EntriesFillInOneByOneAndLoadOnlyByTheirButton()
    {
        // The autosave comes first and is the older of the two. After eight frames the newer quick
        // save has been read, while the older entry still shows its placeholder.
        SaveGameManager.AutoSave();
        m_World.Run(1f);
        m_World.Tap(F5, Escape);
        m_World.Press("Load game");
        m_World.RunFrames(8);
        Assert.Equal("Save Type: ???", m_World.TextOf("Save/Type"));
        Assert.Contains("Save Type: Quick-Save", m_World.Texts());

        m_World.Run(1f);
        // A click on the picture must not start a load; only the button below does.
        m_World.ClickOn("Save/Thumbnail");
        Assert.Equal(("Course", "Save Type: Autosave", "03/04/2026 12:00:00", false),
            (m_World.TextOf("Save/Title"), m_World.TextOf("Save/Type"), m_World.TextOf("Save/Date"), SaveGameManager.inProgress));
        m_World.AwaitNextLife(() => m_World.ClickOn("Save/Load"));
    }

    [Theory]
    [InlineData("M/d/yyyy", "h:mm:ss\u202Ftt", "PM", "3/4/2026 12:00:00\u202FPM")] // a narrow space, as Americans have it
    [InlineData("yyyy. M. d.", "tt h:mm:ss", "오후", "03/04/2026 12:00:00")]
    public void ADateHasTheSystemsFormUnlessTheFontLacksItsLetters(string date, string time, string afternoon, string shown)
    {
        // The format is set before the page is opened. The first case keeps the system's form,
        // narrow space included. In the second the font lacks the Korean letters, so the whole
        // date falls back to a fixed form with two digits for day and month.
        using var language = SystemLanguage.WithDates(date, time, afternoon);
        m_World.Tap(F5, Escape);
        m_World.Press("Load game");
        m_World.Run(1f);

        Assert.Equal(shown, m_World.TextOf("Save/Date"));
    }

    [Fact]
    public void AnOlderSaveLoadsAtAClickThatComesBeforeItsFileIsRead()
    {
        var start = m_World.Player.Transform.Position;
        m_World.Tap(F5);
        // The walk puts distance between the first save and the two later ones. Ending within 0.1
        // metres of the start proves that the oldest file was loaded, although its entry had not
        // been read when it was clicked.
        m_World.Hold(1f, W);
        m_World.Tap(F5, F5, Escape);
        m_World.Press("Load game");
        Assert.Equal("Save Type: ???", m_World.TextOf("Save/Type"));

        m_World.AwaitNextLife(() => m_World.ClickOn("Save/Load"));

        Assert.InRange(Vector3.Distance(start, m_World.Player.Transform.Position), 0f, 0.1f);
    }

    [Fact]
    public void AQuickSaveUnderTheOpenListTakesThePlaceOfTheOneThatItDeletes()
    {
        // Three quick saves are the most that are kept. The fourth, made under the open list,
        // deletes the oldest, and the list has to show the new one in its place.
        m_World.Tap(F5, F5, F5, Escape);
        m_World.Press("Load game");
        m_World.Tap(F5);
        m_World.Run(2f);

        Assert.Equal(3, m_World.Texts().Count(text => text == "Save Type: Quick-Save"));
    }

    [Fact]
    public void ALoadPageWithoutSavesDoesNotBecomeThePage()
    {
        m_World.Tap(Escape);
        Assert.False(m_World.CanPress("Load game"));
        // The panel is asked for directly, past its disabled button. Had it become the page, East
        // would only have left it and "Resume" would still be shown; instead East closes the menu.
        Scenes.FindFirst<InGameMenu>()!.ShowPanel(Scenes.FindFirst<SpLoadFromSave>(includeInactive: true));
        m_World.Tap(InputFeed.Connect("Pad"), PadButton.East);

        Assert.False(m_World.IsShown("Resume"));
    }

    [Fact]
    public void ARefusedSaveSaysSoAndThePageStays()
    {
        m_World.Tap(Escape);
        m_World.Press("Save game");
        m_World.Sounds.Clear();
        // This save is still under way when Return presses the page's button, so that second save
        // is refused.
        SaveGameManager.QuickSave();
        m_World.Tap(Return);
        Assert.Equal(["back"], MenuSounds);
        Assert.Equal(("The game cannot be saved right now.", true), (m_World.TextOf("Message"), m_World.IsShown("SaveFailed")));

        // The first Return closes the message, and the second reaches the "Save game" button,
        // which has the selection back.
        m_World.Tap(Return, Return);
        Assert.Equal(("Save game", true),
            (Ui.Selected?.Name, m_World.IsShown("SaveInProgress") && m_World.CanPress("Load game")));
    }

    [Theory]
    [InlineData("Continue")]
    [InlineData("Load game")]
    public void ADamagedSaveIsNamedSoAndFailsToLoadWithAMessage(string button)
    {
        m_World.Tap(F5);
        // The file keeps its name and place but no longer holds a save, so it is still found as
        // the latest one.
        File.WriteAllText(SaveGameManager.GetLatestSave(SaveGameTypeFilter.All)!.FullName, "no save");
        m_World.Load(MainMenuScene.Name);
        m_World.Press("Single player");
        // "Continue" needs no press here, since it has the selection when the page opens. For the
        // list, the wait makes sure that the entry has already been read and named as damaged.
        if (button == "Load game")
        {
            m_World.Press(button);
            m_World.RunUntil(() => m_World.TextOf("Save/Title") == "Damaged save");
        }
        var selected = Ui.Selected;
        m_World.Sounds.Clear();
        m_World.Tap(Return);

        Assert.Equal(["back"], MenuSounds);
        Assert.Equal("This save could not be loaded.", m_World.TextOf("Message"));
        m_World.Tap(Escape);
        Assert.Equal(selected, Ui.Selected);
        Assert.NotEmpty(m_World.TakeErrors());
    }

    [Fact]
    public void AnEntryWithAButtonOfItsOwnLoadsOnceItIsRead()
    {
        m_World.Tap(F5, Escape);
        var entry = new SaveBrowserEntry();
        // The labels and buttons are created before With attaches the entry, so its fields are
        // filled by the time it joins the world.
        m_World.Add(Canvas("Own", order: 500, children:
        [
            Label("OwnTitle", "", At(0f, 0f, 400f)).Into(out entry.m_TitleText),
            Button("OwnLoad", "Load", Centered(200f, 80f)).Into(out entry.m_LoadButton),
        ]).With(entry));
        Assert.Equal("???", m_World.TextOf("OwnTitle"));

        // Metadata made straight from a file has not been read yet, and the button must not load
        // it. The metadata from LoadFileMetaData does get read, after which the same button works.
        entry.SetMetaData(new SaveFileMetaData(SaveGameManager.GetLatestSave(SaveGameTypeFilter.All)!));
        m_World.Press("OwnLoad");
        Assert.False(SaveGameManager.inProgress);

        entry.SetMetaData(SaveGameManager.LoadFileMetaData(SaveGameTypeFilter.All)[0]);
        m_World.RunUntil(() => m_World.TextOf("OwnTitle") == "Course");
        m_World.AwaitNextLife(() => m_World.Press("OwnLoad"));
    }
}
