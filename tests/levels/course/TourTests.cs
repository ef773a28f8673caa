/*
 * Walks one player with simulated keys through a chain of stations in a single world, and repeats
 * the walk for three frame rates. The stage methods must run in the order given, because Enter
 * sets out from wherever the last stage left him. Positions are local to the station named in
 * m_Station, which Place and the look helpers read. Walking goes through HoldUntil, which steps
 * the world until a condition holds, and Expect then checks the recorded movement states and the
 * height at which he comes to rest.
 */
using Vantrel.Levels;

namespace Vantrel.Tests;

/// <summary>One walk from the spawn point through the stations from the ladders on, doing what the signs say.</summary>
public sealed class TourTests : IDisposable
{
    private readonly TestWorld m_World = new();
    /// <summary>
    /// Filled by the state-change handler and emptied by Enter, so in a bay it holds what he has
    /// done since he came in. Two Expect calls in one bay search the same list.
    /// </summary>
    private readonly List<string> m_States = [];
    private string m_Station = "The course";

    private Vector3 Place => m_World.PlaceIn(m_Station);

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void EveryStationIsReachedAndTakenOnFoot(int rate)
    {
        m_World.FrameTime = 1f / rate;
        m_World.Enter(CourseScene.Name);
        m_World.RunUntil(() => Input.CursorCaptured);
        // Subscribed once the cursor is captured, so states passed through before that are not
        // recorded.
        m_World.Player.motionController!.onCurrentStateChanged += () => m_States.Add(m_World.Move!);

        Climb();
        RunAndSlide();
        BeCarried();
        UseTools();
        Swim();

        Assert.InRange(m_World.Player.healthManager!.health, 95, 100); // the step off the jetpack's ledge hurts a little
        Assert.DoesNotContain(m_World.Logged, line => line.Contains("Cyclic"));
    }

    private void Climb()
    {
        Enter("Ladders", x: -3);
        ClimbLadder(new(-3, 0, 8));
        Expect("Ladder", height: 4);
        Go(2, 9);
        // He stands beyond the edge at height 4 and looks back at a point just above it, so that F
        // finds the ladder there and W brings him down to height 0.
        Look(2, 4.2f, 7.9f);
        m_World.Tap(Key.F);
        HoldUntil(() => m_World.Move == "Walk", Key.W);
        Expect("UsedLadder", height: 0);

        Enter("Walls", x: -1.4f);
        Go(-1.4f, 6.5f);
        HoldUntil(() => Place.Z > 8.5f, Key.W, Key.Space);
        Expect("Mantle", height: 2.2f);
        Go(-1.4f, 4);
        Go(4.2f, 4);
        Look(4.2f, 1.6f, 9);
        Leap(when: at => at.Z > 6, until: at => at.Z > 8.5f);
        Expect("WallClimb", height: 4);
        Go(4.2f, 4);
    }

    private void RunAndSlide()
    {
        Enter("Wall run", x: -10);
        Go(-10.5f, 7.5f);
        Look(11, 1.6f, 7.6f);
        Leap(when: at => at.X > -6, until: at => at.X > 8);
        Expect("WallRun", height: 0);

        Enter("Skis and slides", x: 9);
        ClimbLadder(new(9, 0, 5));
        Go(8.5f, 6.5f);
        Go(2, 6.5f);
        Expect("SteepSlide", height: 0);
        Go(2, 4);
        Go(9, 4);
        ClimbLadder(new(9, 0, 5));
        Go(10, 11);
        Look(-11, 1, 11);
        // HoldUntil releases just the keys it is given. Shift is therefore pressed separately, to
        // stay down from the run-up into the next call, which adds Control and releases all three.
        InputFeed.KeyDown(Key.LeftShift);
        HoldUntil(() => Place.X < 5, Key.W);
        HoldUntil(() => m_World.Move == "Crouch", Key.W, Key.LeftShift, Key.LeftControl);
        Expect("Ski", height: 0);

        Enter("Dash and dodge", x: 0);
        m_World.Tap(Key.V);
        Expect("Dash", height: 0);
        m_World.Tap(Key.D, Key.D);
        Expect("DodgeRight", height: 0);
        Go(0, 5);
    }

    private void BeCarried()
    {
        Enter("Boost pad", x: 1);
        Go(1, 9.5f);
        Expect("Boost", height: 4);
        Go(-3, 9.5f);
        Go(-2, 3);

        Enter("Ride", x: -1);
        Go(-1, 3.5f);
        Look(-1, 0.7f, 5);
        m_World.Tap(Key.F);
        m_World.Run(4);
        m_World.Tap(Key.Space);
        m_World.Run(1);
        Expect("Ride");
        Go(2, 5);

        Enter("Jetpack", x: 1);
        Go(1, 6);
        HoldUntil(() => Place.Z > 8.5f, Key.W, Key.Space);
        Expect("Jetpack", height: 6);
        Go(1, 5);
    }

    private void UseTools()
    {
        Enter("Grapple", x: -4.5f);
        Take(new(-4, 0, 3), Key.Digit3);
        Go(-7, 2);
        Go(GrappleStation.Mark.X, GrappleStation.Mark.Z);
        m_World.LookIn(m_Station, GrappleStation.Ring);
        HoldUntil(() => Place.X > 4, Key.MouseLeft);
        m_World.Run(1);
        Expect("Grapple", height: 0);
        Go(6, 5);

        Enter("Blink", x: 4.5f);
        Take(new(4, 0, 3), Key.Digit4);
        Go(8, 2);
        Go(8, 10);
        Look(-7, 2.6f, 10);
        m_World.Hold(0.3f, Key.MouseLeft);
        // He must end at 2.6, the height of the point he looked at.
        Expect("Blink", height: 2.6f);
        Go(-7, 5);
    }

    private void Swim()
    {
        Enter("Swimming", x: -3);
        Go(-3, 9);
        m_World.Hold(1, Key.LeftControl);
        HoldUntil(() => m_World.Move == "SurfaceGlide", Key.Space);
        HoldUntil(() => Place.Z > 13, Key.W);
        m_World.Tap(Key.Space);
        Expect("UnderGlide", height: 0);
        Go(-3, 5);

        Enter("Tide", x: 0);
        Go(0, 11);
        // No key is held here: the state has to come over him where he stands, within 12 seconds.
        m_World.AwaitMove("SurfaceGlide", seconds: 12);
    }

    // Out of the last bay, along the walkway, and into the next.
    private void Enter(string station, float x)
    {
        // This first leg is still in the old station's coordinates. It keeps his x and changes
        // only z: to -3 from a bay, to 1 from the spawn point.
        Go(Place.X, m_Station == "The course" ? 1 : -3);
        // From here Place gives other numbers for the same spot, so x below is in the new
        // station's coordinates.
        m_Station = station;
        Go(x, -3);
        Go(x, 1.5f);
        // Cleared after the walk, so that a state from the last bay or the walkway cannot satisfy
        // an Expect in this one.
        m_States.Clear();
    }

    private void Expect(string state, float? height = null)
    {
        // One second lets him land and come to rest before the height is compared. The state may
        // be over by then, which is why the list is searched and not the current move. Without a
        // height only the state is checked.
        m_World.Run(1);
        Assert.Contains(state, m_States);
        if (height != null)
            Assert.Equal(height.Value, Place.Y, 0.05f);
    }

    private void ClimbLadder(Vector3 foot)
    {
        // Starts 1.5 in front of the foot and ends 0.5 behind it: for a foot at z = 8 he walks to
        // about 6.5 and holds W until z is above 8.5.
        Go(foot.X, foot.Z - 1.5f);
        m_World.LookIn(m_Station, foot + Vector3.Up * 3);
        HoldUntil(() => Place.Z > foot.Z + 0.5f, Key.W);
    }

    private void Take(Vector3 counter, Key slot)
    {
        m_World.LookIn(m_Station, counter + new Vector3(0, LevelProps.CounterHeight + 0.05f, -0.1f));
        m_World.Run(0.2f);
        m_World.Tap(Key.F, slot);
        m_World.Run(1.5f);
        Assert.Equal(m_Station, m_World.Player.quickSlots!.InHand());
    }

    private void Leap(Func<Vector3, bool> when, Func<Vector3, bool> until)
    {
        // Both keys stay down through the run-up and the jump. The HoldUntil below presses them
        // again and so releases them at the end.
        InputFeed.KeyDown(Key.W);
        InputFeed.KeyDown(Key.LeftShift);
        m_World.RunUntil(() => when(Place), seconds: 5);
        m_World.Tap(Key.Space);
        HoldUntil(() => until(Place), Key.W, Key.LeftShift);
    }

    private void Go(float x, float z)
    {
        var from = Place;
        var way = new Vector3(x - from.X, 0, z - from.Z);
        if (way.Length() < 0.3f)
            return;
        // A target 100 away keeps his gaze nearly level, whatever the difference between his eyes
        // and his feet.
        m_World.LookIn(m_Station, from + way.Normalized * 100);
        // Measures progress along the way, so a long frame that overshoots still ends the walk. A
        // way of 3.5 ends once 3.2 is covered; sideways drift is not corrected.
        HoldUntil(() => Vector3.Dot(Place - from, way.Normalized) > way.Length() - 0.3f, Key.W);
        m_World.Run(0.5f);
    }

    private void Look(float x, float y, float z) => m_World.LookIn(m_Station, new(x, y, z));

    private void HoldUntil(Func<bool> done, params Key[] keys)
    {
        Array.ForEach(keys, InputFeed.KeyDown);
        // One step before the first test, so that the condition is judged with the keys already
        // down.
        m_World.RunFrames();
        // The limit is 20 seconds of game time, not a number of frames: about 600 steps at a rate
        // of 30 and 2880 at 144.
        for (var left = 20f; !done(); left -= m_World.FrameTime)
        {
            Assert.True(left > 0, $"He is stuck in {m_World.Move} at {Place} of {m_Station}.");
            m_World.RunFrames();
        }
        Array.ForEach(keys, InputFeed.KeyUp);
    }
}
