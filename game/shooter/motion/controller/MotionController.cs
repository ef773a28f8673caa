/*
 * Connects the character controller to the motion graph. SetUp, reached from creation or from
 * loading, finds the components, registers the callbacks, copies the graph and enters its first
 * state. After that the controller calls StepGraph, which searches for a transition, switches
 * state, updates the nodes and returns the move; ReportImpacts is registered beside it as the
 * second callback. State changes go through SwitchTo, which keeps exits, entries and the state
 * event in order.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Runs a character's own copy of a motion graph. In each physics step the character controller asks it for the move;
/// it follows the graph's transitions, updates the current state and answers with that state's move.
/// </summary>
[RunOrder(-10)] // the character's other components look their parameters up when they are created
public sealed partial class MotionController : Component, IMotionController, ICharacterStepTracker, ITolvSerializableComponent
{
    private const int k_ParametersContext = 0;
    private static readonly TolvSerializationKey k_CurrentStateKey = new("currentState");

    internal MotionGraphContainer m_MotionGraph = new(); // an empty graph leaves the character to gravity
    internal MotionGraphDataOverrideAsset? m_DataOverrides;
    internal WiredEvent m_OnMotionGraphStateChange = new();

    private readonly TransitionSearch m_Search = new();
    [Transient] private MotionGraphContainer? m_GraphInstance;
    [Transient] private MotionGraphState? m_CurrentState;

    public event Action onCurrentStateChanged
    {
        add => m_OnMotionGraphStateChange.Add(value);
        remove => m_OnMotionGraphStateChange.Remove(value);
    }

    public MotionGraphContainer motionGraph => m_GraphInstance ?? m_MotionGraph;
    public MotionGraphState? currentState => m_CurrentState;
    public ITolvCharacterController characterController { get; private set; } = null!;
    public IAimController? aimController { get; private set; }
    public Transform localTransform => Transform;
    public Vector2 inputMoveDirection { get; set; }
    public float inputMoveScale { get; set; }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        // Without a current state not even the parameters are written.
        if (saveMode != SaveMode.Default || m_CurrentState == null)
            return;
        using (writer.Nested(k_ParametersContext))
            motionGraph.WriteProperties(writer);
        writer.WriteValue(k_CurrentStateKey, m_CurrentState.serializationKey);
        using (writer.Nested(m_CurrentState.serializationKey))
            m_CurrentState.WriteProperties(writer);
    }

    /// <summary>The parameters come last, so that their saved values win over what entering the state does to them.</summary>
    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // If loading comes before OnCreated, this makes the copy and enters its first state, so
        // that the saved values have somewhere to go.
        SetUp();
        if (reader.TryReadValue(k_CurrentStateKey, out int key) && motionGraph.GetStateFromKey(key) is { } state)
        {
            SwitchTo(state);
            // Ends with this block, so the reader has left the state's context before the
            // parameters' context is opened.
            using var saved = reader.Nested(key);
            if (saved.Found)
                state.ReadProperties(reader);
        }

        using var parameters = reader.Nested(k_ParametersContext);
        if (parameters.Found)
            motionGraph.ReadProperties(reader);
        KeepHeadInsideCapsule();
    }

    protected override void Validate() => m_MotionGraph.Validate();

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        // A second pass would subscribe the handlers twice and replace the graph that is running.
        if (m_GraphInstance != null)
            return;
        aimController = Get<IAimController>();
        characterController = Require<ITolvCharacterController>();
        characterController.Initialise();
        characterController.SetMoveCallback(StepGraph, ReportImpacts);
        characterController.onHeightChanged += OnHeightChanged;
        characterController.onControllerHit += NoteContact;
        characterController.inheritPlatformVelocity = TolvCharacterVelocityInheritance.None;
        SetUpHeight();

        m_GraphInstance = m_MotionGraph.DeepCopy();
        m_GraphInstance.Initialise(this);
        // If the search finds no state, SwitchTo ignores the null and m_CurrentState stays null,
        // which StepGraph allows for.
        SwitchTo(m_Search.From(m_GraphInstance.rootNode));
        if (m_DataOverrides != null)
            m_GraphInstance.AddDataOverrides(m_DataOverrides);
    }

    internal void StepGraph(out Vector3 move, out bool applyGravity, out bool stickToGround)
    {
        // At time scale 0 nothing applies, not even gravity, and checked triggers are not reset;
        // with time running but no state, gravity and grounding still apply.
        var frozen = Maths.Approximately(Clock.Scale, 0f);
        if (frozen || m_CurrentState == null)
        {
            (move, applyGravity, stickToGround) = (Vector3.Zero, !frozen, !frozen);
            return;
        }

        // A null result keeps the current state.
        SwitchTo(m_Search.From(m_CurrentState));
        UpdateFromRootTo(m_CurrentState);
        (move, applyGravity, stickToGround) =
            (m_CurrentState.moveVector, m_CurrentState.applyGravity, m_CurrentState.applyGroundingForce);
        // Comes after the search, so that several conditions can see the same trigger within one
        // step.
        motionGraph.ResetCheckedTriggers();
    }

    /// <summary>
    /// The recursion climbs to the root first, so a sub-graph updates before the nodes inside it,
    /// and the state last.
    /// </summary>
    private static void UpdateFromRootTo(MotionGraphConnectable node)
    {
        if (node.parent != null)
            UpdateFromRootTo(node.parent);
        node.Update();
    }

    /// <summary>Both leaving and entering go from the state outwards, up to the graph that the two states share.</summary>
    private void SwitchTo(MotionGraphState? state)
    {
        if (state == null || state == m_CurrentState)
            return;
        // Going from A in sub-graph X to B in sub-graph Y under one root, A and X exit, B and Y
        // enter, and the root is left alone.
        var shared = MotionGraphConnectable.GetSharedParent(m_CurrentState, state);
        for (MotionGraphConnectable? node = m_CurrentState; node != null && node != shared; node = node.parent)
            node.OnExit();
        // Set between the loops, so that currentState is still the old state during OnExit and
        // already the new one during OnEnter.
        m_CurrentState = state;
        for (MotionGraphConnectable? node = state; node != null && node != shared; node = node.parent)
            node.OnEnter();
        m_OnMotionGraphStateChange.Raise();
    }
}
