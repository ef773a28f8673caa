/*
 * Checks how a motion graph moves between states: which connection wins, in what order nodes are
 * left and entered, how conditions combine, and what a load restores. The constructor gives each
 * node a behaviour that logs "+name" on entering and "-name" on leaving, so the world's log
 * becomes the trace that tests compare. Start adds connections that wait for the "go" trigger and
 * builds a walker on the graph; Go then sets the trigger in that walker's copy and runs one step.
 * Connections must be in place before the walker is built.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Transitions in a root with two graphs: G holds A, B and C, and H holds D and E.</summary>
public sealed class MotionGraphTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly MotionGraphContainer m_Graph = new();
    private readonly TriggerParameter m_Go;

    public MotionGraphTests()
    {
        m_Go = m_Graph.Add("go", new TriggerParameter());
        // The order matters: G comes first and A is its first state, so a new walker starts in A.
        foreach (var (name, states) in new[] { ("G", "ABC"), ("H", "DE") })
        {
            var graph = m_Graph.rootNode.Add(name, new MotionGraph());
            foreach (var state in states)
                graph.Add($"{state}", new MaintainVelocityState());
        }
        // The walk includes the root itself, which is why "+Root" appears in the log.
        foreach (var node in m_Graph.rootNode.Nodes())
        {
            node.behaviours.Add(new DebugBehaviour
            {
                m_OnEnterMessage = $"+{node.Name}",
                m_OnExitMessage = $"-{node.Name}",
                m_LogElapsedTime = false,
            });
        }
    }

    public void Dispose() => m_World.Dispose();

    /// <summary>
    /// Each pair is a connection, and those leaving one node are tried in the order written: with
    /// "AC AB" the walker goes to C.
    /// </summary>
    [Theory]
    [InlineData("AB", "-A +B")]
    [InlineData("AB BC", "-A +C")] // B is passed through without being entered
    [InlineData("AC AB", "-A +C")]
    [InlineData("AB BA", "-A +B")] // nothing leads into the active state
    [InlineData("AB GH", "-A -G +D +H")] // the enclosing graph decides first
    [InlineData("GH HE", "-A -G +E +H")]
    [InlineData("GB", "")] // a graph's way into its own child only counts on entering it
    public void FollowsTransitionsAndLeavesAndEntersFromTheInsideOut(string transitions, string calls)
    {
        var walker = Start(transitions);
        Assert.Equal("+A +G +Root", string.Join(' ', m_World.Logged));

        Go(walker);

        // The first three entries are the entering of A, G and Root, checked above, so the rest
        // belongs to the transition.
        Assert.Equal(calls, string.Join(' ', m_World.Logged.Skip(3)));
    }

    [Fact]
    public void ACycleKeepsTheStateAndIsReportedOnce()
    {
        // From A the search runs to B and C and then meets B again, so it gives up and the walker
        // stays in A. The second Go finds the same cycle but adds no further lines to the log.
        var walker = Start("AB BC CB");

        Go(walker);
        Go(walker);

        Assert.Equal("A", walker.State);
        Assert.Equal(["Cyclic transition detected in motion graph. Using starting state", "sequence: A, B, C, B"],
            m_World.Logged.Skip(3));
    }

    /// <summary>
    /// AllTrue stops at the first no and AnyTrue at the first yes, so the third answer in "yny" and
    /// "nyn" is not asked for. An empty list does not count as fulfilled, even under AllTrue.
    /// </summary>
    [Theory]
    [InlineData(ConditionRequirements.AllTrue, "", "A", 0)]
    [InlineData(ConditionRequirements.AllTrue, "yy", "B", 2)]
    [InlineData(ConditionRequirements.AllTrue, "yny", "A", 2)]
    [InlineData(ConditionRequirements.AnyTrue, "nyn", "B", 2)]
    [InlineData(ConditionRequirements.AnyTrue, "nn", "A", 2)]
    public void ConditionsAreAskedUntilOneDecides(ConditionRequirements rule, string answers, string state, int asked)
    {
        Node('A').Connect(Node('B'),
            [.. answers.Select(answer => new DebugCondition { m_Result = answer == 'y' })]).m_TransitionOn = rule;

        var walker = new TestWalker(graph: m_Graph);

        Assert.Equal(state, walker.State);
        Assert.Equal(asked, m_World.Logged.Count(line => line == "Checking condition on connection from A: ..."));
    }

    [Fact]
    public void AGroupReadsTheCopysParametersAndCountsItselfAsFalse()
    {
        var connection = Node('A').Connect(Node('B'));
        var group = connection.AddGroup("loop", ConditionRequirements.AnyTrue, new TriggerCondition { m_Property = m_Go });
        // The group is put in front of its own trigger condition, so it meets itself first. If
        // that counted as true, AnyTrue would hold at once and the walker would have left A before
        // the trigger was set.
        connection.conditionGroups[0].conditions.Insert(0, group);
        connection.conditions.Add(group);
        var walker = new TestWalker(graph: m_Graph);
        Assert.Equal("A", walker.State);

        Go(walker);

        Assert.Equal("B", walker.State);
    }

    [Fact]
    public void ATransitionAcrossGraphsIsAnAuthorsMistake()
    {
        // A lies in G and D in H. Validate must refuse the connection and name the node it starts
        // from by its full path.
        Node('A').Connect(Node('D'));

        Assert.Contains("Root/G/A", Assert.Throws<InvalidOperationException>(m_Graph.Validate).Message);
    }

    [Fact]
    public void ALoadEntersTheSavedStateAndRestoresTimesAndDisabledBehaviours()
    {
        var (from, to) = (Start("GH HE"), new TestWalker(new(5, 0, 0), m_Graph));
        Go(from);
        // With the step in Go these make ten steps, or 0.2 s, spent in H. The second walker stays
        // in A, because its copy has a trigger of its own.
        m_World.RunSteps(9);
        from.Motion.currentState!.behaviours[0].enabled = false;
        var before = m_World.Logged.Count;

        // The Persistence mode must leave the state alone; the default mode used next carries it
        // over.
        SaveData.Copy(from.Motion, to.Motion, SaveMode.Persistence);
        Assert.Equal("A", to.State);
        SaveData.Copy(from.Motion, to.Motion);

        // The last "-E" comes from the restored disabled flag: E is entered first and its
        // behaviour is switched off afterwards.
        Assert.Equal("-A -G +E +H -E", string.Join(' ', m_World.Logged.Skip(before)));
        Assert.Equal(0.2f, to.Motion.currentState!.parent!.elapsedTime, 0.0001f);
    }

    private MotionGraphConnectable Node(char name) => m_Graph.Named<MotionGraphConnectable>($"{name}");

    private TestWalker Start(string transitions)
    {
        foreach (var pair in transitions.Split(' '))
            Node(pair[0]).Connect(Node(pair[1]), new TriggerCondition { m_Property = m_Go });
        return new TestWalker(graph: m_Graph);
    }

    private void Go(TestWalker walker)
    {
        walker.Graph.SetTrigger("go");
        m_World.RunSteps();
    }
}
