/*
 * Drives the main menu and the yard's menu into the states listed in All, by key taps and button
 * presses as a player would, or by calling a popup or the save manager directly. Title scripts
 * start in the main menu scene, and InLevel scripts once the yard's player is there. Both add 0.3
 * seconds, so that the last step has time to appear. Several scripts build on SaveByMenu, which
 * expects a player in a level and no open menu.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>Every page and popup of the main menu and of a level's menu.</summary>
internal static class MenuShots
{
    /// <summary>
    /// The spinner's test returns false whenever it is asked, so the popup is not finished by it
    /// before the picture.
    /// </summary>
    public static readonly Shot[] All =
    [
        Title("main", _ => { }),
        Title("quit", d => d.Press("Quit")),
        Title("levels", d => d.Press("Single player", "Select level")),
        Title("saves", ListSaves),
        Title("saves-failed", LoadDamagedSave),
        Title("loading", LoadWithHint),
        Title("options-graphics", ChangeGraphics),
        Title("options-audio", d => d.Press("Options", "Audio")),
        Title("options-gameplay", d => d.Press("Options", "Gameplay")),
        Title("options-input", d => d.Press("Options", "Input")),
        Title("options-input-gamepad", ScrollToGamepad),
        Title("key-bindings", AwaitKey),
        Title("key-bindings-4x3", AwaitKey) with { Width = 1024, Height = 768 },
        Title("key-bindings-21x9", AwaitKey) with { Width = 1680, Height = 720 },
        Title("popup-password", _ => PasswordPopup.ShowPopup("This door wants a password. Try it?", null, null)),
        Title("popup-countdown", _ => CountdownPopup.ShowPopup("The next round begins in a moment.", null, 5f)),
        Title("popup-spinner", _ => SpinnerPopup.ShowPopup("Reading the saves...", () => false, null, 0f)),
        Title("popup-text", _ =>
            TextFieldPopup.ShowPopup("What shall this save be called?", "Before the lift", "Save", null, false)),

        InLevel("in-game", d => d.Tap(Key.Escape)),
        InLevel("in-game-save", d => { SaveByMenu(d); SaveByMenu(d); d.Tap(Key.Escape); d.Press("Save game"); d.Run(1f); }),
        InLevel("in-game-overwrite", Overwrite),
        InLevel("saving", d => d.Tap(Key.F5)),
        InLevel("not-saved", _ => { SaveGameManager.QuickSave(); SaveGameManager.QuickSave(); }),
        InLevel("quick-options", d => { d.Tap(Key.O); d.ClickPart("Music volume/Field"); }),
        InLevel("rebound-keys", Rebind),
    ];

    private static Shot Title(string name, Action<Driver> script) =>
        new($"menu-{name}", MainMenuScene.Name, d => { script(d); d.Run(0.3f); });

    private static Shot InLevel(string name, Action<Driver> script) =>
        new($"menu-{name}", YardScene.Name, d => { d.AwaitPlayer(); d.Run(1f); script(d); d.Run(0.3f); });

    private static void LoadWithHint(Driver d)
    {
        Preferences.SetInt("loading.first", 0);
        d.Press("Single player", "Select level", "Yard");
        d.Run(1f);
    }

    private static void ScrollToGamepad(Driver d)
    {
        InputFeed.Connect("Travel Pad");
        d.Press("Options", "Input");
        d.Tap(Key.UpArrow);
    }

    /// <summary>
    /// The first save gives the list an entry, which Down and Return can then pick for overwriting.
    /// </summary>
    private static void Overwrite(Driver d)
    {
        SaveByMenu(d);
        d.Tap(Key.Escape);
        d.Press("Save game");
        d.Tap(Key.DownArrow, Key.Return);
    }

    private static void ChangeGraphics(Driver d)
    {
        d.Press("Options", "Graphics");
        d.ClickPart("Resolution/Next");
        d.ClickPart("Vertical sync/Previous");
        d.Tap(Key.DownArrow, Key.DownArrow, Key.Return);
    }

    /// <summary>
    /// The last Return leaves the row waiting for a key, and no key follows, so the picture shows
    /// it waiting.
    /// </summary>
    private static void AwaitKey(Driver d)
    {
        d.Press("Options", "Key bindings", "Movement");
        d.Tap(Key.DownArrow, Key.DownArrow, Key.DownArrow, Key.Return, Key.RightArrow, Key.Return);
    }

    /// <summary>
    /// The reset comes first, because a later one would undo the bindings made here.
    /// </summary>
    private static void Rebind(Driver d)
    {
        FpsSettings.keyBindings.ResetToDefault(KeyboardLayout.Azerty);
        d.Bind(FpsInputButton.Left, Key.LeftArrow);
        d.Bind(FpsInputButton.Right, Key.RightArrow);
        d.Bind(FpsInputButton.Quickslot2, Key.MouseBack);
        d.Bind(FpsInputButton.Reload, Key.Keypad5);
        d.Bind(FpsInputButton.Ability, Key.MouseMiddle);
    }

    /// <summary>
    /// The first Escape opens the menu and the last one closes it, which matters because WalkFrom
    /// waits until the cursor is captured. Moving 14 forward makes a following save start from
    /// another place.
    /// </summary>
    private static void SaveByMenu(Driver d)
    {
        d.Tap(Key.Escape);
        d.Press("Save game");
        d.Tap(Key.Return, Key.Escape);
        d.WalkFrom(d.Player.Transform.Position + Vector3.Forward * 14f, yaw: 50f, seconds: 1f);
    }

    // The last entries are still being read.
    private static void ListSaves(Driver d)
    {
        // Each level gets three saves, by menu, automatic and by F5. The cast gives the collection
        // expression a type, which foreach needs.
        foreach (var scene in (string[])[YardScene.Name, CourseScene.Name])
        {
            d.Enter(scene);
            d.Run(1f);
            SaveByMenu(d);
            SaveGameManager.AutoSave();
            d.WalkFrom(new(0f, 0f, 30f), yaw: -50f, seconds: 1f);
            d.Tap(Key.F5);
        }
        d.Load(MainMenuScene.Name);
        d.Press("Single player", "Load game");
        d.Tap(Key.DownArrow);
        d.Run(1.4f);
    }

    private static void LoadDamagedSave(Driver d)
    {
        d.Enter(CourseScene.Name);
        d.Tap(Key.F5);
        // F5 has just asked for a save, so there should be a latest one to overwrite with text
        // that cannot be loaded. The menu is opened only afterwards, and TakeErrors follows the
        // attempt to load it.
        File.WriteAllText(SaveGameManager.GetLatestSave(SaveGameTypeFilter.All)!.FullName, "no save");
        d.Load(MainMenuScene.Name);
        d.Press("Single player", "Load game");
        d.Run(0.3f);
        d.Tap(Key.Return);
        d.TakeErrors();
    }
}
