/*
 * Builds a corner of the yard for trying props: two doors, a clock, a turntable of guns, a figure
 * to call up and a switch that leaves the level. Build places the pieces and hands each to a
 * helper. The component comes first and its scene objects are built around it, because the
 * buttons, trigger handlers and clock hands are bound to that one instance. The gun display alone
 * takes the yard, since its plate belongs to the screen and goes into the yard's widgets.
 */
using Vantrel.Mission.Props;
using Vantrel.Player;
using static Vantrel.Kit.Widgets;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Levels.Paint;
using WallClock = Vantrel.Mission.Props.Clock;

namespace Vantrel.Levels;

/// <summary>The mission's props that the tower has no place for: doors, a clock, guns on display, and figures to steer.</summary>
internal static class PropStation
{
    public const string Help = """
        One door opens by itself, one by [E]
        {Use} presses the buttons
        "To the casino" leaves this level
        """;

    /// <summary>
    /// Each name is used twice, for the model under "weapons/" and for the picture under
    /// "mission/hud/weapons/", so a new entry needs both. The order is the order of display.
    /// </summary>
    private static readonly string[] s_Guns = ["rifle", "shotgun", "pistol"];

    public static IEnumerable<SceneObject> Build(Yard yard) =>
    [
        Doorway("Automatic", new(-3.5f, 0f, 9f), new Door { isAutomatic = true, DoubleSidesOpen = true }),
        Doorway("Press E", new(2.5f, 0f, 9f), new Door { AutoClose = true }),
        ClockOnPost(new Vector3(0f, 0f, 9f)),
        Display(yard, new Vector3(-1.2f, 0f, 4f)),
        Figures(new Vector3(1.2f, 0f, 4f)),
        ResetSwitch(new Vector3(4.6f, 0f, 4f)),
    ];

    /// <summary>
    /// The posts leave an opening from x = 0 to x = 1. The leaf's collider is centred at 0.5 and 1
    /// wide, so the leaf's own origin lies on its edge and serves as the hinge.
    /// </summary>
    private static SceneObject Doorway(string label, Vector3 at, Door door)
    {
        // The track finds its object by the name "Leaf", so the child below must keep that name.
        static AnimationClip Swing(string name, float degrees) =>
            new(name, AnimationTrack.Rotation("Leaf", (0f, Vector3.Zero), (0.6f, Vector3.Up * degrees)));

        door.PlayerHeadTag = PlayerTemplate.Tag;
        // Reaches 1.8 to either side of the door along z, so it can be approached from both.
        var reach = new BoxCollider { IsTrigger = true, Center = new(0.5f, 1f, 0f), Size = new(1.6f, 2f, 3.6f) };
        return new SceneObject(label, at, children:
        [
            Blocks.Block(Vector3.Left * 0.1f, new(0.2f, 2.4f, 0.2f), Night),
            Blocks.Block(Vector3.Right * 1.1f, new(0.2f, 2.4f, 0.2f), Night),
            new("Leaf", children: [Look("building/door-leaf")], components:
                [new Body { IsKinematic = true },
                    new BoxCollider { Center = new(0.5f, 1.18f, 0f), Size = new(1f, 2.36f, 0.06f) }]),
            Blocks.Block(new(0.5f, 2.4f, 0f), new(1.4f, 0.4f, 0.2f), Night),
            Signs.Plate(label, new(0.5f, 2.6f, -0.11f), size: 0.2f),
        ])
        {
            // The clips take their names from the door's own fields, which keeps the two in step
            // if those names change. They swing the leaf 95 degrees in opposite directions.
            Layer = Shooter.PhysicsFilter.LayerIndex.TriggerZones,
        }.With(reach, new ClipPlayer(Swing(door.OpenForwardAnimName, 95f), Swing(door.OpenBackwardAnimName, -95f)), door);
    }

    // Its face looks along z, where the hands turn clockwise.
    private static SceneObject ClockOnPost(Vector3 at)
    {
        // The blade is shifted by half its length, so the hand turns about its end and not its
        // middle: a length of 0.22 puts the blade's centre 0.11 above the pivot.
        static SceneObject Hand(float length, float width, Color color) => new("Hand", Vector3.Forward * 0.04f, children:
            [new("Blade", Vector3.Up * length / 2f,
                components: [new MeshView { Mesh = Shapes.Box(new(width, length, 0.01f), color) }])]);

        // Made before the tree, because the hands are stored in its fields while the tree is being
        // built.
        var clock = new WallClock();
        return new("Clock", at, Vector3.Up * 180f, children:
        [
            Blocks.Block(Vector3.Zero, new(0.1f, 1.5f, 0.04f), Night),
            new("Dial", Vector3.Up * 1.9f, components: [clock], children:
            [
                new("Face", angles: Vector3.Right * 90f,
                    components: [new MeshView { Mesh = Shapes.Cylinder(0.42f, 0.06f, Gold) }]),
                Hand(0.22f, 0.04f, Night).Into(out clock.hours),
                Hand(0.34f, 0.025f, Night).Into(out clock.minutes),
                Hand(0.37f, 0.01f, Red).Into(out clock.seconds),
            ]),
        ]);
    }

    // Using the stand shows the next gun; while the player is near it, a plate on the screen says which one it is.
    private static SceneObject Display(Yard yard, Vector3 at)
    {
        var guns = new InventoryHandler { guns = [.. s_Guns.Select(gun => Look("weapons/" + gun))] };
        // Pictures follow the order of s_Guns, as the models do, so one index fits both arrays.
        // They all share the same rectangle on the plate.
        SceneObject[] lamps = [.. s_Guns.Select(gun => Picture(gun, "mission/hud/weapons/" + gun, At(150f, 8f, 128f, 56f)))];
        guns.gunSelectionImage = [.. lamps.Select(lamp => lamp.Require<UiImage>())];
        // Hidden until the zone below reports somebody near.
        var plate = Box("OnDisplay", From(Anchor.Top, 0f, 68f, 296f, 72f), Surfaces.HudPlate,
            [Label("Title", "On display", At(20f, 0f, 124f, 72f), Lettering.Caps(22f), Palette.Muted), .. lamps]).Hidden();
        yard.Widgets.Add(plate);

        var near = new Shooter.CharacterTriggerZone();
        near.onTriggerEnter += _ => plate.Active = true;
        near.onTriggerExit += _ => plate.Active = false;

        // Looks up the gun that is active now and steps on, wrapping at the end: from the pistol,
        // (2 + 1) % 3 gives 0, the rifle. If none is active, FindIndex gives -1 and the sum is 0,
        // so the first gun is chosen.
        void ShowNext() => guns.SelectGun((Array.FindIndex(guns.guns, gun => gun.Active) + 1) % s_Guns.Length);
        return new("Display", at, components: [guns], children:
        [
            Switch("Display", "to change the gun", Vector3.Zero, ShowNext),
            new("Near", components: [new SphereCollider { Radius = 2f, IsTrigger = true }, near])
            {
                Layer = Shooter.PhysicsFilter.LayerIndex.TriggerZones,
            },
            new("Turntable", Vector3.Up * 1.5f, components: [new RotateWeapon()], children: guns.guns),
        ]);
    }

    private static SceneObject ResetSwitch(Vector3 at)
    {
        // The component sits on the switch that calls it, so it is part of the scene.
        var reset = new Reset();
        return Switch("To the casino", "to leave this level", at, reset.ResetScene).With(reset);
    }

    // The switch brings a figure and its plinth; the movement keys steer it along with the player.
    private static SceneObject Figures(Vector3 at)
    {
        var model = ModelFile.Load("mission/characters/soldier");
        // Two looping states that hand over to each other as "Walking" goes on or off. Transitions
        // name their target state, so "Stand" and "Run" must match in both places.
        var animator = new Animator(new([AnimatorParameter.Bool("Walking")],
        [
            new(new("Stand",
                model.Clip("idle")) { Loops = true, Transitions = [new("Run", 0.2f, AnimatorCondition.IsOn("Walking"))] },
                new("Run",
                    model.Clip("run")) { Loops = true, Transitions = [new("Stand", 0.2f, AnimatorCondition.IsOff("Walking"))] }),
        ]));
        // Starts hidden, since activating it is all that the switch does. The same animator goes
        // on the model and into PlayerMove3D. Despite its name, player2 is the plinth and not a
        // second figure.
        var spawner = new SceneObject("Spawner", Vector3.Right * 1.2f).Hidden().With(new spawncharacter
        {
            player = model.Create("guard").With(animator, new PlayerMove3D { anim = animator }),
            player2 = new("Plinth", components: [new MeshView { Mesh = Shapes.Cylinder(0.5f, 0.04f, Gold) }]),
        });
        return new("Figure", at, children: [spawner, Switch("Figure", "to call", Vector3.Zero, () => spawner.Active = true)]);
    }
}
