/*
 * Keeps the aim state that the different aimers share, and announces its changes. Aim and the two
 * stop methods check the state and hand the movement to AimInternal or StopAimInternal; the
 * subclass reports its progress back through SetAimState. A timed way runs HipFire, EnteringAim,
 * Aiming, ExitingAim and back to HipFire, while an instant one may skip the states in between.
 * Enabling an aimer makes it the firearm's current one.
 */
namespace Vantrel.Shooter;

/// <summary>Takes a firearm from the hip to the sights and back. What moves for that is up to each kind.</summary>
public abstract class BaseAimerBehaviour : BaseFirearmModuleBehaviour, IAimer, IFirearmModuleValidity, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_AimingKey = new("aiming");
    private static readonly TolvSerializationKey k_CrosshairKey = new("crosshair");

    internal SoundClip? m_AimUpAudio;
    internal SoundClip? m_AimDownAudio;
    internal float m_HipAccuracyCap = 1f;
    internal float m_AimedAccuracyCap = 1f;
    internal bool m_CanAimWhileReloading;
    internal readonly WiredEvent m_OnAimUp = new();
    internal readonly WiredEvent m_OnAimDown = new();

    private FirearmAimState m_AimState;

    public event Action<IModularFirearm, FirearmAimState>? onAimStateChanged;
    public event Action<FpsCrosshair>? onCrosshairChange;

    public virtual float hipAccuracyCap => m_HipAccuracyCap;
    public virtual float aimedAccuracyCap => m_AimedAccuracyCap;
    public virtual bool canAimWhileReloading => m_CanAimWhileReloading;
    public abstract float fovMultiplier { get; }
    public abstract float aimUpDuration { get; }
    public abstract float aimDownDuration { get; }
    public virtual bool isModuleValid => true;

    /// <summary>Also while the weapon is on its way back to the hip.</summary>
    public bool isAiming => m_AimState != FirearmAimState.HipFire;

    /// <summary>The weapon has arrived at the sights.</summary>
    public bool isFullyAimed => m_AimState == FirearmAimState.Aiming;

    public FpsCrosshair crosshair
    {
        get;
        protected set
        {
            if (field == value)
                return;
            field = value;
            onCrosshairChange?.Invoke(value);
        }
    }

    protected FirstPersonCameraBase? Eyes => firearm?.wielder?.fpCamera;

    /// <summary>
    /// Tells the direction, not the position: EnteringAim counts and ExitingAim does not, so Aim
    /// can turn a lowering weapon round and StopAim a rising one.
    /// </summary>
    private bool WantsSights => m_AimState is FirearmAimState.EnteringAim or FirearmAimState.Aiming;

    public virtual void Aim()
    {
        if (!WantsSights)
            AimInternal();
    }

    public virtual void StopAim()
    {
        if (WantsSights)
            StopAimInternal(instant: false);
    }

    /// <summary>
    /// Tests isAiming rather than WantsSights, so that it also cuts short a lowering that StopAim
    /// has begun.
    /// </summary>
    public virtual void StopAimInstant()
    {
        if (isAiming)
            StopAimInternal(instant: true);
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode != SaveMode.Default)
            return;

        writer.WriteValue(k_AimingKey, (int)m_AimState);
        writer.WriteValue(k_CrosshairKey, (int)crosshair.value);
    }

    /// <summary>A transition that was under way is over. Nobody hears of the loaded state.</summary>
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        // Without a saved value the present state stays, and goes through the same rounding as a
        // loaded one.
        m_AimState = (FirearmAimState)reader.ValueOr(k_AimingKey, (int)m_AimState);
        // A saved EnteringAim becomes Aiming and a saved ExitingAim becomes HipFire, as no routine
        // is there to finish the way. Overrides call this method first because they set view and
        // weapon from isAiming.
        m_AimState = WantsSights ? FirearmAimState.Aiming : FirearmAimState.HipFire;
        if (reader.TryReadValue(k_CrosshairKey, out int kind))
            crosshair = FpsCrosshair.IsWithinBounds(kind) ? (byte)kind : FpsCrosshair.Default;
    }

    protected abstract void AimInternal();
    protected abstract void StopAimInternal(bool instant);

    /// <summary>
    /// Subclasses change the state through here, so that a repeated state plays no sound and raises
    /// no event.
    /// </summary>
    protected void SetAimState(FirearmAimState state)
    {
        if (state == m_AimState)
            return;

        // Stored before anything is raised, so that listeners who ask isAiming or isFullyAimed get
        // the new answer.
        m_AimState = state;
        switch (state)
        {
            case FirearmAimState.HipFire: m_OnAimDown.Raise(); break;
            case FirearmAimState.EnteringAim: firearm?.PlaySound(m_AimUpAudio); break;
            case FirearmAimState.Aiming: m_OnAimUp.Raise(); break;
            case FirearmAimState.ExitingAim: firearm?.PlaySound(m_AimDownAudio); break;
        }
        onAimStateChanged?.Invoke(firearm!, m_AimState);
    }

    protected override void OnEnabled() => firearm?.SetAimer(this);
}
