/*
 * Turns stamina into breathing: each physics step OnStep calls Breathe to move the counter on, and
 * the two curves give rate and strength from the share of stamina that is left.
 */
namespace Vantrel.Shooter;

public partial class StaminaSystem : IBreathHandler
{
    internal float m_BreatheSlowInterval = 5f; // seconds for one breath
    internal float m_BreatheFastInterval = 1f;

    // Both over the share of stamina that is left.
    internal Curve m_BreathingRateCurve = new(new(0f, 1f), new(0.5f, 0.5f), new(1f, 0.5f));
    internal Curve m_BreathingStrengthCurve = new(new(0f, 1f), new(0.5f, 0.25f), new(1f, 0.25f));

    private float m_BreathCounter;

    public virtual float breathCounter => m_BreathCounter;
    public virtual float breathStrength => m_BreathingStrengthCurve.Evaluate(staminaNormalised);

    /// <summary>From 0 (calm) to 1 (out of breath).</summary>
    public float breathingRate => m_BreathingRateCurve.Evaluate(staminaNormalised);

    public virtual float GetBreathCycle(float offset = 0f, float multiplier = 1f) =>
        IBreathHandler.CycleAt((breathCounter + offset) * multiplier);

    /// <summary>
    /// One breath adds 2 to the counter. By default full stamina gives a rate of 0.5 and so 3
    /// seconds a breath, while empty stamina gives 1 second.
    /// </summary>
    private void Breathe(float dt) =>
        m_BreathCounter += 2f * dt / Maths.LerpClamped(m_BreatheSlowInterval, m_BreatheFastInterval, breathingRate);
}
