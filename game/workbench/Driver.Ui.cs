namespace Vantrel.Workbench;

// Widgets are named as in the scene, with as much of their path as tells them apart: "Deal", "Rewards/Close".
public partial class Driver
{
    private (SceneObject? Widget, Vector2 Place) m_LastClick;

    /// <summary>Clicks buttons one after another with the real mouse. Throws when one is hidden, covered or disabled.</summary>
    public void Press(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            var target = Reach(name) ?? throw new InvalidOperationException($"{name} cannot be pressed: {WhyOutOfReach(name)}.");
            ClickOn(target);
        }
    }

    /// <summary>Whether a player could click the widget now, scrolling to it if need be.</summary>
    public bool CanPress(string name) => Reach(name) != null;

    /// <summary>Clicks where a widget is seen, whatever takes the click.</summary>
    public void ClickOn(string name) => ClickOn(Widget(name));

    /// <summary>
    /// Clicks at a place of the canvas at once. Press and release fall into one frame, as those of a touchpad do.
    /// </summary>
    public void ClickAt(Vector2 point)
    {
        InputFeed.MoveMouseTo(point * Ui.Scale);
        InputFeed.Tap(Key.MouseLeft);
        RunFrames();
    }

    public void PointAt(string name)
    {
        InputFeed.MoveMouseTo(Widget(name).UiRect.WorldArea.Center * Ui.Scale);
        RunFrames();
    }

    /// <summary>Drags from the middle of a widget by some canvas units, with y up, over ten frames.</summary>
    public void Drag(string name, Vector2 way)
    {
        PointAt(name);
        InputFeed.KeyDown(Key.MouseLeft);
        for (var i = 0; i < 10; i++)
        {
            InputFeed.MoveMouseBy(way * Ui.Scale / 10f);
            RunFrames();
        }
        InputFeed.KeyUp(Key.MouseLeft);
        RunFrames();
    }

    /// <summary>Replaces a text field's text by typing.</summary>
    public void Type(string field, string text)
    {
        Press(field);
        InputFeed.Type(new Keystroke(Key.A, Shortcut: true));
        InputFeed.Type(text);
        RunFrames();
    }

    public bool IsShown(string name) => Widgets(name).Any();

    /// <summary>The shown widget of that name; of several, the topmost.</summary>
    public SceneObject Widget(string name) =>
        Widgets(name).LastOrDefault() ?? throw new InvalidOperationException($"{name} is not shown.");

    /// <summary>The first text on or in a widget.</summary>
    public string TextOf(string name) => Widget(name).RequireInChildren<UiText>().Text;

    /// <summary>All texts on the screen.</summary>
    public string[] Texts() => [.. Scenes.FindAll<UiText>([]).Where(text => text.Enabled).Select(text => text.Text)];

    // Where his last click has brought up another widget, a player looks first. Without a pause it would be a double click.
    private void ClickOn(SceneObject widget)
    {
        var place = widget.UiRect.WorldArea.Center;
        if (widget != m_LastClick.Widget && Vector2.Distance(place, m_LastClick.Place) < 50f)
            Run(0.5f);

        m_LastClick = (widget, place);
        ClickAt(place);
    }

    private static IEnumerable<SceneObject> Widgets(string name)
    {
        var steps = name.Split('/');
        return Scenes.FindAll<UiCanvas>([]).OrderBy(canvas => canvas.Order).SelectMany(canvas => ShownTree(canvas.Object))
            .Where(widget => widget.Name == steps[^1] && LiesUnder(widget.Transform.Parent, steps.AsSpan(..^1)));
    }

    private static IEnumerable<SceneObject> ShownTree(SceneObject root) =>
        root.Active ? root.Transform.Children.SelectMany(child => ShownTree(child.Object)).Prepend(root) : [];

    private static bool LiesUnder(Transform? level, ReadOnlySpan<string> names) =>
        names.IsEmpty || (level != null && LiesUnder(level.Parent, level.Object.Name == names[^1] ? names[..^1] : names));

    private static SceneObject? Reach(string name) => Widgets(name).FirstOrDefault(widget =>
    {
        widget.GetInParents<UiScroll>()?.Reveal(widget.UiRect);
        return Ui.ObjectAt(widget.UiRect.WorldArea.Center) is { } hit && hit.Transform.IsWithin(widget.Transform)
            && hit.Get<UiControl>() is not { IsUsable: false };
    });

    private static string WhyOutOfReach(string name) => Widgets(name).LastOrDefault() switch
    {
        null => "it is not shown",
        var widget when widget.Get<UiControl>() is { IsUsable: false } => "it is disabled",
        var widget => $"the click would go to {Ui.ObjectAt(widget.UiRect.WorldArea.Center)?.Path ?? "nothing"}",
    };
}
