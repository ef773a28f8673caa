namespace Vantrel.Kit;

public static partial class Widgets
{
    public const float KeyCapHeight = 28f;

    /// <summary>Text, by default plain, ivory, at the left and shrinking to fit.</summary>
    public static SceneObject Label(string name, string text, Place at, TextStyle? style = null, Color? color = null,
        Vector2? align = null, TextFit fit = TextFit.Shrink)
    {
        var lettering = style ?? Lettering.Plain();
        if (at.Size.Y == 0f && at.AnchorMin.Y == at.AnchorMax.Y)
            at = at.PivotedAt(at.Pivot with { Y = 1f }) with { Size = new(at.Size.X, lettering.Size * lettering.LineHeight) };
        return Widget(name, at, new UiText
        {
            Text = text,
            Style = lettering,
            Color = color ?? Palette.Ivory,
            Align = align ?? Anchor.Left,
            Fit = fit,
        });
    }

    /// <summary>Text that is as wide as it needs to be, for a row or a column.</summary>
    public static SceneObject Word(string name, string text, TextStyle style, Color? color = null) =>
        Label(name, text, Centered(0f, style.Size), style, color, Anchor.Center, TextFit.GrowWide);

    /// <summary>A picture of the assets, such as "cards/1S".</summary>
    public static SceneObject Picture(string name, string picture, Place at, IEnumerable<SceneObject>? children = null,
        Color? tint = null, ImageFit fit = ImageFit.Stretch, Slices? slices = null) =>
        Widget(name, at, new UiImage { Texture = Texture.Load(picture), Color = tint ?? Color.White, Fit = fit, Slices = slices },
            children);

    /// <summary>An icon such as "gold/video", or "white/close" to be tinted; any other picture by its full name.</summary>
    public static SceneObject Icon(string icon, Place at, Color? tint = null) =>
        Picture("Icon", icon.Split('/')[0] is "gold" or "white" ? $"pictures/icons/{icon}" : icon, at, tint: tint);

    /// <summary>One of the backgrounds, such as "home", filling the window.</summary>
    public static SceneObject Background(string picture) =>
        Picture("Background", $"backgrounds/{picture}", Fill, fit: ImageFit.Cover);

    /// <summary>A rectangle of one colour.</summary>
    public static SceneObject Plate(string name, Place at, Color color, IEnumerable<SceneObject>? children = null) =>
        Widget(name, at, new UiImage { Color = color }, children);

    public static SceneObject Box(string name, Place at, BoxLook look, IEnumerable<SceneObject>? children = null) =>
        Widget(name, at, new UiBox { Look = look }, children);

    /// <summary>A gold progress bar; one that shows a task turns green when it is full.</summary>
    public static SceneObject Bar(string name, Place at, float amount = 0f, bool greenWhenFull = false) =>
        Widget(name, at, new UiBar
        {
            Ground = Surfaces.BarGround,
            Fill = Surfaces.GoldFill,
            FullFill = greenWhenFull ? Surfaces.GreenFill : null,
            Amount = amount,
        });

    /// <summary>An amount or a short word on a dark plate.</summary>
    public static SceneObject TagLabel(string name, string text, Place at) =>
        Box(name, at, Surfaces.Tag, [Label("Text", text, Inset(6f, 0f, 6f, 0f), Lettering.Number(22f), align: Anchor.Center)]);

    /// <summary>A small key with its name on it, that far right of and below an anchor.</summary>
    public static SceneObject KeyCap(string text, Vector2 anchor, float x, float y, float width = KeyCapHeight) =>
        Box("KeyCap", From(anchor, x, y, width, KeyCapHeight), Surfaces.KeyCap)
            .With(new UiText { Text = text, Style = Lettering.Number(18f), Color = Palette.Ivory, Align = Anchor.Center });

    /// <summary>Writes a key's name on a <see cref="KeyCap"/>, which widens for a word.</summary>
    public static void LetterCap(UiText cap, string key)
    {
        cap.Text = key;
        cap.UiRect.Size = cap.UiRect.Size with { X = key.Length > 1 ? cap.Style.Measure(key) + 16f : cap.UiRect.Size.Y };
    }

    /// <summary>A red count, 30 high, that widens with its number.</summary>
    public static SceneObject Badge(string name, string text, Place at) =>
        Box(name, at, Surfaces.Badge, [Word("Text", text, Lettering.Number(20f))])
            .With(new UiStack { HugsChildren = true, MinLength = 30f, Padding = new Vector2(8f, 0f) });

    /// <summary>The coin and the player's chips, 230 by 64 at the upper right of every screen.</summary>
    public static SceneObject BalancePill(string name, Place at) =>
        Box(name, at, Surfaces.Pill,
        [
            Picture("Coin", "chips/coin-01", At(10f, 8f, 48f, 48f)),
            Label("Amount", "", Inset(66f, 0f, 24f, 0f), Lettering.Number(36f) with { LetterGap = 1f }, align: Anchor.Right),
        ]);
}
