/*
 * Assembles the player template. Figure makes the body with its components, DepotInventory makes
 * the screen, and Build wires the two together and puts them under one root with the HUD's
 * canvases. Figure must come first, because the HUD and the handlers need components from it.
 * Objects such as Player, Chest and Camera are looked up by name, so a new name must be changed at
 * each lookup too.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Engine.AnimationTrack;
using static Vantrel.Levels.DepotItems;
using static Vantrel.Shooter.MissionSounds;
using static Vantrel.Shooter.PhysicsFilter;

namespace Vantrel.Levels;

/// <summary>The Depot's player with his inventory and his screens, below one root that goes from level to level.</summary>
internal static class DepotPlayer
{
    /// <summary>
    /// Measured from the player's origin. Chest subtracts the eye height, because its parent
    /// already lies that high.
    /// </summary>
    private const float k_ChestHeight = 1.3f;

    /// <summary>A new template.</summary>
    public static SceneObject Build()
    {
        var player = Figure();
        var (stats, sounds, weapons) =
            (player.Require<PlayerStats>(), player.Require<SoundManager>(), player.RequireInChildren<WeaponManager>());
        var screen = DepotInventory.Create().Into(out CvInventory inventory).Into(out InventoryManager manager);

        // Well within his capsule, so that nothing lands behind a wall.
        (inventory.player, inventory.distanceAwayFromPlayerToDrop) = (player.RequireChild("Chest"), 0.35f);
        inventory.OnInventoryItemDrop.Wire(sounds.Click);
        // This copies the list as it is now, so the panels must be in it already.
        // DepotInventory.Create has added them.
        weapons.equipmentPanel = [.. inventory.equipmentPanels];
        // Each pass has a panel variable of its own, so each handler keeps to its panel and reads
        // the item at the moment of equipping.
        foreach (var panel in inventory.equipmentPanels)
            panel.OnItemEquip.Wire(() => weapons.AutoEquip(panel.equipedItem));
        manager.OnOpen.Wire(() =>
        {
            if (manager.mode == InventoryManager.ActiveMode.loot)
                stats.audioSource!.PlayOnce(Clip("crate-open-1"));
        });

        var keys = new InputManager { playerBodyMovementSmoothness = 25f };
        // The canvases stack by their order: the wound at -1 lies lowest, the inventory has 10,
        // and the messages have 20 to stay readable over it.
        return new SceneObject("Depot player", children:
        [
            player,
            DepotHud.Wound(stats),
            DepotHud.Create(stats, player.Require<ActionWait>()),
            screen,
            Widgets.Canvas("Messages", [DepotHud.Message()], order: 20),
        ]).With(new RegisterPlayerInstance(), new SurvivingInstance(), new NameFix(), keys);
    }

    private static SceneObject Figure()
    {
        var upperBody = new SceneObject("UpperBody", Vector3.Up * PlayerTemplate.EyeHeight, children: [Chest(), CameraHolder()]);
        var player = new SceneObject("Player", children: [upperBody]) { Tag = KitPlayer.Tag };
        // The voice goes on the player, for pain and the collapse. The other source goes on the
        // upper body and fills the third slot of the audio handler below.
        var (voice, feet) = (Speaker(), upperBody.Add(Speaker()));
        var stats = new PlayerStats { audioSource = voice, painClips = [.. Takes("pain", 4)] };
        // The handler below plays Fallen on this animator, so the graph from View must have a
        // state of that name.
        var view = upperBody.RequireChild("Camera").Require<Animator>();
        stats.m_OnDeath.Wire(() => view.Play("Fallen"));
        stats.m_OnDeath.Wire(() => voice.PlayOnce(Clip("collapse-1")));

        return Walker.Add(player, upperBody.Transform).With(
            voice,
            new FpsCharacterAudioHandler { m_OneShotSources = [null, null, feet] },
            new SurfaceFootstepAudioSystem(),
            new FPSController(),
            stats,
            new DamageRelay(),
            new BasicDamageHandler(),
            new ActionWait { actionText = "Healing" },
            new PickupItem(),
            new AddItemsOnStart { items = [Create(Pistol), Create(PistolRounds, 36)] },
            new SoundManager
            {
                pickupSound = Clip("pickup-1"),
                inventoryOpenSound = Clip("inventory-open"),
                clickSound = Clip("item-move-1"),
                weaponHide = Clip("weapon-lower-1"),
                weaponUnhide = Clip("weapon-raise-1"),
            });

        static SoundSource Speaker() => new() { Group = SoundGroup.Effects };
    }

    /// <summary>What soldiers' eyes look for, and from where he drops things.</summary>
    private static SceneObject Chest() =>
        new("Chest", Vector3.Up * (k_ChestHeight - PlayerTemplate.EyeHeight), components: [new SphereCollider { Radius = 0.25f }])
        {
            Tag = PlayerTemplate.ShootTargetTag,
            Layer = LayerIndex.AiVisibility,
        };

    private static SceneObject CameraHolder() =>
        new("Camera Holder", components: [new UseObjects { distance = 3f }, Placement()], children:
        [
            // Its trigger tells the water when his eyes are under. Only a character's layer meets the zones.
            new("Camera", children: [DepotHands.Create()], components:
                [new Camera(), new SoundListener(), new Animator(View()), new SphereCollider { Radius = 0.1f, IsTrigger = true }])
            {
                Tag = Camera.MainTag,
                Layer = LayerIndex.CharacterControllers,
            },
        ]);

    /// <summary>
    /// Factors above 1 lighten a colour. A dark grey of 0.1 becomes (0.045, 0.22, 0.15) where
    /// building is possible, a green, and (0.24, 0.04, 0.04) where it is not, a red.
    /// </summary>
    private static ObjectPlacement Placement() => new()
    {
        // They multiply the colours of dark models.
        canBuild = new() { Shading = Shading.Glow, Color = new(0.45f, 2.2f, 1.5f, 0.75f) },
        cantBuild = new() { Shading = Shading.Glow, Color = new(2.4f, 0.4f, 0.4f, 0.75f) },
        m_BuildSound = Clip("build"),
    };

    private static AnimatorGraph View()
    {
        // The view is thrown furthest at 0.06 seconds, swings a little past its rest by 0.2 and is
        // back at 0.45. Ending at rest keeps the change to Steady from showing as a jump.
        var kick = new AnimationClip("Kick",
            Rotation("", (0f, default), (0.06f, new(-9f, 3f, 6f)), (0.2f, new(2f, -1f, -2f)), (0.45f, default)));
        var fall = new AnimationClip("Fall",
            Position("", (0f, default), (0.6f, Vector3.Down * 0.3f)), Rotation("", (0f, default), (0.6f, new(-8f, 0f, 24f))));
        // CameraKick leads back to Steady by itself. Fallen has no transition, so nothing in the
        // graph raises the view again.
        return new([],
            [new(new("Steady"), new("CameraKick", kick) { Transitions = [new("Steady", 0f)] }, new("Fallen", fall))]);
    }
}
