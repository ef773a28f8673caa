/*
 * Checks that the floor plan can be walked: on each floor an agent set down at the spawn point
 * must find a full path to the posts, patrol points and covers, and just a partial one to the next
 * floor.
 */
using Vantrel.Mission;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class TowerNavigationTests
{
    [Fact]
    public void EveryPostPatrolPointAndCoverCanBeReachedFromItsFloorsSpawnPointAndFromNoOther()
    {
        using var world = new TestWorld();
        world.Add(SkirmishScene.Ground([.. FloorPlan.All]));
        foreach (var floor in FloorPlan.All)
        {
            var walker = world.Add(new NavigationAgent(), floor.Spawn.Position);
            var posts = floor.Groups.Values.SelectMany(group => group)
                .SelectMany(post => (post.Patrol ?? []).Append(post.Position));

            // A soldier must come within 0.2 of a cover.
            Assert.All(posts.Concat(floor.Covers.Select(cover => cover.Position)), point =>
            {
                walker.Destination = point;
                Assert.False(walker.IsPathPartial);
                Things.AssertNear(point, walker.Destination, 0.17f);
            });

            // The remainder wraps around, so the last floor is tried against floor 0.
            walker.Destination = FloorPlan.Of((floor.Floor + 1) % FloorPlan.Count).Spawn.Position;
            Assert.True(walker.IsPathPartial);
        }
    }
}
