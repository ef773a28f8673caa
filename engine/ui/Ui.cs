namespace Vantrel.Engine;

/// <summary>
/// The screen as the UI sees it. Positions are canvas units from the bottom left corner, with y up. The canvas is the
/// window scaled so that it is never narrower or lower than the reference.
/// </summary>
public static class Ui
{
    public static readonly Vector2 ReferenceSize = new(1920f, 1080f);

    private static readonly List<UiCanvas> s_Canvases = [];
    private static readonly List<UiCanvas> s_Drawn = [];

    // Collected before any is arranged, because a layout may change the tree, or lay out a part of it in turn.
    private static readonly List<ILayout> s_Due = [];

    /// <summary>Window pixels for each canvas unit.</summary>
    public static float Scale => MathF.Max(0.01f, MathF.Min(Device.Width / ReferenceSize.X, Device.Height / ReferenceSize.Y));

    public static Vector2 Size => new Vector2(Device.Width, Device.Height) / Scale;

    /// <summary>
    /// The control that was pressed last, until something else is. In a menu, whose widgets are <see cref="ISelectable"/>,
    /// it is the one that keys and gamepads work.
    /// </summary>
    public static SceneObject? Selected
    {
        get => field.OrNone();
        set
        {
            if (value == field)
                return;
            var before = UiNavigation.Target;
            field = value;
            if (before != null)
                Guarded.Call(before.OnDeselect, before);
            if (field == value && UiNavigation.Target is { } target)
                Guarded.Call(target.OnSelect, target);
        }
    }

    /// <summary>While it is off, no widget hears of pointers, or of the keys and buttons that navigate.</summary>
    public static bool TakesInput { get; set; } = true;

    /// <summary>From the lowest to the one on top, with those that are switched off but still fade out.</summary>
    internal static ListView<UiCanvas> DrawnCanvases => new(s_Drawn);

    /// <summary>The topmost object that takes the pointer at a place of the canvas.</summary>
    public static SceneObject? ObjectAt(Vector2 point)
    {
        for (var i = s_Canvases.Count - 1; i >= 0; i--)
        {
            if (HitTest.Topmost(s_Canvases[i], point) is { } hit)
                return hit;
        }
        return null;
    }

    /// <summary>Arranges a tree now, for code that needs its sizes before the end of the frame.</summary>
    public static void LayOut(SceneObject root)
    {
        var first = s_Due.Count;
        CollectLayouts(root);
        ArrangeFrom(first);
    }

    internal static void LayOutAll()
    {
        s_Drawn.RemoveAll(static canvas => !canvas.IsSeen);
        foreach (var canvas in s_Canvases)
        {
            if (!canvas.IsOutermost)
                continue;
            canvas.CoverScreen();
            CollectLayouts(canvas.Object);
        }
        ArrangeFrom(0);
    }

    internal static void Show(UiCanvas canvas)
    {
        PutInOrder(s_Canvases, canvas);
        PutInOrder(s_Drawn, canvas);
    }

    internal static void Hide(UiCanvas canvas) => s_Canvases.Remove(canvas);

    internal static void Reset()
    {
        s_Canvases.Clear();
        s_Drawn.Clear();
        Selected = null;
        TakesInput = true;
        UiPointers.Reset();
        UiNavigation.Reset();
    }

    private static void PutInOrder(List<UiCanvas> canvases, UiCanvas canvas)
    {
        canvases.Remove(canvas);
        canvases.Insert(canvases.FindLastIndex(other => other.Order <= canvas.Order) + 1, canvas);
    }

    private static void CollectLayouts(SceneObject widget)
    {
        foreach (var child in widget.Transform.Children)
        {
            if (child.Object.Active)
                CollectLayouts(child.Object);
        }
        foreach (var component in widget.Components)
        {
            if (component is ILayout layout && component.Enabled)
                s_Due.Add(layout);
        }
    }

    private static void ArrangeFrom(int first)
    {
        for (var i = first; i < s_Due.Count; i++)
            Guarded.Call(static layout => layout.Arrange(), s_Due[i], s_Due[i]);
        s_Due.RemoveRange(first, s_Due.Count - first);
    }
}
