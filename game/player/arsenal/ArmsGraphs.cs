using Vantrel.Shooter;
using static Vantrel.Engine.AnimationTrack;
using static Vantrel.Engine.AnimatorCondition;

namespace Vantrel.Player;

/// <summary>How the player's arms hold, fire, load, draw and lower each firearm.</summary>
internal static partial class ArmsGraphs
{
    public const string Hands = "mission/characters/hands";

    // Objects above the arms, for the movements that their own clips lack.
    public const string Aim = "Aim", Lift = "Lift", Tilt = "Tilt";

    public const float DrawSeconds = 0.32f, LowerSeconds = 0.16f;
    public const float ShellSeconds = 0.5f, FirstShellSeconds = 0.21f;

    private const string k_Calm = "Calm";
    private const string k_LongReloadSound = "rifle-reload";

    private static readonly AnimatorParameter[] s_Parameters =
    [
        AnimatorParameter.Trigger("Fire"), AnimatorParameter.Trigger("Reload"), AnimatorParameter.Int("ReloadCount"),
        AnimatorParameter.Trigger("Draw"), AnimatorParameter.Trigger("Lower"),
        AnimatorParameter.Bool("Empty"), AnimatorParameter.Bool("Aim"),
    ];

    // At the hip the magazine is out of the picture, so the weapon comes up for a reload.
    private static readonly AnimationTrack s_HeldUp = Position(Tilt, (0f, new(-0.01f, 0.065f, 0.05f)));

    private static AnimationClip LongReload => Clip("reload_rifle").With(s_HeldUp);

    public static AnimatorGraph Rifle() =>
        Graph(Magazine("hold_rifle", LongReload, k_LongReloadSound),
            Shots(Once("Fire", Clip("fire_rifle").With(Punch(0.014f, 0.1f)))));

    public static AnimatorGraph Pistol() =>
        Graph(Magazine("hold_pistol", Clip("reload_pistol").With(Position(Tilt, (0f, Vector3.Up * 0.03f))), "pistol-reload"),
            Shots(Once("Fire", Clip("fire_pistol").With(Flip(2.5f, 0.12f), Punch(0.02f, 0.16f)))));

    /// <summary>With a round in the chamber its reload ends before the hand goes to the bolt.</summary>
    public static AnimatorGraph SubmachineGun()
    {
        var hold = new AnimatorLayer(
            new("Hold", Clip("hold_submachine_gun")),
            WholeReload("ReloadEmpty", LongReload, k_LongReloadSound),
            new("Reload", LongReload)
            {
                Transitions = [new("Hold", 0.25f) { After = 0.67f }],
                Events = [(0.18f, Sound("magazine-out-1")), (0.61f, Sound("magazine-in-1"))],
            })
        {
            FromAnyState = [new("ReloadEmpty", 0.25f, Triggered("Reload"), IsOn("Empty")),
                new("Reload", 0.25f, Triggered("Reload"))],
        };
        return Graph(hold, Shots(Once("Fire", Clip("fire_rifle"))));
    }

    /// <param name="toSights">The way from the hip.</param>
    /// <param name="aimSeconds">For that way.</param>
    public static AnimatorGraph Shotgun(Vector3 toSights, float aimSeconds)
    {
        var load = Clip("load_shotgun").With(s_HeldUp);
        var hold = new AnimatorLayer(
            new("Hold", Clip("hold_shotgun")) { Transitions = [new("Load", 0.2f, Above("ReloadCount", 0f))] },
            new("Load", load)
            {
                Loops = true,
                Speed = load.Length / ShellSeconds,
                Transitions = [new("Hold", 0.3f, Below("ReloadCount", 1f))],
            });
        var aim = new AnimatorLayer(
            new("Hip") { Transitions = [new("Sights", aimSeconds, IsOn("Aim"))] },
            new("Sights", new AnimationClip("Sights", Position(Aim, (0f, toSights))))
            {
                Transitions = [new("Hip", aimSeconds, IsOff("Aim"))],
            });
        return Graph(hold, Cycled(Flip(3f, 0.22f), Clip("pump_shotgun"), "pump-1", ejectAt: 0.34f), aim);
    }

    public static AnimatorGraph SniperRifle()
    {
        Vector3 knob = new(0.018f, 0.05f, -0.02f), up = new(0f, 0.015f, 0f), back = new(0f, 0f, -0.07f);
        var bolt = new AnimationClip("Bolt",
            Position("upper_arm_r", (0f, default), (0.12f, knob), (0.2f, knob + up), (0.32f, knob + up + back),
                (0.46f, knob + up), (0.54f, knob), (0.7f, default)),
            Position("bolt", (0.2f, default), (0.32f, back), (0.46f, default)),
            Rotation(Tilt, (0f, default), (0.15f, new(-3f, -3f, 12f)), (0.52f, new(-2f, -3f, 12f)), (0.7f, default)));
        return Graph(Magazine("hold_sniper_rifle", LongReload, k_LongReloadSound),
            Cycled(Flip(4f, 0.3f), bolt, "bolt-1", ejectAt: 0.45f));
    }

    /// <summary>The missile that the hand fetches is not seen on its way out of the picture.</summary>
    public static AnimatorGraph Launcher()
    {
        var gone = new Vector3(0.001f);
        var reload = Clip("reload_launcher").With(
            Scale("magazine", (0f, gone), (0.64f, gone), (0.65f, Vector3.One)), Position(Tilt, (0f, new(0.02f, 0.13f, 0.08f))));
        return Graph(Magazine("hold_launcher", reload, "launcher-reload"), Shots(Once("Fire", Clip("fire_launcher"))));
    }

    private static AnimationClip Clip(string name) => ModelFile.Load(Hands).Clip(name);

    private static AnimatorGraph Graph(params AnimatorLayer[] layers) => new(s_Parameters, [.. layers, DrawAndLower()]);

    private static AnimatorLayer Magazine(string hold, AnimationClip reload, string sound) =>
        new(new("Hold", Clip(hold)), WholeReload("Reload", reload, sound))
        {
            FromAnyState = [new("Reload", 0.25f, Triggered("Reload"))],
        };

    private static AnimatorState WholeReload(string name, AnimationClip clip, string sound) =>
        new(name, clip) { Transitions = [new("Hold", 0.3f) { After = 0.82f }], Events = [(0f, Sound(sound))] };

    private static AnimatorLayer Shots(params AnimatorState[] states) =>
        new([new(k_Calm), .. states]) { Additive = true, FromAnyState = [new("Fire", 0f, Triggered("Fire"))] };

    private static AnimatorState Once(string name, AnimationClip clip, string next = k_Calm) =>
        new(name, clip) { Transitions = [new(next, 0f)] };

    /// <summary>The shots of a weapon whose next round is put in by hand, which throws out the last one's casing.</summary>
    private static AnimatorLayer Cycled(AnimationTrack flip, AnimationClip cycle, string sound, float ejectAt) =>
        Shots(Once("Fire", new("Flip", flip), next: "Cycle"), new("Cycle", cycle)
        {
            Transitions = [new(k_Calm, 0f)],
            Events = [(0.1f, Sound(sound)), (ejectAt, gun => gun.Require<FirearmAnimEventsHandler>().FirearmEjectShell())],
        });

    // From the weapon's own source, which falls silent when it is put away; the wielder's would play on.
    private static Action<Animator> Sound(string name)
    {
        var clip = MissionSounds.Clip(name);
        return gun => gun.Require<SoundSource>().PlayOnce(clip);
    }

    /// <summary>The muzzle leaps up about the wrist, and settles.</summary>
    private static AnimationTrack Flip(float degrees, float seconds) =>
        Rotation(Tilt, (0f, default), (0.017f, default), (0.045f, Vector3.Left * degrees),
            (seconds * 0.6f, Vector3.Left * degrees * 0.25f), (seconds, default));

    /// <summary>A push straight back. Aiming stills the springs, and leaves this.</summary>
    private static AnimationTrack Punch(float metres, float seconds) =>
        Position(Tilt, (0f, default), (0.033f, Vector3.Back * metres), (seconds, default));

    private static AnimatorLayer DrawAndLower()
    {
        var down = new AnimationClip("Down", Position(Lift, (0f, new(0.02f, -0.16f, -0.06f))),
            Rotation(Lift, (0f, new(20f, -12f, 0f))));
        return new(
            new("Coming", down) { Transitions = [new("Up", DrawSeconds) { After = 0f }] }, new("Up"), new("Away", down))
        {
            FromAnyState = [new("Coming", 0f, Triggered("Draw")), new("Away", LowerSeconds, Triggered("Lower"))],
        };
    }
}
