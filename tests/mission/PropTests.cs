/*
 * Checks a door and a wall clock as props in a bare world, without entering the mission. DoorLeaf
 * builds a door whose clips turn its leaf by 90 degrees in one second, and Head adds the tagged
 * body that the door reacts to. The tests move that head or press a key, let time run, and read
 * the leaf's angle through Swing. The world is shared by the helpers of one test and disposed
 * after it.
 */
using Vantrel.Mission.Props;
using WallClock = Vantrel.Mission.Props.Clock;

namespace Vantrel.Tests;

public sealed class PropTests : IDisposable
{
    private readonly TestWorld m_World = new() { FrameTime = 0.02f };

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(1f, 90f)]
    [InlineData(-1f, -90f)]
    public void AnAutomaticDoorSwingsAwayFromWhoeverComesAndClosesBehindHim(float side, float angle)
    {
        var leaf = DoorLeaf(new Door { isAutomatic = true, DoubleSidesOpen = true });
        var head = Head(new Vector3(0f, 0f, side));
        m_World.Run(1.2f);
        Assert.Equal(angle, Swing(leaf), 0.1f);

        // The trigger is 4 m across, so it reaches 2 m from the door: a head at 1 m is inside it
        // and one at 9 m is outside.
        head.Position = new Vector3(0f, 0f, 9f);
        m_World.Run(1.2f);
        Assert.Equal(0f, Swing(leaf), 0.1f);
    }

    [Fact]
    public void ASecondPressReversesADoorFromWhereItIsAndLeavingClosesIt()
    {
        var leaf = DoorLeaf(new Door { AutoClose = true });
        var head = Head(Vector3.Forward);
        m_World.Run(0.1f);
        // The leaf turns 90 degrees a second. Half a second gives 45; the second press turns it
        // back by 0.2 × 90 = 18, to 27; the third opens it again, and 1.1 seconds are more than
        // enough to reach the stop at 90.
        Assert.Equal(45f, SwingAfterPress(0.5f), 1f);
        Assert.Equal(27f, SwingAfterPress(0.2f), 1f);
        Assert.Equal(90f, SwingAfterPress(1.1f), 1f);

        head.Position = new Vector3(0f, 0f, 9f);
        m_World.Run(1.2f);
        // With nobody in the trigger the door has closed, and a press must leave it so.
        Assert.Equal(0f, SwingAfterPress(0.5f), 0.1f);

        float SwingAfterPress(float seconds)
        {
            InputFeed.Tap(Key.E);
            m_World.Run(seconds);
            return Swing(leaf);
        }
    }

    [Theory]
    [InlineData(true, 105.25f, 183f)]
    [InlineData(false, 90f, 180f)]
    public void AClockGlidesOrSteps(bool analog, float hourHand, float minuteHand)
    {
        // At 15:30:30 the gliding minute hand stands at 30.5 × 6 = 183 degrees and the hour hand
        // at 3 × 30 + 30.5 × 0.5 = 105.25. Stepping hands drop the fractions and show 180 and 90.
        var clock = new WallClock { analog = analog };
        m_World.Add(new SceneObject("Clock", components: [clock], children:
            [new SceneObject("H").Into(out clock.hours), new SceneObject("M").Into(out clock.minutes),
                new SceneObject("S").Into(out clock.seconds)]));
        Engine.Clock.Now = new DateTime(2026, 3, 4, 15, 30, 30, DateTimeKind.Local);
        m_World.RunFrames();
        Assert.Equal(hourHand, clock.hours.LocalAngles.Z, 0.05f);
        Assert.Equal(minuteHand, clock.minutes.LocalAngles.Z, 0.05f);
    }

    /// <summary>
    /// Signed difference from zero, so a leaf swung the other way reads as -90 and not 270.
    /// </summary>
    private static float Swing(Transform leaf) => Maths.DeltaAngle(0f, leaf.LocalAngles.Y);

    private Transform DoorLeaf(Door door)
    {
        static AnimationClip Turn(string name, float degrees) =>
            new(name, AnimationTrack.Rotation("Leaf", (0f, default), (1f, Vector3.Up * degrees)));
        return m_World.Add(new SceneObject("Door", children: [new("Leaf")], components:
            [new BoxCollider { IsTrigger = true, Size = new(4f) },
                new ClipPlayer(Turn("Door_anim", 90f), Turn("DoorBack_anim", -90f)), door]))
            .RequireChild("Leaf").Transform;
    }

    private Transform Head(Vector3 at) =>
        m_World.Add(new SceneObject("Head", at) { Tag = Camera.MainTag }.With(new Body { IsKinematic = true },
            new SphereCollider()))
            .Transform;
}
