/*
 * Builds the eastern lift: an ElevatorManager on the root and, below it, a complete car with its
 * own Elevator, doors and texts for each storey. Car makes the Elevator first, because the door
 * clip's events call its methods and the displays are stored in its fields. Slide gives the clip
 * its motion, and Buttons turns the models' lamps into tagged triggers. Floors count from 1 here.
 */
using Vantrel.Mission.Props;
using static Vantrel.Levels.LiftParts;
using static Vantrel.Shooter.MissionSounds;
using static Vantrel.Shooter.PhysicsFilter.LayerIndex;

namespace Vantrel.Levels;

/// <summary>The eastern lift, with a car on each storey and a keypad in each car.</summary>
internal static class KeypadLift
{
    private const string k_Clip = "ElevatorDoorsAnim_open";
    private const float k_DoorSeconds = 1f;

    private const string k_Help = """
        Look at a button, press [E]
        Inside: a floor, 1 to 3, then Go
        """;

    private const string k_KeypadHelp = """
        on 1, 2 or 3,
        then on Go
        """;

    public static SceneObject Build() =>
        new("East lift", Foot(1f), components: [new ElevatorManager()], children: Enumerable.Range(1, Storey.Count).Select(Car));

    private static SceneObject Car(int floor)
    {
        // m_Cabin runs from (-1, -1, -3.36) to (1, 2, -0.105): up to the leaves' plane, and a
        // metre past the floor and the back wall.
        var car = new Elevator
        {
            CurrentFloor = floor,
            m_Cabin = new(BackWall - Vector3.One, new(1f, 2f, LeafPlane)),
            Bell = Clip("elevator-bell"),
            DoorsOpen = Clip("elevator-doors-open"),
            DoorsClose = Clip("elevator-doors-close"),
            ElevatorMove = Clip("elevator-run"),
            ElevatorBtn = Clip("keypad-button-2"),
            ElevatorError = Clip("keypad-error"),
        };
        SceneObject[] leaves = [Leaf(-1f), Leaf(1f)];
        var doors = new ClipPlayer(new AnimationClip(k_Clip, [.. leaves.Select(Slide)]));
        // The later events share k_DoorSeconds with the last key in Slide, so they stay at the
        // moment of fully open leaves if the duration changes.
        doors.EventAt(k_Clip, 0f).Wire(car.DoorsOpeningSoundPlay);
        doors.EventAt(k_Clip, k_DoorSeconds).Wire(car.DoorsClosingSoundPlay);
        doors.EventAt(k_Clip, k_DoorSeconds).Wire(car.DoorsClosingTimer);

        // Out into the hall, as far as somebody stands who can reach the call button.
        var reach = new BoxCollider { IsTrigger = true, Size = new(5.2f, 2.4f, 5.4f), Center = new(0.6f, 1.2f, 0.3f) };
        // The trigger spans z from -2.4 to 3, and so holds both riders at the back wall and
        // callers in the hall.
        return new($"Car {floor}", Vector3.Up * (floor - 1) * Storey.Height,
            components: [reach, doors, FacilityDoors.Speaker(), car], children:
            [
                Landing(),
                Cabin(EnvironmentRough),
                .. leaves,
                HallDisplay("").Into(out car.TextOutside),
                Buttons(Fitting("lift-call", new(1.35f, 0.15f, WallFace)), size: 0.3f),
                Notice("East lift", k_Help, new(2.55f, 1.68f, WallFace)),
                Buttons(Fitting("lift-panel", BackWall + Vector3.Up * 0.2f, "", new(0.24f, 0.1f)), size: 0.088f)
                    .Into(out car.TextInside),
                Notice("Press [E]", k_KeypadHelp, BackWall + new Vector3(0.62f, 1.5f, 0f), size: 0.06f),
                // A wrong floor closes the doors.
                Buttons(Fitting("lift-call", BackWall + new Vector3(-0.6f, 0.2f, 0f)), size: 0.2f),
                FacilityDoors.Shadowless(Signs.Plate("Open doors", BackWall + new Vector3(-0.6f, 1.6f, 0.02f), 0.07f, yaw: 180f)),
            ])
        { Tag = Elevator.Tag, Layer = TriggerZones };
    }

    private static AnimationTrack Slide(SceneObject leaf)
    {
        // Must be read while the leaf is closed: x = -0.8 then doubles to -1.6, one leaf's width
        // outwards.
        var closed = leaf.Transform.LocalPosition;
        return AnimationTrack.Position(leaf.Name, (0f, closed), (k_DoorSeconds, closed with { X = 2f * closed.X }));
    }

    // The lamp over each of a model's buttons becomes the button.
    private static SceneObject Buttons(SceneObject model, float size)
    {
        foreach (var lamp in model.GetAllInChildren<MeshView>([]).Where(view => view.Object.Name == "Lit"))
        {
            // The name comes before the tag, which is chosen by it: these lamps are all called
            // Lit, and only the parent's name tells them apart. The view goes off, but the trigger
            // stays.
            var button = lamp.Object.With(new BoxCollider { IsTrigger = true, Size = new(size, size, 0.002f) });
            (button.Name, button.Layer, lamp.Enabled) = (lamp.Transform.Parent!.Object.Name, InteractiveObjects, false);
            // Any name but Call and Go counts as a floor number.
            button.Tag = button.Name switch { "Call" => Elevator.CallTag, "Go" => Elevator.GoTag, _ => Elevator.NumberTag };
        }
        return model;
    }
}
