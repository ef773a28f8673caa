using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Vantrel.Engine;

/// <summary>
/// Ties the body on its object to another body or to the world. The two no longer collide. Limits and angles count from the rest
/// pose: how the two stand at the joint's first step, unless it was taken before.
/// </summary>
public abstract class Joint : PhysicsComponent
{
    [Transient]
    private readonly List<Constraint> m_Constraints = [];
    [Transient]
    private Body? m_Body;
    private (Vector3 Position, Quaternion Rotation)? m_RestPose; // of the own body, in the frame of the other

    private protected Joint()
    {
    }

    /// <summary>The other body; null ties it to the world.</summary>
    public Body? ConnectedTo
    {
        get;
        set
        {
            Release();
            field = value;
            m_RestPose = null;
        }
    }

    /// <summary>Where the joint sits, in the object's own frame.</summary>
    public Vector3 Anchor { get; set => Rebuild(ref field, value); }

    /// <summary>What it turns about, in the object's own frame.</summary>
    public Vector3 Axis { get; set => Rebuild(ref field, value); } = Vector3.UnitY;

    /// <summary>The own body, from the first step on.</summary>
    private protected Body? Body => m_Body;

    /// <summary>How the own body has turned from its rest pose, in its own frame at rest.</summary>
    private protected Quaternion TurnFromRest =>
        m_RestPose is { } rest ? Quaternion.Conjugate(rest.Rotation) * RelativePose().Rotation : Quaternion.Identity;

    /// <summary>Makes the present pose of the two bodies the one that limits and angles count from.</summary>
    public void TakeRestPose()
    {
        Release();
        m_RestPose = RelativePose();
    }

    internal virtual void BeforeStep()
    {
        m_RestPose ??= RelativePose();
        var body = m_Body!;

        // Between bodies that nothing moves, such as the limbs of a living character, it is not needed yet.
        var isNeeded = !body.IsKinematic || ConnectedTo is { IsKinematic: false };
        if (m_Constraints.Count == 0 && isNeeded && body.Rigid is not null && ConnectedTo is not { Rigid: null })
            Tie(body);
    }

    /// <summary>Takes the joint out of the solver; the next step puts it back if both bodies are there.</summary>
    internal void Release()
    {
        if (m_Constraints.Count == 0)
            return;

        m_Constraints.ForEach(Physics.Simulation.Solver.Remove);
        m_Constraints.Clear();
        ConnectedTo?.Joints.Remove(this);
        m_Body!.Joints.Remove(this);
        m_Body.RejoinColliders();
        WakeBodies();
    }

    protected override void OnEnabled()
    {
        m_Body = Require<Body>();
        base.OnEnabled();
        Physics.Simulation.Joints.Add(this);
    }

    protected override void OnDisabled()
    {
        Release();
        Physics.Simulation.Joints.Remove(this);
        base.OnDisabled();
    }

    private protected override void UpdateSimulation()
    {
        if (m_Constraints.Count > 0)
            ApplySettings();
    }

    /// <summary>Creates the constraints with <see cref="Add"/>; anchor and axis are in the world.</summary>
    private protected abstract void Build(JVector anchor, JVector axis);

    /// <summary>Hands the settings that can change at any time to the constraints.</summary>
    private protected virtual void ApplySettings()
    {
    }

    private protected T Add<T>()
        where T : Constraint, new()
    {
        var solver = Physics.Simulation.Solver;
        var constraint = solver.CreateConstraint<T>(ConnectedTo?.Rigid ?? solver.NullBody, m_Body!.Rigid!);
        m_Constraints.Add(constraint);
        return constraint;
    }

    /// <summary>Changes a setting that <see cref="ApplySettings"/> hands on.</summary>
    private protected void Set<T>(ref T setting, T value)
    {
        setting = value;
        MarkStale();
        WakeBodies();
    }

    /// <summary>Changes a setting that <see cref="Build"/> works in.</summary>
    private protected void Rebuild<T>(ref T setting, T value)
    {
        Release();
        setting = value;
    }

    private void WakeBodies()
    {
        m_Body?.Wake();
        ConnectedTo?.Wake();
    }

    private (Vector3 Position, Quaternion Rotation) RelativePose()
    {
        var body = m_Body ?? Require<Body>();
        var back = Quaternion.Conjugate(ConnectedTo?.Rotation ?? Quaternion.Identity);
        return (Vector3.Transform(body.Position - (ConnectedTo?.Position ?? Vector3.Zero), back), back * body.Rotation);
    }

    /// <summary>
    /// Constraints take the pose in which they are made as their zero, so the body stands at rest for that moment.
    /// </summary>
    private void Tie(Body body)
    {
        var frame = ConnectedTo?.Rotation ?? Quaternion.Identity;
        var position = (ConnectedTo?.Position ?? Vector3.Zero) + Vector3.Transform(m_RestPose!.Value.Position, frame);
        var rotation = frame * m_RestPose.Value.Rotation;

        ref RigidBodyData data = ref body.Rigid!.Data;
        var actual = (data.Position, data.Orientation);
        data.Position = (position + Vector3.Transform(body.LocalCenterOfMass, rotation)).ToJitter();
        data.Orientation = rotation.ToJitter();
        var anchor = position + Vector3.Transform(Anchor * Transform.Scale, rotation);
        Build(anchor.ToJitter(), Vector3.Transform(Vector3.Normalize(Axis), rotation).ToJitter());
        (data.Position, data.Orientation) = actual;

        ApplySettings();
        ConnectedTo?.Joints.Add(this);
        body.Joints.Add(this);
        body.RejoinColliders();
        WakeBodies();
    }
}
