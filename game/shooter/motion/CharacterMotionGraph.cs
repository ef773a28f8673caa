/*
 * Builds the state machine of a character on foot: a Ground graph with Walk, Sprint, Crouch and
 * Wade, a Jump state, and an Air graph with Fall. Build adds parameters and data first, then
 * states and connections, then sounds, because the later steps look up by name what the earlier
 * ones added. Ground leads to Jump or Air, Jump to Air, and Air back to Ground. Within Ground the
 * states change by way of Walk, except that Sprint can also go straight to Crouch.
 */
namespace Vantrel.Shooter;

/// <summary>How a character on foot moves. Input, weapons and view effects find its parameters and data by these names.</summary>
public static class CharacterMotionGraph
{
    private const float k_CrouchHeight = 0.6f; // share of the standing height
    private const float k_SprintInput = 0.3f; // a sprint ends below this much move input
    /// <summary>
    /// Deep asks for more than this and Shallow for less, so at exactly 0.3 neither depth test
    /// holds and a character in water goes on walking or wading as he was.
    /// </summary>
    private const float k_WadingDepth = 0.3f;

    /// <summary>A new graph each time, so that a caller can add behaviours and states of its own.</summary>
    public static MotionGraphContainer Build()
    {
        var graph = new MotionGraphContainer { Name = "CharacterMotion" };
        AddParameters(graph);
        AddData(graph);

        var ground = graph.rootNode.Add("Ground", new MotionGraph());
        var jump = graph.rootNode.Add("Jump", new JumpState { m_MaximumHeight = graph.Named<FloatData>("jumpHeight") });
        var air = graph.rootNode.Add("Air", new MotionGraph());
        AddGroundStates(graph, ground);
        air.Add("Fall", Steered(graph, new FallingState { m_HorizontalAcceleration = 15f }, "airSpeed"));

        // Hangs on the whole Ground graph, so a jump can start from a crouch too, but only with
        // room to stand.
        ground.Connect(jump, new TriggerCondition { m_Property = graph.Named<TriggerParameter>("jump") }, RoomToStand());
        // Losing the ground for less than 0.06, as over a small bump, does not yet lead to Air.
        ground.Connect(air, new AirTimeCondition { m_ComparisonType = ComparisonType.GreaterOrEqual, m_CompareValue = 0.06f });
        jump.Connect(air, new CompletedCondition());

        // Without the wait, a slow jump would still count as grounded and end in its first step.
        air.Connect(ground, new GroundContactCondition { m_Comparison = true },
            new ElapsedTimeCondition { m_TimeoutValue = 0.1f });

        AddSounds(graph);
        graph.Validate();
        return graph;
    }

    private static void AddParameters(MotionGraphContainer graph)
    {
        Add<TriggerParameter>("jump", "dodgeLeft", "dodgeRight", "ability", "blink");
        Add<SwitchParameter>("sprint", "sprintHold", "isSprinting", "crouch", "crouchHold", "isCrouching");
        Add<SwitchParameter>("jumpHold", "aiming", "exhausted");
        Add<FloatParameter>("jumpCharge", "underwaterTime");
        Add<IntParameter>("dodgeDirection");
        Add<VectorParameter>("wallNormal", "grapplePoint", "blinkTarget");
        Add<TransformParameter>("ladder", "waterZone", "animator");
        // Starts true because Walk needs it to enter Sprint; setting it to false also ends a
        // sprint.
        graph.Add("canSprint", new SwitchParameter { m_StartingValue = true });
        graph.Add("canLean", new SwitchParameter { m_StartingValue = true });
        graph.Add("canPeek", new SwitchParameter { m_StartingValue = true });
        graph.Add("bobInterval", new FloatParameter { m_StartingValue = 3f });

        void Add<T>(params string[] names) where T : MotionGraphParameter, new() =>
            Array.ForEach(names, name => graph.Add(name, new T()));
    }

    private static void AddData(MotionGraphContainer graph)
    {
        (string Name, float Value)[] data =
        [
            ("walkSpeed",   4f),
            ("sprintSpeed", 7f),
            ("crouchSpeed", 2f),
            ("airSpeed",    4f),
            ("jumpHeight",  1f),
            ("strafe",      0.75f),
            ("reverse",     0.5f),
        ];
        // The four speeds reach the states as top speeds, strafe and reverse as multipliers,
        // through Steered. Wade has no speed of its own and takes walkSpeed.
        foreach (var (name, value) in data)
            graph.Add(name, new FloatData { m_Value = value });
    }

    private static void AddGroundStates(MotionGraphContainer graph, MotionGraph ground)
    {
        var water = graph.Named<TransformParameter>("waterZone");

        // Only these states have a stride, so no step is counted in the air.
        var walk = OnFoot("Walk", new MovementState(), "walkSpeed", stride: 2f);
        // isSprinting reports the state, while sprint is the request for it. An exhausted
        // character can have sprint true and isSprinting false.
        var sprint = OnFoot("Sprint", new MovementState(), "sprintSpeed", stride: 2.6f, Announce("isSprinting"));
        // No exit value is given for the height, so leaving the crouch relies on the behaviour's
        // own default.
        var crouch = OnFoot("Crouch", new MovementState(), "crouchSpeed", stride: 1.4f, Announce("isCrouching"),
            new SetTargetHeightBehaviour
            {
                m_When = SetTargetHeightBehaviour.When.EnterAndExit,
                m_OnEnterValue = k_CrouchHeight,
            });
        var wade = OnFoot("Wade", new WadingMovementState { m_WaterZoneParameter = water }, "walkSpeed", stride: 1.4f);

        walk.Connect(crouch, Is("crouch", true));
        var startSprint = walk.Connect(sprint, Is("sprint", true), Is("canSprint", true), Is("exhausted", false),
            new InputVectorCondition { m_CompareValue = k_SprintInput });
        // A group, because the connection's other conditions must all hold, while for shallow
        // water one is enough: no water zone, or a depth below 0.3.
        startSprint.conditions.Add(startSprint.AddGroup("shallow", ConditionRequirements.AnyTrue, Shallow()));
        walk.Connect(wade, Deep());

        sprint.Connect(crouch, Is("crouch", true));
        // Any one of these ends the sprint. Deep water leads back to Walk, whose own connection
        // then leads on to Wade.
        sprint.ConnectOnAny(walk, Is("sprint", false), Is("canSprint", false), Is("exhausted", true),
            new InputVectorCondition { m_Comparison = InputVectorCondition.Comparison.LessThan, m_CompareValue = k_SprintInput },
            Deep());
        // Both must hold, so under a low ceiling he stays crouched after crouch is let go, and
        // stands once there is room.
        crouch.Connect(walk, Is("crouch", false), RoomToStand());
        wade.ConnectOnAny(walk, Shallow());

        MovementState OnFoot(
            string name, MovementState state, string speed, float stride, params MotionGraphBehaviour[] behaviours)
        {
            // Replaces the state's list, so further behaviours must come in as arguments or be
            // added afterwards, as AddSounds does.
            state.m_Behaviours = [new TrackStepsBehaviour { m_StrideLength = stride }, .. behaviours];
            return ground.Add(name, Steered(graph, state, speed));
        }

        ModifySwitchParameterBehaviour Announce(string name) => new()
        {
            m_Parameter = graph.Named<SwitchParameter>(name),
            m_OnEnter = ModifySwitchParameterBehaviour.ChangeValue.True,
            m_OnExit = ModifySwitchParameterBehaviour.ChangeValue.False,
        };

        SwitchCondition Is(string name, bool on) =>
            new() { m_Property = graph.Named<SwitchParameter>(name), m_CompareValue = on };

        WaterCondition Depth(WaterCondition.CheckType check) =>
            new() { m_WaterZoneTransform = water, m_CheckType = check, m_CheckValue = k_WadingDepth };

        WaterCondition Deep() => Depth(WaterCondition.CheckType.BelowWaterGreaterThan);

        // These are alternatives, so a caller has to join them with any, as ConnectOnAny and the
        // AnyTrue group do.
        MotionGraphCondition[] Shallow() =>
            [new TransformCondition { m_Property = water, m_IsNull = true }, Depth(WaterCondition.CheckType.BelowWaterLessThan)];
    }

    // A character without an audio handler and a footstep system moves in silence.
    private static void AddSounds(MotionGraphContainer graph)
    {
        (string State, MotionGraphBehaviour Sound)[] sounds =
        [
            ("Walk",   Steps(BodySounds.Walking)),
            ("Sprint", Steps(BodySounds.Running)),
            ("Crouch", Steps(BodySounds.Creeping)),
            ("Wade",   Steps(BodySounds.Wading)),
            ("Jump",   new SurfaceAudioBehaviour { m_AudioData = BodySounds.Jumps }),
        ];
        // The names must match those given to the states in Build and AddGroundStates, which
        // therefore run first.
        foreach (var (state, sound) in sounds)
            graph.Named<MotionGraphState>(state).behaviours.Add(sound);

        // The stride runs on for a moment after he has stopped.
        static SurfaceFootstepAudioBehaviour Steps(SurfaceAudioData steps) =>
            new() { m_AudioData = steps, m_MinimumSpeed = 0.3f };
    }

    private static HeightRestrictionCondition RoomToStand() => new();

    private static T Steered<T>(MotionGraphContainer graph, T state, string speed) where T : SteeredState
    {
        // The data is found by name, so AddData must have run. The same state comes back in its
        // own type, ready to be passed straight to Add.
        state.m_TopSpeed = graph.Named<FloatData>(speed);
        state.m_StrafeMultiplier = graph.Named<FloatData>("strafe");
        state.m_ReverseMultiplier = graph.Named<FloatData>("reverse");
        return state;
    }
}
