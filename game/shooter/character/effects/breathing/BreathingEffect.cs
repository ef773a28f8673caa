/*
 * Turns the breath cycle of an IBreathHandler among its parents into a small rotation and shift.
 * Advance follows strength smoothly, multiplies it by the handler's breathStrength and scales
 * pitch, yaw and both shifts by the product.
 */
namespace Vantrel.Shooter;

/// <summary>Lets a head or a weapon rise and fall with each breath, and drift sideways at twice that pace.</summary>
public class BreathingEffect : AdditiveEffect
{
    private const float k_PitchTimeOffset = -0.05f;
    private const float k_YawTimeOffset = 0.55f;
    private const float k_VerticalTimeOffset = 0.55f;
    private const float k_HorizontalTimeOffset = 0.45f;

    // At full strength, in degrees and metres.
    internal float m_PitchMax = 0.5f;
    internal float m_YawMax = 0.05f;
    internal float m_VerticalMax = 0.002f;
    internal float m_HorizontalMax = 0.0005f;

    private IBreathHandler m_BreathHandler = null!;
    private float m_CurrentStrength;

    public float strength { get; set; } = 1f;

    protected override bool Connect()
    {
        m_BreathHandler = GetInParents<IBreathHandler>()!;
        // Advance uses the handler unchecked, so it relies on this result.
        return m_BreathHandler != null;
    }

    protected override void Advance(float dt)
    {
        m_CurrentStrength = Follow(m_CurrentStrength, strength, dt);
        var depth = m_BreathHandler.breathStrength * m_CurrentStrength;
        // The strength is followed before this test, so the effect can grow out of rest again.
        if (depth <= 0.001f)
        {
            Rest();
            return;
        }

        var pitch = m_PitchMax * m_BreathHandler.GetBreathCycle(k_PitchTimeOffset);
        // The offset is added before the doubling: 0.55 puts the yaw 1.1 ahead in its own count.
        var yaw = m_YawMax * m_BreathHandler.GetBreathCycle(k_YawTimeOffset, 2f);
        var right = m_HorizontalMax * m_BreathHandler.GetBreathCycle(k_HorizontalTimeOffset, 2f);
        var up = m_VerticalMax * m_BreathHandler.GetBreathCycle(k_VerticalTimeOffset);
        rotation = Quaternion.FromAngles(depth * new Vector3(pitch, yaw, 0f));
        position = depth * new Vector3(right, up, 0f);
    }
}
