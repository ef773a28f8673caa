/*
 * Moves along the line from the entry position to the target by a progress value that grows with
 * time. NextPosition advances the progress, eases it and names the point, and the base class turns
 * that into a move. Full progress completes the state.
 */
namespace Vantrel.Shooter;

/// <summary>Takes the character to the point in a vector parameter within a fixed time, as a blink does.</summary>
public sealed class MoveToPointState : CarriedState
{
    private static readonly TolvSerializationKey k_StartKey = new("start");
    private static readonly TolvSerializationKey k_TargetKey = new("target");

    internal VectorParameter? m_TargetPosition;
    internal float m_Duration = 0.25f;
    internal Interpolation m_Interpolation = Interpolation.EaseOutCubic;

    private Vector3 m_StartPoint;
    private float m_Lerp;

    public enum Interpolation { Linear, EaseOutQuadratic, EaseOutCubic, Spring, Bounce }

    public override bool completed => m_Lerp >= 1f;

    private float Eased => m_Interpolation switch
    {
        Interpolation.EaseOutQuadratic => EasingFunctions.EaseOutQuadratic(m_Lerp),
        Interpolation.EaseOutCubic => EasingFunctions.EaseOutCubic(m_Lerp),
        Interpolation.Spring => EasingFunctions.EaseInSpring(m_Lerp, 0f),
        Interpolation.Bounce => EasingFunctions.EaseInBounce(m_Lerp, 0f),
        _ => m_Lerp,
    };

    public override void Validate()
    {
        base.Validate();
        // Keeps the time above zero, so that the progress takes a finite share in each step.
        m_Duration = MathF.Max(m_Duration, 0.1f);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        m_StartPoint = controller.localTransform.Position;
    }

    public override void OnExit()
    {
        base.OnExit();
        // Progress is cleared here and not on entry, so the next stay starts from zero and is not
        // complete at once.
        m_Lerp = 0f;
    }

    // The graph does not save vector parameters.
    public override void WriteProperties(ITolvSerializer writer)
    {
        base.WriteProperties(writer);
        writer.WriteValue(k_LerpKey, m_Lerp);
        writer.WriteValue(k_StartKey, m_StartPoint);
        if (m_TargetPosition != null)
            writer.WriteValue(k_TargetKey, m_TargetPosition.value);
    }

    public override void ReadProperties(ITolvDeserializer reader)
    {
        base.ReadProperties(reader);
        reader.Read(k_LerpKey, ref m_Lerp);
        reader.Read(k_StartKey, ref m_StartPoint);
        // The start must have been read by now, because it stands in for a target that was not
        // saved.
        m_TargetPosition?.value = reader.ValueOr(k_TargetKey, m_StartPoint);
    }

    protected override Vector3? NextPosition()
    {
        // Progress grows before Eased reads it, so the first step already moves. It also grows
        // without a target, so the state still completes.
        m_Lerp = MathF.Min(m_Lerp + Maths.Share(Clock.StepTime, m_Duration), 1f);
        // The target is read anew in each step, so a changed parameter bends the path, while the
        // start stays fixed.
        return m_TargetPosition == null ? null : Vector3.LerpClamped(m_StartPoint, m_TargetPosition.value, Eased);
    }
}
