/*
 * Plays the Facility as a person would, turning the view and pressing keys, and checks the level's
 * state only to know when to go on. GetTheGold is the whole route, built from smaller steps: Walk
 * moves on the current storey, Use works a named thing, and the lift methods change storeys. Since
 * Walk goes in a straight line and does not look for obstacles, the order of the points matters,
 * and a step starts where the one before it ended. Other scripts borrow single steps for their own
 * scenes.
 */
using Vantrel.Levels;
using Vantrel.Mission.Props;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>Plays the Facility with nothing but keys and mouse, and knows only what he can see.</summary>
internal sealed class Burglar(Driver driver)
{
    private const float k_PixelsPerPickDegree = 10f;

    private static readonly Vector3 s_HandleHeight = Vector3.Up * 1.3f;

    private Vector3 Feet => driver.Player.Transform.Position;

    /// <summary>
    /// Measures from 1 above the feet, so that standing slightly below floor level does not count
    /// as the storey underneath.
    /// </summary>
    private Vector3 Floor => Vector3.Up * Storey.At(Feet.Y + 1f) * Storey.Height;

    /// <summary>From the spawn point: up by the western lift, and on by the eastern one.</summary>
    public void GetTheGold()
    {
        driver.RunUntil(() => Input.CursorCaptured);
        Fetch("Office", "Red card", uses: 1);
        Enter("Store", uses: 1);
        Walk(0f, 4.1f);
        Leave("Store");

        BoardWestLift();
        RideWestLift(floor: 2);
        Fetch("Guard room", "Blue card", uses: 2);
        // The first use brings up the lock. Once it is picked, Fetch uses the same door again to
        // go in.
        UseDoorOf("Archive");
        PickTheLock();
        Fetch("Archive", "Note", uses: 1);

        BoardEastLift();
        RideEastLift(floor: 3);
        Walk(0f, -2.5f);
        Walk(0f, 1.05f);
        Walk(-1.4f, 1.05f);
        Use("Keypad");
        // The code is read from the note, so the note must have been fetched by now. A text of
        // "47" would press Keypad/4 and then Keypad/7.
        driver.Press([.. driver.TextOf("Note/Code").Select(digit => $"Keypad/{digit}")]);
        AwaitControl();
        Walk(-2f, 3f);
        Use("Vault");
        driver.Run(2.5f);
        Walk(-5.6f, 2.6f);
        Use("Cage");
        driver.Run(2.5f);
        Walk(-6.6f, 3f);
    }

    /// <summary>Walks straight to a point of the storey that he is on.</summary>
    public void Walk(float x, float z)
    {
        var goal = new Vector3(x, 0f, z);
        driver.LookAt(Floor + goal + Vector3.Up * 1.6f);
        // The direction is fixed at the start, and the walk ends when less than 0.2 remains along
        // it. Overshooting or drifting sideways therefore still ends the walk, where a test of
        // plain distance could miss. From z = 0 to z = 4.1 he lets go just past 3.9. With Y at
        // zero, the height of the storey plays no part.
        var way = (goal - Feet) with { Y = 0f };
        InputFeed.KeyDown(Key.W);
        driver.RunUntil(() => Vector3.Dot(goal - Feet, way.Normalized) < 0.2f, seconds: 10f, $"walking to {x}, {z}");
        InputFeed.KeyUp(Key.W);
        driver.Run(0.3f);
    }

    /// <summary>Looks at the nearest usable of that name and presses the use key.</summary>
    public void Use(string tooltip)
    {
        var usable = Scenes.FindAll<InteractiveObject>([]).Where(candidate => candidate.tooltipName == tooltip)
            .MinBy(candidate => Vector3.Distance(candidate.Transform.Position, Feet + s_HandleHeight))!;
        driver.LookAt(usable.Transform.Position);
        // The key acts on what is highlighted, so it is pressed only once the view has settled on
        // the thing and he is near enough.
        driver.RunUntil(() => usable.highlighted, seconds: 1f, $"reaching {tooltip}");
        driver.Tap(Key.F);
    }

    /// <summary>From the hall.</summary>
    public void UseDoorOf(string room)
    {
        Walk(FacilityScene.RoomNamed(room).Origin.X, -1.4f);
        Use(room);
    }

    /// <summary>Tries angles all over the lock, and then closes in on the one at which it turned furthest.</summary>
    public void PickTheLock()
    {
        var popup = Scenes.FindFirst<LockpickPopup3D>()!;
        var (pick, best, furthest) = (0f, 0f, 0f);
        // The mouse only moves the pick by an amount, so the pick's angle is tracked here,
        // starting from 0. Going from -75 to -45 sends 30 * 10 = 300 pixels. The angle is clamped
        // before the difference is taken, or the tracked angle would drift from the real one at
        // the ends.
        void Try(float angle)
        {
            InputFeed.MoveMouseBy(Vector2.UnitX * (Maths.Clamp(angle, -90f, 90f) - pick) * k_PixelsPerPickDegree);
            pick = Maths.Clamp(angle, -90f, 90f);
            var turn = TurnUntilItSnags(popup);
            (best, furthest) = turn > furthest ? (pick, turn) : (best, furthest);
        }

        // Tries -75, -45, -15, 15, 45 and 75, so no angle of the lock is more than 15 degrees from
        // a try.
        for (var angle = -75f; angle < 90f && popup.IsRunning; angle += 30f)
            Try(angle);
        // Kept apart because Try may change best during the second pass. With 45 as the most
        // promising angle, that pass tries 31, 38, 45, 52 and 59.
        var promising = best;
        for (var off = -14f; off <= 14f && popup.IsRunning; off += 7f)
            Try(promising + off);
        AwaitControl();
    }

    public void BoardWestLift()
    {
        Walk(-3.9f, -4.6f);
        Use("Lift");
        var lift = Scenes.FindFirst<ElevatorController>()!;
        driver.RunUntil(() => lift.state == ElevatorController.State.DoorOpenTimeout);
        Walk(-LiftParts.Offset, -4.9f);
        Walk(-LiftParts.Offset, -7.1f);
    }

    public void RideWestLift(int floor)
    {
        Use($"Floor {floor}");
        var lift = Scenes.FindFirst<ElevatorController>()!;
        driver.RunUntil(() => lift.state == ElevatorController.State.DoorOpenTimeout);
        Walk(-LiftParts.Offset, -4f);
    }

    public void BoardEastLift()
    {
        Walk(3.9f, -4.6f);
        PressInEastLift("Call");
        AwaitEastDoors();
        Walk(LiftParts.Offset, -4.9f);
        Walk(LiftParts.Offset, -7.3f);
    }

    public void RideEastLift(int floor)
    {
        PressInEastLift($"{floor}", "Go");
        // PressInEastLift has already run 0.4 s after "Go", which gives the lift time to set off
        // before Moving is first read.
        driver.RunUntil(() => !Elevator.Moving);
        Walk(LiftParts.Offset, -4f);
    }

    /// <summary>Looks at the nearest button of each name in turn, and presses E.</summary>
    public void PressInEastLift(params string[] buttons)
    {
        foreach (var name in buttons)
        {
            var button = Scenes.FindFirst<ElevatorManager>()!.GetAllInChildren<Collider>([])
                .Where(collider => collider.Object.Name == name)
                .MinBy(collider => Vector3.Distance(collider.Transform.Position, Feet + s_HandleHeight))!;
            driver.LookAt(button.Transform.Position);
            driver.Tap(Key.E);
            driver.Run(0.4f); // the key also leans
        }
    }

    private void AwaitEastDoors()
    {
        // Storeys count from 0 and the cars' names from 1, so on the lowest storey this waits for
        // "Car 1".
        var doors = Scenes.FindByName($"Car {Storey.At(Feet.Y + 1f) + 1}")!.Require<ClipPlayer>();
        driver.RunUntil(() => doors.Time == doors.Clip.Length);
    }

    private void AwaitControl() =>
        driver.RunUntil(() => FpsInputBase.currentContext == FpsInputContext.Character && Input.CursorCaptured, seconds: 3f);

    private void Enter(string room, int uses)
    {
        UseDoorOf(room);
        // UseDoorOf has already used the door once, so this adds the remaining uses - 1.
        for (var use = 1; use < uses; use++)
            Use(room);
        driver.Run(1.5f);
    }

    private void Fetch(string room, string thing, int uses)
    {
        Enter(room, uses);
        Walk(FacilityScene.RoomNamed(room).Origin.X, 2.9f);
        Use(thing);
        Leave(room);
    }

    private void Leave(string room) => Walk(FacilityScene.RoomNamed(room).Origin.X, -2.5f);

    private float TurnUntilItSnags(LockpickPopup3D popup)
    {
        float Turn() => Quaternion.Angle(Quaternion.Identity, popup.m_LockTransform!.LocalRotation);

        driver.RunFrames(2);
        InputFeed.KeyDown(Key.MouseLeft);
        // Starts below any possible angle, so that the first reading counts. The loop goes on
        // while the lock turns further with each two steps, and the last reading that grew is the
        // result.
        var turn = -1f;
        for (driver.RunSteps(2); Turn() > turn; driver.RunSteps(2))
            turn = Turn();
        InputFeed.KeyUp(Key.MouseLeft);
        // The lock must fall back before the next try, or that try would start from a turned lock.
        // If it opened, the popup stops running and there is nothing to wait for.
        driver.RunUntil(() => Turn() < 0.1f || !popup.IsRunning);
        return turn;
    }
}
