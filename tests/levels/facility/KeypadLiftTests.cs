/*
 * Rides a lift of three cars by its keypads and checks times, door states, displays, sounds and
 * where the player ends up. A test first calls Start, which fixes the floor the lift begins on,
 * puts the shaft into the world and sets the player in the car of floor 1. Buttons are then
 * pressed through a Burglar, the world runs on, and the result is read from the shared shaft field
 * through the properties below.
 */
using Vantrel.Levels;
using Vantrel.Mission.Props;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

// The player stands in the car of floor 1, behind closed doors.
public sealed class KeypadLiftTests : DoorStage
{
    /// <summary>
    /// Field initialisers run before the base constructor, so the shaft is built first and stays
    /// out of the world until Start puts it there. A test can therefore still change a car before
    /// that.
    /// </summary>
    private readonly ElevatorManager m_Shaft = KeypadLift.Build().Require<ElevatorManager>();

    private Elevator[] Cars => [.. m_Shaft.GetAllInChildren<Elevator>([])];

    /// <summary>
    /// Outside and inside text of each car in turn, so three cars that agree on floor 2 give
    /// "222222".
    /// </summary>
    private string Displays => string.Concat(Cars.Select(car => car.TextOutside!.Text + car.TextInside!.Text));

    /// <summary>
    /// The height is sampled a metre above his feet, so that standing level with a floor does not
    /// count as the storey below. The added 1 turns an index from zero into a floor number.
    /// </summary>
    private int PlayersFloor => Storey.At(World.Player.Transform.Position.Y + 1f) + 1;

    [Theory]
    [InlineData(1, 1f)]
    [InlineData(2, 2.5f)]
    [InlineData(3, 4f)]
    public void ACallOpensTheDoorsAfterTheWayAndClosesThemAgain(int from, float seconds)
    {
        Start(from);
        Assert.Equal(new string((char)('0' + from), 6), Displays);

        // The wait grows by 1.5 s a floor: 1 s when the lift is already here, 2.5 s from floor 2
        // and 4 s from floor 3.
        Assert.Equal(seconds, SecondsFromPress("Call", () => DoorsOf(1).IsPlaying), 0.06f);
        Assert.Equal("111111", Displays);

        World.Run(4.9f);
        Assert.True(Cars[0].isOpen);
        World.Run(1.3f);
        Assert.Equal((0f, "keypad-button elevator-bell elevator-doors-open elevator-doors-close"), (DoorsOf(1).Time, Heard));
    }

    [Theory]
    [InlineData(2, 2.5f)]
    [InlineData(3, 4f)]
    public void ARideMovesThePlayerAndTellsEveryCar(int floor, float seconds)
    {
        Start().PressInEastLift($"{floor}");
        var before = World.Player.Transform.Position;

        Assert.Equal(seconds, SecondsFromPress("Go", () => PlayersFloor == floor), 0.08f);
        World.Run(2.1f);

        // Floors count from 1, so a ride to 3 must lift him by two storeys and leave him at the
        // same spot in the car.
        var above = before + Vector3.Up * Storey.Height * (floor - 1);
        Assert.Equal(0f, Vector3.Distance(above, World.Player.Transform.Position), 0.02f);
        Assert.Equal((false, true), (Elevator.Moving, Cars[floor - 1].isOpen));
        Assert.Equal(new string((char)('0' + floor), 6), Displays);
        Assert.All(Cars, car => Assert.Equal(floor, car.ElevatorFloor));
        Assert.All(Cars, car => Assert.Equal(1f, car.RequireChild("SoundFX").Require<SoundSource>().Volume));
        Assert.Equal("keypad-button keypad-button elevator-run elevator-bell elevator-doors-open", Heard);
    }

    [Theory]
    [InlineData("1 Go", true)]
    [InlineData("Go", false)]
    [InlineData("7 Go", false)]
    [InlineData("2 - Go", false)]
    [InlineData("0 0 0 2 Go", false)]
    public void AFloorWithoutAnotherCarIsAnErrorAndOnlyHisOwnOpensTheDoors(string buttons, bool opens)
    {
        Start().PressInEastLift(buttons.Split(' '));

        Assert.Equal((false, opens), (Elevator.Moving, Cars[0].isOpen));
        Assert.Contains("keypad-error", Heard);
        Assert.DoesNotContain(m_Shaft.GetAllInChildren<MeshView>([]), lamp => lamp.Enabled && lamp.Object.Tag != "");
    }

    [Fact]
    public void NoughtMinusOneMeansMinusNinetyNine()
    {
        // With a car numbered -99 the odd input has somewhere to go. Were it read as -1, no car
        // would match and Cars[0] would not show -99.
        Cars[2].CurrentFloor = -99;

        Start().PressInEastLift("0", "-", "1", "Go");

        Assert.Equal(-99, Cars[0].ElevatorFloor);
    }

    [Theory]
    [InlineData("3 Go Call 2 Go", 3)]
    [InlineData("Call 2 Go", 1)]
    public void ARideAndACallShutEachOtherOut(string buttons, int end)
    {
        // The lift starts at 3 while he stands at 1. In the first case the ride to 3 is under way,
        // so Call and 2 are ignored. In the second the call is, so the ride to 2 is ignored and he
        // stays at 1.
        Start(from: 3).PressInEastLift(buttons.Split(' '));
        World.Run(12f);

        Assert.Equal((end, new string((char)('0' + end), 6)), (PlayersFloor, Displays));
    }

    [Theory]
    [InlineData(6f)]
    [InlineData(0.6f)] // he could still reach the call button
    public void WhoeverHasLeftStaysBehind(float beforeTheDoors)
    {
        Start().PressInEastLift("2", "Go");

        World.MovePlayer(LiftParts.Foot(1f) + Vector3.Forward * beforeTheDoors);
        World.Run(5f);

        Assert.Equal((1, false), (PlayersFloor, Elevator.Moving));
    }

    [Fact]
    public void TheKeyDoesNothingWhileAMenuIsUp()
    {
        Start().PressInEastLift("2");
        World.Add(new InputMenu());
        World.Sounds.Clear();

        World.Tap(Key.E);

        Assert.Equal("", Heard);
    }

    private ClipPlayer DoorsOf(int floor) => Cars[floor - 1].Require<ClipPlayer>();

    private Burglar Start(int from = 1)
    {
        (m_Shaft.RandomStartFloor, m_Shaft.InitialFloor) = (false, from);
        Put(m_Shaft);
        World.SpawnPlayer(LiftParts.Foot(1f) + Vector3.Back * 1.3f, yaw: 180f);
        World.Run(0.5f);
        return new(World);
    }

    /// <summary>
    /// The clock is read as the button's sound starts, not before the press, so the time the
    /// Burglar takes to reach the button is left out.
    /// </summary>
    private float SecondsFromPress(string button, Func<bool> happened)
    {
        var pressed = 0f;
        Audio.Started += clip => pressed = clip.Name.Contains("keypad-button") ? Engine.Clock.Time : pressed;
        new Burglar(World).PressInEastLift(button);
        World.RunUntil(happened);
        return Engine.Clock.Time - pressed;
    }
}
