namespace Vantrel.Shooter;

/// <summary>Hands the changes of the local player's character on to its subscribers, in the order in which they came.</summary>
public class SoloPlayerCharacterEventWatcher : Component, IPlayerCharacterWatcher
{
    private readonly List<IPlayerCharacterSubscriber> m_Subsribers = new(4);
    private FpsSoloCharacter? m_CurrentCharacter;

    public void AttachSubscriber(IPlayerCharacterSubscriber? subscriber)
    {
        if (subscriber == null)
            return;
        if (m_Subsribers.Contains(subscriber))
        {
            Log.Error("Attempting to attach a player inventory subscriber that is already attached.");
            return;
        }
        m_Subsribers.Add(subscriber);
        subscriber.OnPlayerCharacterChanged(m_CurrentCharacter.OrNone());
    }

    public void ReleaseSubscriber(IPlayerCharacterSubscriber subscriber) => m_Subsribers.Remove(subscriber);

    // A frame later, when character and controller have paired up. A HUD without a camera is hidden meanwhile.
    protected override void OnFirstFrame() => After(0f, StartWatching, whileInactive: true);

    protected override void OnDestroyed() => FpsSoloCharacter.onLocalPlayerCharacterChange -= OnCharacterChanged;

    private void StartWatching()
    {
        FpsSoloCharacter.onLocalPlayerCharacterChange += OnCharacterChanged;
        OnCharacterChanged(FpsSoloCharacter.localPlayerCharacter);
    }

    private void OnCharacterChanged(FpsSoloCharacter? character)
    {
        m_CurrentCharacter = character;
        foreach (var subscriber in m_Subsribers.ToArray())
            subscriber.OnPlayerCharacterChanged(character);
    }
}
