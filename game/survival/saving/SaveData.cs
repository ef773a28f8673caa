using Vantrel.Mission;

namespace Vantrel.Survival;

/// <summary>
/// Saves a level at one key and loads it at another. A load takes two frames: the key checks the files and builds the scene
/// anew, and this, which survives that, then puts into it what was saved.
/// </summary>
public sealed partial class SaveData : Component
{
    /// <summary>The scene has been built anew, and waits for the load.</summary>
    public static bool loadDataTrigger;

    /// <summary>The root of the registered player.</summary>
    public static SceneObject? instance;

    public static SaveData? saveInstance;

    public AssetsDatabase assetsDatabase = null!;
    public Key saveKeyCode = Key.F5, loadKeyCode = Key.F9;

    /// <summary>The template of the player, for a load after his death.</summary>
    public SceneObject gamePrefab = null!;

    private SaveRecord[]? m_Checked; // by the key, for the load that follows

    public static bool MayLoadPersistence => instance.Exists() && !loadDataTrigger;

    private static WeaponManager weaponManager => WeaponManager.weaponManager!;

    /// <summary>
    /// Stocks the level as on the first day. The player keeps what he has taken, but a dead one begins a new game, in which
    /// every level is stocked.
    /// </summary>
    public void Restart()
    {
        if (loadDataTrigger)
            return;

        if (PlayerStats.isPlayerDead)
            ClearScenePersistence();
        else
            ClearPersistence(Scenes.Current.Name);
        BuildAnew();
    }

    protected override void OnFirstFrame()
    {
        if (saveInstance.Exists())
            Object.DestroyNow();
        else
            saveInstance = this;
    }

    protected override void OnFrame(float dt)
    {
        if (loadDataTrigger)
        {
            Log.Info("Attemp to load player save");
            Load();
            CoverList.sceneActiveNPC.Clear(); // the loaded soldiers enter it as they start
            loadDataTrigger = false;
        }

        if (InputManager.WentDown(saveKeyCode))
            Save();
        if (InputManager.WentDown(loadKeyCode))
            BeginLoad();
    }

    protected override void OnDestroyed()
    {
        if (saveInstance == this)
            (saveInstance, loadDataTrigger) = (null, false);
    }

    private void BeginLoad()
    {
        m_Checked = ReadSave();
        loadDataTrigger = m_Checked != null;
        if (loadDataTrigger)
            BuildAnew();
        else if (PlayerStats.isPlayerDead)
            Restart();
    }

    private void BuildAnew()
    {
        Scenes.Left.Remove(ReplacePlayer); // two keys may have asked in one frame
        if (PlayerStats.isPlayerDead)
            Scenes.Left.Add(ReplacePlayer);
        KitPlayer.GoTo(Scenes.Current.Index);
    }

    // Between the old scene and the new, so that no frame is without a player. With nothing to load he is not replaced:
    // then the scene's own player is the first, and the game starts afresh.
    private void ReplacePlayer(Scene left)
    {
        Scenes.Left.Remove(ReplacePlayer);
        var lastWords = FadeMessage._text?.Text ?? "";
        instance?.DestroyNow();
        if (!loadDataTrigger)
        {
            After(0f, () => FadeMessage.Show(lastWords));
            return;
        }

        instance = gamePrefab.Spawn();
        instance.GetInChildren<AddItemsOnStart>()?.spawned = true;
    }
}
