/*
 * Checks what behaviours on the crouch state write into an animator's parameters. They find the
 * animator through the graph's "animator" transform parameter, which StartFeeding fills before the
 * crouch and the first test fills in the middle of it. The tests then read the values back by name
 * hash, inside the state and mostly again after it is left.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

// The behaviours that tell an animator of the state.
public sealed partial class MotionBehaviourTests
{
    [Fact]
    public void AnimatorBehavioursBeginWhenAnAnimatorTurnsUp()
    {
        var source = Graph.Named<TransformParameter>("animator");
        Start(new SetAnimatorBoolBehaviour { m_AnimatorTransform = source, m_ParameterName = "low" },
            new AnimatorVelocityBehaviour { m_AnimatorTransform = source });
        var animator = m_World.Add(
            new Animator(new AnimatorGraph([AnimatorParameter.Bool("low"), AnimatorParameter.Float("forward")], [])));
        (Motion.inputMoveDirection, Motion.inputMoveScale) = (-Vector2.UnitY, 1);
        // Sixty steps bring him to a steady 1 m/s backwards while there is still no animator, so
        // one step is enough for both values once the transform is set.
        Crouch(true, steps: 60);

        Graph.SetTransform("animator", animator.Transform);
        m_World.RunSteps();

        Assert.True(animator.GetBool(NameHash.Of("low")));
        Assert.Equal(-1, animator.GetFloat(NameHash.Of("forward")), 0.01f);
    }

    // With the stick half way back he creeps at half of 1 m/s.
    [Theory]
    [InlineData("input", -0.5f)]
    [InlineData("speed", 0.5f)]
    [InlineData("float", 0.25f, 0.75f)]
    [InlineData("int", 2f, 3f)]
    public void AnAnimatorIsToldTheNumbersOfTheState(string kind, float inside, float? after = null)
    {
        var parameter = kind == "int" ? AnimatorParameter.Int("told") : AnimatorParameter.Float("told");
        var animator = StartFeeding(new([parameter], []), kind switch
        {
            "input" => new AnimatorInputVectorBehaviour { m_ForwardParamName = "told" },
            "speed" => new AnimatorSpeedBehaviour { m_SpeedParamName = "told" },
            "float" => Setting(new SetAnimatorFloatBehaviour(), 0.25f, 0.75f),
            _ => Setting(new SetAnimatorIntBehaviour(), 2, 3),
        });
        (Motion.inputMoveDirection, Motion.inputMoveScale) = (-Vector2.UnitY, 0.5f);
        var hash = NameHash.Of("told");

        // The stick stays back after he stands up, yet the input and speed rows expect the number
        // last written in the crouch to remain. That is why they give no value for afterwards.
        var told = InsideAndAfter(() => kind == "int" ? animator.GetInt(hash) : animator.GetFloat(hash), steps: 60);

        Assert.Equal(inside, told.Inside, 0.01f);
        Assert.Equal(after ?? inside, told.After, 0.01f);

        // When.Both is needed for one visit to show the entry value and then the exit value.
        static AnimatorBehaviour Setting<T>(SetAnimatorValueBehaviour<T> behaviour, T onEnter, T onExit) where T : struct
        {
            (behaviour.m_ParameterName, behaviour.m_When) = ("told", SetAnimatorValueBehaviour<T>.When.Both);
            (behaviour.m_OnEnterValue, behaviour.m_OnExitValue) = (onEnter, onExit);
            return behaviour;
        }
    }

    [Theory]
    [InlineData(SetAnimatorTriggerBehaviour.Action.Ignore, true)]
    [InlineData(SetAnimatorTriggerBehaviour.Action.Reset, false)]
    public void AnAnimatorsTriggerIsSetOnEntryAndMayBeTakenBack(SetAnimatorTriggerBehaviour.Action onExit, bool after)
    {
        // The test does nothing to use up the trigger, so it is still set after the crouch unless
        // the behaviour resets it.
        var animator = StartFeeding(new([AnimatorParameter.Trigger("duck")], []),
            new SetAnimatorTriggerBehaviour { m_ParameterName = "duck", m_OnExit = onExit });

        Assert.Equal((true, after), InsideAndAfter(() => animator.GetBool(NameHash.Of("duck"))));
    }

    /// <summary>
    /// To be called before the crouch is entered. The behaviour gets its parameter before Start,
    /// and the parameter gets its animator once the player is in the world.
    /// </summary>
    private Animator StartFeeding(AnimatorGraph graph, AnimatorBehaviour behaviour)
    {
        behaviour.m_AnimatorTransform = Graph.Named<TransformParameter>("animator");
        Start(behaviour);
        var animator = m_World.Add(new Animator(graph));
        Graph.SetTransform("animator", animator.Transform);
        return animator;
    }
}
