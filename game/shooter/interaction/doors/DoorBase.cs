namespace Vantrel.Shooter;

/// <summary>What every door shares: its state, its lock, and the rule between the two. Subclasses do the moving.</summary>
public abstract class DoorBase : Component, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_NormalisedOpenKey = new("normalisedOpen");
    private static readonly TolvSerializationKey k_StateKey = new("state");
    private static readonly TolvSerializationKey k_LockedKey = new("locked");

    public event Action? onIsLockedChanged;

    public DoorState state { get; protected set; }

    public bool isLocked { get; private set; }

    /// <summary>Whether it can open both ways.</summary>
    public virtual bool reversible => false;

    /// <summary>0 is closed, 1 fully open, and -1 fully open the other way.</summary>
    public abstract float normalisedOpen { get; protected set; }

    /// <summary>The lock only holds a door that is fully closed: one that is still closing opens again.</summary>
    public void Open(bool reverse = false)
    {
        if (state == DoorState.Closed && isLocked)
            OnTryOpenLocked();
        else
            OnOpen(reverse);
    }

    public void Close()
    {
        if (state != DoorState.Closed)
            OnClose();
    }

    /// <summary>What a hand on the door does: it closes one that is open, and opens any other away from its owner.</summary>
    public void OpenOrCloseFor(ICharacter character)
    {
        if (state is DoorState.Opening or DoorState.Open)
            Close();
        else
            Open(reversible && !IsTransformInFrontOfDoor(character.motionController?.localTransform ?? character.Transform));
    }

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    public void LockSilent() => isLocked = true;

    public void UnlockSilent() => isLocked = false;

    public virtual bool IsTransformInFrontOfDoor(Transform t) => true;

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        writer.WriteValue(k_NormalisedOpenKey, normalisedOpen);
        writer.WriteValue(k_StateKey, state);
        writer.WriteValue(k_LockedKey, isLocked);
    }

    /// <summary>Nobody is told of the loaded lock.</summary>
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (reader.TryReadValue(k_NormalisedOpenKey, out float opening))
            normalisedOpen = opening;
        if (reader.TryReadValue(k_StateKey, out DoorState saved) && Enum.IsDefined(saved))
            state = saved;
        isLocked = reader.ValueOr(k_LockedKey, isLocked);
    }

    protected abstract void OnOpen(bool reverse);

    protected abstract void OnClose();

    protected abstract void OnTryOpenLocked();

    protected abstract void OnLockedStateChanged(bool locked);

    private void SetLocked(bool locked)
    {
        if (isLocked == locked)
            return;
        isLocked = locked;
        OnLockedStateChanged(locked);
        onIsLockedChanged?.Invoke();
    }
}
