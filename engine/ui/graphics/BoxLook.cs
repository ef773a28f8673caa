namespace Vantrel.Engine;

/// <summary>A soft shadow or glow around a box, in canvas units. It never shows through the box.</summary>
public readonly record struct BoxShadow(float Down, float Blur, Color Color, float Spread = 0f);

/// <summary>A rounded rectangle with a vertical gradient, a border and a shadow.</summary>
/// <param name="Radius">Of the corners; anything above half the shorter side makes the ends round.</param>
/// <param name="Top">The fill at the upper edge.</param>
/// <param name="Bottom">The fill at the lower edge.</param>
/// <param name="Border">Laid over the fill, inside the rectangle.</param>
/// <param name="BorderWidth">In canvas units.</param>
/// <param name="Shadow">None when left out.</param>
public readonly record struct BoxLook(float Radius, Color Top, Color Bottom, Color Border = default, float BorderWidth = 1f,
    BoxShadow Shadow = default)
{
    /// <summary>A radius that makes a pill or a circle of any box.</summary>
    public const float Round = 10_000f;

    /// <summary>The fill half way down, where that is not the mean of top and bottom.</summary>
    public Color? Middle { get; init; }

    internal Color HalfWay => Middle ?? Color.Lerp(Top, Bottom, 0.5f);

    public static BoxLook Flat(float radius, Color fill, Color border = default, float borderWidth = 1f) =>
        new(radius, fill, fill, border, borderWidth);

    public static BoxLook Lerp(in BoxLook from, in BoxLook to, float share)
    {
        if (share is <= 0f or >= 1f)
            return share <= 0f ? from : to;
        var shadow = new BoxShadow(
            float.Lerp(from.Shadow.Down, to.Shadow.Down, share), float.Lerp(from.Shadow.Blur, to.Shadow.Blur, share),
            Color.Lerp(from.Shadow.Color, to.Shadow.Color, share), float.Lerp(from.Shadow.Spread, to.Shadow.Spread, share));
        return new BoxLook(float.Lerp(from.Radius, to.Radius, share), Color.Lerp(from.Top, to.Top, share),
            Color.Lerp(from.Bottom, to.Bottom, share), Color.Lerp(from.Border, to.Border, share),
            float.Lerp(from.BorderWidth, to.BorderWidth, share), shadow)
        {
            Middle = Color.Lerp(from.HalfWay, to.HalfWay, share),
        };
    }
}
