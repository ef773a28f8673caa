/*
 * Checks the parameters and data of a motion graph: when a change is announced, how switches and
 * triggers behave under holds and blockers, what a save carries over, and how overrides alter a
 * value. The simpler tests drive a parameter directly and collect what its event reports; the
 * others build walkers, each with its own copy of a graph, and compare two of them to show that a
 * change or a load touches the right copy.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class MotionParameterTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void AResetIsAnnouncedAtOnceAndAWriteBeforeTheNextReadDropsIt()
    {
        var (parameter, heard) = (new FloatParameter { m_StartingValue = 2 }, new List<float>());
        parameter.onValueChanged += heard.Add;

        parameter.value = 1;
        // This differs from 1 by less than the tolerance, so it is not announced and the list of
        // values heard has no second entry for it.
        parameter.value = 1.0000001f;
        parameter.ResetValue();
        Assert.Equal(2, parameter.value);

        // The value is already back at 2, so this reset announces nothing. If it were still
        // pending after the write of 7, the read below would give 2.
        parameter.ResetValue();
        parameter.value = 7;
        Assert.Equal(7, parameter.value);
        Assert.Equal([1, 2, 7], heard);
    }

    [Fact]
    public void ASwitchIsOnWhileHeldAndNotBlocked()
    {
        var (crouch, heard) = (new SwitchParameter { Name = "crouch" }, new List<bool>());
        crouch.onValueChanged += heard.Add;

        // The calls are heard as on, off when blocked, on when freed, and off when let go. The
        // surplus RemoveBlocker logs an error and changes nothing, so it leaves no entry between
        // the last two.
        crouch.Hold(true);
        crouch.AddBlocker();
        crouch.RemoveBlocker();
        crouch.RemoveBlocker();
        crouch.Hold(false);

        Assert.Equal([true, false, true, false], heard);
        Assert.Equal(["Negative number of blockers on motion graph switch property: crouch"], m_World.TakeErrors());
    }

    [Fact]
    public void ATriggerWaitsForItsFirstCheckAndFromThenOnLastsOneStep()
    {
        var graph = new TestWalker().Graph;
        var blink = graph.GetTriggerProperty("blink")!;

        // Unchecked, the trigger outlasts three steps. After its first check it is cleared by the
        // next step, so the second Trigger is gone one step later. While blocked, Trigger has no
        // effect.
        blink.Trigger();
        m_World.RunSteps(3);
        Assert.True(blink.CheckTrigger());
        m_World.RunSteps();
        blink.Trigger();
        m_World.RunSteps();
        Assert.False(blink.PeekTrigger());

        blink.AddBlocker();
        blink.Trigger();
        Assert.False(blink.PeekTrigger());
    }

    [Fact]
    public void NamesAreUniqueWithinAKindAndTheFirstOfTwoStays()
    {
        var authored = new MotionGraphContainer();
        authored.Add("fuel", new FloatParameter { m_StartingValue = 1 });
        authored.Add("fuel", new FloatParameter { m_StartingValue = 2 });
        // A switch may share its name with a number, because names are looked up by kind.
        authored.Add("fuel", new SwitchParameter { m_StartingValue = true });

        var graph = new TestWalker(graph: authored).Graph;
        // There is no whole number called "fuel", so this write goes nowhere: GetInt returns 0 and
        // the float keeps its 1.
        graph.SetInt("fuel", 5);

        Assert.Equal((1f, true, 0), (graph.GetFloat("fuel"), graph.GetSwitch("fuel"), graph.GetInt("fuel")));
        Assert.Contains("fuel", Assert.Single(m_World.TakeErrors()));
    }

    [Fact]
    public void ASaveKeepsValuesAndToggledSwitchesButNoHeldKey()
    {
        var (from, to) = (new TestWalker(), new TestWalker(new(5, 0, 0)));
        from.Graph.SetFloat("jumpCharge", 0.5f);
        from.Graph.SetInt("dodgeDirection", -1);
        from.Graph.SetTrigger("blink");
        from.Graph.SetSwitch("aiming", true);
        // A held key belongs to the moment of saving, so the loaded copy must not think it is
        // still pressed. The blocker on the next line is left behind in the same way, and
        // "canLean" is on again after loading.
        from.Graph.GetSwitchProperty("jumpHold")!.Hold(true);
        from.Graph.GetSwitchProperty("canLean")!.AddBlocker();

        SaveData.Copy(from.Motion, to.Motion);

        Assert.Equal((0.5f, -1), (to.Graph.GetFloat("jumpCharge"), to.Graph.GetInt("dodgeDirection")));
        Assert.True(to.Graph.GetTriggerProperty("blink")!.PeekTrigger());
        Assert.Equal((true, false, true),
            (to.Graph.GetSwitch("aiming"), to.Graph.GetSwitch("jumpHold"), to.Graph.GetSwitch("canLean")));
    }

    [Fact]
    public void OverridesApplyInTheOrderAddedToOneCharacterOnly()
    {
        var authored = CharacterMotionGraph.Build();
        var id = authored.Named<FloatData>("walkSpeed").dataID;
        var (graph, other) = (new TestWalker(graph: authored).Graph, new TestWalker(new(5, 0, 0), authored).Graph);
        // Two entries for one id: the first counts, so the speed becomes 3 and not 9.
        var fixedSpeed = new MotionGraphDataOverrideAsset { m_FloatOverrides = [new(id, 3), new(id, 9)] };
        var tired = new Halving();
        float Speed(MotionGraphContainer of) => of.Named<MovementState>("Walk").m_TopSpeed.value;

        graph.AddDataOverrides(fixedSpeed);
        graph.AddDataOverrides(tired);
        // The walk speed is 4 as authored. The fixed override turns it into 3 and the halving
        // makes 1.5; applied the other way round, the result would be 3.
        Assert.Equal((1.5f, 4f), (Speed(graph), Speed(other)));

        // With the fixed value gone, the halving works on the authored 4 again and gives 2.
        graph.RemoveDataOverrides(fixedSpeed);
        Assert.Equal(2, Speed(graph));
    }

    [Fact]
    public void ACountAndASwitchAreOverriddenInOneCharactersCopyOfTheirData()
    {
        var authored = CharacterMotionGraph.Build();
        var (jumps, slides) = (authored.Add("jumps", new IntData { m_Value = 2 }), authored.Add("slides", new BoolData()));
        // The references point to the authored data. Each walker's copy has to redirect them to
        // its own data, or an override for one would show in the other.
        authored.Named<MotionGraphState>("Walk").behaviours.Add(new Tuned { m_Jumps = jumps, m_Slides = slides });
        var (graph, other) = (new TestWalker(graph: authored).Graph, new TestWalker(new(5, 0, 0), authored).Graph);

        graph.AddDataOverrides(new MotionGraphDataOverrideAsset
        {
            m_IntOverrides = [new(jumps.dataID, 3)],
            m_BoolOverrides = [new(slides.dataID, true)],
        });

        Assert.Equal([(3, true), (2, false)],
            from one in new[] { graph, other }
            from tuned in one.Named<MotionGraphState>("Walk").behaviours.OfType<Tuned>()
            select (tuned.m_Jumps.value, tuned.m_Slides.value));
    }

    /// <summary>
    /// The initial values convert to references that hold a constant. The test replaces both, so
    /// reading 2 for the other walker shows that the data is used and not the 1 given here.
    /// </summary>
    private sealed class Tuned : MotionGraphBehaviour
    {
        internal IntDataReference m_Jumps = 1;
        internal BoolDataReference m_Slides = false;
    }

    /// <summary>
    /// Returns a function for each float regardless of its id; null means that the value is left as
    /// it is.
    /// </summary>
    private sealed class Halving : IMotionGraphDataOverride
    {
        public Func<bool, bool>? GetBoolOverride(BoolData data) => null;

        public Func<float, float>? GetFloatOverride(FloatData data) => value => value / 2;

        public Func<int, int>? GetIntOverride(IntData data) => null;
    }
}
