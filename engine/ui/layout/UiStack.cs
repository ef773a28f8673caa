namespace Vantrel.Engine;

/// <summary>Lines up its active children, each at its own size: left to right, or top to bottom.</summary>
public sealed class UiStack : Component, ILayout
{
    public bool IsVertical { get; init; }

    public float Gap { get; set; }

    /// <summary>Kept free on both sides, and above and below.</summary>
    public Vector2 Padding { get; set; }

    /// <summary>Where the children gather in the rectangle.</summary>
    public Vector2 Align { get; set; } = Anchor.Center;

    /// <summary>Makes the rectangle as long as its children need, in the direction of the stack.</summary>
    public bool HugsChildren { get; set; }

    /// <summary>The shortest that hugging makes it.</summary>
    public float MinLength { get; set; }

    public void Arrange()
    {
        var length = MeasureChildren();
        if (HugsChildren)
        {
            var hugging = MathF.Max(MinLength, length + 2f * Along(Padding));
            UiRect.Size = IsVertical ? UiRect.Size with { Y = hugging } : UiRect.Size with { X = hugging };
        }

        var room = new Rect(UiRect.Area.Min + Padding, UiRect.Area.Max - Padding);
        var next = IsVertical ? room.At(Align).Y + length * (1f - Align.Y) : room.At(Align).X - length * Align.X;
        foreach (var transform in Transform.Children)
        {
            if (transform is not UiRect { Object.Active: true } child)
                continue;
            var aligned = room.At(Align) + child.Size * (Anchor.TopLeft - Align);
            child.PutTopLeftAt(IsVertical ? aligned with { Y = next } : aligned with { X = next });
            next += IsVertical ? -(child.Size.Y + Gap) : child.Size.X + Gap;
        }
    }

    private float Along(Vector2 size) => IsVertical ? size.Y : size.X;

    private float MeasureChildren()
    {
        var length = -Gap;
        foreach (var transform in Transform.Children)
        {
            if (transform is UiRect { Object.Active: true } child)
                length += Along(child.Size) + Gap;
        }
        return MathF.Max(0f, length);
    }
}
