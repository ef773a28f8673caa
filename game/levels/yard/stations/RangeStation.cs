using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Levels.YardProps;

namespace Vantrel.Levels;

/// <summary>
/// The firing range: the firearms that the player lacks, their rounds, a wall of every material, and three dummies.
/// </summary>
internal static class RangeStation
{
    public static readonly Vector3 FiringLine = new(15f, 0f, 0f);

    // From the firing line.
    public static readonly Vector3 Wall = new(-2.6f, 1.5f, 6f);
    public static readonly Vector3[] Dummies = [new(0.6f, 0f, 10f), new(3.5f, 0f, 25f), new(0f, 0f, 50f)];

    private const float k_CounterHeight = 0.9f;

    public static SceneObject Build(Yard yard)
    {
        QuickSlotItemBase NewItem(int slot) => yard.NewSlotItem(FpsSwappableCategory.Firearm, slot);

        FpsInventoryItemBase[] carried =
            [.. Arsenal.StartingItems(NewItem),
                Ammunition.Rounds(Ammunition.Shotgun, 36), Ammunition.Rounds(Ammunition.Sniper, 25)];
        QuickSlotItemBase[] lying =
            [Arsenal.SubmachineGun(NewItem(2)), Arsenal.Shotgun(NewItem(3)), Arsenal.SniperRifle(NewItem(4))];
        FpsInventoryAmmo[] rounds = [.. carried.OfType<FpsInventoryAmmo>()];

        yard.StartingItems.AddRange(carried);
        yard.Templates.AddRange(carried.Concat(lying).Select(item => item.Require<TolvSerializedGameObject>()));
        foreach (var firearm in carried.OfType<QuickSlotItemBase>().Concat(lying))
            MakeDroppable(yard, firearm, rounds.First(kind => kind.m_AmmoType == firearm.Require<SharedPoolAmmo>().m_AmmoType));

        return new("Range", children:
        [
            new("Line", Vector3.Up * 0.005f, components: [new MeshView { Mesh = Shapes.Box(new(9f, 0.01f, 0.12f), Red) }]),
            CourseScene.Block(new(2.8f, 0f, 0.6f), new(3.8f, k_CounterHeight, 0.7f), Ivory),
            Sign("Firearms", new(2.8f, 1.7f, 0.6f)),
            .. lying.Select((firearm, place) => YardItems.Lying(firearm, new(1.4f + place * 1.15f, k_CounterHeight, 0.6f))),
            SupplyStation.Crate("Range crate", new(-2.4f, 0f, 0.6f), rounds),
            Switch("Fire mode", "switch", new(-4.4f, 0f, 0.6f), Gold, SwitchMode),
            Sign("Fire mode", new(-4.4f, 1.7f, 0.6f)),
            CourseScene.Block(Wall with { Y = 0f } + Vector3.Forward * 0.16f, new(4f, 2.6f, 0.3f), Night),
            new("Materials", Wall, children: MaterialPanels.Build()),
            .. Dummies.Select(at => DummyStation.Dummy($"{at.Z} m", at, new BasicDamageHandler())),
        ]);
    }

    private static void SwitchMode() =>
        FpsSoloCharacter.localPlayerCharacter?.quickSlots?.selected?.Get<IModularFirearm>()?.SwitchMode();

    private static void MakeDroppable(Yard yard, QuickSlotItemBase firearm, FpsInventoryAmmo rounds)
    {
        var model = firearm.Object.Name.ToLowerInvariant().Replace(' ', '-');
        var body = Look("weapons/" + model).RequireChild("body").Require<MeshView>().Bounds;
        var drop = new ModularFirearmDrop();
        YardItems.MakeDroppable(yard, firearm, firearm.Object.Name, model, body, drop);

        drop.m_AmmoPickup = new() { m_WeaponPickup = drop.pickup, m_AmmoObject = rounds };
        var reach = new SphereCollider { Radius = 0.15f, IsTrigger = true };
        drop.Object.AddChild(new("Magazine", components: [reach, Sound("pickup-2"), drop.m_AmmoPickup, new PickupTriggerZone()]));
    }
}
