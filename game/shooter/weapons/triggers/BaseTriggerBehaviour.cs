/*
 * Holds what the triggers share: the events that tell of presses and shots, the block, and the
 * step that drives them. OnStep calls the subclass's FixedTriggerUpdate, which decides when to
 * call Shoot. On being enabled, a trigger registers itself with its firearm, if there is one.
 */
namespace Vantrel.Shooter;

/// <summary>Turns presses into shots, in physics steps. While it is blocked it takes no step.</summary>
public abstract class BaseTriggerBehaviour
    : BaseFirearmModuleBehaviour, ITrigger, IFirearmModuleValidity, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_BlockedKey = new("blocked");

    private bool m_Blocked;

    public event Action? onShoot;
    public event Action<bool>? onStateChanged;
    public event Action<bool>? onShootContinuousChanged;

    /// <summary>
    /// Setting goes through OnSetBlocked, even when the value is the same, so that subclasses can
    /// reset their counters.
    /// </summary>
    public bool blocked { get => m_Blocked; set => OnSetBlocked(value); }
    public abstract bool pressed { get; }
    public virtual bool cancelOnReload => false;
    public virtual bool isModuleValid => true;

    public virtual void Press() => onStateChanged?.Invoke(true);
    public virtual void Release() => onStateChanged?.Invoke(false);

    public virtual void Cancel()
    {
        // Without this test, listeners would hear of a release that had no press.
        if (pressed)
            Release();
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode == SaveMode.Default)
            writer.WriteValue(k_BlockedKey, m_Blocked);
    }

    /// <summary>
    /// This writes the field directly and so passes by OnSetBlocked: loading a block does not reset
    /// a subclass's counters.
    /// </summary>
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        reader.Read(k_BlockedKey, ref m_Blocked);

    protected abstract void FixedTriggerUpdate();

    protected virtual void OnSetBlocked(bool to) => m_Blocked = to;

    protected void Shoot() => onShoot?.Invoke();
    protected void StartShootContinuous() => onShootContinuousChanged?.Invoke(true);
    protected void StopShootContinuous() => onShootContinuousChanged?.Invoke(false);

    protected override void OnEnabled() => firearm?.SetTrigger(this);

    protected override void OnStep(float dt)
    {
        // Counters that run in FixedTriggerUpdate stand still during a block.
        if (!m_Blocked)
            FixedTriggerUpdate();
    }
}
