namespace Vantrel.Shooter;

/// <summary>
/// Heats a firearm with every shot and cools it with time. The barrel glows and shimmers, and at full heat the trigger is
/// blocked until it has cooled down.
/// </summary>
public class FirearmOverheat : Component, ITolvSerializableComponent
{
    private const float k_MinDampingMultiplier = 0.5f; // the share of the gap that full damping closes in a second
    private const float k_UndampedShare = 0.75f; // and that no damping closes in a step
    private const float k_MinUnsmoothedLimit = 0.05f; // by which the raw heat may pass 0 and 1, so that the shown one gets there
    private const float k_MaxUnsmoothedLimit = 0.1f;
    private const float k_Full = 0.999f;

    private static readonly TolvSerializationKey k_HeatKey = new("heat");
    private static readonly TolvSerializationKey k_OverheatedKey = new("overheated");

    internal MeshView? m_GlowRenderer;
    internal int m_GlowMaterialIndex;
    internal float m_GlowThreshold = 0.25f;
    internal QuadView? m_HazeRenderer; // on an object of its own, which is switched on and off
    internal float m_HazeThreshold = 0.1f;
    internal float m_HeatPerShot = 0.02f;
    internal float m_HeatLostPerSecond = 0.2f;
    internal float m_Damping = 0.5f; // 0 to 1: how far the shown heat lags behind the raw one
    internal bool m_DoOverheat = true;
    internal float m_CoolingThreshold = 0.25f;
    internal SoundClip? m_OverheatSound;
    internal float m_Volume = 1f;
    internal readonly WiredEvent m_OnOverheat = new();

    private IModularFirearm? m_Firearm;
    private ShotWatch? m_Shots;
    private float m_LastChangeTime;
    private float m_UnsmoothedHeat;

    /// <summary>After every update, also one that changed nothing.</summary>
    public event Action<float>? onHeatValueChanged;

    public event Action onOverheat { add => m_OnOverheat.Add(value); remove => m_OnOverheat.Remove(value); }

    /// <summary>As it is shown: from 0 to 1, and for a moment a little beyond either.</summary>
    public float heat { get; set; }

    public bool overheated { get; set; }
    public bool canOverheat => m_DoOverheat;
    public float coolingThreshold => m_CoolingThreshold;

    // The time of the last physics step, also in the frames between two.
    private static float StepClock => Clock.InStep ? Clock.Time : Clock.Time - Clock.StepFraction * Clock.StepTime;

    /// <summary>Sets the raw heat.</summary>
    public void SetHeat(float to)
    {
        Smooth(to);
        if (overheated && heat < m_CoolingThreshold)
        {
            SetOverheated(false);
            OnCooledToThreshold();
        }
        else if (!overheated && heat > k_Full && m_DoOverheat)
        {
            SetOverheated(true);
            m_Firearm?.PlaySound(m_OverheatSound, m_Volume);
            OnOverheated();
        }

        Show();
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        Cool(); // while it is put away, no step does
        writer.WriteValue(k_HeatKey, heat);
        writer.WriteValue(k_OverheatedKey, overheated);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        heat = m_UnsmoothedHeat = Maths.Clamp01(reader.ValueOr(k_HeatKey, 0f));
        SetOverheated(m_DoOverheat && reader.ValueOr(k_OverheatedKey, false));
        Show();
    }

    protected virtual void OnOverheated() => m_OnOverheat.Raise();

    protected virtual void OnCooledToThreshold() { }

    protected override void Validate()
    {
        m_GlowThreshold = Maths.Clamp01(m_GlowThreshold);
        m_HazeThreshold = Maths.Clamp01(m_HazeThreshold);
        m_HeatPerShot = Maths.Clamp(m_HeatPerShot, 0.01f, 1f);
        m_HeatLostPerSecond = Maths.Clamp(m_HeatLostPerSecond, 0.01f, 1f);
    }

    protected override void OnCreated()
    {
        m_Firearm = GetInParents<IModularFirearm>();
        if (m_Firearm != null)
            m_Shots = new(m_Firearm, () => SetHeat(m_UnsmoothedHeat + m_HeatPerShot));
        SetHeat(0f);
    }

    protected override void OnStep(float dt) => Cool();

    protected override void OnDestroyed() => m_Shots?.Stop();

    // By the clock, and so also for the time in which the weapon was put away.
    private void Cool()
    {
        if (heat > 0f || overheated)
            SetHeat(m_UnsmoothedHeat - (StepClock - m_LastChangeTime) * m_HeatLostPerSecond);
    }

    private void Smooth(float raw)
    {
        if (m_Damping <= 0.0001f)
        {
            heat = m_UnsmoothedHeat = Maths.Clamp01(raw);
            return;
        }

        var undamped = 1f - MathF.Min(m_Damping, 1f);
        var smoothing = 1f - undamped * undamped;
        var overrun = float.Lerp(k_MinUnsmoothedLimit, k_MaxUnsmoothedLimit, smoothing);
        var rate = float.Lerp(k_UndampedShare / Clock.StepTime, k_MinDampingMultiplier, smoothing);
        m_UnsmoothedHeat = Maths.Clamp(raw, -overrun, 1f + overrun);
        heat = Maths.LerpClamped(heat, m_UnsmoothedHeat, (StepClock - m_LastChangeTime) * rate);
    }

    private void SetOverheated(bool to)
    {
        overheated = to;
        if (to)
            m_Firearm?.AddTriggerBlocker(this);
        else
            m_Firearm?.RemoveTriggerBlocker(this);
    }

    private void Show()
    {
        if (m_GlowRenderer != null && m_GlowThreshold < k_Full)
        {
            var glow = Maths.InverseLerp(m_GlowThreshold, 1f, heat);
            m_GlowRenderer.Values(m_GlowMaterialIndex).Glow = glow * glow;
        }

        if (m_HazeRenderer != null && m_HazeThreshold < k_Full)
        {
            var haze = Maths.InverseLerp(m_HazeThreshold, 1f, heat);
            (m_HazeRenderer.Object.Active, m_HazeRenderer.Color) = (haze > 0.001f, m_HazeRenderer.Color.WithAlpha(haze));
        }

        m_LastChangeTime = StepClock;
        onHeatValueChanged?.Invoke(heat);
    }
}
