namespace Vantrel.Shooter;

/// <summary>One of a pair of booths. Its button sends whoever stands in it to the same spot of the other.</summary>
public class Teleporter : Component
{
    internal Teleporter m_Target = null!;
    internal InteractiveObject m_Interactable = null!; // the button, whose used event the scene wires to Teleport
    internal float m_Delay = 0.5f;
    internal float m_Cooldown = 0.5f; // seconds after an arrival in which neither end works
    internal float m_VerticalOffset = 0.1f;
    internal bool m_ReverseRotation;

    private MotionController? m_Subject;
    private Routine? m_PendingTeleport;
    private Routine? m_RunningCooldown;

    private bool IsCoolingDown => m_RunningCooldown is { IsDone: false };

    public void Teleport()
    {
        if (IsCoolingDown || m_Target.IsCoolingDown)
            return;
        m_PendingTeleport?.Stop();
        if (m_Subject.Exists())
            m_PendingTeleport = StartRoutine(DelayedTeleport(m_Subject));
    }

    protected override void Validate()
    {
        if (m_Target == null || m_Interactable == null)
            throw new InvalidOperationException($"{this} needs a target and a button.");
    }

    // A game that was saved during a delay or a cooldown has the button blocked, and no wait left that would free it.
    protected override void OnFirstFrame() => m_Interactable.interactable |= m_Interactable.m_InteractableOnStart;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag == PlayerColliders.Tag)
            m_Subject = other.Get<MotionController>();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (m_Subject?.Object != other.Object)
            return;
        m_Subject = null;
        m_PendingTeleport?.Stop();
    }

    private IEnumerator<Wait> DelayedTeleport(MotionController subject)
    {
        yield return Wait.For(BlockButton(m_Delay));
        if (subject.Exists())
            m_Target.Receive(subject, this);
        m_Subject = null;
    }

    // This booth's trigger notices the arrival and keeps him as its subject, so that the button works for the way back.
    private void Receive(MotionController subject, Teleporter origin)
    {
        m_RunningCooldown = StartRoutine(BlockButton(m_Cooldown));

        var spot = Transform.PointToWorld(origin.Transform.PointToLocal(subject.Transform.Position));
        var turn = Turn(origin.Transform, origin.m_ReverseRotation ? -Transform.Forward : Transform.Forward);
        subject.characterController.Teleport(spot + Vector3.Up * origin.m_VerticalOffset, turn, relativeRotation: true);
    }

    // Of the many shortest ways to turn right round, only one leaves the traveller on his feet.
    private static Quaternion Turn(Transform from, Vector3 forward) =>
        Vector3.Angle(from.Forward, -forward) < 0.1f
            ? Quaternion.AroundAxis(from.Up, 180f)
            : Quaternion.Between(from.Forward, forward);

    private IEnumerator<Wait> BlockButton(float seconds)
    {
        m_Interactable.interactable = false;
        try
        {
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            m_Interactable.OrNone()?.interactable = true;
        }
    }
}
