/*
 * Starts the services and shows the logo, while the enabled GeneralManager registers a player
 * without a server id and then loads the home scene.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>The first scene: the logo, while the boot object loads the player.</summary>
internal static class BootScene
{
    public static readonly SceneDefinition Definition = new(SceneNames.k_Boot, Build);

    private static IEnumerable<SceneObject> Build()
    {
        // Must come first: it creates the GeneralManager that the next line enables.
        AppShell.EnsureBooted();
        GeneralManager.instance.Enabled = true;
        Scenes.ReadAhead(SceneNames.k_Home);
        return AppShell.Scene(
            Background("boot"),
            Layer(Anchor.Center,
                [Picture("Logo", "pictures/logo-wide", At(560, 330, 800, 280)).With(new UiFade { InTime = 0.5f })]));
    }
}
