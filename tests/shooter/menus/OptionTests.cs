/*
 * Changes the options of a running game through its menus and judges each by what it does to the
 * game: the window, the sound level, the turn of the view, the weapon. The s_Options table feeds
 * one theory, which enters a level, takes an option's steps on its page, and checks the effect
 * again in a second world that shares the first one's data folder. The helpers near the end feed
 * input to a world and measure the answer, which the table compares with limits. The remaining
 * tests cover pages, gamepads and the quick options. EnterLevel has to come before OpenPage, while
 * OpenInMainMenu needs no level.
 */
using Vantrel.App;
using Vantrel.Levels;
using Vantrel.Shooter;
using static Vantrel.Engine.Key;

namespace Vantrel.Tests;

public sealed class OptionTests : IDisposable
{
    // A step is a click on a part of a row, or a number that is typed into a slider's field.
    private static readonly Option[] s_Options =
    [
        new("Graphics", "Resolution", "Previous, Apply", "1600 x 900", _ => (Device.Width, Device.Height) == (1600, 900)),
        new("Graphics", "Full screen", "Next, Apply", "On", _ => Device.FullScreen),
        new("Graphics", "Quality", "Previous, Apply", "Low", _ => Quality.Shadows == ShadowQuality.None),
        new("Graphics", "Vertical sync", "Previous", "Off", _ => Device.VSyncInterval == 0),
        new("Graphics", "Frame rate cap", "Vertical sync/Previous, Previous", "30",
            _ => FramePacer.RateFor(Clock.TargetFrameRate) == 30),
        new("Graphics", "Field of view", "112", "112", _ => MathF.Abs(Camera.Main!.FieldOfView - 63f) < 0.1f),
        new("Audio", "Master volume", "10", "10", _ => IsTenth(SoundGroup.Master)),
        new("Audio", "Effects volume", "10", "10", _ => IsTenth(SoundGroup.Effects)),
        new("Audio", "Ambience volume", "0", "0", world => world.Listen(0.5f).Skip(9_000).All(sample => sample.Length() < 1e-4f)),
        new("Audio", "Music volume", "10", "10", _ => IsTenth(SoundGroup.Music)),
        new("Gameplay", "Crosshair colour", "Next, Next", "Red", world => world.Widget("Crosshair")
            .GetAllInChildren<UiGraphic>([]).Any(tick => tick.Color is { R: 1f, G: 0f, B: 0f })),
        new("Gameplay", "Auto reload", "Previous", "Off", world => !ReloadsByItself(world)),
        new("Gameplay", "Head bob", "20", "20", world => HeadDip(world) is > 0.001f and < 0.01f),
        new("Input", "Horizontal sensitivity", "100", "100", world => MouseTurn(world).X > 1.5f * k_PlainTurn),
        new("Input", "Vertical sensitivity", "100", "100", world => MouseTurn(world).Y > 1.5f * k_PlainTurn),
        new("Input", "Invert mouse", "Next", "Yes", world => MouseTurn(world).Y < 0f),
        new("Input", "Mouse smoothing", "Next", "On", world => MouseTurn(world, frames: 1).X < 0.9f * k_PlainTurn),
        new("Input", "Smoothing strength", "Mouse smoothing/Next, 100", "100",
            world => MouseTurn(world, 1).X < 0.6f * k_PlainTurn),
        new("Input", "Mouse acceleration", "Next", "On", world => MouseTurn(world).X > 1.1f * k_PlainTurn),
        new("Input", "Acceleration strength", "Mouse acceleration/Next, 0", "0",
            world => MouseTurn(world).X / k_PlainTurn is > 1.1f and < 2f),
        new("Input", "Use gamepad", "Previous", "No", world => StickTurn(world, PadAxis.RightX).Length() < 0.01f),
        new("Input", "Gamepad profile", "Next", "Sticks swapped", world => StickTurn(world, PadAxis.LeftX).X > 0f),
        new("Input", "Gamepad profile", "Next, Next", "Triggers swapped", LeftTriggerFires),
        new("Input", "Horizontal stick sensitivity", "0", "0", world => StickTurn(world, PadAxis.RightX).X < 20f),
        new("Input", "Vertical stick sensitivity", "0", "0", world => StickTurn(world, PadAxis.RightY).Y < 20f),
        new("Input", "Invert stick", "Next", "Yes", world => StickTurn(world, PadAxis.RightY).Y < 0f),
    ];

    /// <summary>
    /// The table's limits are multiples of this turn. Smoothing has to leave less than 0.9 of it
    /// after one frame, about 10.6 degrees, and full sensitivity has to give more than 1.5 times as
    /// much, 17.7 degrees.
    /// </summary>
    private const float k_PlainTurn = 11.8f; // degrees for 100 pixels, by the default settings

    /// <summary>
    /// The newest world is the last. xUnit makes a new instance of the class for each case, so a
    /// case starts with one fresh world, and Restart appends another.
    /// </summary>
    private readonly List<TestWorld> m_Worlds = [new()];

    /// <summary>
    /// Cases travel as names because Option is private and cannot appear in a public signature. The
    /// names must differ, as the test looks its option up by them: the two "Gamepad profile" rows
    /// are told apart by the text they show.
    /// </summary>
    public static TheoryData<string> Options => [.. s_Options.Select(option => option.ToString())];

    private TestWorld World => m_Worlds[^1];

    public void Dispose() => m_Worlds.ForEach(world => world.Dispose());

    /// <summary>
    /// An option passes only if its effect is absent by default, present after the steps, and
    /// present again in a new world that reads the same data. The check therefore runs three times
    /// per case, and a check that presses keys or sticks has to release them.
    /// </summary>
    [Theory]
    [MemberData(nameof(Options))]
    public void AnOptionActsAndIsStillThereAfterARestart(string name)
    {
        // Single throws if no option or more than one has this name, so a doubled name in the
        // table fails here.
        var option = s_Options.Single(option => option.ToString() == name);
        EnterLevel();
        // Without this check, an effect that the default settings already have would pass without
        // the menu doing anything.
        Assert.False(option.Acts(World));

        OpenPage(option.Page);
        foreach (var step in option.Steps.Split(", "))
            Take(option.Row, step);
        // The checks measure a running game, so both the options and the pause menu are left
        // first.
        World.Press("Back", "Resume");
        World.Run(0.5f);
        Assert.True(option.Acts(World));

        Restart();
        EnterLevel();
        Assert.True(option.Acts(World));
        // The effect alone could come from a loaded setting that the page misreads, so the text in
        // the row is compared as well.
        OpenPage(option.Page);
        Assert.Equal(option.Shown, World.TextOf($"{option.Row}/Value"));
    }

    /// <summary>
    /// The window size and the rate of 45 are set from outside before the page opens. The page has
    /// to show them as they are and must not replace them when something else is applied.
    /// </summary>
    [Fact]
    public void TheGraphicsPageShowsWhatIsInForceAndApplyKeepsAWindowOfAnOddSize()
    {
        Device.SetWindowSize(1536, 864);
        Clock.TargetFrameRate = 45;
        OpenInMainMenu("Graphics");
        // With nothing changed there is nothing to apply, and the row for the frame rate cap is
        // hidden while vertical sync is on.
        Assert.False(World.CanPress("Apply") || World.IsShown("Frame rate cap"));
        Assert.Equal(60, FramePacer.RateFor(Clock.TargetFrameRate));

        // Reset takes back the step to another resolution. The quality step after it gives Apply
        // something to do, and the width must still be 1536 afterwards.
        World.ClickPart("Vertical sync/Previous");
        World.ClickPart("Resolution/Next");
        World.Press("Reset");
        World.ClickPart("Quality/Next");
        World.Press("Apply");
        Assert.Equal(("1536 x 864", 1536, "45"),
            (World.TextOf("Resolution/Value"), Device.Width, World.TextOf("Frame rate cap/Value")));

        Device.FullScreen = true; // as F11 does
        World.RunFrames();
        Assert.Equal(("On", false, "Resolution"),
            (World.TextOf("Full screen/Value"), World.CanPress("Apply"), Ui.Selected?.Name));
    }

    [Fact]
    public void InFullScreenTheAppliedSizeIsThatOfThePictureAlone()
    {
        // The step back picks 1600 x 900. When the window then grows to 1920 x 1080, the
        // resolution stays at the applied size and the interface keeps a scale of 1.
        OpenInMainMenu("Graphics");
        World.ClickPart("Resolution/Previous");
        World.ClickPart("Full screen/Next");
        World.Press("Apply");
        Device.SetWindowSize(1920, 1080); // as the system does

        Assert.Equal(((1600, 900), 1f), (Device.Resolution, Ui.Scale));
    }

    [Fact]
    public void OnlyOpeningAPageRoundsItsSettings()
    {
        // These values lie between the steps of the sliders. The volumes of 12.5 and 37.5 percent
        // become 12 and 38. The vertical angle is set by 16/9 of it: 61 gives 108.4, which rounds
        // to 108, and 108 * 9/16 is 60.75.
        ShooterStartUp.Run();
        (FpsSettings.graphics.verticalFoV, FpsSettings.audio.masterVolume, FpsSettings.audio.musicVolume) = (61f, 0.125f, 0.375f);
        EnterLevel();
        // Neither entering a level nor a window of another shape may round what is stored; the
        // values change only once the pages are opened below.
        Device.SetWindowSize(1024, 768);
        World.RunFrames(2);
        Assert.Equal((61f, 0.125f), (FpsSettings.graphics.verticalFoV, FpsSettings.audio.masterVolume));

        OpenPage("Audio");
        World.Press("Graphics");
        Assert.Equal([60.75f, 0.12f, 0.38f],
            [FpsSettings.graphics.verticalFoV, FpsSettings.audio.masterVolume, FpsSettings.audio.musicVolume],
            (a, b) => MathF.Abs(a - b) < 1e-4f);
    }

    [Fact]
    public void ALevelIgnoresTheMissionsMouseSwitches()
    {
        // One frame is enough to tell: with smoothing in force the turn would stay below 0.9 of
        // the plain one, as the table expects of that option. The switches themselves must keep
        // their values.
        GameVar.smoothMouse = GameVar.mouseAccelration = true;
        EnterLevel();

        Assert.Equal(k_PlainTurn, MouseTurn(World, frames: 1).X, 0.1f);
        Assert.True(GameVar.smoothMouse && GameVar.mouseAccelration);
    }

    [Fact]
    public void AGamepadCanSwitchItselfOffAndOnAndLeavesTheSelectionOnItsHeadingWhenPulled()
    {
        var pad = InputFeed.Connect("Travel Pad");
        OpenInMainMenu("Input");
        Assert.Equal("Travel Pad Connected", World.TextOf("Gamepad/Description"));

        // Five steps up reach the row, South enters its focus mode, Left switches the gamepad off
        // and East leaves focus mode. The last press, and the two that switch it on again, show
        // that menus still obey a pad that is switched off.
        World.Tap(pad, [.. Enumerable.Repeat(PadButton.Up, 5), PadButton.South, PadButton.Left, PadButton.East]);
        Assert.Equal((false, null), (FpsSettings.gamepad.useGamepad, MultiInputWidget.currentlyFocussed));
        World.Tap(pad, PadButton.South, PadButton.Right);
        Assert.True(FpsSettings.gamepad.useGamepad);

        InputFeed.Disconnect(pad);
        World.RunFrames(2);
        Assert.Equal(("Gamepad", "No Gamepad Connected"), (Ui.Selected?.Name, World.TextOf("Gamepad/Description")));
    }

    [Fact]
    public void AGamepadThatIsSwitchedOffStillOpensALevelsMenu()
    {
        // EnterLevel connects the pad that is used here. Start has to open the menu even so, or a
        // player with only a pad could not switch it on again.
        EnterLevel();
        FpsSettings.gamepad.useGamepad = false;
        World.Tap(Input.Gamepads[0], PadButton.Start);

        Assert.Equal("Resume", Ui.Selected?.Name);
    }

    [Fact]
    public void TheQuickOptionsActOverARunningGameAndWaitForOtherPopups()
    {
        EnterLevel();
        var answered = false;
        InfoPopup.ShowPopup("Read this first", () => answered = true);
        // The first O must do nothing, as the popup is open. Return answers the popup, and the
        // second O opens the quick options, which hide the Hud but leave the clock at its full
        // speed.
        World.Tap(O, Return, O);
        Assert.Equal((true, 1f, false), (answered, Clock.Scale, World.IsShown("Hud")));

        Take("Music volume", "10");
        World.ClickPart("Head bob/Field");
        World.Tap(O); // typed into the field
        // Escape ends only the edit of the field. The quick options stay open, so the arrow can
        // still reach their OK button, and the next O closes them.
        World.Tap(Escape, DownArrow);
        Assert.Equal("OK", Ui.Selected?.Name);
        World.Tap(O);
        Assert.True(IsTenth(SoundGroup.Music) && World.IsShown("Hud") && Input.CursorCaptured);
        Assert.Contains("as.musicVolume", File.ReadAllText(Path.Combine(DataFolder.Path, "preferences.json")));
    }

    [Fact]
    public void APageBehindTheQuickOptionsShowsWhatTheyChanged()
    {
        EnterLevel();
        OpenPage("Audio");
        // O opens the quick options above the page, Return enters the slider's focus mode, Left
        // takes it from 100 to 99, and O closes them. The page behind was never reopened, so it
        // has to pick the change up by itself.
        World.Tap(O, Return, LeftArrow, O);

        Assert.Equal("99", World.TextOf("Master volume/Value"));
    }

    /// <summary>
    /// A slider at 10 of 100 means a tenth of the amplitude, and 20 * log10(0.1) is -20 decibels.
    /// </summary>
    private static bool IsTenth(SoundGroup group) => MathF.Abs(Audio.GetDecibels(group) + 20f) < 0.01f;

    private static bool ReloadsByItself(TestWorld world)
    {
        // The magazine is emptied by hand and the trigger held briefly. If there are rounds in it
        // four seconds later, the weapon has reloaded without the reload key.
        var magazine = world.Firearm.reloader!;
        magazine.currentMagazine = 0;
        world.Hold(0.2f, MouseLeft);
        world.Run(4f);
        return !magazine.empty;
    }

    /// <summary>Metres between the highest and the lowest place of a walking player's eye.</summary>
    private static float HeadDip(TestWorld world)
    {
        world.WalkFrom(CourseScene.Start, yaw: 0f, seconds: 0.1f);
        InputFeed.KeyDown(W);
        // The first second of the walk is not measured, so that its start does not count as
        // bobbing. After that the height is sampled once per frame for 60 frames.
        world.Run(1f);
        var heights = new float[60];
        for (var frame = 0; frame < heights.Length; frame++)
        {
            world.RunFrames();
            heights[frame] = Camera.Main!.Transform.Position.Y;
        }
        InputFeed.KeyUp(W);
        return heights.Max() - heights.Min();
    }

    private static bool LeftTriggerFires(TestWorld world)
    {
        InputFeed.Set(Input.Gamepads[0], PadAxis.LeftTrigger, 1f);
        world.RunFrames(2);
        // The flag is read while the trigger is still down. The release and the short run after it
        // keep the shot from reaching into the next measurement.
        var fires = Player.MobileInputHandler.shoot;
        InputFeed.Set(Input.Gamepads[0], PadAxis.LeftTrigger, 0f);
        world.Run(0.2f);
        return fires;
    }

    /// <summary>
    /// The mouse moves once by 100 pixels on both axes, and frames is the time that the view gets
    /// to follow. Smoothing spreads a turn over several frames, so it shows with 1.
    /// </summary>
    private static Vector2 MouseTurn(TestWorld world, int frames = 15) => Turn(world, () =>
    {
        InputFeed.MoveMouseBy(new(100f, 100f));
        world.RunFrames(frames);
    });

    /// <summary>
    /// Holds the axis at its end for 0.2 seconds. Turn reads the angles right after the release,
    /// before another frame runs.
    /// </summary>
    private static Vector2 StickTurn(TestWorld world, PadAxis axis) => Turn(world, () =>
    {
        InputFeed.Set(Input.Gamepads[0], axis, 1f);
        world.Run(0.2f);
        InputFeed.Set(Input.Gamepads[0], axis, 0f);
    });

    /// <summary>Degrees to the right and up.</summary>
    private static Vector2 Turn(TestWorld world, Action move)
    {
        var aim = world.Player.aimController!;
        // The yaw comes from a direction and can jump by 360 degrees between two readings, which
        // is why its difference goes through DeltaAngle while the pitch is simply subtracted.
        var (yaw, pitch) = (Quaternion.Looking(aim.heading).Angles.Y, aim.pitch);
        move();
        return new(Maths.DeltaAngle(yaw, Quaternion.Looking(aim.heading).Angles.Y), aim.pitch - pitch);
    }

    /// <summary>
    /// The pad is connected in every level, so the stick and trigger helpers can rely on
    /// Input.Gamepads[0].
    /// </summary>
    private void EnterLevel()
    {
        InputFeed.Connect("Pad");
        World.Enter(CourseScene.Name);
        World.Run(1.5f);
    }

    /// <summary>
    /// Needs a level with no menu open, because Escape is what opens the pause menu.
    /// </summary>
    private void OpenPage(string page)
    {
        World.Tap(Escape);
        World.Press("Options", page);
    }

    private void OpenInMainMenu(string page)
    {
        World.Load(MainMenuScene.Name);
        World.Press("Options", page);
    }

    /// <summary>
    /// The first character decides. "112" is typed into the row's field and confirmed with Return.
    /// "Previous" becomes "Quality/Previous" for the row "Quality", while "Apply" and a step with a
    /// slash, such as "Vertical sync/Previous", name their part in full.
    /// </summary>
    private void Take(string row, string step)
    {
        if (!char.IsDigit(step[0]))
        {
            World.ClickPart(step.Contains('/') || step == "Apply" ? step : $"{row}/{step}");
            return;
        }
        World.ClickPart($"{row}/Field");
        InputFeed.Type(step);
        World.Tap(Return);
    }

    private void Restart()
    {
        // The path has to be read before the new world is made and put back afterwards, so that
        // the new world finds the preferences that the first one wrote.
        var data = DataFolder.Path;
        m_Worlds.Add(new());
        DataFolder.Path = data;
    }

    /// <summary>
    /// Steps are separated by a comma and a space and run in order. Acts gets the world to measure,
    /// has to be false under the default settings, and may play in that world to find its answer.
    /// </summary>
    private sealed record Option(string Page, string Row, string Steps, string Shown, Func<TestWorld, bool> Acts)
    {
        public override string ToString() => $"{Row}: {Shown}";
    }
}
