/*
 * Builds the western lift as one scene object around a single ElevatorController, which the cab,
 * the landings and their buttons share. Build makes the controller first, with empty slots for its
 * doors; Cab then gives it its platform, and Stop puts a door into each slot. A pressed button
 * passes its floor to PressFloorButton, and m_OnFloorChange carries the floor back to the
 * displays. Floors count from 0 in code and from 1 on signs.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Levels.LiftParts;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The western lift, whose cab really travels, with a door and a call button on each storey.</summary>
internal static class CabLift
{
    private const string k_Help = """
        {Use} on the button calls it
        Inside, {Use} on a floor
        """;

    public static SceneObject Build()
    {
        var lift = new ElevatorController
        {
            m_FloorHeight = Storey.Height,
            m_CabSpeed = 2f,
            m_DoorOpenDuration = 4f,
            m_Floors = new DoorBase?[Storey.Count],
        };
        // Cab and Stop run while the arguments are evaluated, so m_Cab and every slot of m_Floors
        // are filled before the root object is constructed.
        return new("West lift", Foot(-1f), components: [new TolvSerializedGameObject(), lift],
            children: [Cab(lift), .. Enumerable.Range(0, Storey.Count).Select(floor => Stop(lift, floor))]);
    }

    private static SceneObject Cab(ElevatorController lift)
    {
        var sounds = new CabSounds { m_Lift = lift };
        lift.m_Cab = new ElevatorMovingPlatform();
        return new("Cab", components: [new TolvSerializedGameObject(), new Body(), lift.m_Cab, FacilityDoors.Speaker(), sounds],
            children:
            [
                Cabin(PhysicsFilter.LayerIndex.MovingPlatforms),
                Readout(lift, Display(BackWall + Vector3.Up * 1.95f, DoorsDemoElevatorReadout.TextFor(0))),
                .. Enumerable.Range(0, Storey.Count).Select(floor => FloorButton(lift, floor)),
            ])
        { Layer = PhysicsFilter.LayerIndex.MovingPlatforms };
    }

    private static SceneObject Stop(ElevatorController lift, int floor)
    {
        SceneObject[] leaves = [Leaf(-1f), Leaf(1f)];
        // A closed leaf stands at x = -0.8 or 0.8 and slides outwards by its own width, to -1.6 or
        // 1.6, which clears the doorway.
        var door = lift.m_Floors[floor] = new SlidingDoor
        {
            m_OpenDuration = 1.2f,
            m_Sections =
                [new(leaves[0].Transform, Vector3.Left * LeafWidth), new(leaves[1].Transform, Vector3.Right * LeafWidth)],
            m_AudioOpen = Clip("elevator-doors-open"),
            m_AudioClose = Clip("elevator-doors-close"),
        };
        // The top storey gets no marks, since they also name the floor above.
        return new($"Floor {floor + 1}", Vector3.Up * floor * Storey.Height, children:
        [
            Landing(),
            .. floor < Storey.Count - 1 ? new[] { ShaftMarks(floor) } : [],
            FacilityDoors.Frame(door, leaves),
            Readout(lift, HallDisplay(DoorsDemoElevatorReadout.TextFor(0))),
            Button(lift, floor, "Lift", "to call", new(-1.35f, 0.15f, WallFace), height: 0.34f),
            Notice("West lift", k_Help, new(-2.45f, 1.68f, WallFace)),
        ]);
    }

    // The cab has no door, and its riders see from these that they move.
    private static SceneObject ShaftMarks(int floor) =>
        FacilityDoors.Shadowless(new("Marks", Vector3.Back * (WallFace + 0.004f), children:
        [
            .. new[] { 2.5f, 3.4f, 4.3f }
                .Select(y => Blocks.Trim(Vector3.Up * y, new(2f * LeafWidth, 0.08f, 0.006f), Paint.Gold)),
            Signs.Plate($"{floor + 1}", new(0f, 2.95f, 0.011f), size: 0.4f),
            Signs.Plate($"{floor + 2}", new(0f, 3.85f, 0.011f), size: 0.4f),
        ]));

    private static SceneObject FloorButton(ElevatorController lift, int floor)
    {
        // x is 0.4, 0 and -0.4 for floors 0, 1 and 2. Who faces the back wall has +x on the left,
        // so the numbers read 1, 2, 3 from left to right.
        var at = BackWall + new Vector3(0.4f * (1 - floor), 0.15f, 0f);
        var button = Button(lift, floor, $"Floor {floor + 1}", "to go", at, height: 0.56f); // its number can be pressed too
        button.AddChild(FacilityDoors.Shadowless(Signs.Plate($"{floor + 1}", new(0f, 1.4f, 0.02f), yaw: 180f)));
        return button;
    }

    private static SceneObject Button(ElevatorController lift, int floor, string name, string action, Vector3 at, float height)
    {
        var look = Fitting("lift-call", at);
        var lamp = look.RequireChild("Lit").With(new TimedDisabler { m_Timeout = 2f }).Hidden();
        var usable = new InteractiveObject { m_TooltipName = name, m_TooltipAction = action };
        var click = Sound("keypad-button-1");
        // Click and lamp answer the press itself, whatever the lift makes of it.
        usable.m_OnUsed.Wire(click.Play);
        usable.m_OnUsed.Wire(() => lamp.Active = true);
        usable.m_OnUsed.Wire(() => lift.PressFloorButton(floor));
        // Half the height is added to keep the lower edge at 0.98: a height of 0.34 reaches 1.32,
        // and 0.56 reaches 1.54, past the number at 1.4.
        look.AddChild(Usable(new(0f, 0.98f + height / 2f, 0.05f), new(0.3f, height, 0.1f), usable, click));
        return look;
    }

    private static SceneObject Readout(ElevatorController lift, SceneObject display)
    {
        // The cab is built at floor 0, whose text the displays already show, so they need the
        // event only for changes.
        lift.m_OnFloorChange.Wire(display.Add(new DoorsDemoElevatorReadout()).OnFloorChange);
        return display;
    }
}
