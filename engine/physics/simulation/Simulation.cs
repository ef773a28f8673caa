using Jitter2.Collision;
using Jitter2.Dynamics;

namespace Vantrel.Engine;

/// <summary>The solver and everything in it. It runs on one thread, which makes every run the same to the bit.</summary>
internal sealed class Simulation : IBroadPhaseFilter, IDisposable
{
    private readonly List<Body> m_Driven = []; // the bodies whose transforms the last step has a say in

    public Simulation()
    {
        Solver = new Jitter2.World { SubstepCount = 2, BroadPhaseFilter = this, NarrowPhaseFilter = new SurfaceFilter() };
        Solver.DynamicTree.Filter = Filter;
    }

    public Jitter2.World Solver { get; }

    public List<Body> Bodies { get; } = [];

    /// <summary>The colliders that are in the simulation, by layer.</summary>
    public List<Collider>[] Layers { get; } = [.. Enumerable.Range(0, 32).Select(_ => new List<Collider>())];

    public List<Joint> Joints { get; } = [];

    public TriggerReports Triggers { get; } = new();

    public CollisionReports Collisions { get; } = new();

    public void Step(float dt)
    {
        foreach (var body in Bodies)
            body.BeforeStep(dt);

        foreach (var joint in Joints)
            joint.BeforeStep();

        Physics.RefreshAll();
        Solver.Gravity = Physics.Gravity.ToJitter();
        Solver.Step(dt, multiThread: false);

        m_Driven.Clear();
        foreach (var body in Bodies)
        {
            if (body.AfterStep())
                m_Driven.Add(body);
        }

        ShowPoses(1f);
        Triggers.Report();
        Collisions.Report();
    }

    public void ShowPoses(float blend)
    {
        // First take in what the game has moved: after this, a stale body is one that a parent's new pose has dragged along.
        foreach (var body in m_Driven)
            body.RefreshIfStale();

        foreach (var body in m_Driven)
            body.ShowPose(blend);
    }

    /// <summary>Lets the colliders of a layer find their partners afresh.</summary>
    public void ForgetPairsOf(int layer) => Array.ForEach([.. Layers[layer]], collider => collider.Rejoin());

    public RigidBody CreateStatic()
    {
        var rigid = Solver.CreateRigidBody();
        rigid.MotionType = MotionType.Static;
        return rigid;
    }

    public bool Filter(IDynamicTreeProxy first, IDynamicTreeProxy second)
    {
        Collider a = ((IColliderPiece)first).Collider, b = ((IColliderPiece)second).Collider;
        return !a.IsTrigger && !b.IsTrigger && a.Meets(b);
    }

    public void Dispose() => Solver.Dispose();
}
