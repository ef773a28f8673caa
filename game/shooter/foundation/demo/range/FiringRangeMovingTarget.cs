/*
 * Adds a sliding parent to the flipping board of its base class. The base's raised hook starts
 * Move, which has no end of its own, and its time-up hook stops it. A hit or a cancel comes
 * through ResetTarget instead and starts Return. Both routines write the same local position, so
 * Halt comes before a switch from one to the other.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A target whose parent slides to and fro while it is up. Hit, it goes back to its start; missed, it stays where it is.
/// </summary>
public class FiringRangeMovingTarget : FiringRangeTarget
{
    private static readonly TolvSerializationKey k_MoveKey = new("move");
    private static readonly TolvSerializationKey k_ReturnPosKey = new("returnPos");
    private static readonly TolvSerializationKey k_ReturnKey = new("return");

    internal Vector3 m_MoveOffset;
    internal float m_MoveDuration = 4f; // one way

    private Transform m_PositionTransform = null!;
    private Vector3 m_StartPosition;
    private Vector3 m_EndPosition;
    private Routine? m_Movement;
    /// <summary>
    /// Grows without limit: 1.25 means once across and a quarter of the way back.
    /// </summary>
    private float m_MoveProgress; // in ways travelled
    private Routine? m_Return;
    private Vector3 m_ReturnFrom;
    private float m_MoveLerp; // of the return, which takes a second

    /// <summary>
    /// Also waits for the parent, so that a wave is not over, nor a board picked by chance, while
    /// it still slides back.
    /// </summary>
    public override bool hidden => base.hidden && !IsMoving && !IsReturning;

    private bool IsMoving => m_Movement is { IsDone: false };
    private bool IsReturning => m_Return is { IsDone: false };

    /// <summary>
    /// Leaves the parent where it stands during the flip; Move puts it at its start once the board
    /// is up.
    /// </summary>
    public override void Popup(float duration)
    {
        base.Popup(duration);
        Halt();
    }

    public override void ResetTarget()
    {
        // A board that already lies may have a parent on its way back, which must not be halted
        // here.
        if (!IsInPlay)
            return;

        // Read before Halt, which ends the movement and would make this false.
        var wasMoving = IsMoving;
        base.ResetTarget();
        Halt();
        // A board that is still flipping up, or falling after its time ran out, is not moving and
        // gets no return.
        if (wasMoving)
            m_Return = StartRoutine(Return(m_PositionTransform.LocalPosition, lerp: 0f));
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (IsMoving)
            writer.WriteValue(k_MoveKey, m_MoveProgress);
        if (IsReturning)
        {
            writer.WriteValue(k_ReturnPosKey, m_ReturnFrom);
            writer.WriteValue(k_ReturnKey, m_MoveLerp);
        }
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Comes first, because IsInPlay depends on the sequence that the base resumes. The base
        // resumes a raised board without calling the raised hook, so the saved progress is not
        // overwritten by a new start.
        base.ReadProperties(reader, tsgo);
        if (IsInPlay && reader.TryReadValue(k_MoveKey, out float progress)) // or nothing would ever stop it
            m_Movement = StartRoutine(Move(progress));
        else if (reader.TryReadValue(k_ReturnKey, out float lerp))
            m_Return = StartRoutine(Return(reader.ValueOr(k_ReturnPosKey, m_StartPosition), lerp));
    }

    protected override void StartRaisedSequence()
    {
        base.StartRaisedSequence();
        m_Movement = StartRoutine(Move(progress: 0f));
    }

    protected override void StartResetSequence()
    {
        base.StartResetSequence();
        Halt();
    }

    // At creation, because by the first frame a load may have moved the parent.
    protected override void OnCreated()
    {
        m_PositionTransform = Transform.Parent ?? throw new InvalidOperationException($"{this} needs a parent to move.");
        m_StartPosition = m_PositionTransform.LocalPosition;
        m_EndPosition = m_StartPosition + m_MoveOffset;
    }

    private void Halt()
    {
        m_Movement?.Stop();
        m_Return?.Stop();
    }

    private IEnumerator<Wait> Move(float progress)
    {
        // Kept in a field for saving. The position is set at once, but time is first added after
        // the second wait.
        m_MoveProgress = progress;
        Slide();
        yield return Wait.NextFrame;
        while (true)
        {
            yield return Wait.NextFrame;
            m_MoveProgress += Maths.Share(Clock.FrameTime, m_MoveDuration);
            Slide();
        }

        // With an offset of 8 along X, a progress of 1.25 folds back to 0.75 and puts the parent 6
        // from its start.
        void Slide() =>
            m_PositionTransform.LocalPosition = Vector3.Lerp(m_StartPosition, m_EndPosition, Maths.PingPong(m_MoveProgress, 1f));
    }

    private IEnumerator<Wait> Return(Vector3 from, float lerp)
    {
        // The start and the progress live in fields so that a save can store them and a load go on
        // from there.
        for ((m_ReturnFrom, m_MoveLerp) = (from, lerp); m_MoveLerp < 1f; m_MoveLerp += Clock.FrameTime)
        {
            m_PositionTransform.LocalPosition = Vector3.LerpClamped(from, m_StartPosition, m_MoveLerp);
            yield return Wait.NextFrame;
        }
        // The loop ends before it draws a progress of 1, so the exact start is set here.
        m_PositionTransform.LocalPosition = m_StartPosition;
    }
}
