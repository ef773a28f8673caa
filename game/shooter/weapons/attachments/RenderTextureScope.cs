namespace Vantrel.Shooter;

/// <summary>
/// A scope whose lens shows what a camera inside it sees. The picture fades as the eye leaves the scope's axis, and its ring
/// and reticule shift; once it has faded, the camera rests.
/// </summary>
[RunOrder(1000)] // after the frame's last pose
public class RenderTextureScope : Component, ITolvSerializableComponent
{
    private const int k_LeastSide = 256; // pixels
    private const float k_LeastFactor = 0.001f;
    private const float k_ParallaxPerSine = -10f;

    private static readonly TolvSerializationKey k_SerializationKey_FoV = new("fov");

    internal Camera? m_Camera; // on an object of its own, which is switched on and off
    internal float m_FOV = 20f;
    internal float m_ScreenCoverage = 1f; // the share of the display's height that the lens may fill
    internal float m_AngleCompensation = 0.75f; // how far the camera turns with the parallax
    internal MeshView? m_MeshRenderer; // the lens
    internal int m_MaterialIndex;
    internal float m_OpaqueAngle = 25f; // degrees off the axis at which only the glass is left
    internal Transform? m_ReticuleTransform; // a quad of size 1 before the camera, drawn in the world
    internal float m_ScopeRingNormalised = 0.75f;
    internal float m_ScopeRingFocus = 0.25f;
    internal Transform? m_FocalPoint;
    internal float m_ParallaxDeadzone = 1f; // degrees
    internal float m_ScopeRingParallax = 0.2f;
    internal float m_ReticuleParallax = 0.2f;

    private Lens? m_Lens; // none without a camera or a mesh
    private float m_Transparency;
    private Vector2 m_Parallax;

    public float fov { get => m_FOV; set => Change(ref m_FOV, Maths.Clamp(value, 1f, 90f)); }

    /// <summary>1 shows the picture, 0 the bare glass.</summary>
    public float transparency { get => m_Transparency; set => Change(ref m_Transparency, Maths.Clamp01(value)); }

    public float scopeRingNormalised
    {
        get => m_ScopeRingNormalised;
        set => Change(ref m_ScopeRingNormalised, Maths.Clamp(value, 0.25f, 2f));
    }

    public float scopeRingFocus { get => m_ScopeRingFocus; set => Change(ref m_ScopeRingFocus, Maths.Clamp01(value)); }
    public Vector2 parallax { get => m_Parallax; set => Change(ref m_Parallax, value); }

    /// <summary>What lies beyond the dead zone, of the sine of an angle off the axis.</summary>
    public float ApplyDeadzone(float value) =>
        Maths.Sign(value) * MathF.Max(0f, MathF.Abs(value) - Maths.Sin(m_ParallaxDeadzone));

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_SerializationKey_FoV, m_FOV);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        fov = reader.ValueOr(k_SerializationKey_FoV, m_FOV);

    protected override void Validate()
    {
        m_Camera ??= GetInChildren<Camera>(includeInactive: true);
        m_MeshRenderer ??= GetInChildren<MeshView>(includeInactive: true);
        m_FocalPoint ??= Transform;
        m_MaterialIndex = Maths.Clamp(m_MaterialIndex, 0, Math.Max(1, m_MeshRenderer?.Mesh?.Parts.Length ?? 1) - 1);
        m_OpaqueAngle = Maths.Clamp(m_OpaqueAngle, 5f, 60f);
        m_ParallaxDeadzone = Maths.Clamp(m_ParallaxDeadzone, 0f, 5f);
    }

    protected override void OnCreated()
    {
        if (m_Camera != null && m_MeshRenderer != null)
        {
            var side = k_LeastSide;
            while (2 * side < (int)(m_ScreenCoverage * Device.DesktopMode.Height))
                side *= 2;
            m_Camera.Target = Texture.Blank(side, side);
            m_MeshRenderer.Values(m_MaterialIndex).Lens = m_Lens = new Lens(m_Camera.Target);
        }

        HideReticule();
        Apply();
    }

    protected override void OnEnabled() => m_Camera?.Drawn += HideReticule;

    protected override void OnLate(float dt)
    {
        if (FirstPersonCameraBase.current is { } eyes && m_FocalPoint is { } focus)
        {
            var way = focus.DirectionToLocal((focus.Position - eyes.cameraTransform.Position).Normalized);
            var offAxis = Vector3.Angle(way, Vector3.Forward) / m_OpaqueAngle;
            transparency = 1f - offAxis * offAxis;
            parallax = new Vector2(ApplyDeadzone(way.X), ApplyDeadzone(way.Y)) * k_ParallaxPerSine;
        }
        else
        {
            (transparency, parallax) = (0f, Vector2.Zero);
        }

        m_ReticuleTransform?.Object.Active = m_Camera is { IsRunning: true };
    }

    protected override void OnDisabled()
    {
        m_Camera?.Drawn -= HideReticule;
        transparency = 0f;
        HideReticule();
    }

    // The scope's camera draws first, so the player's never sees it.
    private void HideReticule() => m_ReticuleTransform?.Object.Active = false;

    private void Change<T>(ref T setting, T value) where T : IEquatable<T>
    {
        if (setting.Equals(value))
            return;

        setting = value;
        Apply();
    }

    private void Apply()
    {
        m_Camera?.Object.Active = m_Lens != null && m_Transparency > 0f;
        if (m_Lens == null || m_Camera == null)
            return;

        m_Camera.FieldOfView = m_FOV;
        (m_Lens.Opacity, m_Lens.Ring, m_Lens.Softness) = (m_Transparency, m_ScopeRingNormalised, m_ScopeRingFocus);
        if (m_ReticuleTransform != null)
            PlaceReticule(m_ReticuleTransform);
        if (m_ScopeRingParallax <= k_LeastFactor)
            return;

        m_Lens.Parallax = m_Parallax * m_ScopeRingParallax;
        if (m_AngleCompensation > k_LeastFactor)
            m_Camera.Transform.LocalAngles = new Vector3(m_Parallax.Y, m_Parallax.X, 0f) * (m_AngleCompensation * m_FOV / 4f);
    }

    // As large as the camera's view.
    private void PlaceReticule(Transform reticule)
    {
        var depth = reticule.LocalPosition.Z;
        var size = 2f * depth * MathF.Tan(m_FOV / 2f * Maths.DegreesToRadians);
        reticule.LocalScale = new(size);
        if (m_ReticuleParallax > k_LeastFactor)
            reticule.LocalPosition = (m_Parallax * m_ReticuleParallax * size).WithZ(depth);
    }
}
