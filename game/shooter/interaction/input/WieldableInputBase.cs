namespace Vantrel.Shooter;

/// <summary>A handler on something that is held. It listens only while a living player has that in his hands.</summary>
public abstract class WieldableInputBase : FpsInput
{
    public override FpsInputContext inputContext => FpsInputContext.Character;

    protected ICharacter? m_Character { get; private set; }

    /// <summary>Asked whenever the item comes out. Without a character the handler does not listen.</summary>
    protected abstract ICharacter? FindCharacter();

    protected virtual void OnIsAliveChanged(ICharacter character, bool alive)
    {
        if (alive && character.isPlayerControlled)
            PushContext();
        else
            PopContext();
    }

    protected override void OnEnabled()
    {
        if (FindCharacter() is not { } character)
            return;

        m_Character = character;
        character.onControllerChanged += OnControllerChanged;
        character.onIsAliveChanged += OnIsAliveChanged;
        OnIsAliveChanged(character, character.isAlive);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Character?.onControllerChanged -= OnControllerChanged;
        m_Character?.onIsAliveChanged -= OnIsAliveChanged;
        m_Character = null;
    }

    private void OnControllerChanged(ICharacter character, IController? controller) =>
        OnIsAliveChanged(character, character.isAlive);
}
