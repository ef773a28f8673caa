namespace Vantrel.Shooter;

/// <summary>
/// A widget that follows the player's character, of which a watcher above it tells. It must start active, or it is never told.
/// </summary>
public abstract class PlayerCharacterHudBase : Component, IPlayerCharacterSubscriber
{
    private const string k_NeedsWatcher =
        "Player character HUD items require a component that implements IPlayerCharacterWatcher";

    private IPlayerCharacterWatcher? m_Watcher;

    /// <summary>Lets go of the old character and shows the new one. A widget that is destroyed is told of none.</summary>
    public abstract void OnPlayerCharacterChanged(ICharacter? character);

    protected override void OnCreated()
    {
        m_Watcher = Transform.Parent?.GetInParents<IPlayerCharacterWatcher>();
        if (m_Watcher != null)
            return;

        Log.Error(Transform.Parent != null && Get<IPlayerCharacterWatcher>() != null
            ? k_NeedsWatcher + " on a parent object, NOT the object with the HUD component"
            : k_NeedsWatcher + " in the parent heirarchy");
    }

    protected override void OnFirstFrame() => m_Watcher?.AttachSubscriber(this);

    protected override void OnDestroyed()
    {
        m_Watcher?.ReleaseSubscriber(this);
        OnPlayerCharacterChanged(null);
    }
}
