namespace Vantrel.Shooter;

/// <summary>A trigger zone that also reports the player's character in every physics step that it spends inside.</summary>
public class CharacterTriggerZonePersistant : CharacterTriggerZone
{
    public event Action<ICharacter>? onTriggerStay;

    protected virtual void OnCharacterStay(ICharacter c) => onTriggerStay?.Invoke(c);

    protected override void OnTriggerStayed(Collider other)
    {
        if (other.PlayerBehind<ICharacter>() is { } character)
            OnCharacterStay(character);
    }
}
