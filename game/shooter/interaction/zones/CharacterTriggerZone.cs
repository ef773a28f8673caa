namespace Vantrel.Shooter;

/// <summary>
/// A trigger volume that reports the player's character coming and going, once for each of its tagged colliders.
/// </summary>
public class CharacterTriggerZone : Component
{
    public event Action<ICharacter>? onTriggerEnter;
    public event Action<ICharacter>? onTriggerExit;

    protected virtual void OnCharacterEntered(ICharacter c) => onTriggerEnter?.Invoke(c);

    protected virtual void OnCharacterExited(ICharacter c) => onTriggerExit?.Invoke(c);

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.PlayerBehind<ICharacter>() is { } character)
            OnCharacterEntered(character);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.PlayerBehind<ICharacter>() is { } character)
            OnCharacterExited(character);
    }
}
