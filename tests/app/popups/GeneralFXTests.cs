/*
 * Tests the dialogs, notices, toasts, sounds and music of GeneralFX. A test shows something, lets
 * simulated time pass for fading and expiry, then presses widgets by name and reads what is
 * visible or was played. Popups are answered through callbacks, go away by themselves after a time
 * unless they are waiting dialogs, and fade before they are removed.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public sealed class GeneralFXTests : ShellTest
{
    /// <summary>
    /// Answers are appended, so a callback that runs twice shows up as a doubled word.
    /// </summary>
    private string m_Answers = "";

    private static SceneObject Canvas => FX.ActiveCanvasTransform().Object;

    [Theory]
    [InlineData(true, "YES Button", "yes")]
    [InlineData(true, "NO Button", "no")]
    [InlineData(false, "OK Button", "yes")]
    public void ADialogIsAnsweredOnceAndCloses(bool isQuestion, string button, string answer)
    {
        // Without a second callback the dialog is a notice: it has the OK button alone, which runs
        // the first callback.
        FX.ShowDialog("Really?", false, () => m_Answers += "yes", isQuestion ? () => m_Answers += "no" : null);
        Assert.Equal((isQuestion, !isQuestion), (World.IsShown("NO Button"), World.IsShown("OK Button")));
        // The place is noted while the button exists, so that the second click can hit the same
        // spot after the dialog has been answered.
        var place = World.Widget(button).UiRect.WorldArea.Center;

        World.ClickAt(place);
        World.ClickAt(place);

        Assert.Equal((answer, false), (m_Answers, World.IsShown("Dialog")));
        // One click sound for two clicks: the closing dialog takes no further input.
        Assert.Equal(["popup", "buttonclick"], World.Sounds);
    }

    [Theory]
    [InlineData("Dialog", 10f)]
    [InlineData("Login", 7f)]
    [InlineData("Toast", 2.5f)]
    [InlineData("NoInternet", 6f)]
    [InlineData("TableUnlocked", 6f)]
    [InlineData("RewardComplete", 4.5f)]
    [InlineData("LevelUp", 4f)]
    public void WhatIsLeftAloneGoesByItself(string kind, float seconds)
    {
        // Expiry must not count as an answer, neither yes nor no.
        Action answer = () => Assert.Fail("Nobody answered.");
        Action show = kind switch
        {
            "Dialog" => () => FX.ShowDialog("Text", true, answer, answer),
            "Login" => () => FX.ShowFacebookDialog("Text", answer, answer),
            "Toast" => () => FX.ShowToast("Text", 2.5f, Canvas),
            "NoInternet" => () => FX.ShowNoInternetPopUp(Canvas),
            "TableUnlocked" => () => FX.ShowLvlUnlockpop(Canvas),
            "RewardComplete" => () => FX.ShowRewarCompletePop(Canvas, "Text"),
            _ => () => FX.ShowLvlUpPop(Canvas, "500"),
        };

        show();
        // Looks a tenth of a second before and after the due time, so changing a duration means
        // changing its case.
        World.Run(seconds - 0.1f);
        Assert.NotEmpty(World.Texts());
        World.Run(0.2f);
        Assert.Empty(World.Texts());
        World.Run(0.3f);
        // Inactive objects are searched as well, so the popup must have been removed and not just
        // hidden.
        Assert.Null(Canvas.GetInChildren<UiText>(includeInactive: true));
    }

    [Theory]
    [InlineData("NoInternet", false)]
    [InlineData("TableUnlocked", true)]
    public void ANoticeIsDismissedByItsButtonOrByEscape(string kind, bool byEscape)
    {
        if (kind == "NoInternet")
            FX.ShowNoInternetPopUp(Canvas);
        else
            FX.ShowLvlUnlockpop(Canvas);
        World.Run(0.5f);
        Assert.True(World.IsShown(kind));

        if (byEscape)
            World.Tap(Key.Escape);
        else
            World.Press("Dismiss");
        World.Run(0.5f);

        Assert.False(World.IsShown(kind));
    }

    [Fact]
    public void TheWaitingDialogStaysAndIsGoneBeforeItsAnswerRuns()
    {
        FX.ShowDialogMp("", null);
        // This first waiting dialog opens without the popup sound.
        Assert.Empty(World.Sounds);

        FX.ShowDialogMp("Join?", () => m_Answers += World.IsShown("Dialog"), () => { });
        // Longer than the ten seconds after which an ordinary dialog goes by itself.
        World.Run(11f);
        World.Press("YES Button");

        // The callback recorded whether a dialog was showing while it ran. It must be gone by
        // then, so that an answer can open the next one.
        Assert.Equal("False", m_Answers);
    }

    [Fact]
    public void ANewToastTakesThePlaceOfTheLastAndFadesInDuringAPause()
    {
        Clock.Scale = 0f;
        FX.ShowToast("First", 2f);
        FX.ShowToast("Second", 2f);

        // The game clock stands still, so the fade must go by real time to reach full opacity.
        World.Run(0.3f);

        Assert.Equal(["Second"], World.Texts());
        Assert.Equal(1f, World.Widget("Toast").RequireInChildren<UiGroup>().Opacity);
    }

    [Theory]
    [InlineData("Yes", 1, "False")]
    [InlineData("No", 0, "False")]
    [InlineData("DontAskAgain", 0, "True")]
    public void TheRatingPromptLightsItsStarsAndLeadsToTheStore(string button, int pagesOpened, string neverAgain)
    {
        AppSettings.Current.StorePageAddress = "https://store.invalid/vantrel";
        FX.ShowRatingPopUp(Canvas);

        // The lower star is pressed last, so stars 3 and 4 must go dark again and 0 to 2 stay lit.
        World.Press("Star4", "Star2");
        var lit = Enumerable.Range(0, 5)
            .Where(i => World.Widget($"Star{i}").RequireInChildren<UiImage>().Texture!.Name == "pictures/star-lit");
        Assert.Equal([0, 1, 2], lit);
        World.Press(button);

        Assert.False(World.IsShown("Rating"));
        Assert.Equal((pagesOpened, neverAgain), (World.OpenedAddresses.Count, Preferences.GetText("_willnotRate")));
    }

    [Fact]
    public void AClosedDialogIsStillDrawnWhileItFades()
    {
        var dialog = FX.ShowDialog("Really?", false, null).Require<UiCanvas>();
        World.Run(0.3f);

        World.Press("OK Button");
        // The canvas is still drawn 0.05 seconds after the press and gone after 0.15, so the fade
        // ends in between.
        World.Run(0.05f);
        Assert.Contains(dialog, Ui.DrawnCanvases);

        World.Run(0.1f);
        Assert.DoesNotContain(dialog, Ui.DrawnCanvases);
    }

    [Fact]
    public void MusicGoesOnIntoTheNextSceneUntilAnotherPieceTakesItsPlace()
    {
        World.Load(SceneNames.k_Home);
        World.Load(SceneNames.k_MachineChoice);
        // Both scenes use the same piece, and loading the second one leaves it playing.
        Assert.True(FX.IsPlaying("lobby_sound2"));

        World.Load(SceneNames.k_Table);

        Assert.Equal((false, true), (FX.IsPlaying("lobby_sound2"), FX.IsPlaying("bgmusic")));
    }

    [Fact]
    public void SoundsAndMusicFollowTheirOwnSettings()
    {
        FX.PlayClip("BUTTONCLICK");
        // An unknown name or number is passed over without an exception and leaves no entry among
        // the sounds.
        FX.PlayClip("no such clip");
        FX.PlayClip(999);
        LocalPlayer.isSoundEnabled = false;
        FX.PlayClip("popup");
        // Music starts although sounds are off, since each has its own setting.
        FX.Playmusic("bgmusic");
        LocalPlayer.isMusicEnabled = false;
        FX.Playmusic("lobby_sound2");
        // With music switched off the new piece is not started, and the running one isn't stopped
        // by the attempt either.
        Assert.True(FX.IsPlaying("bgmusic"));
        FX.StopClip("BgMusic");

        // The names were given in other letter cases, yet the clips were found. The muted popup
        // and the refused piece are missing from the list.
        Assert.Equal(["buttonclick", "bgmusic"], World.Sounds);
        Assert.False(FX.IsPlaying("bgmusic"));
    }
}
