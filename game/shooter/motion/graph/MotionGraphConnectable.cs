/*
 * Carries what states and sub-graphs have in common: a place in the tree, outgoing transitions,
 * behaviours and saved progress. Validate fills in missing keys and rejects bad transitions, and
 * Initialise hands out the controller. OnEnter, Update and OnExit keep the active flag and the
 * elapsed time and pass the call on to enabled behaviours. Saving and loading climb from a node to
 * its root and find behaviours by key, so the keys have to be in place first.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A node of a motion graph, state or sub-graph: transitions lead out of it, behaviours run while it is entered.
/// </summary>
public abstract class MotionGraphConnectable : MotionGraphElement
{
    private const int k_ParentContext = 0;
    private static readonly TolvSerializationKey k_ElapsedKey = new("elapsed");
    private static readonly TolvSerializationKey k_EnabledKey = new("enabled");

    internal MotionGraph? m_Parent;
    internal List<MotionGraphConnection> m_Connections = []; // in order of priority
    internal List<MotionGraphBehaviour> m_Behaviours = [];
    internal int m_SerializationKey; // left at 0, it is made from the names of the node and its enclosing graphs

    public MotionGraph? parent => m_Parent;
    public List<MotionGraphConnection> connections => m_Connections;
    public List<MotionGraphBehaviour> behaviours => m_Behaviours;
    public int serializationKey => m_SerializationKey;

    public bool active { get; private set; }
    public float elapsedTime { get; private set; }
    public IMotionController controller { get; private set; } = null!;
    public ITolvCharacterController characterController { get; private set; } = null!;

    private string Path => m_Parent == null ? Name : $"{m_Parent.Path}/{Name}";

    /// <summary>The innermost graph that encloses both nodes.</summary>
    public static MotionGraph? GetSharedParent(MotionGraphConnectable? a, MotionGraphConnectable? b)
    {
        // Climbs from a's parent until b lies inside. For Root/Ground/Walk and Root/Air/Fall it
        // tries Ground, then settles on Root. The result is null if either node is null or has no
        // parent, or if the two are in separate trees.
        var shared = b == null ? null : a?.m_Parent;
        while (shared != null && !b!.IsChildOf(shared))
            shared = shared.m_Parent;

        return shared;
    }

    /// <summary>
    /// True at any depth, but a node is not a child of itself.
    /// </summary>
    public bool IsChildOf(MotionGraph graph) => m_Parent != null && (m_Parent == graph || m_Parent.IsChildOf(graph));

    /// <summary>For authors: adds a transition that fires when all of its conditions hold.</summary>
    public MotionGraphConnection Connect(MotionGraphConnectable to, params MotionGraphCondition[] conditions)
    {
        var connection = new MotionGraphConnection { m_Source = this, m_Destination = to, m_Conditions = [.. conditions] };
        m_Connections.Add(connection);
        return connection;
    }

    /// <summary>For authors: adds a transition that fires when one of its conditions holds.</summary>
    public void ConnectOnAny(MotionGraphConnectable to, params MotionGraphCondition[] conditions) =>
        Connect(to, conditions).m_TransitionOn = ConditionRequirements.AnyTrue;

    public override void Validate()
    {
        // Hashes a path such as Root/Ground/Walk, so renaming or moving a node changes a key made
        // here, and siblings need different names to get different keys.
        if (m_SerializationKey == 0)
            m_SerializationKey = NameHash.Of(Path);

        if (m_Connections.Find(connection => !connection.isValid) is { } invalid)
            throw new InvalidOperationException(
                $"{Path} leads to {invalid.destination?.Name}, neither its sibling nor its child.");

        m_Connections.ForEach(connection => connection.Validate());
        foreach (var behaviour in m_Behaviours)
        {
            if (behaviour.m_SerializationKey == 0)
            {
                // Counts only behaviours of the same type: two of type Foo hash Foo0 and Foo1.
                // Adding another type between them changes nothing, but swapping the two swaps
                // their keys.
                var number = m_Behaviours.FindAll(other => other.GetType() == behaviour.GetType()).IndexOf(behaviour);
                behaviour.m_SerializationKey = NameHash.Of($"{behaviour.GetType().Name}{number}");
            }

            behaviour.Validate();
        }
    }

    public virtual void Initialise(IMotionController c)
    {
        // Has to come before the behaviours are initialised, because they copy the controller from
        // their owner.
        controller = c;
        characterController = c.characterController;
        m_Connections.ForEach(connection => connection.Initialise(c));
        m_Behaviours.ForEach(behaviour => behaviour.Initialise(this));
    }

    public virtual bool CheckCanEnter() => true;

    public virtual void OnEnter()
    {
        active = true;
        elapsedTime = 0f;
        TellBehaviours(static behaviour => behaviour.OnEnter());
    }

    public virtual void Update()
    {
        // Time advances first, so on the first update behaviours see one step and not 0.
        elapsedTime += Clock.StepTime;
        TellBehaviours(static behaviour => behaviour.Update());
    }

    public virtual void OnExit()
    {
        // Behaviours leave first, while the node still counts as active and its elapsed time can
        // be read.
        TellBehaviours(static behaviour => behaviour.OnExit());
        elapsedTime = 0f;
        active = false;
    }

    /// <summary>Saves the node, its behaviours and, each one level deeper, the graphs that enclose it.</summary>
    public virtual void WriteProperties(ITolvSerializer writer)
    {
        writer.WriteValue(k_ElapsedKey, elapsedTime);
        foreach (var behaviour in m_Behaviours)
        {
            using var context = writer.Nested(behaviour.serializationKey);
            writer.WriteValue(k_EnabledKey, behaviour.enabled);
            behaviour.WriteProperties(writer);
        }

        if (m_Parent == null)
            return;
        // For Root/Ground/Walk, Walk is written at the current level, Ground under key 0 and Root
        // under key 0 inside that.
        using (writer.Nested(k_ParentContext))
            m_Parent.WriteProperties(writer);
    }

    public virtual void ReadProperties(ITolvDeserializer reader)
    {
        // OnEnter sets the time to 0, so a loaded value lasts only if the node is entered before
        // it is read.
        elapsedTime = reader.ValueOr(k_ElapsedKey, elapsedTime);
        foreach (var behaviour in m_Behaviours)
        {
            using var context = reader.Nested(behaviour.serializationKey);
            if (!context.Found)
                continue;
            // On an active node this may call OnEnter or OnExit, so it comes before the behaviour
            // reads its own values, which would otherwise be exposed to whatever those calls set.
            behaviour.enabled = reader.ValueOr(k_EnabledKey, behaviour.enabled);
            behaviour.ReadProperties(reader);
        }

        using var enclosing = reader.Nested(k_ParentContext);
        if (enclosing.Found)
            m_Parent?.ReadProperties(reader);
    }

    private void TellBehaviours(Action<MotionGraphBehaviour> tell)
    {
        foreach (var behaviour in m_Behaviours)
        {
            // Asked right before each call, so a behaviour that an earlier one has just switched
            // off is skipped. It had its OnExit from the setter if the node was active.
            if (behaviour.enabled)
                tell(behaviour);
        }
    }
}
