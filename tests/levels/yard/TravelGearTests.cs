/*
 * Plays the blink and the grapple at the heights station through real key and mouse input. The
 * constructor brings each test's world into the yard; Aim then puts the gear in hand, stands the
 * player in the station and turns him to a point. After that a test presses the left mouse button,
 * lets the world run, and reads the player's place in station coordinates, his movement state and
 * how many things of the gear are still shown under him.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;
using static Vantrel.Levels.HeightsStation;

namespace Vantrel.Tests;

/// <summary>Blink and grapple on their ground in the yard, played with keys and mouse.</summary>
public sealed class TravelGearTests : IDisposable
{
    private static readonly Vector3 s_Start = new(1f, 0f, 2f), s_Hook = Gantry + Vector3.Up * GantryHeight;

    private readonly TestWorld m_World = new();

    public TravelGearTests() => Carrier.InYard(m_World);

    private Vector3 Place => m_World.PlaceIn(Name);

    /// <summary>Markers, rope and hook.</summary>
    private int ShownInWorld => m_World.Player.GetAllInChildren<InWorld>([])
        .Count(thing => thing.Get<LineView>() is not { Enabled: false });

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void ABlinkTakesThePlayerOntoEachBlock(int block)
    {
        // The look goes half a metre below the edge, yet he must end at the edge's own height, so
        // the blink has to lift him over it.
        Aim("Blink", Edges[block] + Vector3.Down * 0.5f);

        m_World.Hold(0.2f, Key.MouseLeft);
        m_World.Run(1.5f);

        Assert.Equal(Edges[block].Y, Place.Y, 0.1f);
        Assert.True(Vector3.Distance(Edges[block], Place) < 0.4f);
        Assert.Equal((0, 100f), (ShownInWorld, m_World.Player.healthManager!.health));
    }

    [Theory]
    [InlineData(0f, false)]
    [InlineData(-3f, true)]
    public void ABlinkGoesToTheFloorBeforeTheLowRoofButNotUnderIt(float beyondItsMiddle, bool moves)
    {
        // With 0 the target lies under the middle of the roof, with -3 three metres before it. A
        // refused blink must leave him at the start, which shares the roof's X and Y.
        var (from, to) = (Roof with { Z = 4f }, Roof + Vector3.Forward * beyondItsMiddle);
        Aim("Blink", to, from);

        m_World.Tap(Key.MouseLeft);
        m_World.Run(1f);

        Assert.True(Vector3.Distance(moves ? to : from, Place) < 0.2f);
    }

    [Fact]
    public void TheGrappleLiftsThePlayerOnARopeFromItsMuzzleUntilItIsLetGo()
    {
        var tool = Aim("Grapple", s_Hook);

        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(1f);
        // The muzzle belongs to the hand model, so its position goes through the player's camera
        // before it can be compared with the rope's first point in the world.
        var muzzle = m_World.Player.RequireInChildren<Camera>().HandToWorld(tool.RequireChild("muzzle").Transform.Position);
        Assert.True(Vector3.Distance(muzzle, tool.RequireInChildren<LineView>().Points[0]) < 0.001f);
        Assert.True(m_World.Move == "Grapple" && Place.Y > 1f);

        InputFeed.KeyUp(Key.MouseLeft);
        m_World.Run(0.1f);
        Assert.Equal(("Fall", 0), (m_World.Move, ShownInWorld));
    }

    [Theory]
    [InlineData("Blink", "reload")]
    [InlineData("Blink", "menu")]
    [InlineData("Blink", "switch")]
    [InlineData("Blink", "drop")]
    [InlineData("Blink", "load")]
    [InlineData("Blink", "death")]
    [InlineData("Grapple", "jump")]
    [InlineData("Grapple", "menu")]
    [InlineData("Grapple", "switch")]
    [InlineData("Grapple", "drop")]
    [InlineData("Grapple", "load")]
    [InlineData("Grapple", "death")]
    public void AnActionThatIsBrokenOffLeavesNothingBehindAndTakesNobodyAnywhere(string gear, string mishap)
    {
        Aim(gear, gear == "Blink" ? Edges[1] + Vector3.Down * 0.5f : s_Hook);
        // The button stays down through the mishap and the first check, so whatever breaks the
        // action off cannot be its release. Only the load lets go earlier.
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(0.1f);
        // Without this check the zero further down could pass for gear that had never started.
        Assert.Equal(2, ShownInWorld);

        switch (mishap)
        {
            case "load":
                Assert.True(SaveGameManager.QuickSave());
                m_World.RunUntil(() => SaveGameManager.canQuickLoad);
                // Letting go inside the callback keeps the loaded player from starting with the
                // button held.
                m_World.AwaitNextLife(() => { SaveGameManager.QuickLoad(); InputFeed.KeyUp(Key.MouseLeft); });
                break;
            case "menu":
                m_World.Tap(Key.Escape);
                m_World.Tap(Key.Escape);
                break;
            case "death":
                m_World.Player.Kill();
                break;
            default:
                m_World.Tap(mishap switch { "reload" => Key.R, "switch" => Key.Digit1, "drop" => Key.G, _ => Key.Space });
                break;
        }
        m_World.Run(0.3f);
        Assert.Equal(0, ShownInWorld);
        InputFeed.KeyUp(Key.MouseLeft);
        m_World.Run(2f);

        Assert.NotEqual("Grapple", m_World.Move);
        // A broken blink must not have moved him at all. A grapple may have carried him sideways
        // before it ended, so only his return to the floor counts.
        Assert.True(Place.Y < 0.1f && (gear == "Grapple" || Vector3.Distance(s_Start, Place) < 0.1f));
    }

    [Fact]
    public void WhoeverBlinksOntoTheOuterWallAndWalksOnComesBackToTheSpawnPoint()
    {
        Aim("Blink", new(-3.6f, 3.2f, Bay.Depth - 0.16f), from: new(-3.6f, 0f, 5f));
        m_World.Tap(Key.MouseLeft);
        m_World.Run(0.6f);
        Assert.Equal(3.6f, Place.Y, 0.1f);

        InputFeed.KeyDown(Key.W);
        m_World.RunUntil(() => Vector3.Distance(YardScene.Start, m_World.Player.Transform.Position) < 0.5f, seconds: 2f);
    }

    [Fact]
    public void WhoeverSwingsOutOfTheYardComesBackWithoutHisRope()
    {
        Aim("Grapple", s_Hook);
        InputFeed.KeyDown(Key.MouseLeft);
        m_World.Run(0.3f);

        // He is set two metres beyond the bay instead of swinging there, with the button still
        // held, so the rope has to go without a release.
        m_World.Player.Transform.Position = Driver.BayOf(Name).ToWorld(new(0f, 8f, Bay.Depth + 2f));
        m_World.Run(1f);

        Assert.Equal(0, ShownInWorld);
        Assert.True(Vector3.Distance(YardScene.Start, m_World.Player.Transform.Position) < 1f);
    }

    /// <summary>
    /// Both points are in station coordinates. The look comes last, because WalkIn sets the yaw.
    /// </summary>
    private SceneObject Aim(string gear, Vector3 at, Vector3? from = null)
    {
        var tool = m_World.Wield(gear);
        m_World.WalkIn(Name, from ?? s_Start, yaw: 0f, seconds: 0.3f);
        m_World.LookIn(Name, at);
        return tool;
    }
}
