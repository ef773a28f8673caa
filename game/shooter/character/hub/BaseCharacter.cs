/*
 * Collects the character's parts when it is created and passes their events on. The healthManager
 * setter moves the subscriptions, so deaths and hits reach the handlers here, which change the
 * body height, play sounds and notify listeners. Assigning a controller runs the virtual
 * OnControllerChanged, where derived characters add their own reaction. The first frame connects
 * the impacts and deactivates a character that nobody runs.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Finds a character's parts, and turns what happens to them into what the character does: cry out, collapse, land.
/// </summary>
public partial class BaseCharacter : Component, ICharacter, ITolvSerializableComponent
{
    private const float k_DeadHeight = 0.45f;

    internal AdditiveTransformHandler? m_HeadTransformHandler;
    internal AdditiveTransformHandler? m_BodyTransformHandler;
    internal float m_DamageAudioThreshold = 10f; // a smaller hit is taken in silence

    private IHealthManager? m_HealthManager;
    private BaseController? m_Controller;
    private MotionController? m_MotionController;

    public event CharacterDelegates.OnControllerChange? onControllerChanged;
    public event CharacterDelegates.OnIsAliveChange? onIsAliveChanged;
    public event CharacterDelegates.OnHitTarget? onHitTarget;

    public Transform localTransform { get => field ?? Transform; set; }
    public FirstPersonCameraBase? fpCamera { get; set; }
    public IAimController? aimController { get; set; }
    public ICharacterAudioHandler? audioHandler { get; set; }
    public IInventory? inventory { get; set; }
    public IQuickSlots? quickSlots { get; set; }
    public IMotionController? motionController => m_MotionController;
    public AdditiveTransformHandler? headTransformHandler => m_HeadTransformHandler;
    public AdditiveTransformHandler? bodyTransformHandler => m_BodyTransformHandler;

    /// <summary>
    /// Without a health manager the character counts as alive.
    /// </summary>
    public bool isAlive => m_HealthManager?.isAlive ?? true;
    public bool isPlayerControlled => controller?.isPlayer ?? false;
    public bool isLocalPlayerControlled => isPlayerControlled;
    public bool isRemotePlayerControlled => false;

    public IController? controller
    {
        get => m_Controller.OrNone();
        set
        {
            // A controller that is not a BaseController is stored as null, which leaves the
            // character uncontrolled. The notification comes after the store, so handlers read the
            // new value.
            m_Controller = value as BaseController;
            OnControllerChanged();
        }
    }

    public IHealthManager? healthManager
    {
        get => m_HealthManager;
        set
        {
            // The old manager is released first. Otherwise it would go on driving this character,
            // and assigning the same one twice would handle each event twice.
            m_HealthManager?.onIsAliveChanged -= OnIsAliveChanged;
            m_HealthManager?.onHealthChanged -= OnHealthChanged;
            m_HealthManager = value;
            m_HealthManager?.onIsAliveChanged += OnIsAliveChanged;
            m_HealthManager?.onHealthChanged += OnHealthChanged;
        }
    }

    /// <summary>
    /// False when the controller is missing, disabled or on an object that is inactive in the
    /// scene.
    /// </summary>
    protected bool HasRunningController => m_Controller is { Enabled: true, Object.IsActiveInScene: true };

    /// <summary>
    /// Goes through the health setter, so death takes the usual route by the manager's events. Does
    /// nothing without a manager.
    /// </summary>
    public void Kill() => m_HealthManager?.health = 0f;

    public virtual void ReportTargetHit(bool critical) => onHitTarget?.Invoke(this, critical);

    // The parts save themselves. Being savable is what lets a controller's reference find the character again.
    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) { }

    protected override void OnCreated()
    {
        m_MotionController = Get<MotionController>();
        aimController = Get<IAimController>();
        audioHandler = Get<ICharacterAudioHandler>();
        // Assigned through the property, not the field, because the setter does the subscribing.
        healthManager = Get<IHealthManager>();
        inventory = Get<IInventory>();
        quickSlots = Get<IQuickSlots>();
        GetCamera();
        // Must follow GetCamera, since it acts on the camera found there.
        SetFirstPerson(false);
    }

    protected override void OnFirstFrame()
    {
        // Relies on the motion controller found in OnCreated.
        FeelImpacts();
        if (!HasRunningController)
            Object.Active = false;
    }

    protected virtual void GetCamera() => fpCamera = GetInChildren<FirstPersonCameraBase>();

    protected virtual void SetFirstPerson(bool firstPerson) => fpCamera?.LookThrough(firstPerson);

    protected virtual void OnControllerChanged() => onControllerChanged?.Invoke(this, controller);

    protected virtual void OnIsAliveChanged(bool alive)
    {
        if (alive)
        {
            m_MotionController?.SetHeightMultiplier(1f, 1f, CharacterResizePoint.Automatic);
        }
        else
        {
            m_MotionController?.SetHeightMultiplier(k_DeadHeight, 0.5f, CharacterResizePoint.Automatic);
            audioHandler?.PlayAudio(FpsCharacterAudio.Collapse);
        }
        // Raised last, so listeners find the height and sound already dealt with.
        onIsAliveChanged?.Invoke(this, alive);
    }

    protected virtual void OnHealthChanged(float from, float to, bool critical, IDamageSource? source)
    {
        // Healing gives a negative difference and stays silent. With a threshold of 10, falling
        // from 50 to 40 is silent and from 50 to 39 is not.
        if (from - to > m_DamageAudioThreshold)
            audioHandler?.PlayAudio(FpsCharacterAudio.Pain);
    }
}
