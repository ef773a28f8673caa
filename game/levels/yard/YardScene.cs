using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A walled yard with a station for everything that a character can pick up, be hurt by or walk into.</summary>
public static class YardScene
{
    public const string Name = "Yard";
    public static readonly Vector3 Start = new(0f, 0f, -6f);

    private const float k_Tile = 4f;

    // The ground reaches from x = -20 to 20 and from z = -8 to 56.
    private static readonly (Func<Yard, SceneObject> Build, Vector3 At)[] s_Stations =
    [
        (ItemStation.Build, new(-5f, 0f, 2f)),
        (SupplyStation.Build, new(1f, 0f, 2f)),
        (BarrelStation.Build, new(-14f, 0f, 12f)),
        (DummyStation.Build, new(-12f, 0f, 13.5f)),
        (ZoneStation.Build, new(-5f, 0f, 10f)),
        (TeleporterStation.Build, new(-17f, 0f, -4f)),
        (PoolStation.Build, new(0f, 0f, 20f)),
        (RangeStation.Build, RangeStation.FiringLine),
        (PropStation.Build, new(5f, 0f, -5.5f)),
    ];

    /// <summary>One scene for each kind of inventory: "Yard", "YardStacked" and "YardSwappable".</summary>
    public static IEnumerable<SceneDefinition> Definitions =>
        Enum.GetValues<InventoryKind>().Select(kind => new SceneDefinition(NameFor(kind), () => Build(kind)));

    public static string NameFor(InventoryKind kind) => kind == InventoryKind.QuickSwitch ? Name : Name + kind;

    private static IEnumerable<SceneObject> Build(InventoryKind kind)
    {
        var yard = new Yard(kind);
        SceneObject[] stations = [.. s_Stations.Select(station => Placed(station.Build(yard), station.At))];
        var mode = new FpsSoloGameMinimal
        {
            m_PlayerPrefab = yard.Saved("Controller", new FpsSoloPlayerController()).Require<FpsSoloPlayerController>(),
            m_CharacterPrefab = Player(yard),
            m_DeathAction = FpsSoloGameMinimal.DeathAction.ReloadScene,
            m_DeathSequenceDuration = 2.5f,
        };
        return
        [
            new("Light", components: [new Lighting()]),
            new("GameMode", components: [new TolvSerializedGameObject(), mode, new SpawnManager()]),
            new("Spawn", Start + Vector3.Up * 0.05f, components: [new TolvSerializedGameObject(), new SpawnPoint()]),
            new("Saves", components: [new SceneSaveInfo { m_DisplayName = Name, m_Prefabs = [.. yard.Templates] }]),
            ScenePoolHandler.Build([.. yard.Pools]),
            Ground(),
            .. stations,
            Widgets.Canvas("Screen", [YardHud.Create(kind, yard.Widgets)]),
        ];
    }

    private static SceneObject Placed(SceneObject station, Vector3 at)
    {
        station.Transform.LocalPosition = at;
        return station;
    }

    private static FpsSoloCharacter Player(Yard yard)
    {
        var inventory = yard.NewInventory();
        var player = PlayerTemplate.Build(inventory).With(
            new ShieldManager { m_Shield = 25f, m_StepCapacity = 25f, m_StepCount = 4 },
            new ShieldedArmouredDamageHandler { m_InventoryKey = FpsInventoryKey.ArmourBody },
            new CharacterImpactHandler(),
            new DrowningMotionGraphWatcher { m_HoldBreathDuration = 8f, m_DamageSpacing = 1f },
            new AbilityBasedSlowMoSystem
            {
                m_AbilityTimeScale = 0.25f,
                m_TransitionDuration = 0.15f,
                m_EnterSlowMoAudio = YardProps.Clip("slow-motion-in"),
                m_ExitSlowMoAudio = YardProps.Clip("slow-motion-out"),
            });
        inventory.m_BackupItem = YardItems.Hands(yard);
        inventory.m_StartingItems = [.. inventory.m_StartingItems, .. yard.StartingItems];
        player.RequireInChildren<Camera>().Background = Color.Hex(0xA9C8E4);
        yard.Templates.Add(player.Require<TolvSerializedGameObject>());
        return player.Require<FpsSoloCharacter>();
    }

    private static SceneObject Ground() =>
        new("Ground", children:
        [
            .. from x in Enumerable.Range(-5, 10)
               from z in Enumerable.Range(-2, 16)
               where !(x is -1 or 0 && z is 4 or 5) // the pool
               let color = (x + z) % 2 == 0 ? YardProps.Stone : YardProps.Sand
               select CourseScene.Block(new((x + 0.5f) * k_Tile, -3f, (z + 0.5f) * k_Tile), new(k_Tile, 3f, k_Tile), color),
            CourseScene.Block(new(0f, 0f, -8.25f), new(41f, 2f, 0.5f), YardProps.Ivory),
            CourseScene.Block(new(0f, 0f, 56.25f), new(41f, 2f, 0.5f), YardProps.Ivory),
            CourseScene.Block(new(-20.25f, 0f, 24f), new(0.5f, 2f, 64f), YardProps.Ivory),
            CourseScene.Block(new(20.25f, 0f, 24f), new(0.5f, 2f, 64f), YardProps.Ivory),
        ]);
}
