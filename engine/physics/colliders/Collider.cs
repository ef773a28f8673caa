using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Vantrel.Engine;

/// <summary>
/// The solid shape of an object, on the object's layer. It belongs to the nearest body on the object or above it; without one
/// it is static, which may still be moved but pushes nothing on its way.
/// </summary>
public abstract class Collider : PhysicsComponent
{
    [Transient]
    private readonly List<RigidBodyShape> m_Pieces = [];
    [Transient]
    private List<Collider>? m_Ignored;
    [Transient]
    private Body? m_Owner;
    [Transient]
    private bool m_NeedsNewShape;

    private protected Collider()
    {
    }

    /// <summary>A trigger stops nothing and reports what is inside it.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field != value)
            {
                Rejoin();
                field = value;
            }
        }
    }

    /// <summary>Two colliders rub with the geometric mean of their values.</summary>
    public float Friction { get; set; } = 0.6f;

    /// <summary>The share of the speed that is left after an impact; of two colliders the greater counts.</summary>
    public float Bounce { get; set; }

    public Body? Body => Transform.NearestBody;

    /// <summary>The axis-aligned box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    [field: Transient]
    internal int SimulatedLayer { get; private set; }

    /// <summary>The solver's body that carries the pieces: the owner's, or a static one of its own.</summary>
    [field: Transient]
    internal RigidBody? Rigid { get; private set; }

    internal List<RigidBodyShape> Pieces => m_Pieces;

    [field: Transient]
    private protected Placement Placement { get; private set; }

    /// <summary>Lets two colliders pass through each other and out of each other's triggers, or ends that.</summary>
    public void Ignore(Collider other, bool ignore = true)
    {
        Note(other, ignore);
        other.Note(this, ignore);
        Rejoin();
    }

    /// <summary>Whether two simulated colliders can touch at all.</summary>
    internal bool Meets(Collider other) =>
        m_Owner != other.m_Owner
        && Physics.LayersMeet(SimulatedLayer, other.SimulatedLayer)
        && m_Ignored?.Contains(other) != true
        && m_Owner?.IsJoinedTo(other.m_Owner) != true;

    /// <summary>
    /// Leaves the simulation and comes back before it is next used: the only way to end contacts that are at rest.
    /// </summary>
    internal void Rejoin()
    {
        Leave();
        MarkStale();
    }

    /// <summary>Makes the pieces anew before they are next used.</summary>
    internal void Reshape()
    {
        m_NeedsNewShape = true;
        MarkStale();
    }

    /// <summary>
    /// The deepest overlap of a shape with this collider if its object stood at a pose; of width 0 or more if none.
    /// </summary>
    internal abstract Gap DeepestGap(in Convex shape, Vector3 position, Quaternion rotation);

    internal void Tell(ContactNews news, Collider other) => Tell(news, new Collision { Collider = other });

    /// <summary>Tells the components on its object and, if that is another, on its body's.</summary>
    internal void Tell(ContactNews news, in Collision collision)
    {
        var body = Body;
        TellAll(Object, news, collision);
        if (body is not null && body.Object != Object)
            TellAll(body.Object, news, collision);
    }

    protected override void OnDisabled()
    {
        Leave();
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        foreach (var other in m_Ignored ?? [])
            other.Note(this, false);
    }

    /// <summary>
    /// Makes or changes the pieces for the present placement; the origin is the solver body's, in the body's frame.
    /// </summary>
    private protected abstract void BuildPieces(Vector3 origin);

    private protected void AddPiece(RigidBodyShape piece)
    {
        m_Pieces.Add(piece);
        Physics.Simulation.Collisions.Add(piece.ShapeId, this);
        Rigid!.AddShape(piece, MassInertiaUpdateMode.Preserve);
    }

    private protected void RemovePieces()
    {
        if (m_Pieces.Count == 0)
            return;

        Rigid!.RemoveShapes(m_Pieces, MassInertiaUpdateMode.Preserve);
        foreach (var piece in m_Pieces)
            Physics.Simulation.Collisions.Remove(piece.ShapeId);

        m_Pieces.Clear();
    }

    private protected void SetShape<T>(ref T setting, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(setting, value))
        {
            setting = value;
            Reshape();
        }
    }

    private protected sealed override void UpdateSimulation()
    {
        var body = Body;
        var isWanted = body?.DetectsCollisions != false;
        if (!isWanted || body != m_Owner || Object.Layer != SimulatedLayer)
            Leave();

        if (!isWanted)
            return;

        body?.RefreshIfStale();
        var rigid = Rigid ?? Join(body);
        if (body is null)
            rigid.Teleport(Transform.Position, Transform.Rotation);

        var placement = Placement.Of(Transform, body?.Transform ?? Transform);
        if (m_NeedsNewShape || placement != Placement)
        {
            m_NeedsNewShape = false;
            Placement = placement;
            BuildPieces(body?.LocalCenterOfMass ?? Vector3.Zero);
            body?.WeighLater();
        }
    }

    private static void TellAll(SceneObject listener, ContactNews news, in Collision collision)
    {
        for (var i = 0; i < listener.Components.Count; i++)
            listener.Components[i].Hear(news, collision);
    }

    private RigidBody Join(Body? body)
    {
        m_Owner = body;
        m_Owner?.Colliders.Add(this);
        m_NeedsNewShape = true;
        SimulatedLayer = Object.Layer;
        Physics.Simulation.Layers[SimulatedLayer].Add(this);
        if (IsTrigger)
            Physics.Simulation.Triggers.Add(this);

        return Rigid = body?.Rigid ?? Physics.Simulation.CreateStatic();
    }

    private void Leave()
    {
        if (Rigid is null)
            return;

        RemovePieces();
        Physics.Simulation.Layers[SimulatedLayer].Remove(this);
        if (IsTrigger)
            Physics.Simulation.Triggers.Remove(this);

        if (m_Owner is null)
            Physics.Simulation.Solver.Remove(Rigid);

        m_Owner?.Colliders.Remove(this);
        m_Owner?.WeighLater();
        m_Owner = null;
        Rigid = null;
    }

    private void Note(Collider other, bool isIgnored)
    {
        m_Ignored?.Remove(other);
        if (isIgnored)
            (m_Ignored ??= []).Add(other);
    }
}
