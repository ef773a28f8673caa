namespace Vantrel.Shooter;

/// <summary>Tells the widgets below it which character is the player's.</summary>
public interface IPlayerCharacterWatcher
{
    /// <summary>The subscriber is told at once, and then at every change.</summary>
    void AttachSubscriber(IPlayerCharacterSubscriber? subscriber);

    void ReleaseSubscriber(IPlayerCharacterSubscriber subscriber);
}

public interface IPlayerCharacterSubscriber
{
    /// <summary>Null while the player has no character.</summary>
    void OnPlayerCharacterChanged(ICharacter? character);
}
