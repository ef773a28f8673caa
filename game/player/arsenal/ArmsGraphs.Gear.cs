using static Vantrel.Engine.AnimationTrack;
using static Vantrel.Engine.AnimatorCondition;
using static Vantrel.Engine.AnimatorParameter;

namespace Vantrel.Player;

// The same for melee weapons, thrown weapons and tools.
internal static partial class ArmsGraphs
{
    /// <summary>A tool's trigger for one quick use, and its flag for a lasting one.</summary>
    public const string Use = "Use", Working = "Working";

    private const float k_Fade = 0.15f;

    /// <param name="speed">At 1 a swing cuts after 0.6 s and is over after a second.</param>
    public static AnimatorGraph Melee(float speed)
    {
        var hold = new AnimatorLayer(
            new("Hold", Clip("hold_knife")) { Transitions = [new("Block", k_Fade, IsOn("Block"))] },
            new("Block", Clip("block_knife")) { Transitions = [new("Hold", k_Fade, IsOff("Block"))] },
            new("Swing", Clip("slash_knife"))
            {
                Speed = speed,
                Transitions = [new("Hit", 0f, Triggered("AttackHit")), new("Hold", 0f)],
            },
            new("Hit", Clip("hit_knife")) { Speed = speed, Transitions = [new("Hold", 0f)] })
        {
            FromAnyState = [new("Swing", 0.05f, Triggered("Attack"))],
        };
        return GearGraph([Trigger("Attack"), Trigger("AttackHit"), Bool("Block"), Bool("Sprint"), Float("SprintBlend")],
            hold, Sprint());
    }

    /// <summary>Both throws let go after 0.5 s, and the hand is full again after 0.8.</summary>
    public static AnimatorGraph Thrown() =>
        GearGraph([Trigger("ThrowHeavy"), Trigger("ThrowLight")], new AnimatorLayer(
            new("Hold", Clip("hold_grenade")),
            Once("Throw", Clip("throw_grenade"), next: "Hold"),
            Once("Toss", Clip("toss_grenade"), next: "Hold"))
        {
            FromAnyState = [new("Throw", 0f, Triggered("ThrowHeavy")), new("Toss", 0f, Triggered("ThrowLight"))],
        });

    /// <summary>Each parameter names a clip of the arms.</summary>
    public static AnimatorGraph Tool(string hold = "hold_tool", string use = "use_tool", string work = "work_tool") =>
        GearGraph([Trigger(Use), Bool(Working)], new AnimatorLayer(
            new("Hold", Clip(hold)) { Transitions = [new(Working, k_Fade, IsOn(Working))] },
            new(Working, Clip(work)) { Loops = true, Transitions = [new("Hold", k_Fade, IsOff(Working))] },
            Once(Use, Clip(use), next: "Hold"))
        {
            FromAnyState = [new(Use, 0.05f, Triggered(Use))],
        });

    private static AnimatorGraph GearGraph(AnimatorParameter[] parameters, params AnimatorLayer[] layers) =>
        new([Trigger("Draw"), Trigger("Lower"), .. parameters], [.. layers, DrawAndLower()]);

    /// <summary>For a weapon whose sprint is left to the animator: held low, and pumping with the pace.</summary>
    private static AnimatorLayer Sprint()
    {
        const float stride = 0.66f; // seconds for two steps
        Vector3 place = new(0f, -0.02f, -0.03f), push = new(-0.012f, 0.016f, 0.035f);
        Vector3 angles = new(22f, 10f, -6f), nod = new(-6f, -2f, 2f);
        var low = new AnimationClip("Low", Position(Tilt, (0f, place)), Rotation(Tilt, (0f, angles)));
        var pumping = new AnimationClip("Pumping", Position(Tilt, Wave(place, push)), Rotation(Tilt, Wave(angles, nod)));
        return new(
            new(k_Calm) { Transitions = [new("Sprint", 0.25f, IsOn("Sprint"))] },
            new("Sprint", new LineBlend("SprintBlend", (0f, low), (1f, pumping)))
            {
                Loops = true,
                Transitions = [new(k_Calm, k_Fade, IsOff("Sprint"))],
            });

        static (float, Vector3)[] Wave(Vector3 middle, Vector3 swing) =>
            [.. Enumerable.Range(0, 13).Select(key => (stride * key / 12f, middle + swing * Maths.Sin(30f * key)))];
    }
}
