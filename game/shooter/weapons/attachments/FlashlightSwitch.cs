namespace Vantrel.Shooter;

/// <summary>
/// The works of a flashlight, on a firearm or as a tool: it switches and dims the light on a child object, and saves that.
/// What is set before <see cref="Begin"/> is what it begins with.
/// </summary>
public sealed class FlashlightSwitch : IWieldableFlashlight
{
    private static readonly TolvSerializationKey k_OnKey = new("on");
    private static readonly TolvSerializationKey k_BrightnessKey = new("brightness");

    internal SceneObject? m_LightObject;
    internal bool m_StartEnabled;
    internal readonly WiredEvent m_OnToggleOn = new();
    internal readonly WiredEvent m_OnToggleOff = new();

    private PointLight? m_Light;
    private float m_FullIntensity;
    private bool m_HasBegun;

    public bool on
    {
        get => m_LightObject is { Active: true };
        set
        {
            m_StartEnabled = value;
            Switch(value);
        }
    }

    public float brightness
    {
        get;
        set
        {
            field = Maths.Clamp01(value);
            m_Light?.Intensity = field * m_FullIntensity;
        }
    } = 1f;

    public void Toggle() => on = !on;

    public void Validate(Component owner)
    {
        if (m_LightObject != owner.Object)
            return;

        Log.Error("Light object should be a child of the flashlight");
        m_LightObject = null;
    }

    /// <summary>False without a light object. Only the first call does anything.</summary>
    public bool Begin()
    {
        if (m_LightObject == null || m_HasBegun)
            return m_HasBegun;

        m_Light = m_LightObject.Get<PointLight>();
        m_FullIntensity = m_Light?.Intensity ?? 0f;
        m_Light?.Intensity *= brightness;
        m_LightObject.Active = m_StartEnabled;
        return m_HasBegun = true;
    }

    /// <summary>For an owner that is disabled, as an item also is when it is stored before it was ever drawn.</summary>
    public void PutAway() => Switch(false);

    public void Write(ITolvSerializer writer)
    {
        writer.WriteValue(k_OnKey, m_HasBegun ? on : m_StartEnabled);
        writer.WriteValue(k_BrightnessKey, brightness);
    }

    public void Read(ITolvDeserializer reader)
    {
        brightness = reader.ValueOr(k_BrightnessKey, brightness);
        if (reader.Read(k_OnKey, ref m_StartEnabled) && m_HasBegun)
            m_LightObject?.Active = m_StartEnabled;
    }

    private void Switch(bool to)
    {
        if (m_LightObject == null || to == on)
            return;

        m_LightObject.Active = to;
        (to ? m_OnToggleOn : m_OnToggleOff).Raise();
    }
}
