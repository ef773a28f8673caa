/*
 * Keeps the view within limits of yaw and pitch, in degrees. The setters store the limits, and
 * OnLate takes the collected turns through AllowedYaw and AllowedPitch before it shows them.
 * Inside the limits a turn is cut off at them; outside, the view is drawn back by a share of the
 * excess.
 */
namespace Vantrel.Shooter;

public partial class AimController
{
    private const float k_MinConstraintsMatchMult = 1f;
    private const float k_MaxConstraintsMatchMult = 20f;

    internal float m_MaxPitch = 89f;
    internal float m_ConstraintsDamping = 0.5f;
    internal float m_ConstraintsTolerance = 0.25f; // a view that is no further outside snaps back
    internal float m_YawConstraintsFalloff = 10f; // turning slows down over these last degrees before a limit

    private float m_ConstraintsMatchMult;
    private bool m_YawConstrained;
    private Vector3 m_YawHeadingConstraint;
    private float m_YawLimit;
    private float m_PitchLimitMin = -89f;
    private float m_PitchLimitMax = 89f;

    /// <summary>0 to 1; how gently a view outside its limits is pulled back.</summary>
    public float constraintsSmoothing
    {
        get => m_ConstraintsDamping;
        set
        {
            m_ConstraintsDamping = Maths.Clamp01(value);
            var firmness = 1f - m_ConstraintsDamping;
            // A smoothing of 0.5 gives a firmness of 0.5, squared 0.25, and so a rate of 5.75: a
            // frame of 0.02 seconds takes back 11.5 percent of the excess.
            m_ConstraintsMatchMult = float.Lerp(k_MinConstraintsMatchMult, k_MaxConstraintsMatchMult, firmness * firmness);
        }
    }

    /// <summary>
    /// A range of 90 allows 45 to each side; 360 or more lifts the limit.
    /// </summary>
    public void SetYawConstraints(Vector3 center, float range) =>
        (m_YawConstrained, m_YawHeadingConstraint, m_YawLimit) = (range < 360f, center, Maths.Clamp(range / 2f, 0f, 180f));

    public void ResetYawConstraints() => m_YawConstrained = false;

    /// <summary>
    /// Callers count up as positive, the fields down, so the two swap and change sign: -30 to 60 is
    /// stored as -60 to 30.
    /// </summary>
    public void SetPitchConstraints(float min, float max) =>
        (m_PitchLimitMin, m_PitchLimitMax) =
            (Maths.Clamp(-max, -m_MaxPitch, m_MaxPitch), Maths.Clamp(-min, -m_MaxPitch, m_MaxPitch));

    public void ResetPitchConstraints() => SetPitchConstraints(-m_MaxPitch, m_MaxPitch);

    /// <summary>The turn to make. From outside the range the player may come back faster than the pull, but not slower.</summary>
    private float AllowedYaw(float turn, float pull)
    {
        var centre = m_YawConstrained ? Vector3.ProjectOnPlane(m_YawHeadingConstraint, AimYaw.Up).Normalized : Vector3.Zero;
        // A direction along the yaw axis leaves no centre, and so no limit.
        if (centre == Vector3.Zero)
            return turn;

        var angle = Vector3.SignedAngle(centre, AimYaw.Forward, AimYaw.Up);
        var (toLeftLimit, toRightLimit) = (-m_YawLimit - angle, m_YawLimit - angle);
        // At -50 with a limit of 45, toLeftLimit is 5: a turn of 3 passes, one of -3 gives way to
        // the correction.
        if (toLeftLimit > 0f)
            return MathF.Min(toRightLimit, MathF.Max(turn, Correction(toLeftLimit)));
        if (toRightLimit < 0f)
            return MathF.Max(toLeftLimit, MathF.Min(turn, Correction(toRightLimit)));

        if (m_YawConstraintsFalloff > 0.0001f)
            turn *= Maths.Share(turn >= 0f ? toRightLimit : -toLeftLimit, m_YawConstraintsFalloff);
        return Maths.Clamp(turn, toLeftLimit, toRightLimit);

        // A share alone would only creep towards the limit, so the last bit is taken whole.
        float Correction(float excess) => MathF.Abs(excess) <= m_ConstraintsTolerance ? excess : excess * pull;
    }

    /// <summary>The pitch to arrive at.</summary>
    private float AllowedPitch(float turn, float pull)
    {
        // At 40 with a limit of 30 and a pull of 0.1, even a downward turn moves the view back by
        // 1.
        if (currentPitch > m_PitchLimitMax)
            return MathF.Max(m_PitchLimitMin, currentPitch + MathF.Min(turn, (m_PitchLimitMax - currentPitch) * pull));
        if (currentPitch < m_PitchLimitMin)
            return MathF.Min(m_PitchLimitMax, currentPitch + MathF.Max(turn, (m_PitchLimitMin - currentPitch) * pull));
        return Maths.Clamp(currentPitch + turn, m_PitchLimitMin, m_PitchLimitMax);
    }
}
