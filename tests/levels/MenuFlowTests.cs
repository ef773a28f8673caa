/*
 * Plays the menus in a simulated world and checks what they do to the game behind them: options,
 * saves, quitting, and the presses and objects that must not leak from one into the other. Each
 * test loads a scene into m_World, feeds it input, lets time run and then reads engine state. The
 * first test plays one script with three devices; it sets m_Hand, which Choose, MoveTo, Lower,
 * Back and Push read to pick the input. Its steps lean on one another, since each starts from the
 * widget that the last one left selected.
 */
using System.Reflection;
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Engine.Key;

namespace Vantrel.Tests;

public sealed class MenuFlowTests : IDisposable
{
    public enum Hand { Mouse, Keys, Pad }

    private readonly TestWorld m_World = new();
    private readonly Gamepad m_Pad = InputFeed.Connect("Pad");
    private Hand m_Hand;

    /// <summary>
    /// Looks the saves up anew at each use, so two assertions around a step compare the state
    /// before and after it.
    /// </summary>
    private static FileInfo[] Saves => SaveGameManager.GetAvailableSaves(SaveGameTypeFilter.All);

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(Hand.Mouse)]
    [InlineData(Hand.Keys)]
    [InlineData(Hand.Pad)]
    public void OneHandChangesAnOptionStartsALevelSavesOverwritesQuitsAndContinues(Hand hand)
    {
        m_Hand = hand;
        m_World.Load(MainMenuScene.Name);
        Choose("Options", "Audio");
        Lower("Music volume");
        Back("Close", selects: "Audio");
        Back("Back", selects: "Options");
        // The tolerance tells 0.99 from both 0.98 and 1, so a step that is lost or counted twice
        // fails with any of the three devices.
        Assert.Equal(0.99f, FpsSettings.audio.musicVolume, 0.001f);

        Choose("Single player");
        Assert.Equal("Select level", Ui.Selected?.Name);
        Choose("Select level", "Course");
        AwaitLevel();
        OpenMenu();
        Choose("Save game", "Save", "Resume");
        var first = Assert.Single(Saves);

        // He walks away from where the first save was made, so that a load of that one would put
        // him somewhere else than at place.
        m_World.Hold(1.5f, W);
        m_World.Run(1f);
        var place = m_World.Player.Transform.Position;
        OpenMenu();
        // With a save already there, Save asks first. No must keep the old file and Yes must
        // replace it; as there is one file either way, its name tells the two apart.
        Choose("Save game", "Save", "No");
        Assert.Equal(first.Name, Assert.Single(Saves).Name);
        Choose("Save", "Yes");
        // Saving goes on over several frames, and the new file can be judged only once it is done.
        m_World.RunUntil(() => !SaveGameManager.inProgress);
        Assert.NotEqual(first.Name, Assert.Single(Saves).Name);

        Choose("Quit to main menu", "Yes", "Single player", "Continue");
        AwaitLevel();
        Assert.Equal(0f, Vector3.Distance(place, m_World.Player.Transform.Position), 0.05f);

        OpenMenu();
        Choose("Quit to main menu", "Yes", "Quit");
        Assert.False(Device.QuitRequested);
        Choose("Yes");
        Assert.True(Device.QuitRequested);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHoldsTheCrouchKeyStaysDownThroughAMenu(bool ofTheMission)
    {
        if (ofTheMission)
            m_World.EnterMission();
        else
            EnterYard();
        InputFeed.KeyDown(LeftControl);
        m_World.AwaitMove("Crouch");
        List<string?> moves = [];
        // Subscribed only after he has crouched, so the list holds nothing but the changes that
        // opening and closing the menu cause. The key stays down across both presses of Escape.
        m_World.Player.motionController!.onCurrentStateChanged += () => moves.Add(m_World.Move);

        m_World.Tap(Escape);
        m_World.Run(0.5f);
        m_World.Tap(Escape);
        m_World.Run(0.5f);
        Assert.Empty(moves);

        InputFeed.KeyUp(LeftControl);
        m_World.AwaitMove("Walk", seconds: 0.5f);
    }

    [Theory]
    [InlineData("Space")]
    [InlineData("Escape")]
    [InlineData("South")]
    [InlineData("East")]
    [InlineData("Click")]
    public void ThePressThatClosesTheMenuDoesNothingInTheGame(string press)
    {
        EnterYard();
        // The height of the camera gives away a press that also made him jump or crouch.
        var eye = Camera.Main!.Transform.Position.Y;
        m_World.Tap(Escape);
        Assert.Equal((0f, false, 0.25f),
            (Clock.Scale, Input.CursorCaptured, m_World.Widget("PlayerScreen").Require<UiGroup>().Opacity));

        m_World.Sounds.Clear();
        // The name picks the device: "Click" is taken first, "South" and "East" parse as pad
        // buttons, and "Space" and "Escape" do not and so become keys. Buttons and keys are left
        // down, so the game also sees them held for the 0.3 s after the menu has closed.
        if (press == "Click")
            m_World.Press("Resume");
        else if (Enum.TryParse<PadButton>(press, out var button))
            InputFeed.Set(m_Pad, button, pressed: true);
        else
            InputFeed.KeyDown(Enum.Parse<Key>(press));
        m_World.Run(0.3f);

        Assert.Equal((1f, true, 1f),
            (Clock.Scale, Input.CursorCaptured, m_World.Widget("PlayerScreen").Require<UiGroup>().Opacity));
        Assert.Equal(eye, Camera.Main.Transform.Position.Y, 0.03f);
        // Silence passes too; what fails is a sound of the game, such as a jump or a shot.
        Assert.All(m_World.Sounds, sound => Assert.EndsWith("menu-confirm", sound));
    }

    [Theory]
    [InlineData(YardScene.Name, Escape, "Resume")]
    [InlineData(YardScene.Name, O, "OK")]
    [InlineData(SceneNames.k_Mission, Escape, "Resume")]
    public void ADoubleClickThatClosesAMenuFiresNothingAndAPressAfterItDoes(string scene, Key opens, string closes)
    {
        m_World.Enter(scene);
        m_World.Run(2f);
        m_World.Tap(opens);
        m_World.Run(0.5f);
        // Counted while the menu is still open, so a shot from either click of the double click
        // shows as a missing round. The single press afterwards must then cost exactly one, which
        // proves that the trigger is not simply dead.
        var loaded = Rounds();

        m_World.DoubleClick(closes);
        m_World.Run(0.3f);
        Assert.Equal((loaded, true), (Rounds(), Input.CursorCaptured));
        m_World.Tap(MouseLeft);
        m_World.Run(0.3f);
        Assert.Equal(loaded - 1, Rounds());

        int Rounds() => m_World.Firearm.reloader!.currentMagazine;
    }

    [Theory]
    [InlineData("quit", false)]
    [InlineData("quit", true)]
    [InlineData("load", true)]
    [InlineData("quick load in focus mode", true)]
    [InlineData("quick load under a popup", false)]
    [InlineData("death", true)]
    [InlineData("death under a popup", false)]
    public void NothingOfALevelOutlivesIt(string wayOut, bool inSlowMotion)
    {
        EnterYard();
        // The ways out that load need a save to go back to.
        m_World.Tap(F5);
        if (inSlowMotion)
        {
            m_World.Tap(V);
            // Waits until time really runs slower, or a scale of 1 at the end would prove nothing.
            m_World.RunUntil(() => Clock.Scale < 0.5f);
        }

        // Keeps hold of the old player: his end is the sign that the level is gone, which a look
        // at m_World.Player could not tell once a new one has come.
        var level = m_World.Player;
        Leave(wayOut);
        m_World.RunUntil(() => !level.Exists() && TolvSceneManager.CanLoad);
        m_World.RunFrames(5);

        // These are private static lists, which outlive a scene unless their entries are taken
        // out. One handler may remain, and it and all listeners must belong to objects that still
        // exist. The fields are found by name, so renaming one breaks this at run time and not in
        // the build.
        var handlers = Hidden<List<Action?>>(typeof(TolvaneInputManagerBase), "s_EscapeHandlers");
        var listeners = Hidden<List<FpsInputBase>[]>(typeof(FpsInputBase), "s_ContextReferences").SelectMany(context => context);
        Assert.True(Assert.Single(handlers)!.Target.Exists());
        Assert.All(listeners, listener => Assert.True(listener.Exists()));
        // Only "quit" ends in the main menu; every other way leads back into a level, where the
        // input context must not be that of a menu.
        Assert.Equal((1f, wayOut == "quit"), (Clock.Scale, FpsInputBase.currentContext == FpsInputContext.Menu));
        Assert.Null(MultiInputWidget.currentlyFocussed);
    }

    [Fact]
    public void TheDeadCannotSave()
    {
        EnterYard();
        Assert.True(SaveGameManager.QuickSave()); // he dies before it is collected, at the end of the frame
        m_World.KillPlayer();
        // The save was accepted while he lived, yet it must leave no file; the F5 that follows
        // tries once more when he is dead.
        m_World.RunFrames(3);
        m_World.Tap(F5);
        m_World.Run(0.3f);
        m_World.Tap(Escape);

        Assert.Empty(Saves);
        Assert.False(m_World.CanPress("Save game"));
        Assert.True(m_World.CanPress("Resume"));
    }

    [Fact]
    public void WithMusicAndAmbienceOffOnlyThePressThatStartsALevelIsHeard()
    {
        Preferences.SetFloat("as.musicVolume", 0f);
        Preferences.SetFloat("as.ambienceVolume", 0f);
        m_World.Load(MainMenuScene.Name);
        // Silenced music and ambience still count as started sounds, so the list cannot show that
        // they are off; the samples have to.
        Assert.Equal(2, m_World.Sounds.Count);
        Assert.True(Loudest() < 0.001f);

        m_World.Press("Single player", "Select level");
        // Lets the presses before it fade, so that the next measurement hears "Course" alone.
        m_World.Listen(2f);
        m_World.Press("Course");
        Assert.True(Loudest() > 0.01f);

        // Skips the first 2,000 samples and takes the loudest of the rest. Max throws on an empty
        // sequence, so 0.2 s must yield more than 2,000 samples, that is over 10,000 a second.
        float Loudest() => m_World.Listen(0.2f).Skip(2_000).Max(sample => sample.Length());
    }

    [Fact]
    public void ALevelWithoutAPlayerHasTheMenuWithoutSavesAndTheirKeys()
    {
        Scenes.Define(new("Bare", () => new Level("Bare").Around()));
        m_World.Load("Bare");
        // O must open nothing that gets in the way of Escape. One DownArrow then has to reach
        // "Options", so no entry for saves may lie on the way to it.
        m_World.Tap(O, Escape, DownArrow);

        Assert.Equal(("Options", 0f), (Ui.Selected?.Name, Clock.Scale));
    }

    private static T Hidden<T>(Type type, string field) =>
        (T)type.GetField(field, BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null)!;

    /// <summary>
    /// First opens what the way out starts from: a popup with O for names that end in "popup",
    /// nothing for "death", and the menu for the rest. Both deaths then fall to the default case,
    /// so a misspelt name would kill him as well.
    /// </summary>
    private void Leave(string wayOut)
    {
        if (wayOut.EndsWith("popup", StringComparison.Ordinal))
            m_World.Tap(O);
        else if (wayOut != "death")
            m_World.Tap(Escape);

        switch (wayOut)
        {
            case "quit": m_World.Press("Quit to main menu", "Yes"); break;
            case "load":
                m_World.Press("Load game");
                m_World.RunFrames(3);
                m_World.Tap(Return);
                break;
            case "quick load in focus mode":
                m_World.Press("Options", "Audio");
                // Return takes the focus into the selected option, and F9 loads from there; the
                // test then checks that no widget has kept the focus.
                m_World.Tap(Return, F9);
                break;
            case "quick load under a popup": m_World.Tap(F9); break;
            default: m_World.KillPlayer(); break;
        }
    }

    private void EnterYard()
    {
        m_World.Enter(YardScene.Name);
        m_World.Run(2f);
    }

    private void AwaitLevel()
    {
        // The scene's name alone is not enough: the manager must have finished loading and the
        // player must be there, as callers use him at once.
        m_World.RunUntil(() => Scenes.Current.Name == CourseScene.Name && TolvSceneManager.CanLoad);
        m_World.AwaitPlayer();
    }

    // While it turns the view, a mouse has no way to the menu.
    private void OpenMenu() => Push(Escape, PadButton.Start);

    /// <summary>Of several widgets with one name, the last.</summary>
    private void Choose(params string[] names)
    {
        foreach (var name in names)
        {
            if (m_Hand == Hand.Mouse)
            {
                m_World.ClickOn(name);
                m_World.RunFrames(3);
                continue;
            }
            MoveTo(name);
            Push(Return, PadButton.South);
        }
    }

    /// <summary>
    /// Goes on until the named widget is selected, ten pushes at most, and checks before each that
    /// exactly one box is highlighted. "Yes" lies to the right and everything else below. A widget
    /// that is already selected takes no push, as with "Select level" right after "Single player".
    /// </summary>
    private void MoveTo(string name)
    {
        for (var moves = 0; Ui.Selected != m_World.Widget(name); moves++)
        {
            Assert.True(moves < 10, $"{name} cannot be reached.");
            Assert.Single(Scenes.FindAll<UiBox>([]), box => box.Color == MenuStyles.Tints.highlighted);
            Push(name == "Yes" ? RightArrow : DownArrow, name == "Yes" ? PadButton.Right : PadButton.Down);
        }
    }

    private void Lower(string slider)
    {
        if (m_Hand == Hand.Mouse)
        {
            m_World.ClickPart($"{slider}/Minus");
            return;
        }
        Choose(slider);
        Push(LeftArrow, PadButton.Left);
        // Leaves the slider only; the Escape that closes the panel is the one in Back.
        Push(Escape, PadButton.East);
    }

    private void Back(string button, string selects)
    {
        if (m_Hand == Hand.Mouse)
            m_World.Press(button);
        else
            Push(Escape, PadButton.East);
        Assert.Equal(selects, Ui.Selected?.Name);
    }

    /// <summary>
    /// The mouse falls to the keyboard here, which is how OpenMenu reaches the menu with it.
    /// </summary>
    private void Push(Key key, PadButton button)
    {
        if (m_Hand == Hand.Pad)
            m_World.Tap(m_Pad, button);
        else
            m_World.Tap(key);
    }
}
