/*
 * Builds the loading scene's objects: a camera, then a canvas with a logo, a progress bar and two
 * lines of text that start hidden. The canvas gets a LoadingScreen last, once the parts that it
 * drives exist and can be handed to its fields. From then on that component chooses the line to
 * show, fills the bar and turns off the sound listener added here.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

/// <summary>The scene that is shown while the scene manager loads another.</summary>
public static class LoadingScene
{
    public const string Name = "Loading";

    private const int k_InFrontOfAll = 1000; // the next scene has its first frame behind this one

    /// <summary>
    /// Put together anew on each read, so the key names in the text are those that hold when the
    /// scene is built.
    /// </summary>
    private static string[] Hints =>
    [
        $"{KeyOf(FpsInputButton.QuickSave)} saves wherever you stand, and {KeyOf(FpsInputButton.QuickLoad)} takes you back.",
        $"{KeyOf(FpsInputButton.QuickMenu)} opens the most used settings without stopping the game.",
        "Escape opens the menu, and time stands still meanwhile.",
        "Aim down the sights to keep your shots together.",
        "Your keys can be changed under Options, Key bindings.",
    ];

    public static IEnumerable<SceneObject> Build()
    {
        // It sees nothing, but the first camera of a run has the shaders made: better now than when the wait is over.
        yield return new("Eye", components: [new Camera()]);

        var canvas = Canvas("LoadingScreen", order: k_InFrontOfAll, children:
        [
            Background("loading-mission"),
            Picture("Logo", "pictures/logo-wide", Centered(600f, 210f, y: -135f)),
            Box("Plate", From(Anchor.Bottom, 0f, -190f, 1000f, 210f), Surfaces.Toast,
            [
                Label("Title", "Loading...", Across(26f, 48f), Lettering.Number(40f), align: Anchor.Center),
                Bar("Progress", Across(92f, 14f, margin: 60f)).Into(out UiBar progress),
                Line("Hint", "").Into(out UiText hint),
                Line("SaveWarning", "Please do not close the game while it is saving."),
            ]),
        ]);
        // Canvas has run by now, so progress and hint are assigned and the warning can be found by
        // the name given to it above.
        yield return canvas.With(new LoadingScreen
        {
            m_Hints = Hints,
            m_HintText = hint,
            m_HintObject = hint.Object,
            m_SaveWarningObject = canvas.RequireChild("SaveWarning"),
            m_ProgressBar = progress,
            m_AudioListener = canvas.Add(new SoundListener()),
        });
    }

    /// <summary>
    /// A null or empty key name gives way to the button's display name.
    /// </summary>
    private static string KeyOf(FpsInputButton button) =>
        KeyNames.Of(button) is { Length: > 0 } key ? key : TolvaneInputManager.GetButtonDisplayName(button);

    /// <summary>
    /// The hint and the warning take the same spot on the plate, so only one of them may be shown
    /// at a time.
    /// </summary>
    private static SceneObject Line(string name, string text) =>
        Label(name, text, Across(132f, 44f, margin: 40f), Lettering.Plain(28f), Palette.Muted, Anchor.Center).Hidden();
}
