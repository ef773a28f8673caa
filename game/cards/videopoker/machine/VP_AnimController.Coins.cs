/*
 * Celebrates a win that is large for its stake. WinPopUp picks a tier, shows the popup, raises the
 * button shield and starts CoinGenerator half a second later. The Rain routine then drops the
 * coins, closes the popup, flies the coins to the balance and lowers the shield again.
 */
using Vantrel.App;

namespace Vantrel.VideoPoker;

// The win popup and its rain of coins.
public sealed partial class VP_AnimController
{
    private const float k_SlowFrameRate = 15f; // at or below it the coins fly home one at a time

    /// <summary>
    /// Must rise in Stakes, because the last entry reached is the one taken.
    /// </summary>
    private static readonly (int Stakes, MachineClip Fanfare, int Coins)[] s_Tiers =
    [
        //  a win of at least, in stakes
        ( 5, MachineClip.SmallWin,  40),
        (10, MachineClip.BigWin,    70),
        (20, MachineClip.HugeWin,  100),
    ];

    internal SceneObject BtnShield = null!, CoinLogo = null!;
    internal Transform CoinBalPos = null!, CoinParent = null!;
    internal SceneObject[] Coins = [];

    private readonly List<SceneObject> m_LiveCoins = [];
    private Routine? m_Rain;
    private float deltaTime; // smoothed, so that a hitch does not count as a slow device

    public void WinPopUp(long win)
    {
        // With a bet of 10 at level 2 the stake is 20 and the tiers start at 100, 200 and 400: a
        // win of 250 takes the second, one of 99 gives -1 and no popup.
        var stake = VP_Table.instance.betValue * VP_Table.instance.levelNo;
        var tier = Array.FindLastIndex(s_Tiers, tier => win >= tier.Stakes * stake);
        if (tier < 0)
            return;

        var popup = VP_Manager.instance.WinPopUp;
        popup.Require<UiImage>().Texture = VP_Manager.instance.WinPopUpSprite[tier];
        popup.RequireInChildren<UiText>().Text = $"Won {win.ToBT()} Coins";
        popup.Active = BtnShield.Active = true;
        VP_GameModeLoader.instance.PlayClip(s_Tiers[tier].Fanfare);
        After(0.5f, () => CoinGenerator(s_Tiers[tier].Coins));
    }

    public void CoinGenerator(int count)
    {
        // Stopped before the list is cleared, since Rain walks that list and would throw at its
        // next step if it had changed.
        m_Rain?.Stop();
        VP_GameModeLoader.instance.StopClip(MachineClip.Coins);
        m_LiveCoins.ForEach(coin => coin.OrNone()?.Destroy());
        m_LiveCoins.Clear();
        m_Rain = StartRoutine(Rain(count));
    }

    /// <summary>
    /// Each frame closes a tenth of the gap: one frame of 0.1 s on an average of 0.016 gives about
    /// 0.024, well below the slow limit of 1 / 15, about 0.067.
    /// </summary>
    protected override void OnFrame(float dt) => deltaTime += (Clock.UnscaledFrameTime - deltaTime) * 0.1f;

    private IEnumerator<Wait> Rain(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var coin = Chance.Pick(Coins).Spawn(CoinParent);
            coin.UiRect.AnchoredPosition = new Vector2(Chance.Range(-750f, 751f), 570f);
            m_LiveCoins.Add(coin);
            yield return Wait.Seconds(0.05f);
        }

        yield return Wait.Seconds(3.5f);
        VP_Manager.instance.WinPopUp.Active = false;
        VP_GameModeLoader.instance.Playmusic(MachineClip.Coins);
        foreach (var coin in m_LiveCoins)
        {
            var isSlow = deltaTime >= 1f / k_SlowFrameRate;
            var flight = coin.Require<FallingCoin>().FlyTo(CoinBalPos.Position, speedFactor: isSlow ? 4.25f : 2.25f);
            if (isSlow)
                yield return Wait.For(flight);
            yield return Wait.Seconds(0.01f);
            CoinLogo.Active = true;
        }

        yield return Wait.Seconds(0.5f);
        VP_GameModeLoader.instance.StopClip(MachineClip.Coins);
        CoinLogo.Active = BtnShield.Active = false;
    }
}
