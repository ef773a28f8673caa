using Vantrel.Mission.Props;
using Vantrel.Shooter;

namespace Vantrel.Mission;

/// <summary>Builds the loose things of a floor: what the player can take, and what is only there to be looked at.</summary>
internal static class Supplies
{
    private const string k_Models = "mission/props/";

    public static IEnumerable<SceneObject> Of(FloorPlan plan) =>
        plan.Pieces.Where(piece => piece.Layer == "interactive").Select(Create).OfType<SceneObject>();

    // The shutter belongs to the stairs, and a vest would stop none of the soldiers' shots.
    private static SceneObject? Create(FloorPlan.Piece piece)
    {
        var thing = piece.Kind switch
        {
            "stair-blocker" or "armour" => null,
            "ammo-crate" => Crate(),
            "medkit" => Pickup(piece.Kind, "medkit", new HealthPickup { m_HealAmount = 100f }),
            "ammo-box" => Pickup(piece.Kind, "pickup-1",
                new InventoryItemPickup { m_ItemPrefab = Ammunition.Rounds(Ammunition.Rifle, 60) }),
            _ => Look(piece.Kind),
        };
        thing?.Transform.SetLocalPose(piece.Position, Quaternion.FromAngles(0f, piece.Yaw, 0f));
        return thing;
    }

    // All crates are alike: a video or the reserve refills from whichever of them started last.
    private static SceneObject Crate()
    {
        var solid = Building.MadeOf(FpsSurfaceMaterial.MetalSolid, new("Solid", components: [Box(new(1f, 0.6f, 0.64f))]));
        var crate = new SceneObject("AmmoCrate") { Layer = PhysicsFilter.LayerIndex.InteractiveObjects };
        crate.AddChild(Look("ammo-crate"));
        crate.AddChild(solid);
        return crate.With(
            Box(new(1.2f, 0.9f, 0.9f), isTrigger: true),
            Sound("crate-open-1"),
            new InteractiveMultiPickup
            {
                m_TooltipName = "Ammo Crate",
                m_TooltipAction = "to refill",
                m_Items = [Ammunition.Rounds(Ammunition.Rifle, 150), Ammunition.Rounds(Ammunition.Pistol, 90)],
            },
            new InteractiveObjectMaterialMarker());
    }

    // It hovers, turns and shines, so that it stands out from the furniture.
    private static SceneObject Pickup(string model, string sound, ConsumablePickup pickup)
    {
        var look = pickup.m_DisplayMesh = Look(model).With(new RotateWeapon { _rotationSpeed = 70 });
        (look.Transform.LocalPosition, look.Transform.LocalScale) = (Vector3.Up * 0.35f, new Vector3(1.3f));
        look.RequireInChildren<MeshView>().Values().Highlight = 0.5f;
        return new SceneObject(model, children: [look])
            .With(Box(Vector3.One, isTrigger: true), Sound(sound), pickup, new PickupTriggerZone());
    }

    private static SceneObject Look(string model) => ModelFile.Load(k_Models + model).Create();

    private static BoxCollider Box(Vector3 size, bool isTrigger = false) =>
        new() { Center = Vector3.Up * size.Y / 2f, Size = size, IsTrigger = isTrigger };

    private static SoundSource Sound(string name) =>
        new() { Clip = MissionSounds.Clip(name), Group = SoundGroup.Effects };
}
