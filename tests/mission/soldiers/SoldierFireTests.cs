/*
 * Soldiers are put into a simulated world and checked for when they fire, when they reload, whom
 * they alert and how they aim. Gunner sets up the common start, a soldier who has just caught
 * sight of a player, and ShotTimes then advances that same world and turns its sound log into shot
 * times. Time is shared through World and Clock, so consecutive ShotTimes calls in a test continue
 * one another.
 */
using Vantrel.App;
using Vantrel.Mission;

namespace Vantrel.Tests;

public sealed class SoldierFireTests : Arena
{
    [Theory]
    [InlineData(1, new[] { 0f, 0.5f })]
    [InlineData(2, new[] { 0.1f, 0.2f, 0.6f, 0.7f })]
    [InlineData(3, new[] { 0.1f, 0.2f, 0.3f, 0.6f, 0.7f, 0.8f })]
    [InlineData(4, new float[0])]
    public void TheFireModeTimesTheShotsOfABurst(int mode, float[] expected)
    {
        var soldier = Gunner(npc => (npc.fireMode, npc.useRandomRateAndMode) = (mode, false));

        var times = ShotTimes(0.95f);

        // A shot is dated at the end of the frame that sounded it, so the times have to agree
        // within 0.05 s, not exactly.
        Assert.Equal(expected, times, (a, b) => MathF.Abs(a - b) < 0.05f);
        Assert.Equal(30 - expected.Length, soldier.ammo);
    }

    [Fact]
    public void AnEmptyMagazineIsVisiblyReloadedInThreeSeconds()
    {
        var soldier = Gunner(npc => (npc.ammo, npc.useRandomRateAndMode) = (2, false));

        // Three shots leave although ammo starts at 2: it counts 2, 1, 0 and then -1, the value
        // that goes with the reload.
        Assert.Equal(3, ShotTimes(1.2f).Count);
        Assert.Equal((-1f, true, false), (soldier.ammo, soldier.isReloading, soldier.RequireChild("magazine").Active));
        Assert.Empty(ShotTimes(1.7f));
        Assert.Equal(3, ShotTimes(0.55f).Count);
        Assert.Equal((27f, true), (soldier.ammo, soldier.RequireChild("magazine").Active));
    }

    [Fact]
    public void AtTenMetresHeCostsAStandingPlayerAboutThreeHealthASecond()
    {
        Gunner();

        var shots = ShotTimes(100).Count;

        Assert.InRange(shots, 130, 175); // bursts of 1 or 2, 0.85 s apart, and 3 s for every 30
        Assert.InRange(Scenes.FindFirst<Workbench.StandIn>()!.HealthLost / 100, 2.4f, 3.6f);
    }

    [Fact]
    public void HeHoldsHisFireWhileThePlayerIsDead()
    {
        Gunner();
        World.Run(0.35f);
        GameVar.isPlayerAlive = false;

        Assert.Empty(ShotTimes(2));
    }

    [Fact]
    public void HeCallsTheFriendsWithinTwentyMetresWhoHaveNoTarget()
    {
        // From the caller at the origin, near is 18 m away and far is √(15² + 18²), about 23.4 m.
        // They face away from the player, so it takes a call to give them a target.
        NPC near = SoldierAt(new(0, 0, -18), 180), far = SoldierAt(new(15, 0, -18), 180);
        NPC stranger = SoldierAt(new(5, 0, -5), 180, npc => npc.myFraction = 7), busy = SoldierAt(new(-5, 0, -5), 180);
        (busy.curretTarget, busy.debug) = (far.Transform, true);
        var caller = Gunner();

        World.RunFrames(2);

        Assert.Same(caller.curretTarget, near.curretTarget);
        Assert.True(near.RequireInChildren<NPCVision>().playerDetected);
        Assert.Equal([null, null, far.Transform], new[] { far, stranger, busy }.Select(npc => npc.curretTarget));
    }

    [Fact]
    public void AShotAlertsTheSoldiersWithinItsDistance()
    {
        // near is just inside the 10 m passed below and far exactly on it, which already counts as
        // outside. Both look away from the player at the origin.
        NPC near = SoldierAt(new(0, 0, 9.9f)), far = SoldierAt(new(10, 0, 0), yaw: 90);
        var player = PlayerAt(default).Transform;
        World.Run(1.2f);

        CoverList.NotifyNPCAboutShot(player.Position, 10);

        Assert.Equal((player, null), (near.curretTarget, far.curretTarget));
    }

    [Fact]
    public void EachBoneOfTheAimTakesItsShareOfWhatIsLeft()
    {
        var chain = World.Add(new SceneObject("A", children: [new("B", children: [new("C")])]));
        List<Transform> bones = [chain.Transform, chain.RequireChild("B").Transform, chain.RequireChild("C").Transform];
        var target = World.Add(new SceneObject("Target", at: new(5, 0, 0))).Transform;
        chain.Add(new AimIKLite { bones = bones, aimTransform = bones[2], target = target, iterations = 1 });

        World.RunFrames();

        // The target lies 90 degrees to the right. The first bone takes a third, 30; the second
        // takes two thirds of the remaining 60, 40; the last takes the 20 still left. Local angles
        // are compared because a child bone is also turned by its parent.
        Assert.Equal([30f, 40f, 20f], bones.Select(bone => bone.LocalAngles.Y), (a, b) => MathF.Abs(a - b) < 0.1f);
    }

    [Fact]
    public void APlayerOnACounterIsNotSafe()
    {
        Wall(new(0, 0.55f, 6), new(2, 1.1f, 1));
        SoldierAt(default);
        var player = PlayerAt(new(0, 1.1f, 6));

        World.Run(10);

        Assert.True(player.HealthLost > 0);
    }

    /// <summary>A soldier who cannot walk, in the frame in which he first sees a player 10 m ahead.</summary>
    private NPC Gunner(Action<NPC>? setUp = null)
    {
        var soldier = SoldierAt(default, setUp: setUp);
        PlayerAt(new(0, 0, 10));
        soldier.Require<AIControl>().Enabled = false;
        World.RunUntil(() => soldier.RequireInChildren<NPCVision>().seePlayer);
        return soldier;
    }

    private List<float> ShotTimes(float seconds)
    {
        var (start, times) = (Clock.Time, new List<float>());
        // Sounds logged before the call are skipped, so a shot is not counted by two calls.
        var heard = World.Sounds.Count;
        while (Clock.Time < start + seconds)
        {
            World.RunFrames();
            var shots = World.Sounds.Skip(heard).Count(sound => sound.StartsWith("enemy-shot"));
            times.AddRange(Enumerable.Repeat(Clock.Time - start, shots));
            heard = World.Sounds.Count;
        }
        return times;
    }
}
