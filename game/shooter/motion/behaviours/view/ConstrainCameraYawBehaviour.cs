namespace Vantrel.Shooter;

/// <summary>Keeps the view near the direction in a vector parameter, such as a wall's normal.</summary>
public sealed class ConstrainCameraYawBehaviour : MotionGraphBehaviour
{
    internal VectorParameter? m_Direction;
    internal float m_AngleRange = 180f;
    internal bool m_Flipped;
    internal bool m_Continuous; // follows the parameter in every step instead of reading it on entry

    public override void Initialise(MotionGraphConnectable o)
    {
        base.Initialise(o);
        enabled &= m_Direction != null;
    }

    public override void OnEnter()
    {
        if (!m_Continuous)
            ConstrainYaw();
    }

    public override void Update()
    {
        if (m_Continuous)
            ConstrainYaw();
    }

    public override void OnExit() => controller.aimController?.ResetYawConstraints();

    private void ConstrainYaw()
    {
        if (m_Direction?.value is { } direction && direction.Length() > 0.01f)
            controller.aimController?.SetYawConstraints(m_Flipped ? -direction.Normalized : direction.Normalized, m_AngleRange);
    }
}
