using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>The templates of the things that can be carried in a level, and their loose forms.</summary>
internal static class LevelItems
{
    public static FpsInventoryWieldable Hands(Level level) =>
        level.Saved("Hands", new FpsInventoryWieldable
        {
            m_ItemKey = FpsInventoryKey.MeleeReserved01,
            m_QuickSlot = FpsInventoryBase.BackupSlotNumber,
        }).Require<FpsInventoryWieldable>();

    public static FpsInventoryItem Armour(Level level, int points = 30) =>
        level.Saved($"{points} armour",
            new FpsInventoryItem { m_ItemKey = FpsInventoryKey.ArmourBody, m_Quantity = points, m_MaxQuantity = 50 })
            .Require<FpsInventoryItem>();

    /// <summary>Builds the loose thing around a drop component, with the pickup that gives the item back.</summary>
    public static void MakeDroppable(
        Level level, QuickSlotItemBase item, string name, string model, Bounds box, FpsInventoryWieldableDrop drop)
    {
        var body = new Body { Interpolates = true, IsContinuous = true };
        var pickup = new InteractivePickup { m_Item = item, m_TooltipName = name, m_TooltipAction = "to pick up" };
        (item.m_DropObject, drop.m_Pickup) = (drop, pickup);
        var thing = level.Saved($"Loose {name}", new BoxCollider { Size = box.Size, Center = box.Center }, body, drop);
        thing.Layer = PhysicsFilter.LayerIndex.SmallDynamicObjects;
        thing.AddChild(LevelProps.Look("weapons/" + model));
        thing.AddChild(LevelProps.Usable(box.Center, box.Size + new Vector3(0.15f), pickup, LevelProps.Sound("pickup-1")));
        pickup.m_Root = thing.Transform;

        var saved = thing.Require<TolvSerializedGameObject>();
        saved.m_Position = saved.m_Rotation = TransformSerialization.WorldSpace;
        saved.m_OtherComponents = [body];
    }

    /// <summary>Whoever walks over the loose firearm takes its rounds, if they are of a kind that he starts with.</summary>
    public static void MakeFirearmDroppable(Level level, QuickSlotItemBase firearm, string model)
    {
        var body = LevelProps.Look("weapons/" + model).RequireChild("body").Require<MeshView>().Bounds;
        var drop = new ModularFirearmDrop();
        MakeDroppable(level, firearm, firearm.Object.Name, model, body, drop);

        var type = firearm.Get<SharedPoolAmmo>()?.m_AmmoType;
        if (level.StartingItems.OfType<FpsInventoryAmmo>().FirstOrDefault(kind => kind.m_AmmoType == type) is not { } rounds)
            return;

        drop.m_AmmoPickup = new() { m_WeaponPickup = drop.pickup, m_AmmoObject = rounds };
        var reach = new SphereCollider { Radius = 0.15f, IsTrigger = true };
        drop.Object.AddChild(
            new("Magazine", components: [reach, LevelProps.Sound("pickup-2"), drop.m_AmmoPickup, new PickupTriggerZone()]));
    }

    /// <summary>A copy of an item's loose form, lying crosswise on the given point.</summary>
    public static SceneObject Lying(QuickSlotItemBase item, Vector3 at)
    {
        var thing = item.m_DropObject!.Object.Copy();
        var box = thing.Require<BoxCollider>();
        thing.Transform.SetLocalPose(at + Vector3.Up * (box.Size.Y / 2f - box.Center.Y), Quaternion.FromAngles(0f, 90f, 0f));
        return thing;
    }
}
