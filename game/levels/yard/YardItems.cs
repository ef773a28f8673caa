using Vantrel.Shooter;
using static Vantrel.Engine.AnimatorCondition;

namespace Vantrel.Levels;

/// <summary>The templates of the things that can be carried in the yard.</summary>
internal static class YardItems
{
    public const int RoundsID = FpsInventoryKey.Ammo40mmHE;

    private const float k_DrawSeconds = 0.3f;
    private const float k_LowerSeconds = 0.2f;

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

    public static FpsInventoryAmmo Rounds(Level level, int count)
    {
        var type = new SharedAmmoType { m_InventoryID = RoundsID, m_PrintableName = "Rounds", m_MaxQuantity = 100 };
        return level.Saved($"{count} rounds", new FpsInventoryAmmo { m_AmmoType = type, m_Quantity = count })
            .Require<FpsInventoryAmmo>();
    }

    /// <summary>Something to hold that does nothing, with the drop object that gives it back.</summary>
    public static QuickSlotItemBase Wieldable(Yard yard, Kind kind)
    {
        var item = yard.NewSlotItem(kind.Slot);
        (item.m_ItemKey, item.m_MaxQuantity) = (kind.Key, kind.Most);
        item.m_DisplayImage = Texture.Load("mission/hud/weapons/" + kind.Hold);
        MakeDroppable(yard, item, kind.Name, kind.Model, Bounds.Around(kind.Middle, kind.Size), new());

        var hands = ModelFile.Load("mission/characters/hands");
        var arms = hands.Create().With(new Animator(new([], [new(new AnimatorState("Hold", hands.Clip("hold_" + kind.Hold)))])));
        arms.RequireChild("weapon").AddChild(YardProps.Look("weapons/" + kind.Model));

        var lift = Lift();
        yard.Saved(kind.Name, item, new BareWieldable
        {
            m_Animator = lift,
            m_AnimKeyLower = "Lower",
            m_DrawDuration = k_DrawSeconds,
            m_LowerDuration = k_LowerSeconds,
            m_AudioSelect = YardProps.Clip("weapon-raise-1"),
            m_AudioDeselect = YardProps.Clip("weapon-lower-1"),
        }).AddChild(new("Grip", new Vector3(0.25f, -0.24f, 0.58f),
            children: [new("Lift", components: [lift], children: [arms])]));
        return item;
    }

    /// <summary>Builds the loose thing around a drop component, with the pickup that gives the item back.</summary>
    public static void MakeDroppable(
        Level level, QuickSlotItemBase item, string name, string model, Bounds box, FpsInventoryWieldableDrop drop)
    {
        var body = new Body { Interpolates = true, IsContinuous = true };
        var pickup = new InteractivePickup { m_Item = item, m_TooltipName = name, m_TooltipAction = "pick up" };
        (item.m_DropObject, drop.m_Pickup) = (drop, pickup);
        var thing = level.Saved($"Loose {name}", new BoxCollider { Size = box.Size, Center = box.Center }, body, drop);
        thing.Layer = PhysicsFilter.LayerIndex.SmallDynamicObjects;
        thing.AddChild(YardProps.Look("weapons/" + model));
        thing.AddChild(YardProps.Usable(box.Center, box.Size + new Vector3(0.15f), pickup, YardProps.Sound("pickup-1")));
        pickup.m_Root = thing.Transform;

        var saved = thing.Require<TolvSerializedGameObject>();
        saved.m_Position = saved.m_Rotation = TransformSerialization.WorldSpace;
        saved.m_OtherComponents = [body];
    }

    /// <summary>A copy of an item's loose form, lying crosswise on the given point.</summary>
    public static SceneObject Lying(QuickSlotItemBase item, Vector3 at)
    {
        var thing = item.m_DropObject!.Object.Copy();
        var box = thing.Require<BoxCollider>();
        thing.Transform.SetLocalPose(at + Vector3.Up * (box.Size.Y / 2f - box.Center.Y), Quaternion.FromAngles(0f, 90f, 0f));
        return thing;
    }

    private static Animator Lift()
    {
        var low = Vector3.Down * 0.35f;
        var states = new AnimatorLayer(
            new("Draw", new AnimationClip("Draw",
                AnimationTrack.Position("", (0f, low), (k_DrawSeconds / 2f, low / 4f), (k_DrawSeconds, default)))),
            new("Lower", new AnimationClip("Lower", AnimationTrack.Position("", (0f, default), (k_LowerSeconds, low)))))
        {
            FromAnyState = [new("Draw", 0f, Triggered("Draw")), new("Lower", 0f, Triggered("Lower"))],
        };
        return new Animator(new([AnimatorParameter.Trigger("Draw"), AnimatorParameter.Trigger("Lower")], [states]));
    }

    /// <summary>
    /// A wieldable. Its hold names the arms' pose and the picture; size and middle are those of its box when it lies about.
    /// </summary>
    public sealed record Kind(string Name, string Model, string Hold, int Key, int Slot, int Most, Vector3 Size,
        Vector3 Middle = default);

    private sealed class BareWieldable : BaseWieldableItem;
}
