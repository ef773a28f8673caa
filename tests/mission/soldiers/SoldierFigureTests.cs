/*
 * Checks the soldier's body as it is posed: feet, rifle, head, crouch, fall and health bar. Most
 * tests start from Aiming, which gives a soldier who takes no decisions, so that a test alone sets
 * his target, stance or destination. They then let time run and measure the positions of his bones
 * or the direction of shootPoint. The time given to Run matters, as poses blend over several
 * frames.
 */
using Vantrel.Mission;

namespace Vantrel.Tests;

public sealed class SoldierFigureTests : Arena
{
    // Whichever way he faces as he goes, the foot that is slower at the moment must stand nearly still.
    [Theory]
    [InlineData(0, 1.1f)]
    [InlineData(0, 2f)]
    [InlineData(45, 1f)]
    [InlineData(-45, 2f)]
    [InlineData(90, 2f)]
    [InlineData(135, 1f)]
    [InlineData(-135, 1f)]
    [InlineData(180, 1f)]
    public void HisFeetDoNotSlide(float direction, float speed)
    {
        var soldier = Aiming();
        soldier.desiredPosition = Quaternion.FromAngles(0, direction, 0) * Vector3.Forward * 20;
        soldier.Require<NavigationAgent>().Speed = speed;
        Transform[] toes = [soldier.RequireChild("toe_l").Transform, soldier.RequireChild("toe_r").Transform];
        // Lets him get into his stride before the feet are measured.
        World.Run(1);

        // For each of 120 frames this takes the horizontal speed of both toes and keeps the lower
        // one. The median must stay within 15 percent of his pace, 0.3 m/s at 2 m/s, so single
        // frames in which the weight shifts do no harm.
        var slips = Enumerable.Range(0, 120).Select(_ =>
        {
            var before = Array.ConvertAll(toes, toe => toe.Position);
            World.RunFrames();
            return toes.Zip(before, (toe, was) => ((toe.Position - was) with { Y = 0 }).Length() / World.FrameTime).Min();
        }).Order().ToList();

        Assert.InRange(slips[slips.Count / 2], 0f, 0.15f * speed);
    }

    [Fact]
    public void HeLiftsHisFeetToTurnRound()
    {
        var soldier = Aiming();
        var foot = soldier.RequireChild("foot_l").Transform;
        var planted = foot.Position.Y;

        // Almost straight behind him, but a little to one side, so that the way round is not a
        // tie.
        soldier.curretTarget!.Position = new(100, 1, -1000);

        World.RunUntil(() => foot.Position.Y > planted + 0.03f, seconds: 1);
    }

    [Theory]
    [InlineData(0.65f, false)]
    [InlineData(0.65f, true)]
    [InlineData(0.8f, false)]
    public void HeKeepsHisRifleOutOfAWallBeforeHim(float distance, bool crouches)
    {
        // The wall is 0.2 m thick and centred 0.1 m further on, so its near face lies exactly at
        // the given distance.
        Wall(new(0, 1.5f, distance + 0.1f), new(4, 3, 0.2f));
        var soldier = Aiming();
        soldier.m_Crouching = crouches;

        World.Run(1.5f);

        Assert.InRange(soldier.shootPoint.Position.Z, 0f, distance);
        Assert.True(soldier.shootPoint.Position.Y > 0f);
    }

    [Fact]
    public void AHitThrowsHisHeadBackAndLeavesHisAim()
    {
        var soldier = Aiming();
        var head = soldier.RequireChild("head").Transform;
        var before = head.Position;

        soldier.GetHit(10);
        World.Run(0.1f);
        Assert.True(head.Position.Z < before.Z - 0.1f);
        // The aim has to hold to one degree while the head is thrown back by more than 10 cm.
        Assert.InRange(Vector3.Angle(soldier.shootPoint.Forward, Vector3.Forward), 0f, 1f);

        World.Run(0.7f);
        Things.AssertNear(before, head.Position, 0.03f);
    }

    [Fact]
    public void TheLastBurstOfAMagazineIsStillAimed()
    {
        var soldier = Aiming();
        // About 11 degrees above the horizon, so a rifle that is merely held level would fail the
        // check of one degree.
        soldier.curretTarget!.Position = new(0, 200, 1000);
        World.Run(0.5f);
        // Three rounds are just one burst. He already counts as reloading while the third shot is
        // still to come, and must not lower the rifle before it.
        soldier.ammo = 3;

        soldier.Fire();
        soldier.Fire();
        World.Run(0.28f); // just before the third shot

        Assert.True(soldier.isReloading);
        // The target's position serves as the direction to it: at 1000 m the muzzle's distance
        // from the origin shifts the angle by far less than a degree.
        Assert.InRange(Vector3.Angle(soldier.shootPoint.Forward, soldier.curretTarget.Position), 0f, 1f);
    }

    [Fact]
    public void ALookOverHisCoverLastsASecond()
    {
        var soldier = Aiming();
        var head = soldier.RequireChild("head").Transform;
        float HeadAfter(float seconds, bool crouching)
        {
            soldier.m_Crouching = crouching;
            World.Run(seconds);
            return head.Position.Y;
        }

        Assert.InRange(HeadAfter(1f, crouching: true), 1f, 1.35f);
        // Stands for 0.2 seconds only. Told to crouch again, he is still up 0.8 seconds later, one
        // second after rising, and down after another 0.8.
        HeadAfter(0.2f, crouching: false);
        Assert.InRange(HeadAfter(0.8f, crouching: true), 1.45f, 1.7f);
        Assert.InRange(HeadAfter(0.8f, crouching: true), 1f, 1.35f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void HeFallsAtFullLengthAwayFromHisEnemy(float bearing)
    {
        var soldier = Aiming();
        var toEnemy = Quaternion.FromAngles(0, bearing, 0) * Vector3.Forward;
        soldier.curretTarget!.Position = toEnemy * 10;

        soldier.GetHit(100);
        World.Run(2.5f);

        var body = soldier.RequireChild("head").Transform.Position - soldier.RequireChild("foot_l").Transform.Position;
        // Measures how far the line from foot to head reaches away from the enemy. A body that
        // folds up gives too little, and one that falls towards him a negative value.
        Assert.InRange(Vector3.Dot(body, -toEnemy), 0.9f, 1.8f);
    }

    [Theory]
    [InlineData(1.5f, 5f)]
    [InlineData(5f, 5f)]
    [InlineData(20f, 20f)]
    public void HisHealthBarGrowsNoFurtherOnceHeIsNearerThanFiveMetres(float metres, float looksAsFarAs)
    {
        var bar = SoldierAt(new(0, 0, metres)).Object.GetInChildren<HealthBar>(includeInactive: true)!;
        bar.Object.Active = true;
        // The camera stands level with the bar at z = 0, so its distance is the soldier's z.
        World.Add(new Camera(), bar.Transform.Position with { Z = 0 }).Object.Tag = Camera.MainTag;

        World.RunFrames(2);

        // Distance divided by scale is the distance at which an unscaled bar would look as large.
        // At 1.5 m the scale must be 0.3, which gives 5; at 5 m and 20 m it is 1.
        Assert.Equal(looksAsFarAs, metres / bar.Transform.LocalScale.X, 0.1f);
    }

    /// <summary>A soldier who decides nothing, and aims at something far ahead that he cannot see.</summary>
    private NPC Aiming()
    {
        // Arena calls setUp before the soldier joins the world, so he has no frame in which to
        // decide anything.
        var soldier = SoldierAt(default, setUp: npc => npc.debug = true);
        soldier.curretTarget = World.Add(new SceneObject("Far ahead", at: new(0, 1, 1000))).Transform;
        World.Run(0.5f);
        return soldier;
    }
}
