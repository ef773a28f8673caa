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
        pool.DecrementAmmo(pool.currentAmmo - rounds);
        world.RunFrames();
        GameVar.rewardNo = GameVar.k_RewardAmmo;

        CoreAdmob.instance.GiveVideoReward();

        Assert.Equal((rounds + 50, GameVar.k_RewardChips), (pool.currentAmmo, GameVar.rewardNo));
        Assert.True(GameSceneController.instance!.recivedPopup.Active);
    }
}
