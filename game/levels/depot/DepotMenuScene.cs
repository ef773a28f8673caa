/*
 * Builds the Depot's title screen. Build puts two menu components on one root: the Shooter one
 * gets the starting controls, and the Survival one supplies the handlers that start the level and
 * quit. The message plate is part of the screen because Restock reports through FadeMessage.
 */
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Kit.Widgets;
using static Vantrel.Shooter.MenuWidgets;

namespace Vantrel.Levels;

/// <summary>The Depot's own title screen.</summary>
internal static class DepotMenuScene
{
    public const string Name = "DepotMenu";

    public static SceneDefinition Definition => new(Name, Build);

    private static IEnumerable<SceneObject> Build()
    {
        var title = new Survival.MainMenu { demoLevelId = Scenes.IndexOf(DepotScene.Name) };
        // Made ahead of the tree, because several widgets must refer to the same two objects.
        var (buttons, window) = (new MenuNavControls(), new MenuPanel());
        // The Back button only calls Back on these controls, and this handler is what names the
        // main menu as the way out.
        buttons.m_OnBackButtonPressed.Wire(() => Scenes.Load(MainMenuScene.Name));
        return
        [
            Root(new Shooter.MainMenu { m_StartingNavControls = buttons, m_ShowOnStart = true },
            [
                Backdrop(Background("depot")),
                SideColumn(buttons, "The Depot",
                [
                    SideButton("Play", "gold/play", title.LoadDemoLevel),
                    SideButton("Restock the levels", "white/repeat", Restock),
                    MenuPages.ToPanel("Window size", "gold/settings", buttons, window),
                    SideButton("Back", "gold/back", buttons.Back),
                    SideButton("Quit", "gold/sign-out", title.Quit),
                ]),
                Page(window, "Window size", [Resolutions()]),
                DepotHud.Message(),
            ]).With(title),
            Loops.Music(),
            Loops.Wind(),
        ];
    }

    private static SceneObject Resolutions()
    {
        var changer = new ResolutionChanger { fullscreen = false };
        var row = ChoiceRow("Resolution").With(changer);
        // A change of the choice applies it at once, without a button to confirm. The handler
        // ignores the index it is given.
        row.Require<MultiInputMultiChoice>().onIndexChanged.Wire(_ => changer.ChangeResolution());
        return row;
    }

    private static void Restock()
    {
        SaveData.ClearScenePersistence();
        FadeMessage.Show("Both levels are as new");
    }
}
