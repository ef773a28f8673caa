namespace Vantrel.Shooter;

/// <summary>Throws a character's view up and aside.</summary>
public class CharacterRecoilEffect : RecoilEffect
{
    private Track m_Pitch;
    private Track m_Yaw;
    private Vector2 m_CurrentRotation; // pitch and yaw

    /// <summary>In degrees to the right and upwards.</summary>
    public void AddRecoil(float horizontal, float vertical, float duration, Curve curve)
    {
        m_Pitch = new(m_CurrentRotation.X, m_CurrentRotation.X - vertical, curve);
        m_Yaw = new(m_CurrentRotation.Y, m_CurrentRotation.Y + horizontal, curve);
        Restart(duration);
    }

    protected override void Sample(float progress)
    {
        m_CurrentRotation = new(m_Pitch.At(progress), m_Yaw.At(progress));
        rotation = Quaternion.FromAngles(m_CurrentRotation.WithZ(0f));
    }
}
