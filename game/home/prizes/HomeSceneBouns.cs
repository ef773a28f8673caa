using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The timed bonus: a reel of chip amounts that is spun once each time it is due.</summary>
public sealed partial class HomeSceneBouns : HomePanel
{
    private const float k_LeverFrameTime = 0.1f;
    private const float k_ReelSpeed = 1400f; // canvas units a second
    private const int k_RowsPerSpin = 37;

    private BonusReel contentPage = null!;
    private UiImage SlotImage = null!;
    private UiButton m_SpinButton = null!;
    private Texture[] frames = [];

    private bool m_IsPaid;

    private bool canRoll { get => m_SpinButton.Interactable; set => m_SpinButton.Interactable = value; }

    public override void Display()
    {
        base.Display();
        (canRoll, m_IsPaid) = (true, false);
        SlotImage.Texture = frames[0];
        contentPage.Fill(PrizeBands.Draw);
    }

    /// <summary>
    /// Closing early pays nothing and leaves the bonus due. Once the prize is in sight it is paid,
    /// or a player could spin again and again until a large one comes.
    /// </summary>
    public override void Hide()
    {
        FX.StopClip("bonus");
        if (isActive && !m_IsPaid && contentPage.ShowsWinnerAfter(k_RowsPerSpin))
            PayPrize();
        base.Hide();
    }

    public void OnUIButtonClick(string btnName)
    {
        PlayClick();
        if (btnName == "bouns" && canRoll)
            StartRoutine(BounsPlayProcess());
        else if (btnName == "back")
            Hide();
    }

    private IEnumerator<Wait> BounsPlayProcess()
    {
        canRoll = false;
        foreach (var frame in frames)
        {
            SlotImage.Texture = frame;
            yield return Wait.Seconds(k_LeverFrameTime);
        }

        FX.PlayClip("bonus");
        var seconds = k_RowsPerSpin * BonusReel.k_RowHeight / k_ReelSpeed;
        yield return Wait.For(Tween.Over(seconds, share => contentPage.TurnTo(share * k_RowsPerSpin), Ease.InOut));
        FX.StopClip("bonus");
        PayPrize();
        yield return Wait.RealSeconds(3f);
        Hide();
    }

    private void PayPrize()
    {
        var prize = contentPage.WinnerAfter(k_RowsPerSpin);
        m_IsPaid = true;
        LocalPlayer.lastBounsTime = Clock.Now;
        GameRewards.RewardsTaskVariable.BonusCount++;
        Home.Pay(prize);
        Home.Toast($"You won ${prize}", 2.5f);
    }
}
