using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A walled yard with a station for everything that a character can pick up, be hurt by or walk into.</summary>
internal static class YardScene
{
    public const string Name = "Yard";
    public const int Rows = 6;

    public static readonly Grounds<Yard> Grounds = new(
    [
        new("The yard",           Bay.Forecourt,         ReloadStation.Build,     k_Welcome),
        new(ItemStation.Name,     Bay.Left(0),           ItemStation.Build,       ItemStation.Help),
        new("Supplies",           Bay.Right(0),          SupplyStation.Build,     SupplyStation.Help),
        new("Dummies",            Bay.Left(1),           DummyStation.Build,      DummyStation.Help),
        new("Teleporter",         TeleporterStation.Bay, TeleporterStation.Build, TeleporterStation.Help),
        new("Barrels",            Bay.Left(2),           BarrelStation.Build,     BarrelStation.Help),
        new(ThrowingStation.Name, Bay.Left(3),           ThrowingStation.Build,   ThrowingStation.Help, ThrowingStation.Pit),
        new(HeightsStation.Name,  Bay.Left(4, span: 2),  HeightsStation.Build,    HeightsStation.Help),
        new("Zones",              ZoneStation.Bay,       ZoneStation.Build,       ZoneStation.Help),
        new(ShedStation.Name,     Bay.Right(3),          ShedStation.Build,       ShedStation.Help),
        new("Pool",               Bay.Right(4),          PoolStation.Build,       PoolStation.Help,     PoolStation.Pit),
        new("Props",              Bay.Right(5),          PropStation.Build,       PropStation.Help),
        new("Firearms",           RangeStation.Lane,     RangeStation.Build,      RangeStation.Help),
        new(OrdnanceStation.Name, OrdnanceStation.Lane,  OrdnanceStation.Build,   OrdnanceStation.Help),
        new("Pop-up targets",     TargetStation.Lane,    TargetStation.Build,     TargetStation.Help),
    ]);

    private const string k_Welcome = """
        Stations left and right, firing lanes ahead
        {Use} uses, {Ability} slows time, [Esc] menu
        The wheel reaches slots without a key
        """;

    public static Vector3 Start => Bay.Forecourt.Origin;

    /// <summary>One scene for each kind of inventory: "Yard", "YardStacked" and "YardSwappable".</summary>
    public static IEnumerable<SceneDefinition> Definitions =>
        Enum.GetValues<InventoryKind>().Select(kind => new SceneDefinition(NameFor(kind), () => Build(kind)));

    public static string NameFor(InventoryKind kind) => kind == InventoryKind.QuickSwitch ? Name : Name + kind;

    private static IEnumerable<SceneObject> Build(InventoryKind kind)
    {
        var inventory = Yard.NewInventory(kind);
        var yard = new Yard(kind) { Player = Player(inventory), Start = Start, Limits = Grounds.Limits };
        inventory.m_BackupItem = LevelItems.Hands(yard);
        yard.Widgets.AddRange(YardHud.Trackers(), HudWidgets.HeatBar(), YardHud.Locks());
        return yard.Around([.. Grounds.Build(yard), new("Torch, carbine and scope", components: [new ConesAndLenses()])]);
    }

    private static SceneObject Player(FpsInventoryBase inventory) =>
        LevelPlayer.Build(inventory).With(
            new ShieldManager { m_Shield = 25f, m_StepCapacity = 25f, m_StepCount = 4 },
            new ShieldedArmouredDamageHandler { m_InventoryKey = FpsInventoryKey.ArmourBody },
            new CharacterImpactHandler(),
            new NewestFindFirst(),
            new InputCharacterSlowMo { m_DrainRate = 0.1f },
            new SlowMoSystem
            {
                m_TransitionDuration = 0.15f,
                m_EnterSlowMoAudio = MissionSounds.Clip("slow-motion-in"),
                m_ExitSlowMoAudio = MissionSounds.Clip("slow-motion-out"),
            });
}
