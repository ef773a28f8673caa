namespace Vantrel.Kit;

/// <summary>
/// The functions from which every screen is built. Each returns a new object; nesting the calls nests the objects.
/// Places are written as a designer measures them, with y down. The pivot is the middle.
/// </summary>
public static partial class Widgets
{
    /// <summary>All of the parent.</summary>
    public static Place Fill => Inset(0f);

    /// <summary>From the parent's top left corner. A label without a height is one line high.</summary>
    public static Place At(float left, float top, float width, float height = 0f) =>
        From(Anchor.TopLeft, left + width / 2f, top + height / 2f, width, height);

    /// <summary>
    /// In the middle of the parent, or that far right of and below it. Also the place for a child of a row or column.
    /// </summary>
    public static Place Centered(float width, float height, float x = 0f, float y = 0f) =>
        From(Anchor.Center, x, y, width, height);

    /// <summary>With its middle that far right of and below one of the parent's anchor points.</summary>
    public static Place From(Vector2 anchor, float x, float y, float width, float height) =>
        new(anchor, anchor, Anchor.Center, new Vector2(x, -y), new Vector2(width, height));

    public static Place Inset(float margin) => Inset(margin, margin, margin, margin);

    /// <summary>All of the parent but for margins.</summary>
    public static Place Inset(float left, float top, float right, float bottom) =>
        new(Vector2.Zero, Vector2.One, Anchor.Center, new Vector2(left - right, bottom - top) / 2f,
            -new Vector2(left + right, top + bottom));

    /// <summary>As wide as the parent but for a margin on both sides, measured from its top.</summary>
    public static Place Across(float top, float height = 0f, float margin = 0f) =>
        new(Anchor.TopLeft, Anchor.TopRight, Anchor.Center, new Vector2(0f, -top - height / 2f),
            new Vector2(-2f * margin, height));
}
