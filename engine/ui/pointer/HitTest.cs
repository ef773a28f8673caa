/*
 * Searches depth first and returns the first target that contains the point, children before their
 * parent and later siblings before earlier ones.
 */
namespace Vantrel.Engine;

/// <summary>Finds what takes the pointer, walking a canvas against its drawing order.</summary>
internal static class HitTest
{
    public static SceneObject? Topmost(UiCanvas canvas, Vector2 point) => Search(canvas.Object, canvas, point);

    private static SceneObject? Search(SceneObject candidate, UiCanvas canvas, Vector2 point)
    {
        var isTarget = false;
        foreach (var component in candidate.Components)
        {
            if (!component.IsRunning)
                continue;
            // Null here rules out the whole subtree, not just this widget.
            if (component is UiGroup { TakesPointer: false } || (component is UiCanvas && component != canvas))
                return null;
            if (component is UiClip && !candidate.UiRect.Contains(point))
                return null;
            isTarget |= component is IPointerTarget;
        }

        var children = candidate.Transform.Children;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (children[i].Object.Active && Search(children[i].Object, canvas, point) is { } hit)
                return hit;
        }
        // The widget's own rectangle is tested last, so children that stick out of it can still be
        // hit.
        return isTarget && candidate.UiRect.Contains(point) ? candidate : null;
    }
}
