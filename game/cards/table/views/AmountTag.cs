/*
 * Show replaces text, plate, ink and width together before it activates the object, so nothing of
 * an earlier result remains; Hide only deactivates it.
 */
namespace Vantrel.Table;

/// <summary>The plate below a bet box that shows its stake or its result, and widens for long amounts.</summary>
public sealed class AmountTag : Component
{
    private const float k_Narrowest = 100f, k_Widest = 180f, k_Margin = 10f;

    public static readonly Look Won = new(Surfaces.WinTag, Palette.InkOnGold);
    public static readonly Look Returned = new(BoxLook.Flat(8f, Color.Hex(0x2A263D), Color.Hex(0x8A8599)), Palette.Ivory);
    public static readonly Look Lost = new(Surfaces.Tag, Palette.Dim);

    /// <summary>
    /// Used when Show gets no look.
    /// </summary>
    private static readonly Look s_Stake = new(Surfaces.Tag, Palette.Ivory);

    public void Show(string amount, Look? look = null)
    {
        var text = RequireInChildren<UiText>();
        text.Text = amount;
        (Require<UiBox>().Look, text.Color) = look ?? s_Stake;
        // A text 120 wide gives a plate of 140; one of 60 gives 80, raised to 100, and one of 170
        // gives 190, cut to 180.
        UiRect.Size = UiRect.Size with { X = Maths.Clamp(text.Style.Measure(amount) + 2f * k_Margin, k_Narrowest, k_Widest) };
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;

    public readonly record struct Look(BoxLook Plate, Color Ink);
}
