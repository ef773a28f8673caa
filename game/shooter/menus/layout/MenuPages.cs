/*
 * Builds the title screen and the in-level menu as trees of scene objects, and wires the clicks
 * and back events that move between their columns and panels. TitleScreen and InGame create the
 * nav controls and panels first, because buttons capture controls whose column comes later in the
 * tree, and Into fills the fields of those objects while the tree is being built. Clicks then run
 * through ToColumn, ToPanel or BackButton. Changing column goes through GoTo, while opening a
 * panel leaves its column in place.
 */
using static Vantrel.Kit.Widgets;
using static Vantrel.Shooter.MenuWidgets;

namespace Vantrel.Shooter;

/// <summary>The two menus, and which button leads where. Going back selects the button that led there.</summary>
public static partial class MenuPages
{
    /// <summary>The title screen, on a picture.</summary>
    public static SceneObject TitleScreen(string background, IEnumerable<SpMenuLevelSelect.LevelInfo> levels)
    {
        var (root, single, options) = (new MainMenuRootNavControls(), new SinglePlayerNavControls(), new OptionsNavControls());
        var menu = new MainMenu { m_StartingNavControls = root, m_ShowOnStart = true };
        var (levelList, load) = (new SpMenuLevelSelect { m_Levels = [.. levels] }, new SpLoadFromSave());
        // The back event of the first column does the same as its Quit button, as there is no
        // column before it to return to.
        root.m_OnBackButtonPressed.Wire(menu.OnPressQuit);
        return Root(menu,
        [
            Backdrop(Background(background)),
            SideColumn(root, "Training",
            [
                ToColumn("Single player", "gold/play", single),
                ToColumn("Options", "gold/settings", options),
                SideButton("Quit", "gold/sign-out", menu.OnPressQuit),
            ]),
            SideColumn(single, "Single player",
            [
                SideButton("Continue", "gold/play").Disabled().Into(out single.m_ContinueButton),
                ToPanel("Select level", "gold/mission", single, levelList),
                ToPanel("Load game", "gold/clock", single, load).Disabled().Into(out single.m_LoadButton),
                BackButton(single, root),
            ]),
            Page(levelList, "Select level", [LevelRow().Into(out levelList.m_PrototypeEntry)], gap: 12f),
            Page(load, "Load game", [LoadRow()]),
            .. Options(options, root),
        ]);
    }

    /// <summary>A level's menu, which freezes time, with the quick options.</summary>
    /// <param name="mainMenuScene">Where quitting leads.</param>
    /// <param name="hud">Fades while the menu is open.</param>
    /// <param name="withSaves">Whether it offers to save and to load.</param>
    public static SceneObject InGame(string mainMenuScene, UiGroup? hud, bool withSaves)
    {
        var (root, options) = (new InGameMenuRootNavControls(), new OptionsNavControls());
        var menu = new InGameMenu
        {
            m_StartingNavControls = root,
            m_HudGroup = hud,
            m_MainMenuScene = Scenes.IndexOf(mainMenuScene),
            m_PauseGame = true,
        };
        var (save, load) = (new SpManualSave(), new SpLoadFromSave());
        var resume = SideButton("Resume", "gold/play", root.Back);
        // Resume is kept as the selection before Hide runs, also when the back event is raised by
        // something other than a click on Resume.
        root.m_OnBackButtonPressed.Wire(resume.Require<MultiInputButton>().KeepSelection);
        root.m_OnBackButtonPressed.Wire(menu.Hide);
        return Root(menu,
        [
            Backdrop(Plate("Dimmer", Fill, Palette.Shade.WithAlpha(0.5f))).With(new UiFade()).Hidden()
                .Into(out menu.m_Background),
            SideColumn(root, "Menu",
            [
                resume,
                .. !withSaves ? [] : new[]
                {
                    ToPanel("Save game", "gold/inventory", root, save).Into(out root.m_SaveGameButton),
                    ToPanel("Load game", "gold/clock", root, load).Into(out root.m_LoadGameButton),
                },
                ToColumn("Options", "gold/settings", options),
                SideButton("Quit to main menu", "gold/sign-out", menu.OnPressExit),
            ]),
            .. !withSaves ? [] : new[] { Page(save, "Save game", [ManualSaveRow()]), Page(load, "Load game", [LoadRow()]) },
            .. Options(options, root),
        ], QuickOptions());
    }

    internal static SceneObject ToPanel(string label, string icon, MenuNavControls from, MenuPanel panel) =>
        SideButton(label, icon, () =>
        {
            // Both lists are read at the click, because SideColumn and Page add them after this
            // row has been made. The link follows the panel opened last: after "Select level",
            // moving right from the column enters the levels, and after "Load game" it enters the
            // saves.
            from.widgetList!.m_NavigateRight = panel.widgetList;
            from.menu.ShowPanel(panel);
            from.menu.ResetFocus(); // it may have been open already
        });

    private static SceneObject ToColumn(string label, string icon, MenuNavControls column) =>
        SideButton(label, icon, () =>
        {
            // The column has to be showing before something in it is selected. Its first button
            // may be disabled: while "Continue" is still as TitleScreen builds it, the selection
            // lands on "Select level".
            GoTo(column);
            column.widgetList!.SelectFirstInteractable();
        });

    private static SceneObject BackButton(MenuNavControls column, MenuNavControls to, Action? first = null)
    {
        // The way back hangs on the column's event and not on the click, so other sources of that
        // event lead to the same place. Call this once for a column, or the event is wired twice.
        column.m_OnBackButtonPressed.Wire(() => GoTo(to));
        // Adding a null delegate gives just column.Back; otherwise first runs before the column is
        // left.
        return SideButton("Back", "gold/back", first + column.Back);
    }

    private static void GoTo(MenuNavControls column)
    {
        // The open panel goes first, so that one opened from the old column does not stay beside
        // the new one.
        column.menu.HidePanel();
        column.menu.ShowNavControls(column);
    }

    private static SceneObject Disabled(this SceneObject row)
    {
        row.Require<UiControl>().Interactable = false;
        return row;
    }
}
