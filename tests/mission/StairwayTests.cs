/*
 * Covers the way between floors: the shutter, the swap of furniture, the warning for leaving the
 * area, the shape of the stairs and the loading of props. Two tests play in the entered mission,
 * one of them with a ScriptedPlayer. The walker test needs just the building's solids, and the
 * loader test a single component. FurnishedFloors turns the furniture found in the scene into
 * floor numbers for the assertions.
 */
using Vantrel.Mission;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class StairwayTests : IDisposable
{
    private const string k_Leaving = "You are leaving mission area please return to mission area";

    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void TheShutterStopsAndWarnsAPlayerWhoHasEnemiesLeft()
    {
        m_World.EnterMission();
        m_World.MovePlayer(new Vector3(14.5f, 0f, -11.3f));
        m_World.LookAt(new Vector3(14.5f, 1.6f, 0f));
        m_World.Hold(1f, Key.W);

        Assert.Equal("Please defeat all enemy at current floor first", m_World.TextOf("Toast"));
        // He starts at z = -11.3 and walks towards larger z for a second, so staying below -10
        // means that he was held.
        Assert.True(m_World.Player.Transform.Position.Z < -10f);
    }

    [Fact]
    public void GoingUpSwapsTheFurnitureAndOnlyTheWayBackIsWarnedOf()
    {
        m_World.EnterMission();
        Assert.Equal([0], FurnishedFloors());
        m_World.MovePlayer(new Vector3(9f, 0f, -11.2f));
        m_World.KillAllSoldiers();
        m_World.Run(2.1f);
        CoverList.sceneActiveNPC.ForEach(soldier => soldier.Object.Active = false);

        var player = new ScriptedPlayer(m_World);
        // The warning also ends the climb, so a false one is reported by the assertion below and
        // not by a timeout.
        player.PlayUntil(() => m_World.Player.Transform.Position.Y > 4.45f || m_World.Texts().Contains(k_Leaving), seconds: 20f);
        m_World.Run(0.2f);
        Assert.DoesNotContain(k_Leaving, m_World.Texts());
        Assert.Equal([1], FurnishedFloors());
        Assert.Equal([false, true, true, true], Scenes.FindAll<LoadMatAndMesh>([]).Select(loader => loader.isLoaded));

        m_World.MovePlayer(new Vector3(11.5f, 0f, -11.2f));
        Assert.Contains(k_Leaving, m_World.Texts());
        Assert.Equal([0], FurnishedFloors());
    }

    [Theory] // the railings are flush with the floor's edge: between the stairs and a lip, however small, he would be wedged
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void AWalkerWhoScrapesAlongTheSideIsNeverCaught(int floor)
    {
        Array.ForEach([Building.Stairways(), .. FloorPlan.All.Select(Building.Solids)], solid => m_World.Add(solid));
        var (foot, top) = (FloorPlan.Of(floor).Stairs!.Ramp![0], FloorPlan.Of(floor).Stairs!.Ramp![1]);
        var walker = new TestWalker(foot);
        walker.Walk(forward: 1f);

        // Thirteen headings, from 30 degrees left to 30 degrees right of the ramp's line, press
        // him against either side as he climbs.
        for (var offCourse = -30f; offCourse <= 30f; offCourse += 5f)
        {
            var heading = Quaternion.FromAngles(0f, Quaternion.Looking(top - foot).Angles.Y + offCourse, 0f);
            walker.Capsule.Teleport(foot + Vector3.Up * 0.06f, heading, relativeRotation: false);
            // He needs this time to pick up speed; the teleport may leave him slow, and the next
            // wait ends as soon as he falls below 1 m/s.
            m_World.Run(0.5f);
            m_World.RunUntil(() => walker.Position.Y > top.Y - 0.2f || walker.Capsule.velocity.Length() < 1f, seconds: 5f);

            // A walker who is caught stops the wait early by his low speed, and then stands too
            // low for this range.
            Assert.InRange(walker.Position.Y, top.Y - 0.2f, top.Y);
        }
    }

    [Fact]
    public void AReleaseDuringALoadTakesEffectWhenItEnds()
    {
        var loader = m_World.Add(new LoadMatAndMesh { assetReferences = ["mission/props/medkit"], mesh = new MeshView() });
        // Released before any frame has run, while the load is still under way; the frames after
        // it must end with no mesh. The later Spawn shows that the loader can be used again.
        loader.ReleaseObject();
        m_World.RunFrames(3);
        Assert.Equal((false, null), (loader.isLoaded, loader.mesh.Mesh));

        loader.Spawn(0);
        m_World.RunFrames(3);
        Assert.True(loader is { isLoaded: true, mesh.Mesh: not null });
    }

    /// <summary>
    /// Counts just furniture that has a mesh at the moment, and gets the floor by dividing its
    /// height by the storey height and rounding.
    /// </summary>
    private static int[] FurnishedFloors() =>
    [
        .. Scenes.FindAll<MeshView>([]).Where(view => view is { Object.Name: "Furniture", Mesh: not null })
            .Select(view => (int)MathF.Round(view.Transform.Position.Y / FloorPlan.StoreyHeight)),
    ];
}
