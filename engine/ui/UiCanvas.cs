namespace Vantrel.Engine;

/// <summary>
/// The root of a tree of widgets, as large as the screen. Inside another canvas it keeps its own rectangle and only
/// lifts its tree out of the drawing order and out of every clipping.
/// </summary>
[RunOrder(-10_000)]
public sealed class UiCanvas : Component
{
    /// <summary>Higher lies on top; of equals, the one shown later.</summary>
    public int Order { get; init; }

    internal bool IsOutermost => Transform.Parent?.GetInParents<UiCanvas>() == null;

    internal bool IsSeen => IsRunning || (!IsDestroyed && Get<UiFade>() is { IsRunning: false, Opacity: > 0f });

    protected override void OnEnabled()
    {
        if (IsOutermost)
            CoverScreen();
        Ui.Show(this);
    }

    protected override void OnDisabled() => Ui.Hide(this);

    internal void CoverScreen()
    {
        UiRect.Size = Ui.Size;
        var position = (Ui.Size * UiRect.Pivot).WithZ(0f);
        if (Transform.Position != position)
            Transform.Position = position;
    }
}
