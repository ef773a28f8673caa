/*
 * Checks path finding and agent movement on scenery built from box, mesh and convex colliders. The
 * WalkableArea is added after the scenery, so that its mesh covers what already stands; the test
 * that places boxes later calls Rebake to take them in. Several tests read a path through
 * IsPathPartial and RemainingDistance as soon as Destination is set, with no frame in between,
 * then run the world and compare where the agent ends up. Ground slabs have their top at y = 0, so
 * expected positions are points on the floor.
 */
using static Vantrel.Tests.Things;

namespace Vantrel.Tests;

public sealed class NavigationTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData("steps", true)]
    [InlineData("ramp", true)]
    [InlineData("mesh ramp", true)]
    [InlineData("barred ramp", false)]
    [InlineData("steep ramp", false)]
    [InlineData("nothing", false)]
    public void TheUpperFloorIsReachedOnlyByAWalkableWay(string way, bool arrives)
    {
        Box(new(0, -0.1f, 0), new(16, 0.2f, 16));
        // The top of this slab is at y = 3 and its near edge at z = 2, which is where the steps
        // and ramps must end.
        Box(new(0, 2.9f, 5), new(16, 0.2f, 6));
        // The ramp rises 3 up to z = 2. From z = -4 that is a run of 6, about 27 degrees; from
        // -0.5 it is 2.5, about 50 degrees, too steep to walk.
        var foot = way == "steep ramp" ? -0.5f : -4f;
        Vector3[] slope = [new(-1, 0, foot), new(-1, 3, 2), new(1, 0, foot), new(1, 3, 2)];
        // Each block is 0.2 higher than the one before. The 15th is 3 high and ends at z = 1.8 +
        // 0.2 = 2, flush with the upper floor.
        for (var step = 1; way == "steps" && step <= 15; step++)
            Box(new(0, step * 0.1f, -4.2f + step * 0.4f), new(2, step * 0.2f, 0.4f));
        if (way == "mesh ramp")
            Put(new MeshCollider { Mesh = new(slope, [0, 1, 2, 2, 1, 3]) });
        else if (way.EndsWith("ramp"))
            Put(new ConvexCollider { Points = [.. slope, new(-1, 0, 2), new(1, 0, 2)] })
                .Object.With(way == "barred ramp" ? [new NotWalkable()] : []);
        m_World.Add(new WalkableArea());
        // The agent starts right below its goal, so without a way up the nearest it can get is
        // where it stands.
        var agent = m_World.Add(new NavigationAgent { Speed = 4 }, at: new(5, 0, 5));

        agent.Destination = new(5, 3, 5);

        Assert.Equal(!arrives, agent.IsPathPartial);
        // The way round by the foot of the ramp is over 20 long, while the straight distance is 3.
        // Eight seconds at speed 4 allow 32.
        Assert.Equal(arrives, agent.RemainingDistance > 15);
        m_World.Run(8);
        AssertNear(new(5, arrives ? 3 : 0, 5), agent.Transform.Position, 0.1f);
    }

    [Theory]
    [InlineData(0.9f, 2.1f, true)]
    [InlineData(0.5f, 2.1f, false)]
    [InlineData(0.9f, 1.6f, false)]
    public void ADoorMustBeWideAndHighEnough(float width, float height, bool passes)
    {
        TwoRooms(width, height);
        var agent = m_World.Add(new NavigationAgent(), at: new(4, 0, -3));

        agent.Destination = new(4, 0, 3);

        Assert.Equal(!passes, agent.IsPathPartial);
        // Through the door the path bends at about x = 0.1, z = -0.4 and z = 0.4: two legs of 4.69
        // and 0.8 between them, 10.17 in all. Otherwise it goes straight ahead from z = -3 to z =
        // -0.4, which is 2.6.
        Assert.Equal(passes ? 2 * float.Hypot(3.9f, 2.6f) + 0.8f : 2.6f, agent.RemainingDistance, 0.15f);
    }

    [Fact]
    public void AmongFurnitureEveryWayIsFreeAndEveryNearestPointIsTheNearest()
    {
        Box(new(0, -0.1f, 0), new(24, 0.2f, 24));
        // Even boxes stay square to the axes, because i % 2 makes their angle 0; odd ones are
        // turned at random.
        for (var i = 0; i < 40; i++)
            Put(new BoxCollider { Size = new(Chance.Range(0.3f, 3f), 2, 0.6f) },
                Anywhere(), new(0, i % 2 * Chance.Range(0, 180), 0));
        m_World.Add(new WalkableArea());
        var mesh = Navigation.Mesh!;
        List<Spot> corners = [];

        for (var i = 0; i < 300; i++)
        {
            // The factor 1.3 reaches 14.3, beyond the ground's edge at 12, so points off the mesh
            // are tried as well.
            var point = Anywhere() * 1.3f + Vector3.Up * Chance.Value();
            var from = mesh.Nearest(point, 20)!.Value;
            // The expected distance comes from trying all patches, which the quicker lookup has to
            // match.
            Assert.Equal(mesh.Patches.Min(patch => Vector3.Distance(point, patch.SpotAt(Spot.Flatten(point)).Position)),
                Vector3.Distance(point, from.Position), 1e-5f);

            // Passing the island of the first spot keeps the second on the same connected piece,
            // so a way between them exists.
            mesh.Search.Find(from, mesh.Nearest(Anywhere(), 20, from.Patch.Island)!.Value, corners);
            foreach (var corner in corners)
            {
                var leg = corner.Position - from.Position;
                Assert.True(from.HasStraightWayTo(corner), $"From {from.Position} to {corner.Position}");
                Assert.False(Physics.CastSphere(from.Position + Vector3.Up * 0.5f, 0.22f,
                    leg, out _, leg.Length(), reportTouching: true));
                from = corner;
            }
        }

        Assert.Null(Navigation.NearestPoint(new(0, 5, 0), 4));

        static Vector3 Anywhere() => new(Chance.Range(-11f, 11f), 0, Chance.Range(-11f, 11f));
    }

    [Fact]
    public void TwentyAgentsPassOneDoorFromBothSides()
    {
        TwoRooms(1.4f, 2.4f);
        // Integer division gives two neighbours the same x on opposite sides. Agent 3 starts at
        // (-3.5, 0, 4) and its goal is (3.5, 0, -4). The goal of agent i is the start of agent 19
        // - i, so all must cross at the door.
        var starts = Enumerable.Range(0, 20).Select(i => new Vector3(i / 2 - 4.5f, 0, i % 2 == 0 ? -4 : 4)).ToArray();
        var agents = Array.ConvertAll(starts, start => m_World.Add(new NavigationAgent { Speed = 2 }, start));
        for (var i = 0; i < agents.Length; i++)
            agents[i].Destination = -starts[i];

        m_World.Run(20);

        Assert.All(agents, (agent, i) => AssertNear(-starts[i], agent.Transform.Position, 0.2f));
    }

    [Fact]
    public void TwoWhoMeetHeadOnStepAsideAndHaltWithinTheirStoppingDistance()
    {
        Box(new(0, -0.1f, 0), new(16, 0.2f, 16));
        m_World.Add(new WalkableArea());
        var one = m_World.Add(new NavigationAgent { Speed = 2, StoppingDistance = 1 }, at: new(-4, 0, 0));
        var other = m_World.Add(new NavigationAgent { Speed = 2 }, at: new(4, 0, 0));
        (one.Destination, other.Destination) = (other.Transform.Position, one.Transform.Position);

        for (var frame = 0; frame < 300; frame++)
        {
            m_World.RunFrames();
            Assert.True(Vector3.Distance(one.Transform.Position, other.Transform.Position) > 0.5f);
        }

        // The goal is 1 away when the agent may halt; the lower bound shows that it did not walk
        // on to the goal itself.
        Assert.InRange(one.RemainingDistance, 0.7f, 1f);
        Assert.Equal(Vector3.Zero, one.Velocity);
    }

    [Fact]
    public void AnAgentThatIsMovedFromOutsideSnapsToTheMeshOrIsOffIt()
    {
        TwoRooms(1.4f, 2.4f);
        var agent = m_World.Add(new NavigationAgent(), at: new(20, 0, 0));
        Assert.False(agent.IsOnMesh);

        agent.Transform.Position = new(3, 1, 3);

        Assert.True(agent.IsOnMesh);
        AssertNear(new(3, 0, 3), agent.Transform.Position);
    }

    [Fact]
    public void AfterARebakeAnAgentStepsOutOfNewSceneryAndStopsAtIt()
    {
        TwoRooms(doorWidth: 0.9f, doorHeight: 2.1f);
        var agent = m_World.Add(new NavigationAgent { Speed = 4 }, at: new(0, 0, -3));
        agent.Destination = new(0, 0, 3);
        // This box covers the spot where the agent stands, and the next one fills the door, which
        // is 0.9 wide.
        Box(new(0, 0.5f, -3), new(1, 1, 1));
        Box(new(0, 0.5f, 0), new(1, 1, 0.2f));

        Scenes.FindFirst<WalkableArea>()!.Rebake();

        Assert.Equal((true, true), (agent.IsOnMesh, agent.IsPathPartial));
        m_World.Run(4);
        // The face of the box in the door is at z = -0.1, and the agent's centre halts 0.3 before
        // it.
        AssertNear(new(0, 0, -0.4f), agent.Transform.Position, 0.1f);
    }

    private static void Box(Vector3 at, Vector3 size) => Put(new BoxCollider { Size = size }, at);

    /// <summary>
    /// Lays a floor of 12 by 12 and a wall along z = 0 with one door at x = 0. Each wall half is 6
    /// wide and starts at the door's edge, so it reaches past the floor's rim and leaves no way
    /// round. The lintel's lower face is at doorHeight.
    /// </summary>
    private void TwoRooms(float doorWidth, float doorHeight)
    {
        Box(new(0, -0.1f, 0), new(12, 0.2f, 12));
        Box(new(-3 - doorWidth / 2, 1.5f, 0), new(6, 3, 0.2f));
        Box(new(3 + doorWidth / 2, 1.5f, 0), new(6, 3, 0.2f));
        Box(new(0, doorHeight + 0.25f, 0), new(doorWidth, 0.5f, 0.2f));
        m_World.Add(new WalkableArea());
    }
}
