using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

/// <summary>The scene that is shown while the scene manager loads another.</summary>
public static class LoadingScene
{
    public const string Name = "Loading";

    private const int k_InFrontOfAll = 1000; // the next scene has its first frame behind this one

    private static readonly string[] s_Hints =
    [
        "Reload behind cover, not in front of a soldier.",
        "Aim down the sights to keep your shots together.",
        "Crouch behind desks and counters when you are under fire.",
        "Lean round a corner before you step past it.",
        "A floor must be clear before the way up opens.",
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var canvas = Canvas("LoadingScreen", order: k_InFrontOfAll, children:
        [
            Background("loading-mission"),
            Box("Plate", From(Anchor.Bottom, 0f, -190f, 1000f, 210f), Surfaces.Toast,
            [
                Label("Title", "Loading...", Across(26f, 48f), Lettering.Number(40f), align: Anchor.Center),
                Bar("Progress", Across(92f, 14f, margin: 60f)).Into(out UiBar progress),
                Line("Hint", "").Into(out UiText hint),
                Line("SaveWarning", "Please do not close the game while it is saving."),
            ]),
        ]);
        yield return canvas.With(new LoadingScreen
        {
            m_Hints = s_Hints,
            m_HintText = hint,
            m_HintObject = hint.Object,
            m_SaveWarningObject = canvas.RequireChild("SaveWarning"),
            m_ProgressBar = progress,
            m_AudioListener = canvas.Add(new SoundListener()),
        });
    }

    private static SceneObject Line(string name, string text) =>
        Label(name, text, Across(132f, 44f, margin: 40f), Lettering.Plain(28f), Palette.Muted, Anchor.Center).Hidden();
}
