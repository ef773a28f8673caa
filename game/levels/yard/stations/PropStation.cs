using Vantrel.Mission.Props;
using Vantrel.Player;
using static Vantrel.Kit.Widgets;
using static Vantrel.Levels.YardProps;
using WallClock = Vantrel.Mission.Props.Clock;

namespace Vantrel.Levels;

/// <summary>The mission's props that the tower has no place for: doors, a clock, guns on display, and figures to steer.</summary>
internal static class PropStation
{
    private static readonly string[] s_Guns = ["rifle", "shotgun", "pistol"];

    public static SceneObject Build(Yard yard) =>
        new("Props", children:
        [
            Doorway("Automatic", x: 0f, new Door { isAutomatic = true, DoubleSidesOpen = true }),
            Doorway("Press E", x: 3f, new Door { AutoClose = true }),
            ClockOnPost(new Vector3(5.6f, 0f, 0f)),
            Display(yard, new Vector3(7.2f, 0f, 0f)),
            ResetSwitch(new Vector3(9f, 0f, 0f)),
            Figures(new Vector3(10.5f, 0f, 0f)),
        ]);

    private static SceneObject Doorway(string label, float x, Door door)
    {
        static AnimationClip Swing(string name, float degrees) =>
            new(name, AnimationTrack.Rotation("Leaf", (0f, Vector3.Zero), (0.6f, Vector3.Up * degrees)));

        door.PlayerHeadTag = PlayerTemplate.Tag;
        var reach = new BoxCollider { IsTrigger = true, Center = new(0.5f, 1f, 0f), Size = new(1.6f, 2f, 3.6f) };
        return new SceneObject(label, Vector3.Right * x, children:
        [
            CourseScene.Block(Vector3.Left * 0.1f, new(0.2f, 2.4f, 0.2f), Night),
            CourseScene.Block(Vector3.Right * 1.1f, new(0.2f, 2.4f, 0.2f), Night),
            new("Leaf", children: [Look("building/door-leaf")], components:
                [new Body { IsKinematic = true },
                    new BoxCollider { Center = new(0.5f, 1.18f, 0f), Size = new(1f, 2.36f, 0.06f) }]),
            Sign(label, new(0.5f, 2.7f, 0f)),
        ])
        {
            Layer = Shooter.PhysicsFilter.LayerIndex.TriggerZones,
        }.With(reach, new ClipPlayer(Swing(door.OpenForwardAnimName, 95f), Swing(door.OpenBackwardAnimName, -95f)), door);
    }

    // Its face looks along z, where the hands turn clockwise.
    private static SceneObject ClockOnPost(Vector3 at)
    {
        static SceneObject Hand(float length, float width, Color color) => new("Hand", Vector3.Forward * 0.04f, children:
            [new("Blade", Vector3.Up * length / 2f,
                components: [new MeshView { Mesh = Shapes.Box(new(width, length, 0.01f), color) }])]);

        var clock = new WallClock();
        return new("Clock", at, children:
        [
            CourseScene.Block(Vector3.Zero, new(0.1f, 1.5f, 0.04f), Night),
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

    // Using the stand shows the next gun; the lamps at the screen's edge say which one it is.
    private static SceneObject Display(Yard yard, Vector3 at)
    {
        var guns = new InventoryHandler { guns = [.. s_Guns.Select(gun => Look("weapons/" + gun))] };
        SceneObject[] lamps =
            [.. s_Guns.Select((gun, i) => Picture(gun, "mission/hud/weapons/" + gun, At(24f, 300f + 40f * i, 80f, 35f)))];
        guns.gunSelectionImage = [.. lamps.Select(lamp => lamp.Require<UiImage>())];
        yard.Widgets.AddRange(lamps);

        void ShowNext() => guns.SelectGun((Array.FindIndex(guns.guns, gun => gun.Active) + 1) % s_Guns.Length);
        return new("Display", at, components: [guns], children:
        [
            Switch("Display", "show the next gun", Vector3.Zero, Gold, ShowNext),
            new("Turntable", Vector3.Up * 1.7f, components: [new RotateWeapon()], children: guns.guns),
        ]);
    }

    private static SceneObject ResetSwitch(Vector3 at)
    {
        var reset = new Reset();
        return Switch("Reset", "go to the first scene", at, Red, reset.ResetScene).With(reset);
    }

    // The switch brings a figure and its plinth; the movement keys steer it along with the player.
    private static SceneObject Figures(Vector3 at)
    {
        var model = ModelFile.Load("mission/characters/soldier");
        var animator = new Animator(new([AnimatorParameter.Bool("Walking")],
        [
            new(new("Stand",
                model.Clip("idle")) { Loops = true, Transitions = [new("Run", 0.2f, AnimatorCondition.IsOn("Walking"))] },
                new("Run",
                    model.Clip("run")) { Loops = true, Transitions = [new("Stand", 0.2f, AnimatorCondition.IsOff("Walking"))] }),
        ]));
        var spawner = new SceneObject("Spawner", Vector3.Right * 1.2f).Hidden().With(new spawncharacter
        {
            player = model.Create("guard").With(animator, new PlayerMove3D { anim = animator }),
            player2 = new("Plinth", components: [new MeshView { Mesh = Shapes.Cylinder(0.5f, 0.04f, Gold) }]),
        });
        return new("Figure", at, children: [spawner, Switch("Figure", "call", Vector3.Zero, Night, () => spawner.Active = true)]);
    }
}
