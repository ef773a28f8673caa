/*
 * Drives the player by simulated keys in a fully entered mission and checks the motion states he
 * passes through and where he ends up. Each test builds its own TestWorld, enters the mission
 * before touching the player, and spends simulated time with Run between key events. Nothing
 * happens between those calls, so their durations are part of each scenario.
 */
using Vantrel.Levels;
using Vantrel.Mission;

namespace Vantrel.Tests;

public sealed class MissionMovesTests
{
    [Fact]
    public void InTheMissionADoubleTapIsTwoStepsAndAJumpAtAWallOnlyAJump()
    {
        using var world = new TestWorld();
        world.EnterMission();
        var player = world.Player.Transform;
        HashSet<string?> states = [];
        // Subscribed once the mission is entered, so the set holds just the states changed to from
        // here on and stays empty while both taps are mere steps.
        world.Player.motionController!.onCurrentStateChanged += () => states.Add(world.Move);
        var start = player.Position;

        world.Tap(Key.A);
        world.Tap(Key.A);
        world.Run(0.5f);
        Assert.Empty(states);
        Things.AssertNear(start, player.Position, 0.5f);

        Scenes.Add(Blocks.Block(player.Position + player.Forward * 2, new(2, 1.5f, 2), Color.White));
        InputFeed.KeyDown(Key.W);
        InputFeed.KeyDown(Key.LeftShift);
        world.Run(0.4f);
        world.Tap(Key.Space);
        world.Run(1.5f);
        Assert.Equal(["Fall", "Jump", "Sprint"], states.Order());
        Assert.Equal(start.Y, player.Position.Y, 0.05f);
    }

    [Fact]
    public void AJumpAlongFurnitureEndsOnTheFloor()
    {
        using var world = new TestWorld();
        world.EnterMission();
        CoverList.sceneActiveNPC.ToList().ForEach(soldier => soldier.Object.Active = false);

        world.WalkFrom(new(-6f, 0f, 8.15f), yaw: 90f, seconds: 0.1f, Key.W);
        InputFeed.KeyDown(Key.Space);
        world.Run(0.35f);
        InputFeed.KeyDown(Key.D);
        world.Run(1.2f);
        Array.ForEach([Key.W, Key.Space, Key.D], InputFeed.KeyUp);
        world.Run(1f);

        Assert.Equal("Walk", world.Move);
    }
}
