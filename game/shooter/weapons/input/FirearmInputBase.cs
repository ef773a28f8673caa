namespace Vantrel.Shooter;

/// <summary>
/// A handler that works the firearm it sits on while a living player wields that. It stands after the firearm among the
/// components, which must know its wielder first.
/// </summary>
public abstract class FirearmInputBase : FpsInput
{
    public override FpsInputContext inputContext => FpsInputContext.Character;

    protected IModularFirearm m_Firearm { get; private set; } = null!;
    protected ICharacter? m_Character { get; private set; }

    protected abstract void UpdateFirearm();

    protected virtual void OnIsAliveChanged(ICharacter character, bool alive)
    {
        if (alive && character.isPlayerControlled)
        {
            PushContext();
            return;
        }

        PopContext();
        m_Firearm.trigger?.Release();
    }

    /// <summary>The wish to fire also cuts a reload short that allows it.</summary>
    protected void PressTrigger()
    {
        if (m_Firearm is { trigger.blocked: true, reloader.interruptable: true })
            m_Firearm.reloader.Interrupt();
        m_Firearm.trigger?.Press();
    }

    protected override void OnAwake() => m_Firearm = Require<IModularFirearm>();

    protected override void OnEnabled()
    {
        if (m_Firearm.wielder is not { motionController: not null } wielder)
            return;

        m_Character = wielder;
        wielder.onControllerChanged += OnControllerChanged;
        wielder.onIsAliveChanged += OnIsAliveChanged;
        OnIsAliveChanged(wielder, wielder.isAlive);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Character?.onControllerChanged -= OnControllerChanged;
        m_Character?.onIsAliveChanged -= OnIsAliveChanged;
        m_Character = null;
    }

    protected sealed override void UpdateInput()
    {
        if (m_Firearm is Component { Enabled: true })
            UpdateFirearm();
    }

    protected override void OnLoseFocus() => m_Firearm.trigger?.Release();

    private void OnControllerChanged(ICharacter character, IController? controller) =>
        OnIsAliveChanged(character, character.isAlive);
}
