/*
 * Holds the scripted pictures of the Facility, with one for each room that FacilityScene lists and
 * others for doors, popups, lamps and lifts. A script usually sets the player down with WalkFrom,
 * then lets a Burglar do what needs looking and pressing, and ends while the door, lock or lift is
 * in the state wanted. Before and InLobby do the first half and return the Burglar for the second.
 * Keys and picks are handed over directly, so that a shot need not play the route that leads to
 * them.
 */
using Vantrel.Levels;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>Every hall and room of the Facility, its doors, its popups and its lifts.</summary>
internal static class FacilityShots
{
    public static readonly Shot[] All =
    [
        Of("start", d => d.Run(1f)),
        .. FacilityScene.Rooms.Select(room => Of("room " + room.Name, d => Survey(d, room))),
        Of("door from the hall", d => OpenHalfWay(d, from: -1f)),
        Of("door from the room", d => OpenHalfWay(d, from: 1f)),
        Of("door store", d => { Before(d, "Store").Use("Store"); d.Run(0.6f); }),
        Of("door sliding", d => d.WalkFrom(new(5.7f, 0f, -2.05f), yaw: 10f, seconds: 0.3f)),
        Of("door locked", d => Before(d, "Guard room").Use("Guard room")),
        Of("door vault", OpenVault),
        Of("keypad", d => { UseKeypad(d); d.Press("Keypad/1", "Keypad/5"); d.Run(0.5f); }),
        Of("keypad with the note", d => { d.TakeKey("Note"); UseKeypad(d); d.Press("Keypad/4", "Keypad/7"); d.Run(0.5f); }),
        Of("lock snagging", Snag),
        Of("lamps", Lamps),
        Of("west lift inside", d => { Ride(d); StepBack(d, x: -3f); }),
        Of("west lift between floors", d => { Ride(d); d.LookAt(new(-3f, 1.5f, 0f)); d.Run(1.7f); }),
        Of("east lift inside", d => { TypeAFloor(d); StepBack(d, x: 3f); }),
        Of("lifts", d => { InLobby(d, x: 3f).BoardEastLift(); d.WalkFrom(new(0f, 0f, -0.7f), yaw: 180f, seconds: 0.5f); }),
        Of("cage", Cage),
        Of("gold", d => { new Burglar(d).GetTheGold(); d.WalkFrom(new(-4.6f, 9f, 2.7f), yaw: -88f, seconds: 0.5f); }),
    ];

    private static Shot Of(string name, Action<Driver> script) => Shot.InLevel(FacilityScene.Name, name, script);

    private static void Survey(Driver d, Room room)
    {
        // The offsets are relative to the room's origin, so rooms of one shape share a view. The
        // cases are tried from the top: the first takes halls by their place, the next two take
        // single rooms by name, and the last takes the rest.
        var (at, yaw) = room switch
        {
            { Where: Room.Places.Hall } => (new Vector3(7.2f, 0f, -1.2f), -84f),
            { Name: "Vault" } => (new Vector3(2.1f, 0f, -0.6f), -88f),
            { Name: "Anteroom" } => (new Vector3(1.8f, 0f, -1f), -80f),
            _ => (new Vector3(0.4f, 0f, -2.4f), -6f),
        };
        d.WalkFrom(room.Origin + at, yaw, seconds: 1f);
    }

    private static Burglar Before(Driver d, string room)
    {
        d.WalkFrom(FacilityScene.RoomNamed(room).Origin + Vector3.Back * 4.9f, yaw: 0f, seconds: 0.2f);
        return new(d);
    }

    private static Burglar InLobby(Driver d, float x)
    {
        d.WalkFrom(new(x, 0f, -3f), yaw: 180f, seconds: 0.2f);
        return new(d);
    }

    private static void OpenHalfWay(Driver d, float from)
    {
        // The sign of from picks the side of the door and turns him to face it: -1 gives z = -1.9
        // with yaw 0, and 1 gives z = 1.9 with yaw 180.
        d.WalkFrom(new(-6f, 0f, from * 1.9f), yaw: 90f + from * 90f, seconds: 0.2f);
        new Burglar(d).Use("Office");
        // Stops while the door is still swinging. A longer run would show it open.
        d.Run(0.4f);
    }

    private static void OpenVault(Driver d)
    {
        // Reaches the door through its keypad and opens it without the code. It has to be unlocked
        // before it is opened.
        var door = Scenes.FindFirst<KeypadInteractiveObject>()!.m_Door!;
        door.Unlock();
        door.Open();
        d.WalkFrom(new(1.2f, 9f, 2.6f), yaw: -90f, seconds: 1.2f);
    }

    private static void UseKeypad(Driver d)
    {
        d.WalkFrom(new(-1.1f, 9f, 1.4f), yaw: -90f, seconds: 0.2f);
        new Burglar(d).Use("Keypad");
        d.Run(0.3f);
    }

    private static void Snag(Driver d)
    {
        // The picks must be in hand before the door is used, for it is they that let the lock
        // popup open.
        d.TakePicks();
        Before(d, "Archive").Use("Archive");
        // At the 10 pixels per degree that Burglar reckons with, this turns the pick 40 degrees to
        // one side. The two frames after it let the move arrive before the lock is turned.
        InputFeed.MoveMouseBy(Vector2.UnitX * -400f);
        d.RunFrames(2);
        d.Hold(0.8f, Key.MouseLeft);
    }

    private static void Lamps(Driver d)
    {
        foreach (var usable in Scenes.FindAll<InteractiveObject>([]))
        {
            // Works the switches directly, with no need to stand near them. Only these names are
            // used, so that doors and other usables in the level stay as they are.
            if (usable.tooltipName is "All on" or "Red" or "Blue" or "5 seconds" or "Swap" or "Toss")
                usable.Interact(d.Player);
        }
        d.WalkFrom(new(7.4f, 0f, 0.7f), yaw: -38f, seconds: 0.3f);
    }

    /// <summary>
    /// Returns as soon as the floor is chosen, without waiting for the arrival as
    /// Burglar.RideWestLift does, so the caller's next seconds fall within the ride.
    /// </summary>
    private static void Ride(Driver d)
    {
        var burglar = InLobby(d, x: -3f);
        burglar.BoardWestLift();
        burglar.Use("Floor 2");
    }

    private static void TypeAFloor(Driver d)
    {
        var burglar = InLobby(d, x: 3f);
        burglar.BoardEastLift();
        // Leaves out "Go", so the floor is entered but the lift stays where it is.
        burglar.PressInEastLift("2");
    }

    private static void StepBack(Driver d, float x)
    {
        d.WalkFrom(new(x + 0.4f, 0f, -6.7f), yaw: 190f, seconds: 0.1f);
        d.LookAt(new(x, 1.5f, -8.4f));
    }

    private static void Cage(Driver d)
    {
        // The card must be held before the cage is used.
        d.TakeKey("Red card");
        d.WalkFrom(new(-5f, 9f, 1.9f), yaw: -90f, seconds: 0.2f);
        new Burglar(d).Use("Cage");
        d.LookAt(new(-7.7f, 10.3f, 3f));
        d.Run(0.6f);
    }
}
