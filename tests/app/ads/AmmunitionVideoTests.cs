/*
 * Covers the ammunition reward from both ends: the payout of a watched video and the crate in the
 * mission that offers it. The first test sets the reward's purpose and calls GiveVideoReward
 * directly. The second goes through player input, from the refusal while full to the watched
 * video.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public class AmmunitionVideoTests
{
    [Theory]
    [InlineData(7)]
    [InlineData(0)]
    public void AVideoAddsFiftyRoundsWhateverTheCrateHolds(int rounds)
    {
        using var world = new TestWorld();
        world.EnterMission();
        var pool = GameVar.cih!.Object.Add(new SharedPoolAmmo { m_AmmoType = Ammunition.Rifle });
        world.RunFrames();
        pool.BindTo(GameVar.cih.m_Character.inventory);
        // Removing the surplus leaves exactly the wanted number, whatever the binding gave: a pool
        // of 90 would lose 83 to keep 7.
        pool.DecrementAmmo(pool.currentAmmo - rounds);
        world.RunFrames();
        GameVar.rewardNo = GameVar.k_RewardAmmo;

        CoreAdmob.instance.GiveVideoReward();

        // 7 rounds become 57 and 0 become 50. The purpose falls back to chips, so a later video
        // doesn't pay ammunition again.
        Assert.Equal((rounds + 50, GameVar.k_RewardChips), (pool.currentAmmo, GameVar.rewardNo));
        Assert.True(GameSceneController.instance!.recivedPopup.Active);
    }

    [Fact]
    public void TheCrateTellsWhoeverIsFullAndPlaysNoVideoUntilHeNeedsRounds()
    {
        using var world = new TestWorld();
        world.EnterMission();
        string Tooltip() => string.Join(' ', world.Widget("Tooltip").GetAllInChildren<UiText>([]).Select(text => text.Text));
        world.MovePlayer(new(-14.4f, 0f, -10f));
        world.LookAt(new(-15.2f, 0.5f, -11.2f));

        world.Tap(Key.F);
        world.Run(1f);
        Assert.Equal(("Ammo Crate You can carry no more", false), (Tooltip(), world.IsShown("CloseAd")));
        // The refusal is still up after one second and has made way for the usual prompt by about
        // two and a half.
        world.Run(1.5f);
        Assert.Equal("Ammo Crate Press to refill", Tooltip());

        // Shooting and reloading use up rounds, so the crate has something to refill at the next
        // press.
        world.Hold(0.5f, Key.MouseLeft);
        world.Tap(Key.R);
        world.Run(4f);
        world.Tap(Key.F);
        world.WatchVideo();
        Assert.True(GameSceneController.instance!.recivedPopup.Active);
    }
}
