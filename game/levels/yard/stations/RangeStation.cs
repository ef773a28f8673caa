/*
 * Sets up the firing range and what the player brings to it. Build makes two groups of items,
 * those carried from the start and those lying on the counter, registers them with the yard, and
 * then returns the counter, crate, wall and dummies. The public positions are measured from the
 * firing line, which is the lane's origin.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;

namespace Vantrel.Levels;

/// <summary>
/// The firing range: the firearms that the player lacks, their rounds, a wall of every material, and three dummies.
/// </summary>
internal static class RangeStation
{
    public const string Help = """
        {Use} picks up, the crate has rounds
        {PrimaryFire} fires, {Aim} aims, {Reload} reloads
        """;

    public static readonly Bay Lane = Bay.Lane(0, afterRows: YardScene.Rows);
    public static readonly Vector3 FiringLine = Lane.Origin;

    // From the firing line.
    public static readonly Vector3 Wall = new(-3.4f, 1.5f, 6f);
    /// <summary>
    /// Z is also the text on the dummy's sign: 25f reads "25 m".
    /// </summary>
    public static readonly Vector3[] Dummies = [new(1.2f, 0f, 10f), new(-1.2f, 0f, 25f), new(0.4f, 0f, 50f)];

    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        FpsInventoryItemBase[] carried =
            [.. Arsenal.StartingItems(yard.NewSlotItem),
                Ammunition.Rounds(Ammunition.Shotgun, 36), Ammunition.Rounds(Ammunition.Sniper, 25)];
        QuickSlotItemBase[] lying =
        [
            Arsenal.SubmachineGun(yard.NewSlotItem(2)),
            Arsenal.Shotgun(yard.NewSlotItem(3)),
            Arsenal.SniperRifle(yard.NewSlotItem(4)),
        ];
        // Takes the ammunition out of the carried items, so the range crate offers the same kinds
        // that the player starts with.
        FpsInventoryAmmo[] rounds = [.. carried.OfType<FpsInventoryAmmo>()];

        yard.StartingItems.AddRange(carried);
        yard.Templates.AddRange(lying.Select(item => item.Require<TolvSerializedGameObject>()));
        // Covers carried and lying firearms alike. The key comes from the object's name, in lower
        // case with dashes for spaces, so two firearms of one name would share a key.
        foreach (var firearm in carried.OfType<QuickSlotItemBase>().Concat(lying))
            LevelItems.MakeFirearmDroppable(yard, firearm, firearm.Object.Name.ToLowerInvariant().Replace(' ', '-'));

        // Guns and plates use the same formula for x, giving 2.4, 3.6 and 4.8, centred on the
        // counter at 3.6. The block behind the materials starts 0.01 behind them, as it is 0.3
        // thick and moved back by 0.16.
        return
        [
            Counter(new(3.6f, 0f, 0.6f), length: 3.8f),
            .. lying.Select((firearm, place) => LevelItems.Lying(firearm, new(2.4f + place * 1.2f, CounterHeight, 0.6f))),
            .. lying.Select((firearm, place) =>
                Signs.Plate(firearm.Object.Name, new(2.4f + place * 1.2f, 0.68f, 0.18f), size: 0.11f)),
            SupplyStation.Crate("Range crate", new(-3.2f, 0f, 0.6f), rounds),
            Switch("Fire mode", "to switch", new(-4.9f, 0f, 0.6f), SwitchMode),
            Blocks.Block(Wall with { Y = 0f } + Vector3.Forward * 0.16f, new(4f, 2.6f, 0.3f), Paint.Night),
            new("Materials", Wall, children: MaterialPanels.Build()),
            .. Dummies.Select(at => DummyStation.Dummy($"{at.Z} m", at, new BasicDamageHandler())),
        ];
    }

    /// <summary>
    /// Does nothing when there is no character, nothing is selected or the selected item has no
    /// modular firearm.
    /// </summary>
    private static void SwitchMode() =>
        FpsSoloCharacter.localPlayerCharacter?.quickSlots?.selected?.Get<IModularFirearm>()?.SwitchMode();
}
