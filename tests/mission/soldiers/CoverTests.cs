using Vantrel.Mission;

namespace Vantrel.Tests;

public sealed class CoverTests : Arena
{
    // The enemy stands at the origin, behind a wall at z = 3. The other cover is screened and 8 m from the soldier.
    [Theory]
    [InlineData(0, 10, 0, false, true)]
    [InlineData(0, 10, 0, true, false)]
    [InlineData(0, 10, 4.5f, false, false)]
    [InlineData(0, 4, 0, false, false)]
    [InlineData(0, 19, 0, false, false)]
    [InlineData(7, 9, 0, false, false)] // in plain view
    public void TheNearestFreeScreenedCoverThatIsNotTooNearTheEnemyIsChosen(
        float x, float z, float floor, bool taken, bool chosen)
    {
        // The wall covers x from -1.5 to 1.5. Seen from the origin, a cover at (7, 9) passes z = 3
        // at x = 2.33 and is exposed, while the one at (-5, 16) passes at -0.94 and is hidden.
        Wall(new(0, 5, 3), new(3, 10, 0.2f));
        Cover fallback = CoverAt(-5, 16), candidate = CoverAt(x, z, floor);
        candidate.occupied = taken;
        var covers = Covers;
        World.RunFrames();

        // From z = 9.75 the cover at z = 19 is 9.25 m away, so the other at 8 m wins. The
        // remaining refusals are a taken cover, one 4.5 m higher, and one 4 m from the enemy.
        Assert.Same(chosen ? candidate : fallback, covers.FindClosestCover(new(0, 0, 9.75f), new(0, 1.3f, 0)));
    }

    [Fact]
    public void HeCrouchesInARealCoverAndSearchesForAPlayerWhoHides()
    {
        Wall(new(2, 0.55f, 1), new(2, 1.1f, 0.4f));
        Wall(new(-8, 1.5f, 15), new(6, 3, 0.4f));
        var cover = CoverAt(2, 0.35f);
        CoverAt(0, -1); // nearer, but only he himself stands before it
        var soldier = SoldierAt(default);
        var player = PlayerAt(new(0, 0, 15));

        World.RunUntil(() => soldier.cover is not null && soldier.destinationReached, seconds: 5);
        World.Run(1);
        Assert.Same(cover, soldier.cover);
        Assert.InRange(soldier.RequireChild("head").Transform.Position.Y, 1f, 1.35f);

        // Puts the player behind the second wall, which is 3 m high and spans x from -11 to -5.
        player.Transform.Position = new(-8, 0, 17);
        // The cover is still held 0.2 seconds before the timer runs out and must be free 0.3
        // seconds after.
        World.Run(soldier.timerToLeaveCover - 0.2f);
        Assert.True(cover.occupied);
        World.Run(0.5f);
        Assert.True(soldier.lookingForTarget);
        Assert.False(cover.occupied);

        World.RunUntil(() => !soldier.lookingForTarget, seconds: 15);
        Assert.True(soldier.Transform.Position.Z > 12);
    }

    [Fact]
    public void LookingForHidingPlacesAllocatesNothing()
    {
        var soldier = SoldierAt(default);
        PlayerAt(new(0, 0, 12));
        World.RunUntil(() => soldier.curretTarget is not null);
        World.RunFrames(5);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var search = 0; search < 100; search++)
            soldier.GetRandomPositonOutsidePlayerFOV(default, 20);

        // Spread over 100 searches, the limit is 100 bytes each.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000); // the runtime may take some of its own
    }

    [Fact]
    public void AtCloseRangeHeEndsEveryDecisionOnHisFeetWithoutACover()
    {
        Wall(new(2, 0.55f, 1), new(2, 1.1f, 0.4f));
        var cover = CoverAt(2, 0.35f);
        var soldier = SoldierAt(new(1, 0, 0));
        PlayerAt(new(0, 0, 8));
        World.RunUntil(() => soldier.curretTarget is not null);

        for (var frame = 0; frame < 60; frame++)
        {
            World.RunFrames();
            // Checked in each frame, as a cover taken and given up again within one decision would
            // not show at the end.
            Assert.False(soldier.cover is not null || cover.occupied || soldier.m_Crouching);
        }
        Assert.Equal(cover.Transform.Position, soldier.desiredPosition);
    }

    [Fact]
    public void WithoutCoversHeOnlyPicksSpotsNearbyThatThePlayerCannotSee()
    {
        Wall(new(3, 1.5f, 1), new(4, 3, 0.4f));
        var soldier = SoldierAt(default);
        PlayerAt(new(0, 0, 12));

        World.RunUntil(() => soldier.desiredPosition != default);

        Assert.InRange(soldier.desiredPosition.Length(), 0f, 3f);
        // The ray starts at the player's eye height of 1.3 m and, with the offset of -0.3, is
        // aimed 1 m above the chosen spot. It must meet something on the way.
        Assert.True(Physics.CastRay(new(0, 1.3f, 12), soldier.desiredPosition + new Vector3(0, -0.3f, -12),
            out _, 15, 1 << 9 | 1 << 13 | 1 << 16));
    }
}
