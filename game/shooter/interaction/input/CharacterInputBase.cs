namespace Vantrel.Shooter;

/// <summary>A handler that drives the character it sits on, and listens only while that is alive and the player's.</summary>
public abstract class CharacterInputBase : FpsInput
{
    public override FpsInputContext inputContext => FpsInputContext.Character;

    /// <summary>Without one the handler never gets the focus.</summary>
    protected ICharacter m_Character { get; private set; } = null!;

    protected override void OnAwake()
    {
        if (Get<ICharacter>() is not { } character)
        {
            Log.Error("Input  requires a character component.");
            return;
        }
        m_Character = character;
        character.onControllerChanged += OnControllerChanged;
        character.onIsAliveChanged += OnIsAliveChanged;
    }

    protected override void OnEnabled() => FollowCharacter();

    protected override void OnDestroyed()
    {
        m_Character?.onControllerChanged -= OnControllerChanged;
        m_Character?.onIsAliveChanged -= OnIsAliveChanged;
    }

    protected virtual void OnControllerChanged(ICharacter character, IController? controller) => FollowCharacter();

    protected virtual void OnIsAliveChanged(ICharacter character, bool alive) => FollowCharacter();

    private void FollowCharacter()
    {
        if (IsRunning && m_Character is { isPlayerControlled: true, isAlive: true })
            PushContext();
        else
            PopContext();
    }
}
