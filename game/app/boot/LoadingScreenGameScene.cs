/*
 * Shows a full-screen cover with a chip that fills up as its progress bar. Build lays the bright
 * chip exactly over a dark copy and returns the screen hidden. Each time it is enabled, OnEnabled
 * starts one routine that moves the bar, either by the reported load or by time. The routine does
 * not hide the screen at the end; CloseLoading does that.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>Covers the home screen while the mission loads. A chip that lights up from below is its progress bar.</summary>
public sealed class LoadingScreenGameScene : Component
{
    /// <summary>
    /// Below 1 so that rounding in the repeated steps of 0.1 cannot cost an extra step.
    /// </summary>
    private const float k_Full = 0.99f;

    private UiText LoadingText = null!;
    private UiImage Chip = null!;
    private float ProgrssFillAmount;

    public static SceneObject Build()
    {
        // Created before the widgets because Into stores the chip and the label in its fields,
        // which OnEnabled uses.
        var screen = new LoadingScreenGameScene();
        return Group("Loading", Fill,
        [
            Background("loading-mission"),
            Layer(Anchor.Center,
            [
                Label("Goal", "Kill all enemies on 4 floors", Across(236), Strong(44) with { HasShadow = true },
                    align: Anchor.Center),
                Picture("Glow", "ui/glow-round", At(750, 290, 420, 420), tint: Color.White.WithAlpha(0.28f)),
                Picture("DarkChip", "chips/chip-777", At(790, 330, 340, 340), tint: new Color(0.3f, 0.3f, 0.33f)),
                Picture("Chip", "chips/chip-777", At(790, 330, 340, 340)).Into(out screen.Chip),
                Label("Text", "", Across(704), Number(40) with { HasShadow = true }, Palette.Ivory, Anchor.Center)
                    .Into(out screen.LoadingText),
            ]),
        ]).With(screen, new PointerBlocker(), new UiCanvas { Order = CanvasOrder.k_FullScreen }).Hidden();
    }

    /// <summary>
    /// Returns at once; the screen still covers the view for another 0.4 real seconds.
    /// </summary>
    public void CloseLoading() => StartRoutine(Stop());

    protected override void OnEnabled()
    {
        LoadingText.Text = "Loading...";
        (Chip.FillFrom, Chip.FillAmount) = (Anchor.Bottom, ProgrssFillAmount);
        StartRoutine(ShowLoadAnimation());
    }

    /// <summary>
    /// The choice is made once, when the screen is enabled: progress reported later does not switch
    /// a bar that already runs by time.
    /// </summary>
    private IEnumerator<Wait> ShowLoadAnimation() => GameVar.RealtimeLoadingPercentage > 0f ? FollowTheLoad() : FillWithTime();

    private IEnumerator<Wait> FollowTheLoad()
    {
        // What stands there in the first frame is left from the load before.
        do
        {
            yield return Wait.NextFrame;
            Chip.FillAmount = GameVar.RealtimeLoadingPercentage;
        }
        while (Chip.FillAmount <= k_Full);
    }

    private IEnumerator<Wait> FillWithTime()
    {
        // From 0 it takes ten steps of 0.2 s, about 2 s in all: after nine the amount is near 0.9,
        // after ten near 1, which ends the loop.
        while (ProgrssFillAmount <= k_Full)
        {
            yield return Wait.Seconds(0.2f);
            Chip.FillAmount = ProgrssFillAmount += 0.1f;
        }
    }

    private IEnumerator<Wait> Stop()
    {
        (Chip.FillAmount, LoadingText.Text) = (ProgrssFillAmount, "Loading....");
        yield return Wait.RealSeconds(0.4f);
        Object.Active = false;
    }
}
