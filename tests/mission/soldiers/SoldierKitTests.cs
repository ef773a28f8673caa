/*
 * Single soldier parts are tried out in small worlds of their own: an arm that follows enemies, a
 * ray drawn as a line, and a box that fills itself with items. Each test builds its world, lets it
 * run if the part needs frames, and disposes of it at the end.
 */
using Vantrel.Mission;
using Vantrel.Survival;

namespace Vantrel.Tests;

public sealed class SoldierKitTests
{
    [Fact]
    public void AnArmIsReadyWithin45DegreesStaysSoUpTo90AndThenSinks()
    {
        using var world = new TestWorld();
        var arm = new LookAtEnemy { rightArm = true };
        arm.fovStartPoint = new SceneObject("Body", components: [new AimManager()], children: [new("Arm", components: [arm])]);
        var near = world.Add(new Enemy());
        var far = world.Add(new Enemy(), at: new(0, 0, 50));
        world.Add(arm.fovStartPoint);

        (float, bool, float)[] steps = [(60, false, 0), (30, true, 0), (60, true, 0), (95, false, 90)];
        // The order matters, since readiness depends on the step before: 60 degrees gives false at
        // first, but true after 30 has made the arm ready.
        foreach (var (degrees, canShoot, pitch) in steps)
        {
            near.Transform.Position = Quaternion.FromAngles(0, degrees, 0) * Vector3.Forward * 10;
            world.Run(0.6f);
            Assert.Equal((canShoot, pitch),
                (LookAtEnemy.canShoot, MathF.Round(Vector3.Angle(Vector3.Forward, arm.Transform.Forward))));
        }

        near.Object.Destroy();
        world.RunFrames(4);
        Assert.Same(far.Object, arm.enemy);
        arm.fovStartPoint.Require<AimManager>().Shoot();
        Assert.Empty(arm.fovStartPoint.Require<AimManager>().enemiesList);
    }

    [Fact]
    public void ARayShowsWhereItsObjectPoints()
    {
        using var world = new TestWorld();
        var view = world.Add(new DebugLines());
        world.Add(new DrawRay(), at: Vector3.Up).Transform.LookAt(new Vector3(1, 1, 0));

        world.RunFrames(2);

        // The ray starts at (0, 1, 0), points along X and is 100 long.
        Things.AssertNear(new(100, 1, 0), Assert.Single(view.Lines).To);
    }

    [Fact]
    public void ALootBoxHoldsHiddenCopiesOfItsItemsAndOfRandomOnes()
    {
        using var world = new TestWorld();
        Item Template(string title) => new SceneObject(title).Add(new Item { title = title });
        var key = Template("Key");

        var box = new LootBox { lootBoxItems = [key], randomItems = [Template("Coin")], randomItemsCount = 2 };
        box.spawnRandomItems = true;
        world.Add(box);

        // One listed item and two draws make three. With a single template to draw from, the
        // random picks are predictable.
        Assert.Equal(["Key", "Coin", "Coin"], box.lootBoxItems.Select(item => item.title));
        Assert.All(box.lootBoxItems, item => Assert.False(item == key || item.Object.Active));
    }
}
