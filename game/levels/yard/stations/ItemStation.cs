using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>A counter with things to hold, and a dummy and crates to try them on. Every life starts with the knife.</summary>
internal static class ItemStation
{
    public const string Name = "Things to hold";

    public const string Help = """
        {Use} picks up, {DropWeapon} drops
        Number keys or the wheel choose
        {Holster} empties your hands
        """;

    public static readonly Vector3 Dummy = new(-2.6f, 0f, 3.2f);

    private const string k_Swings = "{PrimaryFire} strikes\nhold {SecondaryFire} to block";

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var knife = Gear.Knife(yard, yard.NewSlotItem(5));
        yard.StartingItems.Add(knife);
        return
        [
            .. GearCounter.Build(new(0.4f, 0f, 6.5f),
                new(knife, "you carry one\n" + k_Swings, Count: 0),
                new(Gear.Club(yard, yard.NewSlotItem(6)), k_Swings),
                new(Gear.Torch(yard, yard.NewSlotItem(17)), "{PrimaryFire} or {Flashlight} switches\ntry it in the dark shed"),
                new(Gear.Healer(yard, yard.NewSlotItem(18)), "hold {PrimaryFire} until\nit heals you by 50"),
                new(Gear.ShieldBooster(yard, yard.NewSlotItem(19)), "{PrimaryFire} fills one step\nof your shield", Count: 3),
                new(Gear.ArmourPatch(yard, yard.NewSlotItem(20)), "hold {PrimaryFire} for armour\n{SecondaryFire} refills it")),
            Partner(),
            .. LevelProps.CrateStack(new(-4.6f, 0f, 3.6f)),
        ];
    }

    // Its plate stands well behind it, or it would be out of sight for somebody within arm's reach.
    private static SceneObject Partner()
    {
        var dummy = DummyStation.Dummy("Sparring partner", Dummy, new BasicDamageHandler());
        dummy.RequireChild("Plate").Transform.LocalPosition += Vector3.Forward * 1.1f;
        return dummy;
    }
}
