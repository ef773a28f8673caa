namespace Vantrel.Shooter;

/// <summary>Turns an impact into a kick of a head or a weapon, along the force.</summary>
public class ImpactHandlerKickTrigger : Component, IImpactHandler
{
    internal AdditiveKicker? m_Kicker;
    internal float m_MaxStrength = 75f;
    internal float m_KickDuration = 0.25f;
    internal float m_PositionKickMultiplier = 0.005f; // metres for each unit of force
    internal float m_RotationKickMaxAngle = 15f;

    public void HandlePointImpact(Vector3 position, Vector3 force)
    {
        if (!m_Kicker.Exists())
            return;

        var local = Vector3.ClampLength(Transform.DirectionToLocal(force), m_MaxStrength);
        if (m_PositionKickMultiplier > 0f)
            m_Kicker.KickPosition(local * m_PositionKickMultiplier, m_KickDuration);
        if (m_RotationKickMaxAngle > 0f)
        {
            var angle = m_RotationKickMaxAngle * Maths.Share(local.Length(), m_MaxStrength);
            m_Kicker.KickRotation(Quaternion.AroundAxis(Vector3.Cross(Vector3.Up, local), angle), m_KickDuration);
        }
    }
}
