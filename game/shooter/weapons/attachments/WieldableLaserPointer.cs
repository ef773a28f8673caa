namespace Vantrel.Shooter;

/// <summary>A laser on a weapon: a beam, and a dot where that ends. It goes out when the weapon is put away.</summary>
[RunOrder(1000)] // after the frame's last pose
public class WieldableLaserPointer : Component, IWieldableFlashlight, ITolvSerializableComponent
{
    private const float k_FlareGap = 0.0025f;

    private static readonly TolvSerializationKey k_ColourKey = new("colour");
    private static readonly TolvSerializationKey k_OnKey = new("on");

    internal Color m_LaserColour = new(1f, 0f, 0f);
    internal bool m_StartOn;
    internal bool m_HideCrosshair = true;
    internal Transform m_LaserSource = null!; // its own when left out
    internal float m_MaxLaserDistance = 100f;
    internal float m_BeamFalloff = 0.25f; // the share of its colour that the beam has lost at its end
    internal float m_FlareSize = 0.2f;
    internal float m_FlareOffset = 0.05f; // metres towards the source, so that a slanting wall does not cut the flare
    internal Texture? m_FlareMaterial;
    internal readonly WiredEvent m_OnToggleOn = new();
    internal readonly WiredEvent m_OnToggleOff = new();

    private LineView? m_LineRenderer;
    private SceneObject? m_Flare; // from the first frame on
    private ICrosshairDriver? m_CrosshairDriver;
    private IWieldable? m_Held;
    private Vector3 m_Dot;
    private bool m_On;

    public event Action onToggleOn { add => m_OnToggleOn.Add(value); remove => m_OnToggleOn.Remove(value); }
    public event Action onToggleOff { add => m_OnToggleOff.Add(value); remove => m_OnToggleOff.Remove(value); }

    /// <summary>Setting it is announced also when nothing changes.</summary>
    public bool on { get => m_On; set => Switch(m_StartOn = value); }

    public float brightness
    {
        get;
        set
        {
            field = Maths.Clamp01(value);
            m_LaserColour = m_LaserColour.WithAlpha(field);
            ApplyColours();
        }
    } = 1f;

    public void Toggle() => on = !on;

    /// <summary>Where the dot was last seen; false, and zero, while there is none.</summary>
    public bool CheckDoesHit(out Vector3 hitPoint)
    {
        var hits = m_Flare is { Active: true };
        hitPoint = hits ? m_Dot : Vector3.Zero;
        return hits;
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_ColourKey, m_LaserColour);
        writer.WriteValue(k_OnKey, m_Flare != null ? m_On : m_StartOn);
    }

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        reader.Read(k_ColourKey, ref m_LaserColour);
        ApplyColours();
        if (reader.Read(k_OnKey, ref m_StartOn) && m_Flare != null)
            Switch(m_StartOn);
    }

    protected override void Validate()
    {
        m_LaserSource ??= Transform;
        m_FlareSize = Maths.Clamp(m_FlareSize, 0.001f, 1f);
    }

    protected override void OnCreated()
    {
        m_CrosshairDriver = GetInParents<ICrosshairDriver>();
        m_LineRenderer = GetInChildren<LineView>();
    }

    protected override void OnEnabled() => m_Held = GetInParents<IWieldable>();

    protected override void OnFirstFrame()
    {
        var quad = new QuadView { Texture = m_FlareMaterial, Size = new(m_FlareSize) };
        m_Flare = m_LaserSource.Object.AddChild(new SceneObject("LaserFlare", components: [new InWorld()],
            children: [new("Quad", Vector3.Forward * m_FlareOffset, components: [quad])]).Hidden());
        ApplyColours();
        Switch(m_StartOn);
    }

    protected override void OnLate(float dt)
    {
        if (!m_On || m_Flare == null)
            return;

        var beam = new Ray(m_Held.AsSeen(m_LaserSource.Position), m_LaserSource.Forward);
        m_Flare.Active = PhysicsExtensions.RaycastNonAllocSingle(
            beam, out var hit, m_MaxLaserDistance, PhysicsFilter.Masks.BulletBlockers, Transform.Root, TriggerMode.Never);
        m_LineRenderer?.SetPoints(beam.Origin, m_Flare.Active ? hit.Point : beam.At(m_MaxLaserDistance));
        m_Dot = hit.Point - beam.Direction * k_FlareGap;
        m_Flare.Transform.SetPose(m_Dot, Quaternion.Looking(-beam.Direction));
    }

    // An item is also disabled when it is stored before it was ever drawn, which must not change how it starts.
    protected override void OnDisabled() => Switch(false);

    private void Switch(bool to)
    {
        m_On = to;
        m_LineRenderer?.Enabled = to;
        m_Flare?.Active &= to;
        if (m_HideCrosshair && to)
            m_CrosshairDriver?.HideCrosshair();
        else if (m_HideCrosshair)
            m_CrosshairDriver?.ShowCrosshair();
        (to ? m_OnToggleOn : m_OnToggleOff).Raise();
    }

    private void ApplyColours()
    {
        var (colour, left) = (m_LaserColour.Clamped(), 1f - m_BeamFalloff);
        m_LineRenderer?.StartColor = colour;
        m_LineRenderer?.EndColor = colour * new Color(left, left, left, left);
        m_Flare?.RequireInChildren<QuadView>().Color = colour;
    }
}
