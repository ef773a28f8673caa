/*
 * Slows walking, sprinting and crouching as stamina runs low: OnFirstFrame hands this object to
 * the motion graph as an override, and GetFloatOverride matches a speed by its name and returns
 * the function that scales it.
 */
namespace Vantrel.Shooter;

public partial class StaminaSystem : IMotionGraphDataOverride
{
    internal bool m_AffectMovementSpeed = true;
    internal Curve m_MoveSpeedCurve = new(new(0f, 0f), new(0.5f, 1f), new(1f, 1f)); // over the share of stamina that is left

    // What remains of each speed where that curve is 0.
    internal float m_MinWalkMultiplier = 0.5f;
    internal float m_MinSprintMultiplier = 0.5f;
    internal float m_MinCrouchMultiplier = 0.5f;

    // The names of those speeds in the motion graph.
    internal string m_WalkSpeedData = "";
    internal string m_AimWalkSpeedData = "";
    internal string m_SprintSpeedData = "";
    internal string m_AimSprintSpeedData = "";
    internal string m_CrouchSpeedData = "";
    internal string m_AimCrouchSpeedData = "";

    public Func<float, float>? GetFloatOverride(FloatData data) =>
        data.Name == "" ? null
        : data.Name == m_WalkSpeedData || data.Name == m_AimWalkSpeedData ? Slowed(m_MinWalkMultiplier)
        : data.Name == m_SprintSpeedData || data.Name == m_AimSprintSpeedData ? Slowed(m_MinSprintMultiplier)
        : data.Name == m_CrouchSpeedData || data.Name == m_AimCrouchSpeedData ? Slowed(m_MinCrouchMultiplier)
        : null;

    public Func<int, int>? GetIntOverride(IntData data) => null;

    public Func<bool, bool>? GetBoolOverride(BoolData data) => null;

    /// <summary>
    /// The function reads the stamina at each call, so it follows later changes, but least stays as
    /// it was when the function was made. With least at 0.5 and a curve value of 0.5 the factor is
    /// 0.75, and a speed of 4 becomes 3.
    /// </summary>
    private Func<float, float> Slowed(float least) =>
        speed => speed * Maths.LerpClamped(least, 1f, m_MoveSpeedCurve.Evaluate(staminaNormalised));
}
