/*
 * Plays the moves of the course and checks where each one ends, which states it passes through and
 * what is heard. The constructor enters the course and writes every change of state into m_States,
 * which a test clears right before the part it judges. Begin starts a move and leaves its keys
 * down, so they must be let go before the next one. Dispose adds a check to every test: no logged
 * line may contain "Cyclic".
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>The course's moves, played by keys and mouse.</summary>
public sealed partial class MoveTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly List<string> m_States = [];

    public MoveTests()
    {
        m_World.Enter(CourseScene.Name);
        // Hooked to the controller he has now. A load replaces him, so a test that reads m_States
        // after one has to subscribe again.
        Motion.onCurrentStateChanged += () => m_States.Add(m_World.Move!);
    }

    /// <summary>
    /// Looked up at each use, as the player may have been replaced since.
    /// </summary>
    private IMotionController Motion => m_World.Player.motionController!;

    public void Dispose()
    {
        Assert.DoesNotContain(m_World.Logged, line => line.Contains("Cyclic"));
        m_World.Dispose();
    }

    [Fact]
    public void EveryStationTakesHimWhereItPromisesAndIsHeard()
    {
        // He holds the keys for the seconds, and then comes to rest.
        (string Move, string Station, float Seconds, Vector3 End, string Sound)[] run =
        [
            ("Ladder",       "Ladders",         2.6f, new(-3, 4, 9),        "ladder-step"),
            ("UsedLadder",   "Ladders",         2.6f, new(2, 4, 9),         "ladder-step"),
            ("Mantle",       "Walls",           1f,   new(-1.4f, 2.2f, 9),  "mantle"),
            ("WallClimb",    "Walls",           1.3f, new(4.2f, 4, 9),      "step-stone-run"),
            ("WallRun",      "Wall run",        1.6f, new(7.5f, 0, 7.5f),   "step-stone-run"),
            ("Ski",          "Skis and slides", 3.5f, new(-11.4f, 0, 11),   "slide"),
            ("SteepSlide",   "Skis and slides", 1f,   new(3, 0, 6.5f),      "slide"),
            ("Dash",         "Dash and dodge",  1f,   new(0, 0, 11),        "dash"),
            ("DodgeLeft",    "Dash and dodge",  1f,   new(-4.2f, 0, 4),     "dash"),
            ("DodgeRight",   "Dash and dodge",  1f,   new(4.2f, 0, 4),      "dash"),
            ("Boost",        "Boost pad",       1.3f, new(1, 4, 10),        "boost-pad"),
            ("Ride",         "Ride",            10f,  new(-1, 0.2f, 5),     "land-soft"),
            ("Jetpack",      "Jetpack",         2f,   new(1, 0, 4),         "jetpack"),
            ("Grapple",      "Grapple",         2f,   new(9, 0, 8.5f),      "grapple-reel"),
            ("Blink",        "Blink",           0.5f, new(-7, 2.6f, 10),    "blink"),
            ("SurfaceGlide", "Swimming",        3f,   new(-3, -1.65f, 13),  "splash"),
            ("UnderGlide",   "Swimming",        1.5f, new(2, -3.7f, 13),    "underwater"),
        ];

        foreach (var (move, station, seconds, end, sound) in run)
        {
            // Each station begins from the same place and view with an empty list of sounds, so
            // neither the pose nor the sound of the one before can help it pass.
            m_World.WalkFrom(CourseScene.Start, yaw: 0, seconds: 1);
            m_World.LookAt(CourseScene.Start + new Vector3(0, 1.6f, 50));
            m_World.Sounds.Clear();

            m_World.Begin(move);
            m_World.Run(seconds);
            LetGoOfKeys();
            m_World.Run(move == "Ride" ? 0.3f : 2f);

            var place = m_World.PlaceIn(station);
            // Up to 1 m off is allowed along the ground but only 0.1 m in height, which is what
            // shows that he reached the ledge, the floor or the water's surface.
            Assert.True(Vector3.Distance(end, place) < 1 && MathF.Abs(end.Y - place.Y) < 0.1f, $"{move} ended at {place}");
            Assert.Contains(m_World.Sounds, heard => heard.Contains(sound));
        }

        // Checked once at the end, so damage at any station shows, provided it has not healed by
        // then.
        Assert.Equal(100, m_World.Player.healthManager!.health);
    }

    /// <summary>
    /// The limits are narrowed from both sides: a jump takes a wall of 2.4 m but not 2.6 m, a
    /// sprint one of 4 m but not 5 m.
    /// </summary>
    [Theory]
    [InlineData(1.2f, false, true)]
    [InlineData(2.4f, false, true)]
    [InlineData(2.6f, false, false)]
    [InlineData(4f, true, true)]
    [InlineData(5f, true, false)]
    public void AJumpOrARunTakesAWallUpToItsLimit(float height, bool sprints, bool takes)
    {
        Scenes.Add(Blocks.Block(new(0, 0, 26), new(4, height, 20), Color.White));
        // The sprinter starts 2 m further back because he covers more ground in the same 0.42 s.
        m_World.WalkFrom(new(0, 0, sprints ? 12 : 14), yaw: 0, seconds: 0.42f, sprints ? [Key.W, Key.LeftShift] : [Key.W]);

        m_World.Tap(Key.Space);
        m_World.Run(2.2f);

        // He stands either on top of the wall or back on the ground; anything between means that
        // he hangs or is still climbing.
        Assert.Equal(takes ? height : 0, m_World.Player.Transform.Position.Y, 0.05f);
    }

    [Theory]
    [InlineData(10, 6.5f)]
    [InlineData(20, 5.7f)]
    [InlineData(20, 5.3f)]
    public void AWallThatHeTouchesAtAnAngleWhileHeStillRisesIsRunAlong(float degrees, float z)
    {
        // A yaw of 90 runs along the wall, so 10 degrees less turns him slightly towards it.
        m_World.Leap("Wall run", new(-10, 0, z), 90 - degrees, runUp: 0.9f, Key.W, Key.LeftShift);
        m_World.Run(0.9f);

        Assert.Equal("WallRun", m_World.Move);
        // m_States is not cleared here, so even a brief climb before the wall run is found.
        Assert.DoesNotContain("WallClimb", m_States);
    }

    [Theory]
    [InlineData("Steps and slopes", 2.5f, 6, false, "Jump Fall SteepSlide Walk")]
    [InlineData("Tunnel", 0, 2.5f, false, "Jump Fall Mantle Fall Walk")]
    [InlineData("Tunnel", 0, 2.5f, true, "Sprint Jump Fall Mantle Fall Sprint")]
    public void NeitherASlopeNorARoofsEdgeMakesHimFlicker(string station, float x, float z, bool sprints, string states)
    {
        m_World.WalkIn(station, new(x, 0, z), yaw: 0, seconds: 0.3f);
        // Cleared before the run-up, so "Sprint" is listed while the "Walk" he already stands in
        // is not. The whole sequence is compared, and one flicker between two states would add
        // words to it.
        m_States.Clear();
        m_World.WalkIn(station, new(x, 0, z), yaw: 0, seconds: 0.3f, sprints ? [Key.W, Key.LeftShift] : [Key.W]);

        m_World.Tap(Key.Space);
        m_World.Run(1.2f);

        Assert.Equal(states, string.Join(' ', m_States));
    }

    [Theory]
    [InlineData("Ladder", "Jump")]
    [InlineData("UsedLadder", "Jump")]
    [InlineData("Ride", "Jump")]
    [InlineData("WallRun", "WallJump")]
    [InlineData("Grapple", "Fall")]
    public void AJumpLetsGoForGood(string move, string next)
    {
        m_World.Begin(move);
        m_World.Run(0.6f);
        // Emptied while the move is under way, so the first entry is what the jump led to. The
        // move must not return within the half second either, though he is still close to what he
        // let go of.
        m_States.Clear();

        m_World.Tap(Key.Space);
        m_World.Run(0.5f);

        Assert.Equal(next, m_States[0]);
        Assert.DoesNotContain(move, m_States);
    }

    [Theory]
    [InlineData("Ladder", -3)]
    [InlineData("UsedLadder", 2)]
    public void ALadderIsClimbedDownFromItsTop(string ladder, float x)
    {
        // Starts at the top with his back to the bay's far end and looks down at the ladder's head
        // before he uses it.
        m_World.WalkIn("Ladders", new(x, 4, 9), yaw: 180, seconds: 0.3f);
        m_World.LookIn("Ladders", new(x, 4.2f, 7.9f));
        m_World.Tap(Key.F);
        m_World.Hold(1.5f, Key.W);
        m_World.Run(0.5f);
        // Half way down his hands are empty; the rifle must return once he walks again at the
        // bottom.
        Assert.Equal((ladder, "nothing"), (m_World.Move, m_World.Player.quickSlots!.InHand()));

        m_World.Hold(3, Key.W);
        m_World.Run(1);

        Assert.Equal(("Walk", "Rifle"), (m_World.Move, m_World.Player.quickSlots!.InHand()));
        Assert.Equal(0, m_World.PlaceIn("Ladders").Y, 0.05f);
    }

    [Fact]
    public void HeDivesSurfacesAndPullsHimselfOutAtTheEdge()
    {
        m_World.WalkIn("Swimming", new(2, -1.75f, 8), yaw: 0, seconds: 0.5f);
        m_World.Hold(1, Key.LeftControl);
        m_World.Hold(0.5f, Key.W, Key.LeftShift);
        m_World.Hold(2, Key.Space);
        m_World.Hold(2, Key.W, Key.LeftShift);
        m_World.Run(0.1f);
        m_World.Tap(Key.Space);
        m_World.Run(2);

        // The list also holds the states from entering the water, so the dive is looked for as a
        // part of it.
        Assert.Contains("Submerge UnderGlide UnderStrokes UnderGlide SurfaceGlide SurfaceStrokes SurfaceGlide Mantle",
            string.Join(' ', m_States));
        Assert.Equal(0, m_World.PlaceIn("Swimming").Y, 0.05f);
        Assert.Equal(("Rifle", 0), (m_World.Player.quickSlots!.InHand(), Motion.motionGraph.GetFloat("underwaterTime")));
        Assert.Contains(m_World.Sounds, heard => heard.Contains("water-leave"));
    }

    [Fact]
    public void AToggledCrouchKeepsHimDownOnlyUntilHeWantsToRise()
    {
        m_World.WalkIn("Swimming", new(2, -1.75f, 8), yaw: 0, seconds: 0.5f);
        m_World.Tap(Key.C);
        m_World.Run(2);
        Assert.Equal("UnderGlide", m_World.Move);

        // Space must cancel the toggled crouch and not merely outweigh it: otherwise he would sink
        // again in the second after the key is let go.
        m_World.Hold(2, Key.Space);
        m_World.Run(1);

        Assert.Equal("SurfaceGlide", m_World.Move);
    }

    [Fact]
    public void TheReadoutMakesANewLineOnlyWhenItSaysSomethingElse()
    {
        var line = Scenes.FindFirst<MotionReadout>()!.m_Line;
        m_World.WalkFrom(CourseScene.Start, yaw: 0, seconds: 1.5f, Key.W, Key.LeftShift);
        var sprinting = line.Text;
        Assert.StartsWith("Sprint  ·  7.0 m/s  ·  grounded, 0°", sprinting);

        m_World.RunFrames(3);
        // Same compares references: while the readout has nothing new to say, it must keep the
        // string it has and not build an equal one each frame.
        Assert.Same(sprinting, line.Text);

        m_World.Tap(Key.Space);
        Assert.Contains("off the ground", line.Text);
    }

    [Fact]
    public void TheTideSetsHimDownAndLiftsHimAgain()
    {
        m_World.WalkIn("Tide", new(0, -2, 11), yaw: 0, seconds: 0.3f);
        m_States.Clear();

        m_World.Run(12);

        // Exactly two changes: the ebb puts him on his feet and the flood lifts him again, with no
        // flicker at the depth where one turns into the other.
        Assert.Equal(["Wade", "SurfaceGlide"], m_States);
    }

    [Fact]
    public void TheJetpackClimbsOnItsFuelAndOnlyOverItsArea()
    {
        var gauge = Scenes.FindFirst<Vantrel.Player.JetpackGauge>()!.m_Strip;
        // Space is held at the start of the course, outside the jetpack's area, where neither the
        // move nor its gauge may appear.
        m_World.Hold(1.5f, Key.Space);
        Assert.Equal((false, false), (m_States.Contains("Jetpack"), gauge.Active));
        m_World.RunFrames();

        m_World.Begin("Jetpack");
        // The fall begins when the fuel is spent, so the height here is what one full tank gives.
        // Five seconds later it must be full again.
        m_World.AwaitMove("Fall");
        Assert.Equal(8.3f, m_World.PlaceIn("Jetpack").Y, 0.5f);
        Assert.True(gauge.Active);

        m_World.Run(5);
        Assert.Equal(1, Motion.motionGraph.GetFloat("jetpackFuel"), 0.02f);
    }

    [Fact]
    public void TheSeatComesHomeAndWaitsOnceHeHasLeftIt()
    {
        var chair = Scenes.FindByName("Flying chair")!.Transform;
        // Taken before the ride, as the chair's place to return to.
        var home = chair.Position;
        m_World.Begin("Ride");
        m_World.Run(3);
        m_World.Tap(Key.Space);

        m_World.Run(12);

        Things.AssertNear(home, chair.Position, 0.01f);
    }

    [Fact]
    public void WhoSlipsDownTheOuterWallIsBackAtTheStartBeforeHeSinksIntoTheMeadow()
    {
        m_World.WalkIn("Dash and dodge", new(0, 3.6f, Bay.Depth), yaw: 0, seconds: 1);
        Assert.Equal(3.6f, m_World.PlaceIn("Dash and dodge").Y, 0.05f);

        // Only 0.3 m lower and 0.57 m further out than the spot where he could stand, which is
        // already past the wall's top. Half a second must be enough to bring him back.
        m_World.WalkIn("Dash and dodge", new(0, 3.3f, Bay.Depth + 0.57f), yaw: 0, seconds: 0.5f);

        Things.AssertNear(CourseScene.Start, m_World.Player.Transform.Position, 0.2f);
    }

    /// <summary>
    /// Covers the keys that a begun move may hold. One that needs another key must have it added
    /// here, or it stays down into the next station.
    /// </summary>
    private static void LetGoOfKeys() =>
        Array.ForEach([Key.W, Key.LeftShift, Key.LeftControl, Key.Space, Key.MouseLeft], InputFeed.KeyUp);
}
