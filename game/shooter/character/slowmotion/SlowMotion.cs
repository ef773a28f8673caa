namespace Vantrel.Shooter;

/// <summary>The works of a slow-motion system: the blend of the time scale, and the charge that it drains in real time.</summary>
internal sealed class SlowMotion
{
    private const float k_ShortestBlend = 0.01f;

    private static readonly TolvSerializationKey k_ChargeKey = new("charge");
    private static readonly TolvSerializationKey k_LerpKey = new("lerp");
    private static readonly TolvSerializationKey k_SourceTimeScaleKey = new("sourceTimeScale");
    private static readonly TolvSerializationKey k_TargetTimeScaleKey = new("targetTimeScale");
    private static readonly TolvSerializationKey k_SourceChargeRateKey = new("sourceChargeRate");
    private static readonly TolvSerializationKey k_TargetChargeRateKey = new("targetChargeRate");
    private static readonly TolvSerializationKey k_TimeScaleKey = new("timeScale");
    private static readonly TolvSerializationKey k_ChargeRateKey = new("chargeRate");

    private float m_SourceTimeScale = 1f;
    private float m_TargetTimeScale = 1f;
    private float m_SourceChargeRate;
    private float m_TargetChargeRate; // 0 at first: nothing refills until slow motion has ended once
    private float m_Lerp = 1f;

    public event Action<float>? ChargeChanged;

    public bool IsOn { get; private set; }

    public float Charge
    {
        get;
        set
        {
            var charge = Maths.Clamp01(value);
            if (charge == field || float.IsNaN(charge))
                return;
            field = charge;
            ChargeChanged?.Invoke(charge);
        }
    } = 1f;

    private float TimeScale => m_Lerp < 1f ? Maths.LerpClamped(m_SourceTimeScale, m_TargetTimeScale, m_Lerp) : m_TargetTimeScale;
    private float ChargeRate => Maths.LerpClamped(m_SourceChargeRate, m_TargetChargeRate, m_Lerp);

    /// <summary>False when there is no charge.</summary>
    public bool Begin(float timeScale, float drainRate, float blendSeconds)
    {
        if (Charge <= 0f)
            return false;
        IsOn = true;
        BlendTo(Maths.Clamp(timeScale, 0.01f, 5f), -drainRate, blendSeconds);
        return true;
    }

    public void End(float chargeRate, float blendSeconds)
    {
        IsOn = false;
        BlendTo(1f, chargeRate, blendSeconds);
    }

    /// <summary>Gives time its normal speed back at once, for an owner that will see no more frames.</summary>
    public void Abort()
    {
        if (TimeScale != 1f)
            End(0f, 0f);
    }

    /// <summary>
    /// Once a frame. True when the charge has run out or the character has died, and the owner must end the slow motion.
    /// </summary>
    public bool Advance(float dt, float blendSeconds, ICharacter? character)
    {
        if (TolvaneTimeScale.isPaused)
            return false;
        if (m_Lerp < 1f)
        {
            m_Lerp = blendSeconds < k_ShortestBlend ? 1f : MathF.Min(m_Lerp + dt / blendSeconds, 1f);
            ApplyTimeScale();
        }

        Charge += Clock.UnscaledFrameTime * ChargeRate;
        return IsOn && (Charge == 0f || character is { isAlive: false });
    }

    public void Write(ITolvSerializer writer)
    {
        writer.WriteValue(k_ChargeKey, Charge);
        if (IsOn)
            writer.WriteValue(k_TimeScaleKey, TimeScale);
        writer.WriteValue(k_ChargeRateKey, ChargeRate);
        if (m_Lerp >= 1f)
            return;

        writer.WriteValue(k_LerpKey, m_Lerp);
        writer.WriteValue(k_SourceTimeScaleKey, m_SourceTimeScale);
        writer.WriteValue(k_TargetTimeScaleKey, m_TargetTimeScale);
        writer.WriteValue(k_SourceChargeRateKey, m_SourceChargeRate);
        writer.WriteValue(k_TargetChargeRateKey, m_TargetChargeRate);
    }

    public void Read(ITolvDeserializer reader)
    {
        if (reader.TryReadValue(k_ChargeKey, out float charge))
            Charge = charge;
        IsOn = reader.TryReadValue(k_TimeScaleKey, out m_TargetTimeScale, 1f);
        reader.Read(k_ChargeRateKey, ref m_TargetChargeRate);

        var isBlending = reader.TryReadValue(k_LerpKey, out m_Lerp, 1f);
        reader.Read(k_SourceTimeScaleKey, ref m_SourceTimeScale);
        reader.Read(k_TargetTimeScaleKey, ref m_TargetTimeScale);
        reader.Read(k_SourceChargeRateKey, ref m_SourceChargeRate);
        reader.Read(k_TargetChargeRateKey, ref m_TargetChargeRate);
        if (IsOn || isBlending)
            ApplyTimeScale();
    }

    private void BlendTo(float timeScale, float chargeRate, float seconds)
    {
        m_SourceTimeScale = TolvaneTimeScale.isPaused ? TimeScale : TolvaneTimeScale.timeScale;
        m_SourceChargeRate = ChargeRate;
        (m_TargetTimeScale, m_TargetChargeRate) = (timeScale, chargeRate);
        m_Lerp = seconds < k_ShortestBlend ? 1f : 0f;
        if (m_Lerp == 1f)
            ApplyTimeScale();
    }

    // A menu that has frozen time keeps it frozen, and resumes at the new speed.
    private void ApplyTimeScale()
    {
        var wasFrozen = TolvaneTimeScale.isPaused;
        TolvaneTimeScale.timeScale = TimeScale;
        if (wasFrozen)
            TolvaneTimeScale.FreezeTime();
    }
}
