using Vantrel.Mission;

namespace Vantrel.Shooter;

/// <summary>
/// The single-player game mode: it brings the player into the scene, equips him, and decides what follows his death.
/// </summary>
public class FpsSoloGameMinimal : FpsGameMode
{
    public enum DeathAction
    {
        /// <summary>Waits until somebody calls <see cref="SpawnPlayer"/>, as the mission's continue does.</summary>
        Respawn,
        ReloadScene,
        MainMenu,
        ContinueFromSave,
    }

    private const float k_DropHeight = 0.3f;

    internal bool m_SpawnOnStart = true;
    internal float m_DeathSequenceDuration = 5f; // game seconds from the death to the death action
    internal DeathAction m_DeathAction = DeathAction.Respawn;
    internal FpsSoloPlayerController? m_PlayerPrefab;
    internal FpsSoloCharacter? m_CharacterPrefab;
    internal FpsInventoryLoadout? m_StartingLoadout; // for the first character only

    private Routine? m_DeathSequence;
    private bool m_WasLoaded;

    public ICharacter? playerCharacter { get; private set; }

    public IController? player
    {
        get;
        set
        {
            field?.onCharacterChanged -= OnPlayerCharacterChanged;
            field = value;
            if (value == null)
                return;
            value.onCharacterChanged += OnPlayerCharacterChanged;
            OnPlayerCharacterChanged(value.currentCharacter);
        }
    }

    /// <summary>Gives the player a fresh character at the next spawn point. The old one disappears.</summary>
    public void SpawnPlayer() => Respawn(player!); // there is a player whenever the game is on

    public void IntializeFSM() => GameSceneController.fsm = this;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) => m_WasLoaded = true;

    protected override void OnStart()
    {
        IntializeFSM();
        var controller = player ??= FpsSoloPlayerController.localPlayer ?? InstantiatePlayer();
        inGame = true;

        if (controller.currentCharacter is { } character)
        {
            if (!m_WasLoaded) // a saved game goes on where it stood
                MoveToSpawnPoint(character);
            OnPlayerCharacterIsAliveChanged(character, character.isAlive); // it may have been saved after his death
            return;
        }

        if (m_SpawnOnStart)
            Respawn(controller);
        if (m_StartingLoadout != null)
            controller.currentCharacter?.Get<IInventory>()?.ApplyLoadout(m_StartingLoadout);
    }

    protected override IController InstantiatePlayer() =>
        m_PlayerPrefab?.SpawnBeside(this) ?? throw new InvalidOperationException($"{this} has no player template.");

    protected override ICharacter? GetPlayerCharacterPrototype(IController player) => m_CharacterPrefab;

    protected override void ProcessOldPlayerCharacter(ICharacter? oldCharacter) => oldCharacter.OrNone()?.Object.Destroy();

    protected virtual void OnPlayerCharacterChanged(ICharacter? character)
    {
        playerCharacter?.onIsAliveChanged -= OnPlayerCharacterIsAliveChanged;
        if (playerCharacter != character)
            ProcessOldPlayerCharacter(playerCharacter as FpsSoloCharacter);

        playerCharacter = character;
        if (character == null)
            return;
        character.onIsAliveChanged += OnPlayerCharacterIsAliveChanged;
        OnPlayerCharacterIsAliveChanged(character, character.isAlive);
    }

    protected virtual void OnPlayerCharacterIsAliveChanged(ICharacter character, bool alive)
    {
        m_DeathSequence?.Stop();
        if (inGame && !alive)
            m_DeathSequence = StartRoutine(DeathSequence(character));
    }

    protected override TolvSerializedGameObject?[]? GetPersistentObjects()
    {
        TolvSerializedGameObject?[] objects = [RuntimeSaveObjectOf(player), RuntimeSaveObjectOf(playerCharacter)];
        if (!objects.Contains(null))
            return [.. objects, .. LaidDownStartingItems()];

        Log.Info("No Persistence Save Objects. Does the scene have a SceneSaveInfo object correctly set up?");
        Log.Info($"m_PersistentObjects[0] != null: {objects[0] != null}");
        Log.Info($"m_PersistentObjects[1] != null: {objects[1] != null}");
        return null;
    }

    protected override void SetPersistentObjects(TolvSerializedGameObject?[] objects)
    {
        if (objects.ElementAtOrDefault(0)?.Get<IController>() is not { } controller)
            return;
        player = controller;
        if (objects.ElementAtOrDefault(1)?.Get<ICharacter>() is { } character)
            controller.currentCharacter = character;
        foreach (var thing in objects.Skip(2)) // what he has taken in exchange for it may lie there again
            thing?.Get<FpsInventoryWieldableDrop>()?.m_RigidBody.Position += Vector3.Up * k_DropHeight;
    }

    protected override void OnDestroyed()
    {
        playerCharacter?.onIsAliveChanged -= OnPlayerCharacterIsAliveChanged;
        (player, playerCharacter) = (null, null);
        if (GameSceneController.fsm == this)
            GameSceneController.fsm = null;
        base.OnDestroyed();
    }

    private static TolvSerializedGameObject? RuntimeSaveObjectOf(object? part) =>
        (part as Component).OrNone()?.Get<TolvSerializedGameObject>() is { wasRuntimeInstantiated: true } saved ? saved : null;

    /// <summary>The next scene makes all else that lies about anew, but gives him nothing that he has started with.</summary>
    private IEnumerable<TolvSerializedGameObject?> LaidDownStartingItems()
    {
        var starting = (playerCharacter?.inventory as FpsInventoryBase)?.m_StartingItems ?? [];
        return Scenes.FindAll<FpsInventoryWieldableDrop>([])
            .Where(drop => drop.pickup?.m_Item is { } item && starting.Contains(item)).Select(RuntimeSaveObjectOf);
    }

    private static void MoveToSpawnPoint(ICharacter character)
    {
        if (SpawnManager.GetNextSpawnPoint(force: false) is { spawnTransform: var point })
            character.Get<ITolvCharacterController>()?.Teleport(point.Position, point.Rotation, relativeRotation: false);
    }

    private IEnumerator<Wait> DeathSequence(ICharacter character)
    {
        yield return Wait.Seconds(m_DeathSequenceDuration);
        while (SaveGameManager.inProgress) // the save to continue from may be the one that is being written
            yield return Wait.NextFrame;
        if (!inGame || character != playerCharacter)
            yield break;

        if (m_DeathAction == DeathAction.ReloadScene)
            Scenes.Load(Object.Scene!.Name);
        else if (m_DeathAction == DeathAction.MainMenu)
            Scenes.Load(Scenes.Definitions[0].Name);
        else if (m_DeathAction == DeathAction.ContinueFromSave && !SaveGameManager.Continue())
            Scenes.Load(Scenes.Definitions[0].Name);
    }
}
