/*
 * Runs an elevator with four floors and checks its state machine against the clock. The
 * constructor gives the lift its cab and doors, a test may change further settings, and Start then
 * adds it to the world and runs a frame. After that, tests press floor buttons, let time pass and
 * read the state, the progress in floors or the cab's height. The test of a loaded trip skips
 * Start, because the saved values go in before the first frame.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.ElevatorController.State;

namespace Vantrel.Tests;

// Floors are 4 m apart, the cab makes 2 m/s, and a door takes a second and stays open for three.
public sealed class CabLiftTests : DoorStage
{
    private readonly ElevatorController m_Lift = new() { m_CabSpeed = 2f, m_DoorOpenDuration = 3f };

    public CabLiftTests()
    {
        m_Lift.m_Cab = Ground.Platform(new ElevatorMovingPlatform());
        m_Lift.m_Floors = [.. Enumerable.Range(0, 4).Select(_ => World.Add(new SlidingDoor { m_OpenDuration = 1f }))];
    }

    /// <summary>
    /// Floor 2 is 8 m up, so the cab arrives after 4 s. The rows fit a delay of about half a
    /// second, then 1 s of opening, 3 s open and 1 s of closing, which ends near 9.5 s. Floor 0
    /// opens without a ride, and 4 and -1 lie outside the floors 0 to 3 and are ignored.
    /// </summary>
    [Theory]
    [InlineData(0, 0.9f, OpenDoors, 0f)]
    [InlineData(2, 1f, MoveCab, 2f)]
    [InlineData(2, 4.3f, CabOpenDelay, 8f)]
    [InlineData(2, 4.7f, OpenDoors, 8f)]
    [InlineData(2, 5.7f, DoorOpenTimeout, 8f)]
    [InlineData(2, 8.7f, CloseDoorsFinal, 8f)]
    [InlineData(2, 9.7f, Idle, 8f)]
    [InlineData(4, 1f, Idle, 0f)]
    [InlineData(-1, 1f, Idle, 0f)]
    public void ATripKeepsItsTimes(int floor, float seconds, ElevatorController.State state, float height)
    {
        Start().PressFloorButton(floor);

        World.Run(seconds);

        Assert.Equal(state, m_Lift.state);
        Assert.Equal(height, m_Lift.m_Cab!.fixedPosition.Y, 0.1f);
    }

    [Fact]
    public void ItTellsEachFloorAndTurnsBackBetweenTwo()
    {
        List<int> floors = [];
        Start().m_OnFloorChange.Add(floors.Add);
        m_Lift.PressFloorButton(3);
        // After 3.5 s the cab is 7 m up, at progress 1.75, and has already told of floor 2, so the
        // nearest floor counts. The way back takes another 3.5 s, which leaves 0.1 s of the
        // opening delay.
        World.Run(3.5f);

        m_Lift.PressFloorButton(0);
        World.Run(3.6f);

        Assert.Equal([1, 2, 1, 0], floors);
        Assert.Equal(CabOpenDelay, m_Lift.state);
    }

    [Fact]
    public void ItWaitsForItsDoorAndAsksAgain()
    {
        var door = Start().m_Floors[0]!;
        door.Open();
        World.Run(1.1f);
        m_Lift.PressFloorButton(1);
        // Reopening the door makes the lift wait. The times fit a new request to close after the 3
        // s open time plus 1 s of closing: at 3.9 s the door still moves, at 4.2 s the cab does.
        door.Open();

        World.Run(3.9f);
        Assert.Equal((DoorState.Closing, 0f), (door.state, m_Lift.currentFloorProgress));
        World.Run(0.3f);
        Assert.Equal(MoveCab, m_Lift.state);
    }

    [Theory]
    [InlineData(true, OpenDoors)]
    [InlineData(false, Idle)]
    public void ALockedDoorHoldsItUpAndAMissingOneDoesNot(bool locked, ElevatorController.State state)
    {
        Start().PressFloorButton(1);
        if (locked)
            m_Lift.m_Floors[1]!.Lock();
        else
            m_Lift.m_Floors[1]!.Object.Destroy();

        World.Run(10f);

        Assert.Equal(state, m_Lift.state);
    }

    /// <summary>
    /// Starting floor 9 is clamped to the last one, 3. One error must appear for the whole second,
    /// not one per frame.
    /// </summary>
    [Theory]
    [InlineData(0f, 4f)]
    [InlineData(2f, 0f)]
    public void ACabThatCannotMoveStaysAndSaysSoOnce(float speed, float floorHeight)
    {
        (m_Lift.m_CabSpeed, m_Lift.m_FloorHeight, m_Lift.m_StartingFloor) = (speed, floorHeight, 9);

        Start().PressFloorButton(1);
        World.Run(1f);

        Assert.Single(World.TakeErrors());
        Assert.Equal((Idle, 3f), (m_Lift.state, m_Lift.currentFloorProgress));
    }

    /// <summary>
    /// From 1.5 to 3 the cab has 6 m to go, which takes 3 s. A target of 7 does not exist, so it
    /// settles at floor 2, and an unknown state leaves it where it was, at 6 m.
    /// </summary>
    [Theory]
    [InlineData(2, 3f, 3f)]
    [InlineData(2, 7f, 2f)]
    [InlineData(44, 3f, 1.5f)]
    public void ALoadedTripGoesOnUnlessItIsDamaged(int state, float target, float end)
    {
        World.Add(m_Lift).ReadProperties(SaveData.Write(writer =>
        {
            writer.WriteValue("progress", 1.5f);
            writer.WriteValue("targetFloor", target);
            writer.WriteValue("state", state);
        }), new());

        World.Run(4f);

        Assert.Equal(4f * end, m_Lift.m_Cab!.fixedPosition.Y, 0.001f);
    }

    private ElevatorController Start()
    {
        World.Add(m_Lift);
        World.RunFrames();
        return m_Lift;
    }
}
