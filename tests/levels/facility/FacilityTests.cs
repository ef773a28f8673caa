/*
 * Tries the doors, locks, lifts and lamps of one level with a simulated player, often across a
 * save and load in mid-action. The test framework makes a new instance for each case, so each one
 * starts in a freshly entered level and Dispose takes the world down again. TestWorld places the
 * player and steps time, while Burglar performs longer errands such as boarding a lift. Lift and
 * DoorOf search the scene at each use, so they can be called before and after a load alike.
 */
using Vantrel.Levels;
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Tests;

public sealed class FacilityTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly Burglar m_Burglar;

    public FacilityTests()
    {
        // The level is entered first, so the Burglar is created for a world that already has its
        // player.
        m_World.Enter(FacilityScene.Name);
        m_Burglar = new(m_World);
    }

    private static ElevatorController Lift => Scenes.FindFirst<ElevatorController>()!;

    private Vector3 Feet => m_World.Player.Transform.Position;

    public void Dispose() => m_World.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void KeysAndMouseLeadFromTheSpawnPointToTheGoldWhichStaysWon(bool afterDeath)
    {
        if (afterDeath)
        {
            // He dies while busy with the archive's lock, so the new life must not inherit
            // anything that keeps him from the gold.
            m_World.TakePicks();
            UseFromHall("Archive");
            m_World.AwaitNextLife(m_World.Player.Kill);
        }

        m_Burglar.GetTheGold();
        // The checks below run on the loaded game, so they show that the win was saved and not
        // merely reached.
        m_World.SaveAndLoad();

        Assert.InRange(Vector3.Distance(Feet, Scenes.FindByName("Treasure")!.Transform.Position), 0f, 1.2f);
        Assert.Equal(2.1f, Scenes.FindByName("Cage")!.Transform.LocalPosition.Y, 0.001f);
        Assert.NotNull(Scenes.FindByName("The gold is yours"));
        Assert.False(Scenes.FindFirst<LockedInteractiveObject>()!.interactable);
        Assert.False(Scenes.FindFirst<KeypadInteractiveObject>()!.interactable);
        Assert.Equal("to open or close", Scenes.FindFirst<PickableLockedDoorInteractiveObject>()!.tooltipAction);
    }

    [Theory]
    [InlineData("Guard room")]
    [InlineData("Archive")]
    [InlineData("Anteroom")]
    public void WithEmptyPocketsHeStaysInTheHall(string room)
    {
        StandBefore(room);
        m_World.Tap(Key.F);
        m_World.Tap(Key.F);

        m_World.Hold(2f, Key.W);

        // The doors stand near z = 0 and the hall lies at lower z, so a value above 0 would mean
        // that he had got through.
        Assert.InRange(Feet.Z, -1f, 0f);
    }

    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(0f, 3f)]
    [InlineData(0.2f, 3f)]
    public void TheStoresDoorLetsHimOutOnceHeMakesWayForIt(float distance, float hesitation)
    {
        WalkAgainstTheStoresDoor(fromInside: true);
        // Puts him back by the given distance, still facing the door. At 0 he stands right against
        // it when he presses F, and the door has no room to swing.
        m_World.WalkFrom(Feet + Vector3.Forward * distance, yaw: 180f, seconds: 0.2f);
        m_World.Tap(Key.F);
        m_World.Run(hesitation);

        // Only now does he make way. The door must still open after the hesitation, or the last
        // two seconds of walking would leave him inside.
        m_World.Hold(0.7f, Key.S);
        m_World.Run(1f);
        m_World.Hold(2f, Key.W);

        Assert.InRange(Feet.Z, -6f, -1f);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void NobodyBendsTheStoresDoorOutOfItsFrame(bool fromInside, bool opensIt)
    {
        WalkAgainstTheStoresDoor(fromInside);
        // The helper has let go of W, so it is pressed again to keep him leaning on the door for
        // the whole two seconds, even while it tries to open.
        InputFeed.KeyDown(Key.W);
        if (opensIt)
            m_World.Tap(Key.F);
        m_World.Run(2f);

        Assert.Equal(0f, DoorOf("Store").normalisedOpen, 0.01f);
    }

    [Fact]
    public void DoorsInMotionAndACardThatIsTakenSurviveALoad()
    {
        m_World.TakeKey("Red card");
        UseFromHall("Store");
        m_World.Run(2f);
        UseFromHall("Office");
        // Short enough to catch this door halfway, while the store's door has had its two seconds
        // to finish.
        m_World.Run(0.2f);

        var inventory = m_World.SaveAndLoad();
        // Cleared after the load, so that the check below hears only what the doors do from then
        // on.
        m_World.Sounds.Clear();
        Assert.InRange(DoorOf("Office").normalisedOpen, -0.9f, -0.2f);
        m_World.Run(1f);

        // The sign tells the direction of the swing: this door opens fully at -1, the store's at
        // 1.
        Assert.Equal((DoorState.Open, -1f), (DoorOf("Office").state, DoorOf("Office").normalisedOpen));
        Assert.Equal(1f, DoorOf("Store").normalisedOpen, 0.1f);
        Assert.DoesNotContain(m_World.Sounds, sound => sound.Contains("door"));
        Assert.Equal(["red"], inventory.GetKeyRing()!.GetKeys());
        Assert.Null(Scenes.FindByName("Red card"));

        DoorOf("Store").Close();
        m_World.Run(2f);
        Assert.Equal(DoorState.Closed, DoorOf("Store").state);
        // A closed leaf points along x again. This would fail if the load had taken the saved,
        // open angle for the closed position.
        Assert.Equal(1f, DoorOf("Store").RequireChild("Leaf").Transform.Right.X, 0.001f);
    }

    [Theory]
    [InlineData(0.3f, ElevatorController.State.CloseDoors)]
    [InlineData(2.8f, ElevatorController.State.MoveCab)]
    public void HeRidesOnAfterALoad(float seconds, ElevatorController.State state)
    {
        m_Burglar.BoardWestLift();
        m_Burglar.Use("Floor 3");
        m_World.Run(seconds);

        // After 0.3 seconds the doors are still closing and after 2.8 the cab is moving, so the
        // load meets the ride in two different phases.
        m_World.SaveAndLoad();
        Assert.Equal(state, Lift.state);
        m_World.RunUntil(() => Lift.state == ElevatorController.State.DoorOpenTimeout);
        m_Burglar.Walk(-3f, -4f);

        // Floor 3 lies two storeys above the ground floor. He has walked out into the hall by now,
        // so the cab must have stopped level with it.
        Assert.Equal(2f * Storey.Height, Feet.Y, 0.05f);
        Assert.All(Lift.GetAllInChildren<DoorsDemoElevatorReadout>([]),
            readout => Assert.Equal("Floor: 3", readout.RequireInChildren<WorldText>().Text));
    }

    [Fact]
    public void TheNumberOverACabsButtonPressesItToo()
    {
        m_Burglar.BoardWestLift();

        m_World.LookAt(LiftParts.Foot(-1f) + LiftParts.BackWall + Vector3.Up * 1.6f);
        m_World.Tap(Key.F);
        m_World.Run(5f);

        Assert.Equal(Storey.Height, Feet.Y, 0.05f);
    }

    [Fact]
    public void ALoadEndsARideInTheEasternLiftAndLetsHimRideAgain()
    {
        m_Burglar.BoardEastLift();
        m_Burglar.PressInEastLift("3", "Go");
        m_World.Run(1.5f);

        m_World.SaveAndLoad();
        // A ride to floor 2 after the one to floor 3 was cut short: a lift still busy with the old
        // ride would not bring him to one storey's height.
        m_Burglar.RideEastLift(floor: 2);

        Assert.Equal(Storey.Height, Feet.Y, 0.05f);
    }

    [Theory]
    [InlineData(-6.05f)]
    [InlineData(-6.12f)]
    [InlineData(-6.3f)]
    public void SomebodyInTheCabsDoorwayEndsInTheHallOrRidesAlong(float z)
    {
        m_Burglar.BoardWestLift();
        m_Burglar.Use("Floor 2");
        m_World.WalkFrom(new(-3f, 0f, z), yaw: 0f, seconds: 1.5f);

        m_World.Hold(2.2f, Key.W, Key.Space);
        m_World.Run(1f);

        // Both outcomes are allowed, but nothing between them. In front of z = -6 and below height
        // 1 he must stand on the hall's floor; otherwise he must be one storey up. Standing at
        // height 0 behind the doorway fails.
        Assert.Equal(Feet.Z > -6f && Feet.Y < 1f ? 0f : Storey.Height, Feet.Y, 0.05f);
    }

    [Theory]
    [InlineData("Keypad")]
    [InlineData("Lock picking")]
    public void AfterEscapeInAPopupHudLookAndFireAreBack(string popup)
    {
        BeginAtThe(popup);
        var hud = Scenes.FindFirst<HudHider>(includeInactive: true)!.Object;
        // The keypad frees the cursor for clicking, while lock picking keeps it captured. The HUD
        // is hidden in both cases.
        Assert.Equal((true, false, popup != "Keypad"), (m_World.IsShown(popup), hud.Active, Input.CursorCaptured));
        Assert.False(m_World.IsShown("Use"));
        var controls = Scenes.FindFirst<InGameMenu>()!.m_HudGroup!;
        Assert.Equal(popup != "Keypad", controls.Opacity < 1f);

        m_World.Tap(Key.Escape);
        m_World.LookAt(Feet + Vector3.Right);
        // The shot heard below needs both the look and the fire control to work again.
        m_World.Hold(0.3f, Key.MouseLeft);

        Assert.Equal((false, true, 1f), (m_World.IsShown(popup), hud.Active, controls.Opacity));
        Assert.Contains(m_World.Sounds, sound => sound.Contains("rifle-shot"));
    }

    [Theory]
    [InlineData("Keypad", false)]
    [InlineData("Keypad", true)]
    [InlineData("Lock picking", false)]
    [InlineData("Lock picking", true)]
    public void WhatALockHasAcceptedCountsAtOnce(string popup, bool saves)
    {
        var barrel = Scenes.FindFirst<LockpickPopup3D>(includeInactive: true)!;
        barrel.m_MinSafeRange = barrel.m_MaxSafeRange = 90f; // any angle will do
        BeginAtThe(popup);
        if (popup == "Keypad")
            m_World.Tap(Key.Digit4, Key.Digit7, Key.Digit1, Key.Digit5);
        else
            m_World.Hold(1.1f, Key.MouseLeft);

        // Follows the accepted input at once, so the lock must already be open in the game's state
        // and not only after the popup has finished.
        if (saves)
            m_World.SaveAndLoad();
        else
            m_World.Tap(Key.Escape);

        Assert.False(m_World.IsShown(popup));
        Assert.False(DoorOf(popup == "Keypad" ? "Vault" : "Archive").isLocked);
    }

    [Fact]
    public void PicksComeBackAfterTwentySeconds()
    {
        // He stands where the picks lie for the whole time and so takes the new ones as they
        // appear: 5 after 19 seconds, 10 after 21.
        m_World.WalkFrom(new(0f, 0f, 4.2f), yaw: 0f, seconds: 19f);
        Assert.Equal(5, m_World.Player.inventory!.Count(FpsInventoryKey.Lockpick));
        m_World.Run(2f);
        Assert.Equal(10, m_World.SaveAndLoad().Count(FpsInventoryKey.Lockpick));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.33f)]
    public void TheCrateCannotWallHimInButJamsTheDoorAtItsFrame(float x)
    {
        var (door, crate) = (DoorOf("Store"), Scenes.FindByName("Loose crate")!.Require<Body>());
        (crate.Position, crate.Rotation) = (new(x, 0.01f, 0.39f), Quaternion.Identity);
        // Lets the crate settle before the door moves.
        m_World.Run(0.5f);

        door.Open();
        m_World.Run(5f);
        // The door has to push the crate aside and come most of the way, wherever in the two cases
        // the crate stands.
        Assert.InRange(door.normalisedOpen, 0.7f, 1.1f);

        (crate.Position, crate.Rotation) = (new(0.55f, 0.01f, 0.52f), Quaternion.Identity);
        door.Close();
        m_World.Run(6f);
        // With the crate in the frame the door cannot shut, and after six seconds it must be open
        // again and not stuck in closing.
        Assert.Equal(DoorState.Open, door.state);
    }

    [Fact]
    public void TheWorkshopsLampsAreSwitchedAndSaved()
    {
        static int Lit() => Scenes.FindAll<PointLight>([]).Count(light => light.Object.Name == "Bulb");

        m_World.WalkFrom(new(4.8f, 0f, 3f), yaw: 0f, seconds: 0.2f);
        m_Burglar.Use("All on");
        m_Burglar.Use("5 seconds");
        m_Burglar.Walk(7.2f, 3.2f);
        m_Burglar.Use("Green");
        m_World.SaveAndLoad();
        Assert.Equal(5, Lit());

        m_Burglar.Use("Green");
        // The 5 seconds switch was pressed before the save. Together with the time already spent,
        // 3.5 seconds let it run out, so its countdown has to go on after the load.
        m_World.Run(3.5f);
        Assert.Equal(3, Lit());
    }

    private static DoorBase DoorOf(string room) => Scenes.FindByName(room)!.RequireInChildren<DoorBase>();

    /// <summary>
    /// Sets him 4.5 in front of the room's origin, facing it, and gives him a second without keys
    /// to settle.
    /// </summary>
    private void StandBefore(string room) =>
        m_World.WalkFrom(FacilityScene.RoomNamed(room).Origin + Vector3.Back * 4.5f, yaw: 0f, seconds: 1f);

    private void BeginAtThe(string popup)
    {
        m_World.TakePicks();
        // The keypad is on a higher level, out of reach from the hall, so he is put directly in
        // front of it.
        if (popup == "Keypad")
            m_World.WalkFrom(new(-1.3f, 9f, 1.05f), yaw: -90f, seconds: 1f);
        else
            StandBefore("Archive");
        m_Burglar.Use(popup == "Keypad" ? popup : "Archive");
    }

    private void WalkAgainstTheStoresDoor(bool fromInside)
    {
        m_World.WalkFrom(Vector3.Forward * (fromInside ? 1f : -1f), yaw: fromInside ? 180f : 0f, seconds: 1f, Key.W);
        // WalkFrom leaves its key down, so W is released here; callers that want him to go on
        // pushing press it again.
        InputFeed.KeyUp(Key.W);
    }

    private void UseFromHall(string room)
    {
        StandBefore(room);
        m_Burglar.Use(room);
    }
}
