using static Vantrel.Engine.AnimatorCondition;
using static Vantrel.Engine.AnimatorParameter;

namespace Vantrel.Mission;

/// <summary>A soldier's animations, in four layers: his legs, his aim, his reload, and a flinch on top of all.</summary>
internal static class SoldierGraph
{
    public const int ArmsLayer = 1;

    /// <summary>The speeds, in metres a second, at which the feet of the clips stay planted.</summary>
    public const float WalkSpeed = 1.3f, RunSpeed = 3.6f, BackSpeed = 1.1f, SideSpeed = 1.2f;

    public static AnimatorGraph Build(ModelFile model) => new(
        [
            Bool("LookAtTarget"), Bool("Crouch"), Bool("OnGround"), Float("Forward"),
            Float("Horizontal"), Float("Jump"), Float("JumpLeg"),
            Float("Pace"), Float("Ahead"), Float("Aside"), Float("Stood"),
        ],
        [Legs(model), Aim(model), Reload(model), Flinch(model)]);

    private static AnimatorLayer Legs(ModelFile model)
    {
        var lengthways = new LineBlend("Ahead",
            (-0.1f, Gait("walk_back", Vector3.Back * BackSpeed)),
            (0.1f, Gait("walk", Vector3.Forward * WalkSpeed)),
            (WalkSpeed, Gait("walk", Vector3.Forward * WalkSpeed)),
            (RunSpeed, Gait("run", Vector3.Forward * RunSpeed)));
        var anyWay = new LineBlend("Aside",
            (-1f, Gait("strafe_left", Vector3.Left * SideSpeed)),
            (0f, lengthways),
            (1f, Gait("strafe_right", Vector3.Right * SideSpeed)));

        // He only goes down once he has all but arrived, as there are no crouched steps to the side. Once up he stays up
        // for a second, or he would bob whenever a look over his cover sends him straight back into it.
        return new(
            new AnimatorState("Grounded", new LineBlend("Pace", (0f, model.Clip("idle")), (0.8f, anyWay)))
            {
                Loops = true,
                Pace = "Pace",
                Transitions = [new("Crouching", 0.3f, IsOn("Crouch"), Below("Pace", 0.5f), Above("Stood", 1f))],
                Events = [(0f, SoldierFigure.Step), (0.5f, SoldierFigure.Step)],
            },
            new AnimatorState("Crouching", model.Clip("crouch_idle"))
            {
                Loops = true,
                Transitions = [new("Grounded", 0.25f, IsOff("Crouch")), new("Grounded", 0.25f, Above("Pace", 0.7f))],
            });

        AnimationClip Gait(string clip, Vector3 velocity) => model.Clip(clip).Travelling(velocity);
    }

    private static AnimatorLayer Aim(ModelFile model) => new(
        new AnimatorState("Aim", model.Clip("aim")) { Loops = true },
        new AnimatorState("Shot", model.Clip("fire")) { Transitions = [new("Aim", 0.1f)] })
    {
        Weight = 0f,
    };

    // A layer of its own, or the last shots of the burst before would cut it off.
    private static AnimatorLayer Reload(ModelFile model) => new(
        new AnimatorState("Loaded"),
        new AnimatorState("Reload", model.Clip("reload"))
        {
            Transitions = [new("Loaded", 0.2f)],
            Events = [(0.28f, SoldierFigure.PullMagazine), (0.58f, SoldierFigure.InsertMagazine)],
        });

    private static AnimatorLayer Flinch(ModelFile model) => new(
        new AnimatorState("Steady"),
        new AnimatorState("Flinch", model.Clip("hit_front")) { Transitions = [new("Steady", 0.05f)] })
    {
        Additive = true,
    };
}
