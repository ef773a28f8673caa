/*
 * Checks what a soldier's eyes notice and how the warning on the player's screen follows them. A
 * test places a soldier and a player or other soldiers, runs the world so that NPCVision can look
 * around, and then reads its target, its detection timer or the VisionUI widget. Where the widget
 * is involved, it is added to the same world before the soldier.
 */
using Vantrel.Mission;
using Vantrel.Survival;

namespace Vantrel.Tests;

public sealed class VisionTests : Arena
{
    /// <summary>
    /// The rows sit on either side of each limit: about 50 degrees to the side, about 30 m away,
    /// and 3 m of height, where 2.9 is seen and 3 is not.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 0, false, true)]
    [InlineData(40, 10, 0, false, true)]
    [InlineData(-49, 10, 0, false, true)]
    [InlineData(51, 10, 0, false, false)]
    [InlineData(180, 2, 0, false, false)]
    [InlineData(0, 29, 0, false, true)]
    [InlineData(0, 31, 0, false, false)]
    [InlineData(0, 10, 2.9f, false, true)]
    [InlineData(0, 10, 3, false, false)]
    [InlineData(0, 10, 0, true, false)]
    public void HeSeesAPlayerInHisConeOnHisLevelWithNothingBetween(
        float degrees, float metres, float height, bool wall, bool seen)
    {
        if (wall)
            Wall(new(0, 1, 5), new(2, 2, 0.2f));
        var eyes = SoldierAt(default, setUp: npc => npc.debug = true).RequireInChildren<NPCVision>();
        // Zero degrees is straight ahead: 40 degrees at 10 m becomes x 6.4 and z 7.7.
        PlayerAt(new(Maths.Sin(degrees) * metres, height, Maths.Cos(degrees) * metres));

        World.Run(1.3f);

        Assert.Equal(seen, eyes.SelectBestTarget(visibleOnly: true) is not null);
        Assert.Equal(seen, eyes.playerDetected);
    }

    /// <summary>
    /// Crouching halves the rate at 20 m, and half the distance doubles it again.
    /// </summary>
    [Theory]
    [InlineData(20, false, 2)]
    [InlineData(20, true, 1)]
    [InlineData(10, true, 2)]
    public void TheMeterFillsByDistanceAndPostureAndDrivesTheEyeUntilHeIsDetected(float metres, bool crouches, float perSecond)
    {
        (FPSController.crouch, PlayerStats.isPlayerDead) = (crouches, true);
        var widget = World.Add(Kit.Widgets.Canvas("Hud", [VisionUI.Create()])).RequireInChildren<VisionUI>();
        var eyes = SoldierAt(default).RequireInChildren<NPCVision>();
        var player = PlayerAt(new(0, 0, metres));
        World.RunUntil(() => eyes.seePlayer);

        World.Run(1);
        Assert.Equal(perSecond, eyes.detectionTimer, 0.05f);
        // Each unit on the timer fills a third of the image, so it is full at about 3.
        Assert.Equal(perSecond * 0.33f, widget.image.FillAmount, 0.03f);

        player.Transform.Position = new(0, 0, -5);
        World.Run(3);
        Assert.Equal((0f, 0f), (widget.image.FillAmount, widget.eye.Color.A));
    }

    [Theory]
    [InlineData("hides")]
    [InlineData("leaves his range")]
    [InlineData("kills him")]
    public void TheEyeWarnsALivingPlayerForAsLongAsHeIsWatched(string player)
    {
        var widget = World.Add(Kit.Widgets.Canvas("Hud", [VisionUI.Create()])).RequireInChildren<VisionUI>();
        var soldier = SoldierAt(default, setUp: npc => npc.debug = true);
        var place = PlayerAt(new(0, 0, 10)).Transform;
        World.Run(2.5f);
        Assert.InRange(widget.eye.Color.A, 0.95f, 1f);

        if (player == "kills him")
            soldier.GetHit(100);
        else
            place.Position = new(0, 0, player == "hides" ? -5 : 40);
        World.Run(3.3f);

        Assert.Equal(0f, widget.eye.Color.A);
    }

    [Fact]
    public void OfTheSoldiersOfTheOtherSideHePicksTheNearestLivingOne()
    {
        var eyes = SoldierAt(default, setUp: npc => npc.debug = true).RequireInChildren<NPCVision>();
        (eyes.targetFraction, eyes.layerMaskForOverlap, eyes.layerMaskForVision) = (2, Physics.AllLayers, 1 << 13 | 1 << 27);
        // He is the closest at about 4.5 m but keeps his default side, so he must be passed over
        // for near at 8.2 m.
        SoldierAt(new(-2, 0, 4));
        NPC near = SoldierAt(new(2, 0, 8), setUp: npc => npc.myFraction = 2),
            far = SoldierAt(new(0, 0, 12), setUp: npc => npc.myFraction = 2);

        World.Run(0.3f);
        Assert.Same(near.Object, eyes.SelectBestTarget(visibleOnly: true)?.Object);

        near.GetHit(100);
        World.Run(0.3f);
        Assert.Same(far.Object, eyes.SelectBestTarget(visibleOnly: true)?.Object);
    }
}
