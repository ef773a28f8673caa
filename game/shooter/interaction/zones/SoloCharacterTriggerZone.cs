/*
 * Turns trigger callbacks into wired events by way of two overridable methods, once PlayerBehind
 * has found an FpsSoloCharacter for the collider.
 */
namespace Vantrel.Shooter;

/// <summary>A trigger volume whose wired events tell of the single-player character coming and going.</summary>
public class SoloCharacterTriggerZone : Component
{
    internal readonly WiredEvent<FpsSoloCharacter> m_OnTriggerEnter = new();
    internal readonly WiredEvent<FpsSoloCharacter> m_OnTriggerExit = new();

    protected virtual void OnCharacterEntered(FpsSoloCharacter c) => m_OnTriggerEnter.Raise(c);

    protected virtual void OnCharacterExited(FpsSoloCharacter c) => m_OnTriggerExit.Raise(c);

    protected override void OnTriggerEntered(Collider other)
    {
        // A collider without the player tag, or with no such character in its parents, gives null
        // and is ignored. Two tagged colliders on one character raise the event twice.
        if (other.PlayerBehind<FpsSoloCharacter>() is { } character)
            OnCharacterEntered(character);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.PlayerBehind<FpsSoloCharacter>() is { } character)
            OnCharacterExited(character);
    }
}
