using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// What the player can do in the levels, on top of his gait in the mission. All new states stand beside "Ground" and "Air":
/// a graph's transitions are tested in all its states, and a cast that fails wipes the wall's normal.
/// </summary>
internal sealed partial class LevelMotionGraph
{
    public const string UsedLadder = "usedLadder";
    public const string Boost = "boost";
    public const string Ride = "ride";
    public const string Jetpack = "jetpack";
    public const string JetpackFuel = "jetpackFuel";

    private const string k_Teleported = "teleported";

    private readonly MotionGraphContainer m_Graph = PlayerTemplate.Gait();
    private readonly MotionGraph m_Ground;
    private readonly MotionGraph m_Air;
    private readonly MotionGraphState m_Jump;

    private LevelMotionGraph()
    {
        (m_Ground, m_Air, m_Jump) = (Named<MotionGraph>("Ground"), Named<MotionGraph>("Air"), Named<MotionGraphState>("Jump"));
        m_Graph.Add(k_Teleported, new TriggerParameter());
        m_Graph.Add(UsedLadder, new TransformParameter());
    }

    /// <summary>Climbing, wall runs, dodges, slides, grapple, blink and swimming.</summary>
    public static MotionGraphContainer Build() => new LevelMotionGraph().Complete();

    /// <summary>All of that, and a dash on the ability key, boost pads, rides and a jetpack.</summary>
    public static MotionGraphContainer BuildForCourse(bool jetpackOn)
    {
        var graph = new LevelMotionGraph();
        graph.AddCourseMoves(jetpackOn);
        return graph.Complete();
    }

    // Transitions are tested in the order in which they were added, so those with casts come last.
    private MotionGraphContainer Complete()
    {
        AddBlink();
        AddGrapple();
        var swim = AddSwimming();
        AddLadder("Ladder", new ContactLadderState(), "ladder", swim);
        AddLadder("UsedLadder", new InteractiveLadderState(), UsedLadder, swim);
        AddDodge("DodgeLeft", "dodgeLeft", DodgeState.DodgeDirection.West);
        AddDodge("DodgeRight", "dodgeRight", DodgeState.DodgeDirection.East);
        AddSki();
        AddSteepSlide();
        AddWallMoves(swim);
        m_Graph.Validate();
        return m_Graph;
    }

    private void AddBlink()
    {
        var target = Named<VectorParameter>("blinkTarget");
        var blink = Move("Blink", new MoveToPointState { m_TargetPosition = target },
            new CameraPulseFoVBehaviour { m_PulseDuration = 0.5f },
            new PlayAudioClipBehaviour
            {
                m_When = EnterExitBehaviour.When.OnExit, // the sound stays where it is played
                m_Clip = MissionSounds.Clip("blink-1"),
                m_Where = Vector3.Up * PlayerTemplate.EyeHeight,
            });
        FromGroundAndAir(blink, Triggered("blink"), IsSet(target)); // a save just before the start has only the trigger
        EndOnTeleport(blink);
    }

    private void AddGrapple()
    {
        var point = Named<VectorParameter>("grapplePoint");
        var grapple = Move("Grapple", new GrappleSwingState { m_GrapplePoint = point }, Loop("grapple-reel"),
            new ModifyVectorParameterBehaviour
            {
                m_When = EnterExitBehaviour.When.OnExit,
                m_Parameter = point,
                m_What = ModifyVectorParameterBehaviour.What.Reset,
            });
        FromGroundAndAir(grapple, IsSet(point));
        grapple.Connect(m_Air, Triggered("jump"), Entered());
        EndOnTeleport(grapple);
    }

    /// <summary>Adds a state beside "Ground" and "Air" that goes to the latter when it has completed.</summary>
    private T Move<T>(string name, T state, params MotionGraphBehaviour[] behaviours) where T : MotionGraphState
    {
        Add(m_Graph.rootNode, name, state, behaviours).Connect(m_Air, new CompletedCondition());
        return state;
    }

    private static T Add<T>(MotionGraph to, string name, T node, params MotionGraphBehaviour[] behaviours)
        where T : MotionGraphConnectable
    {
        node.behaviours.AddRange(behaviours);
        return to.Add(name, node);
    }

    private void FromGroundAndAir(MotionGraphConnectable to, params MotionGraphCondition[] conditions)
    {
        m_Ground.Connect(to, conditions);
        m_Air.Connect(to, conditions);
    }

    /// <summary>Otherwise the state would pull him back to where he was.</summary>
    private void EndOnTeleport(MotionGraphState state)
    {
        state.behaviours.Add(new TriggerOnTeleportBehaviour { m_Trigger = Named<TriggerParameter>(k_Teleported) });
        state.Connect(m_Air, Triggered(k_Teleported), Entered());
    }

    private T Named<T>(string name) where T : MotionGraphElement => m_Graph.Named<T>(name);

    private TriggerCondition Triggered(string name) => new() { m_Property = Named<TriggerParameter>(name) };

    private SwitchCondition Is(string name, bool on) => new() { m_Property = Named<SwitchParameter>(name), m_CompareValue = on };

    private static VectorCondition IsSet(VectorParameter vector) =>
        new() { m_Property = vector, m_ComparisonType = ComparisonType.GreaterThan, m_CompareValue = 0.01f };

    private static ElapsedTimeCondition After(float seconds) => new() { m_TimeoutValue = seconds };

    /// <summary>Keeps the search for the next state from running straight through this one, and round in a circle.</summary>
    private static ElapsedTimeCondition Entered() => After(0.001f);

    private static GroundContactCondition Grounded() => new() { m_Comparison = true };

    private static SurfaceAudioBehaviour Sound(SurfaceAudioData takes) => new() { m_AudioData = takes };

    private static LoopingAudioBehaviour Loop(string sound) =>
        new() { m_Clip = MissionSounds.Clip(sound), m_Source = FpsCharacterAudioSource.Body };

    private static MotionGraphBehaviour[] HandsBusy() =>
        [new LockInventorySelectionBehaviour(), new UnlockInventorySelectionBehaviour()];

    private static ModifyTransformParameterBehaviour EmptiedOnExit(TransformParameter parameter) =>
        new() { m_When = EnterExitBehaviour.When.OnExit, m_Parameter = parameter };
}
