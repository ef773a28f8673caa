namespace Vantrel.Shooter;

/// <summary>Tilts and rolls a weapon and pushes it back.</summary>
public class FirearmRecoilEffect : RecoilEffect
{
    private Track m_Pitch;
    private Track m_Yaw;
    private Track m_Jiggle;
    private Track m_PushBack;

    /// <summary>Pitch and yaw.</summary>
    public Vector2 currentRecoilAngle { get; set; }

    public float currentJiggle { get; set; }
    public float currentPushBack { get; set; }

    /// <summary>Angles and push add to what is left of the last kick; the jiggle, a roll, takes its place.</summary>
    public void AddRecoil(float horizontal, float vertical, Curve angleCurve,
        float pushBack, float maxPushBack, Curve pushCurve, float jiggle, Curve jiggleCurve, float duration)
    {
        m_Pitch = new(currentRecoilAngle.X, currentRecoilAngle.X - vertical, angleCurve);
        m_Yaw = new(currentRecoilAngle.Y, currentRecoilAngle.Y + horizontal, angleCurve);
        m_Jiggle = new(currentJiggle, jiggle, jiggleCurve);
        m_PushBack = new(currentPushBack, MathF.Min(maxPushBack, currentPushBack + pushBack), pushCurve);
        Restart(duration);
    }

    protected override void Sample(float progress)
    {
        currentRecoilAngle = new(m_Pitch.At(progress), m_Yaw.At(progress));
        (currentJiggle, currentPushBack) = (m_Jiggle.At(progress), m_PushBack.At(progress));
        rotation = Quaternion.FromAngles(currentRecoilAngle.WithZ(currentJiggle));
        position = Vector3.Back * currentPushBack;
    }
}
