/*
 * Changes the field of view in two independent ways: a zoom that stays until the next SetFov, and
 * a pulse that passes by itself. SetFov and PulseFoV only set up a blend, unless the zoom is to be
 * instant; BlendZoom and AdvancePulse then carry it on by the time that has passed. Both return
 * whether they changed anything, including the step that reaches the end. The zoom also blends a
 * multiplier for the input, with the same progress.
 */
namespace Vantrel.Shooter;

public abstract partial class FirstPersonCameraBase
{
    private const float k_ShortestPulse = 0.1f;

    private static readonly TolvSerializationKey k_FovKey = new("fov");
    private static readonly TolvSerializationKey k_InputMultKey = new("inputMult");
    private static readonly TolvSerializationKey k_TargetFovKey = new("targetFov");
    private static readonly TolvSerializationKey k_FromFovKey = new("fromFov");
    private static readonly TolvSerializationKey k_FovSpeedKey = new("fovSpeed");
    private static readonly TolvSerializationKey k_FovLerpKey = new("fovLerp");
    private static readonly TolvSerializationKey k_PulseCurveKey = new("pulseCurve");
    private static readonly TolvSerializationKey k_PulseTargetKey = new("pulseTarget");
    private static readonly TolvSerializationKey k_PulseMultKey = new("pulseMult");
    private static readonly TolvSerializationKey k_PulseProgressKey = new("pulseProgress");
    private static readonly TolvSerializationKey k_PulseInvTimeKey = new("pulseInvTime");

    private float m_FromFov = 1f;
    private float m_CurrentFieldOfViewMultiplier = 1f;
    private float m_TargetFovMultiplier = 1f;
    private float m_FromInput = 1f;
    private float m_CurrentInputMultiplier = 1f;
    private float m_TargetInputMultiplier = 1f;
    /// <summary>
    /// The share of the blend that is done in a second: 4 for a zoom of 0.25 seconds.
    /// </summary>
    private float m_FovSpeed = 1f;
    private float m_FovLerp = 1f; // 1 at rest

    /// <summary>
    /// Null when no pulse runs; this alone decides whether AdvancePulse and the saving deal with
    /// one.
    /// </summary>
    private Curve? m_PulseCurve;
    private float m_PulseMultiplier = 1f;
    private float m_PulseTarget = 1f;
    private float m_PulseProgress = 1f;
    private float m_PulseInverseTime = 1f;

    /// <summary>Zooms, and slows the turning by as much.</summary>
    public void SetFov(float fovMult, float aimTime) => SetFov(fovMult, fovMult, aimTime);

    /// <summary>
    /// Starts from the multipliers in force now, so a zoom that interrupts another does not jump.
    /// </summary>
    public void SetFov(float fovMult, float inputMult, float aimTime)
    {
        (m_FromFov, m_TargetFovMultiplier) = (fovMultiplier, Maths.Clamp(fovMult, 0.05f, 2f));
        (m_FromInput, m_TargetInputMultiplier) = (inputMultiplier, Maths.Clamp(inputMult, 0.05f, 2f));
        (m_FovLerp, m_FovSpeed) = BlendOver(aimTime);
        if (aimTime > 0f)
            return;
        // BlendOver has put the progress at 1, where BlendZoom does nothing, so the end values
        // must be set and applied here.
        SetZoom(1f);
        ApplyFoVMultipliers();
    }

    public void ResetFov(float aimTime) => SetFov(1f, aimTime);

    /// <summary>Widens or narrows the view for a moment; where the curve is 1, by the full multiplier.</summary>
    public void PulseFoV(Curve curve, float fovMultiplier, float duration)
    {
        m_PulseCurve = curve;
        m_PulseTarget = Maths.Clamp(fovMultiplier, 0.1f, 2f);
        // The shortest pulse keeps a duration of 0 from dividing by zero; 0.5 seconds gives 2, and
        // the rate is at most 10.
        m_PulseInverseTime = 1f / MathF.Max(duration, k_ShortestPulse);
        m_PulseProgress = 0f;
    }

    private void SetZoom(float share)
    {
        m_CurrentFieldOfViewMultiplier = float.Lerp(m_FromFov, m_TargetFovMultiplier, share);
        m_CurrentInputMultiplier = float.Lerp(m_FromInput, m_TargetInputMultiplier, share);
    }

    private bool BlendZoom(float dt)
    {
        if (m_FovLerp >= 1f)
            return false;
        m_FovLerp = MathF.Min(1f, m_FovLerp + dt * m_FovSpeed);
        // Only the result is eased while the stored progress stays linear. At a progress of 0.25
        // the share is 0.125, and a zoom from 1 to 0.5 stands at 0.9375.
        SetZoom(EasingFunctions.EaseInOutQuadratic(m_FovLerp));
        return true;
    }

    private bool AdvancePulse(float dt)
    {
        if (m_PulseCurve == null)
            return false;
        m_PulseProgress = MathF.Min(1f, m_PulseProgress + dt * m_PulseInverseTime);
        // Dropping the curve first makes the share below 0, so the multiplier ends at exactly 1,
        // whatever the curve's last value is.
        if (m_PulseProgress >= 1f)
            m_PulseCurve = null;
        // With a target of 1.2, a curve value of 0.5 gives 1.1.
        m_PulseMultiplier = float.Lerp(1f, m_PulseTarget, m_PulseCurve?.Evaluate(m_PulseProgress) ?? 0f);
        // True for the last step too, or the return to 1 would go unnoticed.
        return true;
    }

    private void WriteFieldOfView(ITolvSerializer writer)
    {
        // Written only while a pulse runs; ReadFieldOfView takes the curve's key as the sign that
        // the other values are there.
        if (m_PulseCurve != null)
        {
            writer.WriteSerializable(k_PulseCurveKey, m_PulseCurve);
            writer.WriteValue(k_PulseTargetKey, m_PulseTarget);
            writer.WriteValue(k_PulseMultKey, m_PulseMultiplier);
            writer.WriteValue(k_PulseProgressKey, m_PulseProgress);
            writer.WriteValue(k_PulseInvTimeKey, m_PulseInverseTime);
        }
        // The progress goes in along with both ends, so a zoom saved halfway goes on from there.
        writer.WriteValue(k_TargetFovKey, m_TargetFovMultiplier);
        writer.WriteValue(k_FromFovKey, m_FromFov);
        writer.WriteValue(k_FovSpeedKey, m_FovSpeed);
        writer.WriteValue(k_FovLerpKey, m_FovLerp);
        writer.WriteValue(k_FovKey, m_CurrentFieldOfViewMultiplier);
        writer.WriteValue(k_InputMultKey, m_CurrentInputMultiplier);
    }

    private void ReadFieldOfView(ITolvDeserializer reader)
    {
        reader.Read(k_TargetFovKey, ref m_TargetFovMultiplier);
        reader.Read(k_FromFovKey, ref m_FromFov);
        reader.Read(k_FovSpeedKey, ref m_FovSpeed);
        reader.Read(k_FovLerpKey, ref m_FovLerp);
        reader.Read(k_FovKey, ref m_CurrentFieldOfViewMultiplier);
        reader.Read(k_InputMultKey, ref m_CurrentInputMultiplier);
        // No curve means that no pulse was running, and there is nothing more to read for it.
        if (!reader.TryReadSerializable(k_PulseCurveKey, out m_PulseCurve, m_PulseCurve))
            return;
        reader.Read(k_PulseTargetKey, ref m_PulseTarget);
        reader.Read(k_PulseMultKey, ref m_PulseMultiplier);
        reader.Read(k_PulseProgressKey, ref m_PulseProgress);
        reader.Read(k_PulseInvTimeKey, ref m_PulseInverseTime);
    }
}
