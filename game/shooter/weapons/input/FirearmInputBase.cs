namespace Vantrel.Shooter;

/// <summary>
/// A handler that works the firearm it sits on while a living player wields that. It stands after the firearm among the
/// components, which must know its wielder first.
/// </summary>
public abstract class FirearmInputBase : WieldableInputBase
{
    protected IModularFirearm m_Firearm { get; private set; } = null!;

    protected abstract void UpdateFirearm();

    protected override ICharacter? FindCharacter() =>
        m_Firearm.wielder is { motionController: not null } wielder ? wielder : null;

    protected override void OnIsAliveChanged(ICharacter character, bool alive)
    {
        base.OnIsAliveChanged(character, alive);
        if (!alive || !character.isPlayerControlled)
            BreakOff();
    }

    /// <summary>The wish to fire also cuts a reload short that allows it.</summary>
    protected void PressTrigger()
    {
        if (m_Firearm is { trigger.blocked: true, reloader.interruptable: true })
            m_Firearm.reloader.Interrupt();
        m_Firearm.trigger?.Press();
    }

    protected override void OnAwake() => m_Firearm = Require<IModularFirearm>();

    protected sealed override void UpdateInput()
    {
        if (m_Firearm is Component { Enabled: true })
            UpdateFirearm();
    }

    protected override void OnLoseFocus() => BreakOff();

    // Merely letting go would fire the locks, after the menu or for the dead.
    private void BreakOff()
    {
        if (m_Firearm.trigger is LockOnTrigger { pressed: true } locks)
            locks.Cancel();
        m_Firearm.trigger?.Release();
    }
}
