namespace Vantrel.Shooter;

/// <summary>
/// Runs the play in a scene: whether it is on, who may hurt whom, which character the player gets, and what he takes along.
/// </summary>
public abstract class FpsGameMode : Component, ITolvSerializableComponent
{
    private static bool m_InGame;
    private static bool m_HasPersistentObjects;

    public static event Action<bool>? onInGameChanged;

    /// <summary>The first one created; a second removes itself.</summary>
    public static FpsGameMode? current { get; private set; }

    public static bool friendlyFire => current?.GetFriendlyFire() ?? true;

    public static bool inGame
    {
        get => m_InGame;
        set
        {
            if (m_InGame == value)
                return;
            m_InGame = value;
            current?.OnInGameChanged(value);
            onInGameChanged?.Invoke(value);
        }
    }

    /// <summary>Sets aside what the game mode of the next scene is to bring back.</summary>
    public static void SavePersistentData() =>
        m_HasPersistentObjects = current?.GetPersistentObjects() is { Length: > 0 } objects
            && SaveGameManager.SaveGameObjectsToBuffer(objects, SaveMode.Persistence);

    public void Respawn(IController player)
    {
        var scene = Get<TolvSerializedGameObject>()?.serializedScene;
        if (!inGame)
            Log.Error("Attempting to spawn character while not in game");
        else if (GetPlayerCharacterPrototype(player) is not { } prototype)
            Log.Error("Game mode failed to get a character prototype to spawn. Make sure you have it set in the inspector.");
        else if (SpawnManager.SpawnCharacter(prototype, player, force: false, scene) == null)
            Log.Error("No valid spawn points found");
    }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) { }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) { }

    /// <summary>Deals with the character that the player had before his new one.</summary>
    protected abstract void ProcessOldPlayerCharacter(ICharacter? oldCharacter);

    protected abstract IController InstantiatePlayer();

    protected abstract ICharacter? GetPlayerCharacterPrototype(IController player);

    /// <summary>One frame after the scene's start, when what was carried over is back.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnInGameChanged(bool value) { }

    protected virtual bool GetFriendlyFire() => true;

    protected virtual TolvSerializedGameObject?[]? GetPersistentObjects() => null;

    protected virtual void SetPersistentObjects(TolvSerializedGameObject?[] objects) { }

    protected virtual ITolvSerializedGameObjectContainer? GetPersistentObjectContainer() =>
        TolvSerializedScene.Of(this)?.sceneObjects;

    protected override void OnCreated()
    {
        current ??= this;
        if (current != this)
            Object.Destroy();
    }

    protected override void OnFirstFrame() => StartRoutine(Start());

    protected override void OnDestroyed()
    {
        if (current != this)
            return;
        current = null;
        inGame = false;
    }

    private IEnumerator<Wait> Start()
    {
        yield return Wait.NextFrame;
        if (m_HasPersistentObjects)
            LoadPersistentData();
        OnStart();
    }

    private void LoadPersistentData()
    {
        m_HasPersistentObjects = false;
        if (GetPersistentObjectContainer() is not { } container)
            Log.Error("Attempting to load persistent objects but no container provided");
        else if (SaveGameManager.LoadGameObjectsFromBuffer(container) is { } objects)
            SetPersistentObjects(objects);
    }
}
