namespace Vantrel.Shooter;

/// <summary>
/// The eyes of a character. Weapons and effects can shift them, zoom them and pulse their field of view, all at once.
/// </summary>
public abstract partial class FirstPersonCameraBase : Component, ITolvSerializableComponent
{
    private const float k_DefaultFov = 50.625f; // a narrower view than this turns more slowly

    private static FirstPersonCameraBase? s_Current;

    internal Transform? m_AimTransform; // none: its own

    private IAimController? m_Aimer;

    /// <summary>Raised at every assignment, also of the same camera or of none.</summary>
    public static event Action<FirstPersonCameraBase?>? onCurrentCameraChanged;

    public enum CameraAction
    {
        DeactivateGameObject,
        DisableComponent,
        DestroyGameObject,
        Ignore,
    }

    /// <summary>The one that the player looks through.</summary>
    public static FirstPersonCameraBase? current
    {
        get => s_Current;
        set
        {
            s_Current = value;
            onCurrentCameraChanged?.Invoke(value);
        }
    }

    /// <summary>Where the picture is taken from.</summary>
    public abstract Transform cameraTransform { get; }

    /// <summary>Where shots start and go.</summary>
    public Transform aimTransform => m_AimTransform ?? Transform;

    /// <summary>The player's vertical field of view, in degrees.</summary>
    public float baseFoV { get; private set; } = k_DefaultFov;

    public float fovMultiplier => m_CurrentFieldOfViewMultiplier * m_PulseMultiplier;
    public float inputMultiplier => baseFoV / k_DefaultFov * m_CurrentInputMultiplier;

    public Ray GetAimRay() => new(aimTransform.Position, aimTransform.Forward);

    public abstract void LookThrough(bool value);

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        WriteOffset(writer);
        WriteFieldOfView(writer);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        ReadOffset(reader);
        ReadFieldOfView(reader);
        ApplyFoVMultipliers();
    }

    protected virtual void ApplyFoVMultipliers() => m_Aimer?.turnRateMultiplier = inputMultiplier;

    protected override void OnCreated()
    {
        m_Aimer = GetInParents<IAimController>();
        FpsSettings.graphics.onVerticalFoVChanged += SetBaseFov;
        SetBaseFov(FpsSettings.graphics.verticalFoV);
    }

    protected override void OnFirstFrame() => ApplyFoVMultipliers();

    protected override void OnLate(float dt)
    {
        BlendOffset(dt);
        if (BlendZoom(dt) | AdvancePulse(dt))
            ApplyFoVMultipliers();
    }

    protected override void OnDisabled() => LookThrough(false);

    protected override void OnDestroyed()
    {
        if (current == this)
            current = null;
        FpsSettings.graphics.onVerticalFoVChanged -= SetBaseFov;
    }

    private void SetBaseFov(float degrees)
    {
        baseFoV = degrees;
        ApplyFoVMultipliers();
    }
}
