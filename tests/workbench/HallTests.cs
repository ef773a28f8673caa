/*
 * Checks that the hall's pool sets its highlight to 1 while the ball is in the water and back to 0
 * once the ball is lifted out.
 */
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class HallTests
{
    [Fact]
    public void ThePoolLightsUpWhileTheBallIsInIt()
    {
        using var world = new TestWorld();
        world.Load(HallScene.Name);
        var (pool, ball) = (Scenes.FindFirst<HallPool>()!, Scenes.FindByName("Ball")!);
        var water = pool.Require<MeshView>().Values();

        ball.Transform.Position = pool.Transform.Position + Vector3.Up * 0.2f;
        world.Run(0.2f);
        Assert.Equal(1f, water.Highlight);

        ball.Transform.Position += Vector3.Up * 3f;
        world.Run(0.2f);
        Assert.Equal(0f, water.Highlight);
    }
}
