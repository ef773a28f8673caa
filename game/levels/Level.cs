using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>
/// All that a level needs besides what stands in it. What stands in it is built first, and may add to the lists; then
/// <see cref="Around"/> makes the scene of both.
/// </summary>
internal class Level(string name)
{
    /// <summary>Light and sky; none for a level that brings its own.</summary>
    public Func<SceneObject>? Surroundings { get; init; } = Daylight.Create;

    /// <summary>The template of the player's character. Without one there is no game mode, no HUD and nothing to save.</summary>
    public SceneObject? Player { get; init; }

    /// <summary>Fades while the menu is open. A level without a player may name a HUD of its own.</summary>
    public UiGroup? Hud { get; set; }

    public Vector3 Start { get; init; }

    public float StartYaw { get; init; }

    /// <summary>On the ground plan. Whoever leaves them, or falls out of the level, comes back to the spawn point.</summary>
    public Rect? Limits { get; init; }

    public FpsSoloGameMinimal GameMode { get; } = new()
    {
        m_DeathAction = FpsSoloGameMinimal.DeathAction.ReloadScene,
        m_DeathSequenceDuration = 2.5f,
    };

    /// <summary>What every life starts with, besides what the player's template has.</summary>
    public List<FpsInventoryItemBase> StartingItems { get; } = [];

    /// <summary>All that is copied during play and shall survive a save. The player and what he starts with are added.</summary>
    public List<TolvSerializedGameObject> Templates { get; } = [];

    public List<PoolInfo> Pools { get; } = [];

    /// <summary>They come and go with the HUD, and lie under the on-screen controls.</summary>
    public List<SceneObject> Widgets { get; } = [];

    /// <summary>A template that a load can copy again. It is known by its name.</summary>
    public SceneObject Saved(string template, params Component[] components)
    {
        var saved = new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(template) };
        Templates.Add(saved);
        return new SceneObject(template, components: [saved, .. components]);
    }

    /// <summary>Fills a pool with copies of a saved template, so that those in use survive a save.</summary>
    public PooledObject SavedPool(PooledObject template, int count)
    {
        Templates.Add(template.Require<TolvSerializedGameObject>());
        Pools.Add(new(template, count));
        return template;
    }

    /// <summary>The whole scene.</summary>
    public IEnumerable<SceneObject> Around(params SceneObject[] things) =>
    [
        .. Surroundings == null ? [] : new[] { Surroundings() },
        .. Player == null ? [] : Game(Player),
        ScenePoolHandler.Build([.. Pools]),
        .. things,
        .. Player == null ? [] : new[] { Kit.Widgets.Canvas("Screen", [Screen()]) },
        MenuPages.InGame(MainMenuScene.Name, Hud, withSaves: Player != null),
        .. Player == null ? [] : new[] { MenuWidgets.SaveNotices().With(new InputGame()) },
        Loops.Wind(),
        SceneDissolve.Build(),
    ];

    /// <summary>In place of the four ticks.</summary>
    protected virtual SceneObject? Crosshair() => null;

    protected virtual SceneObject Slots() => PlayerScreen.SlotButtons(HudWidgets.FilledSlots());

    // The apostrophe hides the HUD.
    private SceneObject Screen()
    {
        var screen = PlayerScreen.Create(
            [HudWidgets.ItemInHand(), HudWidgets.FireMode(), HudWidgets.DeathNotice(), .. Widgets], Crosshair(), Slots());
        return screen.With(Hud = new UiGroup(), new HudToggle { m_HudObject = screen.RequireChild("Widgets") });
    }

    private SceneObject[] Game(SceneObject player)
    {
        GameVar.doFire = false; // only the mission's aim assist writes it, and may have left it on
        player.Require<MouseAndGamepadAimController>().m_FollowsMissionSwitches = false;

        var inventory = player.Require<FpsInventoryBase>();
        inventory.m_StartingItems = [.. inventory.m_StartingItems, .. StartingItems];
        Templates.Add(player.Require<TolvSerializedGameObject>());
        Templates.AddRange(inventory.m_StartingItems.Select(item => item!.Require<TolvSerializedGameObject>()));
        GameMode.m_PlayerPrefab = Saved("Controller", new FpsSoloPlayerController()).Require<FpsSoloPlayerController>();
        GameMode.m_CharacterPrefab = player.Require<FpsSoloCharacter>();

        var mode = new SceneObject("GameMode", components: [new TolvSerializedGameObject(), GameMode, new SpawnManager()]);
        return
        [
            Limits is { } limits ? mode.With(new WayBack { m_Limits = limits }) : mode,
            new("Spawn", Start + Vector3.Up * 0.05f, Vector3.Up * StartYaw,
                components: [new TolvSerializedGameObject(), new SpawnPoint()]),
            new("Saves", components: [new SceneSaveInfo { m_DisplayName = name, m_Prefabs = [.. Templates.Distinct()] }]),
        ];
    }
}
