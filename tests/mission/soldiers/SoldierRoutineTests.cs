/*
 * Soldiers are run through their routine: patrolling, wandering, following, jumping and calming
 * down. Each test places a soldier in the world inherited from Arena, gives him something to do,
 * runs time forward and reads where he is, how fast he moves or what state he is in. The jump test
 * drives him by hand, with his own controls switched off.
 */
using Vantrel.Mission;
using Vantrel.Survival;

namespace Vantrel.Tests;

public sealed class SoldierRoutineTests : Arena
{
    [Fact]
    public void APatrolVisitsItsPointsInOrderAndStartsOver()
    {
        Vector3[] points = [new(1, 0, 0), new(4, 0, 0), new(4, 0, 3)];
        _ = Covers;
        var soldier = World.Add(Soldier.AtPost(new("Guard", points[0], 0, "Patrol", points, 0))).RequireInChildren<NPC>();

        // He starts on point 0, so 1 is the first new index. The index moves on upon arrival,
        // which is why he must stand near the point it held before the change.
        foreach (var next in (int[])[1, 2, 0, 1])
        {
            var before = soldier.wayPointIndex;
            World.RunUntil(() => soldier.wayPointIndex != before, seconds: 6);
            Assert.Equal(next, soldier.wayPointIndex);
            Things.AssertNear(points[before], soldier.Transform.Position, 0.21f);
        }
    }

    [Fact]
    public void AWandererStaysOnHisFloor()
    {
        // A slab 3.75 m up covers the ground, giving the random positions a second surface they
        // must not land on.
        Wall(new(0, 4, 0), new(44, 0.5f, 44));
        var soldier = SoldierAt(default);
        World.RunFrames();

        for (var i = 0; i < 100; i++)
        {
            soldier.GenerateValidPosition();
            Assert.Equal(0f, soldier.validVector.Y);
        }
        soldier.defaultBehavior = NPC.DefaultBehavior.Wander;
        World.RunUntil(() => soldier.Transform.Position.Length() > 1);
    }

    [Theory]
    [InlineData(NPC.DefaultBehavior.Patrol)]
    [InlineData(NPC.DefaultBehavior.FollowToTarget)]
    public void WithNowhereToGoHeStandsStill(NPC.DefaultBehavior behavior)
    {
        var soldier = SoldierAt(new(1, 0, 1), yaw: 70, npc => npc.defaultBehavior = behavior);

        World.Run(1);

        Assert.Equal((new Vector3(1, 0, 1), 70f), (soldier.Transform.Position, MathF.Round(soldier.Transform.Angles.Y)));
    }

    [Theory]
    [InlineData("Player", false, 1.3f)]
    [InlineData("Player", true, 2.6f)]
    [InlineData("Captain", true, 1.3f)]
    public void HeFollowsUpToAMetreAndAHalfAndRunsWhenThePlayerDoes(string leader, bool runs, float speed)
    {
        World.Add(new InputManager());
        var soldier = SoldierAt(default, setUp: npc => npc.defaultBehavior = NPC.DefaultBehavior.FollowToTarget);
        soldier.targetToFollow = World.Add(new SceneObject(leader, at: new(0, 0, 8))).Transform;

        World.Hold(2, runs ? [Key.LeftShift] : []);
        // After 2 s he has covered at most 2 × 2.6 = 5.2 m of the 6.5 m to his stopping point, so
        // he is still at full speed.
        Assert.Equal(speed, soldier.Require<NavigationAgent>().Velocity.Length(), 0.05f);

        World.Run(5);
        Assert.InRange(soldier.Transform.Position.Z, 6.5f, 6.8f);
    }

    /// <summary>
    /// The height follows from v² / 2g: 144 / (2 × 19.62) = 3.67 m.
    /// </summary>
    [Theory]
    [InlineData(false, 3.67f)] // 12 m/s against twice the gravity
    [InlineData(true, 0f)]
    public void WithoutHisAgentHeJumpsUnlessHeCrouchesAndFallsTwiceAsHard(bool crouch, float height)
    {
        // With frames as long as a physics step, each Move call has one step to act on.
        World.FrameTime = Clock.StepTime;
        var soldier = SoldierAt(default, setUp: npc => npc.m_GroundCheckDistance = 0.15f);
        World.RunFrames();
        soldier.Enabled = soldier.Require<AIControl>().Enabled = soldier.Require<NavigationAgent>().Enabled = false;
        soldier.Require<Body>().IsKinematic = false;

        var highest = 0f;
        for (var frame = 0; frame < 100; frame++)
        {
            soldier.Move(Vector3.Zero, crouch, jump: frame == 5);
            World.RunFrames();
            highest = MathF.Max(highest, soldier.Transform.Position.Y);
        }

        Assert.Equal(height, highest, 0.2f);
        Assert.Equal(0f, soldier.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void HeCalmsDownAfterThePlayerIsGoneAndFindsTheNextOne()
    {
        var soldier = SoldierAt(default);
        var player = PlayerAt(new(0, 0, 12));
        World.RunUntil(() => !soldier.idle);

        player.Object.Destroy();
        // The checks at 7.8 s and 8.2 s after the player's end bracket the moment he calms down,
        // at about 8 s.
        World.Run(7.8f);
        Assert.False(soldier.idle);
        World.Run(0.4f);
        Assert.True(soldier.idle);

        var next = PlayerAt(soldier.Transform.PointToWorld(new(0, 0, 8)));
        World.RunUntil(() => next.HealthLost > 0, seconds: 6);
    }
}
