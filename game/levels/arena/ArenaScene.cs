/*
 * Builds a rooftop level with towers, a gravity loop and four missile turrets outside a painted
 * square. Build makes the player and the Level first, then the parts, since Guards registers its
 * pools on that Level, and lets Level.Around join them into one scene. The intro and the
 * out-of-bounds component go on last, because the game mode sits on an object only after that.
 * Roof and Guards share BoundsWidth, so the red line and the component that gets the turrets'
 * swivels use the same square.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Levels;

/// <summary>
/// A roof without a fence, for the jetpack and the gravity loop. Missile turrets fire at whoever crosses the painted line.
/// </summary>
internal static class ArenaScene
{
    public const string Name = "Arena";
    /// <summary>
    /// The square reaches from -25 to 25 on x and z. Start, Loop and Towers have to lie inside it
    /// and k_Corner outside, or turrets would stand on the player's side of the line.
    /// </summary>
    public const float BoundsWidth = 50f;

    public static readonly Vector3 Start = new(0f, 0f, -19f);
    public static readonly Vector3 Loop = new(-11f, 0f, 6f);

    /// <summary>On the ground plan, with their heights as y. Each is within a tank of fuel from the one before.</summary>
    public static readonly Vector3[] Towers =
        [new(7f, 3f, -4f), new(14f, 4.5f, 2f), new(7f, 6f, 9f), new(15f, 6f, 17f), new(4f, 4.5f, 19f)];

    private const float k_Width = 80f;
    private const float k_AboveMeadows = 45f;
    private const float k_TowerWidth = 4f;
    private const float k_Corner = 35f;

    /// <summary>
    /// The names in braces are plain text here; Build passes each message through KeysInText.Fill
    /// before the intro gets it.
    /// </summary>
    private static readonly string[] s_Messages =
    [
        "You have a jetpack. Jump, and hold {Jump} to fly onto the towers. Its tank fills whenever you stand.",
        "Run into the striped loop and on along it: in there, down is wherever the track is. {Sprint} sprints.",
        "Cross the red line, and after five seconds the turrets send missiles after you. Come back in and they stop.",
    ];

    public static SceneDefinition Definition => new(Name, Build);

    private static IEnumerable<SceneObject> Build()
    {
        var player = LevelPlayer.BuildForCourse(jetpackOn: true).With(new BasicDamageHandler());
        // No Limits are given, so Level adds no WayBack; Build puts OutOfBoundsRespawn on the game
        // mode's object instead.
        var level = new Level(Name) { Player = player, Start = Start };
        level.Widgets.AddRange([JetpackGauge.Create(), Warning()]);

        // The arguments are evaluated before Around runs, so the pools that Guards adds are in the
        // list when the pool handler is built from it.
        SceneObject[] scene = [.. level.Around([.. Roof(), LoopTrack.Build(Loop), .. Guards(level), Overview()])];
        level.GameMode.m_SpawnOnStart = false;
        level.GameMode.Object.With(
            new JetpacksMissilesIntro { m_IntroMessages = Array.ConvertAll(s_Messages, KeysInText.Fill) },
            new OutOfBoundsRespawn());
        return scene;
    }

    private static SceneObject[] Roof()
    {
        // The plan spans -40 to 40. The red stripe straddles the inner edge, from 24.75 to 25.25,
        // and the gold one stays within the outer edge, from 39.5 to 40.
        var (plan, inside) = (Square(k_Width), Square(BoundsWidth));
        return
        [
            Outskirts.Around(plan, -k_AboveMeadows),
            FixedGeometry.Merge(new("Roof", children:
            [
                Blocks.Floor(inside, Paint.Stone, Paint.Sand),
                .. Blocks.Frame(plan, inside).Select(side => Blocks.Floor(side, Paint.Steel, Color.Hex(0x66839D))),
                .. Blocks.Frame(inside.Grown(0.25f), inside.Grown(-0.25f)).Select(side => Stripe(side, Paint.Red)),
                .. Blocks.Frame(plan, plan.Grown(-0.5f)).Select(side => Stripe(side, Paint.Gold)),
                Blocks.Block(Vector3.Down * k_AboveMeadows, new(k_Width, k_AboveMeadows - 0.1f, k_Width), Paint.Night),
                .. Towers.Select(Tower),
                Signs.Board("Gravity loop", "Step onto the stripes\nand follow them round", new(-6f, 0f, -8f), yaw: -25f),
                Signs.Board("Jetpack", "Jump, and hold {Jump}\nThe tank fills while you stand", new(3.5f, 0f, -9f), yaw: 20f),
            ])),
        ];
    }

    private static Rect Square(float width) => new(new(-width / 2f), new(width / 2f));

    private static SceneObject Stripe(Rect area, Color color) =>
        Blocks.Trim(new(area.Center.X, 0.01f, area.Center.Y), new(area.Width, 0.02f, area.Height), color);

    private static SceneObject Tower(Vector3 top)
    {
        // Part of the tower's height, not added to it: for a top at 3 the burgundy block is 2.7
        // high and the gold one fills the last 0.3.
        const float cap = 0.3f;
        return new("Tower", top with { Y = 0f }, children:
        [
            Blocks.Block(Vector3.Zero, new(k_TowerWidth, top.Y - cap, k_TowerWidth), Paint.Burgundy),
            Blocks.Block(Vector3.Up * (top.Y - cap), new(k_TowerWidth, cap, k_TowerWidth), Paint.Gold),
        ]);
    }

    private static SceneObject[] Guards(Level level)
    {
        // Pairs both signs on x and z into four corners at 35, which is 10 beyond the red line and
        // 5 short of the roof's edge.
        var turrets = MissileTurrets.Build(level,
            [.. from x in new[] { -k_Corner, k_Corner } from z in new[] { -k_Corner, k_Corner } select new Vector3(x, 0f, z)]);
        var bounds = new JetpacksMissilesOutOfBounds
        {
            m_BoundsWidth = BoundsWidth,
            m_TurretTransforms = Array.ConvertAll(turrets, turret => turret.RequireChild(MissileTurrets.Swivel).Transform),
        };
        return [.. turrets, new("Bounds", components: [bounds])];
    }

    private static SceneObject Warning()
    {
        var sound = new SoundSource { Clip = MissionSounds.Clip("warning"), Group = SoundGroup.Effects, PlayOnEnable = true };
        return Box("OutOfBounds", From(Anchor.Top, 0f, 150f, 640f, 120f), Surfaces.HudPlate,
        [
            Icon("mission/hud/icons/warning", At(36f, 24f, 72f, 72f), Palette.Hurt),
            Label("Title", "Out of bounds", At(132f, 14f, 480f, 56f), Lettering.Caps(46f), Palette.Hurt),
            Label("Advice", "Missiles! Get back inside the red line", At(132f, 68f, 480f, 36f), Lettering.Strong(24f)),
        ]).With(new JetpacksMissilesOutOfBoundsHUD(), sound);
    }

    // A cutscene camera would take the input away from the messages.
    private static SceneObject Overview()
    {
        var eye = new Vector3(-1f, 10f, -16f);
        return new("Overview", eye, Quaternion.Looking(new Vector3(-1f, 6f, 4f) - eye).Angles,
            components: [new Camera { Near = 1f }, new SoundListener(), new UntilThePlayerComes()]);
    }

    private sealed class UntilThePlayerComes : Component
    {
        /// <summary>
        /// Camera and listener share this object, so both go off together once the player's
        /// character exists.
        /// </summary>
        protected override void OnLate(float dt) => Object.Active = FpsSoloCharacter.localPlayerCharacter == null;
    }
}
