namespace Vantrel.Shooter;

/// <summary>A solo trigger zone with a wired event for every physics step that the character spends inside.</summary>
public class SoloCharacterTriggerZonePersistant : SoloCharacterTriggerZone
{
    internal readonly WiredEvent<FpsSoloCharacter> m_OnTriggerStay = new();

    protected virtual void OnCharacterStay(FpsSoloCharacter c) => m_OnTriggerStay.Raise(c);

    protected override void OnTriggerStayed(Collider other)
    {
        if (other.PlayerBehind<FpsSoloCharacter>() is { } character)
            OnCharacterStay(character);
    }
}
