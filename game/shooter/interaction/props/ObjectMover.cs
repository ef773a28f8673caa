/*
 * Slides the object along a line between two local positions, with m_Lerp as the place on it and
 * m_LerpTarget as the end it heads for. MoveTo sets the target and restarts the routine, which
 * calls Place once a frame until both values match. Both ends are captured once, before the first
 * movement, and are saved so that a load in mid-move does not take the current place for the
 * start.
 */
namespace Vantrel.Shooter;

/// <summary>Moves its object between where it starts and one other place.</summary>
public sealed class ObjectMover : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_PositionsKey = new("positions");
    private static readonly TolvSerializationKey k_LerpKey = new("lerp");
    private static readonly TolvSerializationKey k_LerpTargetKey = new("lerpTarget");

    internal Vector3 m_OffsetPosition; // in the object's own axes
    internal float m_Duration = 1f;

    private Vector3[]? m_Positions;
    private float m_Lerp;
    /// <summary>
    /// 0 is the start and 1 the other end. A swap at lerp 0.3 on the way to 1 makes this 0, and the
    /// object turns back from 0.3.
    /// </summary>
    private float m_LerpTarget;

    private Vector3[] Positions => m_Positions ??= BothEnds();

    /// <summary>Sends it to the other end, from wherever it is.</summary>
    public void SwapState() => MoveTo(1f - m_LerpTarget);

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValues(k_PositionsKey, Positions);
        // An object resting at its start saves only the positions, and reading then stops before
        // it touches the movement.
        if (m_Lerp == 0f && m_LerpTarget == 0f)
            return;
        writer.WriteValue(k_LerpKey, m_Lerp);
        writer.WriteValue(k_LerpTargetKey, m_LerpTarget);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Place needs exactly two positions, so an array of another length is ignored.
        if (reader.TryReadValues(k_PositionsKey, out Vector3[]? saved) && saved is [_, _])
            m_Positions = saved;
        if (!reader.TryReadValue(k_LerpKey, out float lerp))
            return;
        // Place comes first because it sets m_Lerp, from which the routine started by MoveTo goes
        // on. Clamping keeps a saved value on the line between the ends.
        Place(Maths.Clamp01(lerp));
        MoveTo(Maths.Clamp01(reader.ValueOr(k_LerpTargetKey, m_LerpTarget)));
    }

    /// <summary>
    /// Takes up a move that was cut short, or that was asked for while the object was inactive.
    /// </summary>
    protected override void OnEnabled() => MoveTo(m_LerpTarget);

    protected override void OnFirstFrame() => m_Positions ??= BothEnds();

    /// <summary>
    /// The offset is turned by the object's rotation at this moment; turning the object later does
    /// not move the far end.
    /// </summary>
    private Vector3[] BothEnds() =>
        [Transform.LocalPosition, Transform.LocalPosition + Transform.LocalRotation * m_OffsetPosition];

    private void MoveTo(float target)
    {
        StopRoutines();
        m_LerpTarget = target;
        // An inactive object only stores the target; OnEnabled starts the move later.
        if (Object.IsActiveInScene)
            StartRoutine(Move());
    }

    private IEnumerator<Wait> Move()
    {
        while (m_Lerp != m_LerpTarget)
        {
            yield return Wait.NextFrame;
            Place(Clock.Approach(m_Lerp, m_LerpTarget, m_Duration));
        }
    }

    private void Place(float lerp) => Transform.LocalPosition = Vector3.Lerp(Positions[0], Positions[1], m_Lerp = lerp);
}
