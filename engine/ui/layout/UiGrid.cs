namespace Vantrel.Engine;

/// <summary>Puts its active children into equal cells, row by row from the top left, and is as high as the rows.</summary>
public sealed class UiGrid : Component, ILayout
{
    public int Columns { get; init; } = 1;

    public Vector2 Cell { get; init; }

    public Vector2 Gap { get; init; }

    /// <summary>Kept free at the left, and above and below.</summary>
    public Vector2 Padding { get; init; }

    public void Arrange()
    {
        var count = 0;
        foreach (var child in Transform.Children)
            count += child is UiRect { Object.Active: true } ? 1 : 0;
        var step = Cell + Gap;
        var rows = (count + Columns - 1) / Columns;
        UiRect.Size = UiRect.Size with { Y = MathF.Max(0f, rows * step.Y - Gap.Y) + 2f * Padding.Y };

        var index = 0;
        foreach (var transform in Transform.Children)
        {
            if (transform is not UiRect { Object.Active: true } child)
                continue;
            var (row, column) = Math.DivRem(index++, Columns);
            child.Size = Cell;
            var inset = Padding + step * new Vector2(column, row);
            child.PutTopLeftAt(UiRect.Area.At(Anchor.TopLeft) + new Vector2(inset.X, -inset.Y));
        }
    }
}
