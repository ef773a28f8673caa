/*
 * Runs one opening of the gift as a single routine, Open, which Display starts and which ends by
 * hiding the panel. Shorter routines run beside it: the box grows while its first frames play, and
 * the chips fly while the later ones do. The prize is drawn and booked after the frames have ended
 * and before the box shrinks.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>
/// The mystery gift: a box grows out of its button, bursts, pays and shrinks away. It does not ask whether it is due.
/// </summary>
public sealed partial class MysteryGiftAnimation : HomePanel
{
    private const float k_FrameTime = 0.2f;
    private const float k_GrowTime = 0.45f;
    private const int k_RattlingFrame = 2;
    private const int k_OpenFrame = 6;
    private const float k_ChipInterval = 0.09f;
    private const float k_ChipSpeed = 0.5f; // screen widths a second

    private Texture[] MystryGift = [];
    private Texture[] Coins = [];
    private UiImage MystryGiftSingleFrame = null!;
    private SceneObject m_Stage = null!;
    private Transform m_Box = null!;
    private Transform ChipDestination = null!;

    public override void Display()
    {
        Log.Info("$DisplayPanel()");
        base.Display();
        // An earlier Open leaves the stage off, so it has to come back on here.
        m_Stage.Active = true;
        StartRoutine(Open());
    }

    public override void Hide()
    {
        Log.Info("$HidePanel()");
        base.Hide();
    }

    private IEnumerator<Wait> Open()
    {
        StartRoutine(Tween.Over(k_GrowTime, ShowGrown, Ease.Out));
        yield return Wait.For(PlayFrames(0, k_OpenFrame));
        // Not waited for: 14 chips at 0.09 s each take 1.26 s to leave, while the box goes on
        // opening.
        StartRoutine(ThrowChips());
        yield return Wait.Seconds(0.5f);
        yield return Wait.For(PlayFrames(k_OpenFrame, MystryGift.Length - 1));
        yield return Wait.Seconds(0.5f);

        var prize = PrizeBands.Draw();
        LocalPlayer.MystryTime = Clock.Now;
        GameRewards.RewardsTaskVariable.mysterycount++;
        DailyTaskAchievement.CountMysteryGift();
        Home.CheckAndSetMysteryGift();
        Home.Pay(prize);
        Home.Toast($"You Won {prize}", 2.5f);

        yield return Wait.For(Tween.Over(k_GrowTime, share => ShowGrown(1f - share), Ease.In));
        m_Stage.Active = false; // the home screen is free again while the toast stays
        yield return Wait.Seconds(2f);
        Hide();
    }

    /// <summary>
    /// Share 0 is a box of no size on the gift button, share 1 the full box at the panel's own
    /// position. The closing tween passes 1 - share to run the same way back.
    /// </summary>
    private void ShowGrown(float share)
    {
        m_Box.Position = Vector3.Lerp(Home.MystryGiftButton.Transform.Position, Transform.Position, share);
        m_Box.LocalScale = new(share, share, 1f);
    }

    /// <summary>
    /// Both ends are shown: 0 to 6 is seven frames, or 1.4 s.
    /// </summary>
    private IEnumerator<Wait> PlayFrames(int first, int last)
    {
        for (var frame = first; frame <= last; frame++)
        {
            if (frame == k_RattlingFrame)
                FX.PlayClip("cheatbox");
            MystryGiftSingleFrame.Texture = MystryGift[frame];
            yield return Wait.Seconds(k_FrameTime);
        }
    }

    private IEnumerator<Wait> ThrowChips()
    {
        foreach (var look in Coins)
        {
            StartRoutine(Fly(m_Stage.AddChild(FlyingChip(look))));
            yield return Wait.Seconds(k_ChipInterval);
        }
    }

    private IEnumerator<Wait> Fly(SceneObject chip)
    {
        var (from, to) = (m_Box.Position, ChipDestination.Position);
        // The time follows from the distance, so that chips keep one speed: half a screen width
        // takes 1 s.
        var seconds = Vector3.Distance(from, to) / Ui.Size.X / k_ChipSpeed;
        yield return Wait.For(Tween.Over(seconds, share => chip.Transform.Position = Vector3.Lerp(from, to, share)));
        chip.Destroy();
    }
}
