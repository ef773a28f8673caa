namespace Vantrel.Shooter;

/// <summary>Pushes the character along a direction, such as a wall's normal, tipped upwards.</summary>
public sealed class PushOffState : OneShotState
{
    internal VectorParameter? m_PushDirection;
    internal FloatDataReference m_PushUpAngle = 30f; // it stops at straight up, a negative one at straight down
    internal FloatDataReference m_PushSpeed = 5f;
    internal bool m_Additive = true;

    protected override Vector3 TakeOff(Vector3 velocity)
    {
        if (m_PushDirection == null)
            return velocity;
        var (direction, angle) = (m_PushDirection.value.Normalized, m_PushUpAngle.value);
        if (MathF.Abs(angle) > 0.1f)
            direction = Vector3.RotateTowards(direction, characterController.up * MathF.Sign(angle), MathF.Abs(angle));
        return direction * m_PushSpeed.value + (m_Additive ? velocity : Vector3.Zero);
    }
}
