/*
 * Builds the ad's window in code and runs its life from opening to the callback. Open creates the
 * component, lets the widget builders fill its fields and adds it to the scenes. Once enabled, it
 * halts the clock and the sound and starts Play, which runs the countdown and then shows the
 * Continue button. Both buttons and the Escape key end in Close, which works out the reward,
 * switches the object off and reports to the opener. OnDisabled gives the cursor and the sound
 * back as they were found.
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.App;

/// <summary>
/// An ad that fills the window while the game beneath stands still, silent and deaf to the keys. An interstitial can be closed
/// after its countdown. A rewarded one can be closed at any time, but pays only after its countdown.
/// </summary>
[RunOrder(-9000)]
internal sealed class HouseAdScreen : Component
{
    private const float k_InterstitialTime = 3f; // real seconds
    private const float k_RewardedTime = 10f;

    private UiText m_Countdown = null!;
    private UiBar m_Bar = null!;
    private UiButton m_Close = null!;
    private SceneObject m_Continue = null!;
    private Transform m_Picture = null!;
    private Action<bool> m_OnClosed = null!;
    private bool m_IsRewarded;

    private bool m_WasCursorCaptured;
    private bool m_WasSilent;

    public static bool IsUp => Scenes.FindFirst<HouseAdScreen>() != null;

    public static void Open(HouseAd.Poster poster, bool isRewarded, Action<bool> onClosed)
    {
        // The component is made before its widgets, because the Into calls write to its fields and
        // the buttons are wired to its Close.
        var ad = new HouseAdScreen { m_IsRewarded = isRewarded, m_OnClosed = onClosed };
        Scenes.Add(Canvas("Ad", order: CanvasOrder.k_FullScreen, children:
        [
            Picture("Background", "backgrounds/boot", Fill, tint: Color.Hex(0x585860), fit: ImageFit.Cover)
                .With(new PointerBlocker()),
            Layer(Anchor.Center,
            [
                Picture("Poster", poster.Picture, At(530, 130, 860, 559)).Into(out ad.m_Picture),
                Label("Title", poster.Title, Across(740), Title(64) with { HasShadow = true }, Palette.PaleGold, Anchor.Center),
                Label("Line", poster.Line, Across(828), Plain(28) with { HasShadow = true }, align: Anchor.Center),
                Bar("Bar", At(760, 940, 400, 12)).Into(out ad.m_Bar),
                Label("Countdown", "", Across(968), Number(30), Palette.Muted, Anchor.Center).Into(out ad.m_Countdown),
                Button("Continue", isRewarded ? "Collect" : "Continue", At(800, 916, 320, 84), ButtonLooks.Primary, ad.Close,
                    size: 38).Into(out ad.m_Continue).Hidden(),
            ]),
            Layer(Anchor.TopLeft, [Picture("Logo", "pictures/logo-wide", At(30, 16, 300, 105))]),
            Layer(Anchor.TopRight,
                [RoundButton("CloseAd", "white/close", At(1816, 36, 64, 64), tooltip: null, ad.Close).Into(out ad.m_Close)]),
        ]).With(ad, new UiFade()), Scenes.Survivors);
    }

    protected override void OnEnabled()
    {
        // Read before the next line overwrites it, so that sound which was already paused stays
        // paused after the ad.
        m_WasSilent = Audio.Paused;
        Clock.IsHeld = Audio.Paused = true;
        StartRoutine(Play(m_IsRewarded ? k_RewardedTime : k_InterstitialTime));
    }

    protected override void OnFrame(float dt)
    {
        // The game beneath may capture the cursor again in a later frame, so each capture is
        // remembered before it is undone.
        m_WasCursorCaptured |= Input.CursorCaptured;
        Input.CursorCaptured = false;
        if (m_Continue.Active && Input.WentDown(Key.Escape)) // not earlier, or a slip would cost the reward
            Close();
        Input.ReleaseAll();
    }

    protected override void OnDisabled()
    {
        (Clock.IsHeld, Audio.Paused) = (false, m_WasSilent);
        Input.CursorCaptured |= m_WasCursorCaptured;
        Input.ReleaseAll();
    }

    private IEnumerator<Wait> Play(float seconds)
    {
        m_Close.Interactable = m_IsRewarded;
        m_Bar.GlideTime = 0f;
        // Runs on real time because the game's clock is held meanwhile.
        yield return Wait.For(Tween.Over(seconds, realTime: true, apply: share =>
        {
            m_Bar.Amount = share;
            m_Picture.LocalScale = new(float.Lerp(1f, 1.06f, share));
            // Rounded up: a 10 second ad at a share of 0.25 has 7.5 seconds left and shows 8, and
            // 0 appears only at the very end.
            m_Countdown.Text = $"{(m_IsRewarded ? "Reward in" : "Back in")} {MathF.Ceiling(seconds * (1f - share))}";
        }));
        // The Continue button takes their place: it spans 916 to 1000 down the layer, where the
        // bar starts at 940 and the countdown at 968.
        m_Bar.Object.Active = m_Countdown.Object.Active = false;
        m_Close.Interactable = m_Continue.Active = true;
    }

    private void Close()
    {
        // Play activates the Continue button only when the countdown is over, so its state tells
        // whether the reward is due. A rewarded ad closed after 4 of its 10 seconds gives false.
        var wasEarned = m_IsRewarded && m_Continue.Active;
        Object.Active = false;
        Object.Destroy(Require<UiFade>().OutTime);
        GeneralFX.instance.PlayClip("buttonclick");
        m_OnClosed(wasEarned);
    }
}
