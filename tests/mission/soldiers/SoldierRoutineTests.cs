using Vantrel.Mission;

namespace Vantrel.Tests;

public sealed class SoldierRoutineTests : Arena
{
    [Fact]
    public void APatrolVisitsItsPointsInOrderAndStartsOver()
    {
        Vector3[] points = [new(1, 0, 0), new(4, 0, 0), new(4, 0, 3)];
        _ = Covers;
        var soldier = World.Add(Soldier.AtPost(new("Guard", points[0], 0, "Patrol", points, 0))).RequireInChildren<NPC>();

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
        var soldier = SoldierAt(default, setUp: npc => npc.debug = true);
        soldier.curretTarget = World.Add(new SceneObject("Far ahead", at: new(0, 1, 1000))).Transform;
        World.RunFrames();
        soldier.desiredPosition = Quaternion.FromAngles(0, direction, 0) * Vector3.Forward * 20;
        soldier.Require<NavigationAgent>().Speed = speed;
        Transform[] toes = [soldier.RequireChild("toe_l").Transform, soldier.RequireChild("toe_r").Transform];
        World.Run(1);

        var slips = Enumerable.Range(0, 120).Select(_ =>
        {
            var before = Array.ConvertAll(toes, toe => toe.Position);
            World.RunFrames();
            return toes.Zip(before, (toe, was) => ((toe.Position - was) with { Y = 0 }).Length() / World.FrameTime).Min();
        }).Order().ToList();

        Assert.InRange(slips[slips.Count / 2], 0f, 0.15f * speed);
    }

    [Fact]
    public void HeCalmsDownAfterThePlayerIsGoneAndFindsTheNextOne()
    {
        var soldier = SoldierAt(default);
        var player = PlayerAt(new(0, 0, 12));
        World.RunUntil(() => !soldier.idle);

        player.Object.Destroy();
        World.Run(7.8f);
        Assert.False(soldier.idle);
        World.Run(0.4f);
        Assert.True(soldier.idle);

        var next = PlayerAt(soldier.Transform.PointToWorld(new(0, 0, 8)));
        World.RunUntil(() => next.HealthLost > 0, seconds: 6);
    }
}
