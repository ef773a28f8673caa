using Vantrel.Player;
using Vantrel.Shooter;
using static Vantrel.Levels.LevelProps;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The second lane: three launchers, two rifles with attachments, their switches and their targets.</summary>
internal static class OrdnanceStation
{
    public const string Name = "Second lane";

    public const string Help = """
        {Use} picks up, the crate has rounds
        The switches work what you hold
        The wheel reaches slots without a key
        """;

    public static readonly Bay Lane = Bay.Lane(1, afterRows: YardScene.Rows);

    private const string k_Buttons = "{PrimaryFire} fires, {Reload} reloads";

    /// <summary>It is built after the first lane, which gives the player his rifle rounds.</summary>
    public static IEnumerable<SceneObject> Build(Yard yard)
    {
        var ordnance = FillPools(yard);
        var bullets = yard.SavedPool(Projectiles.Bullet(), 8);
        yard.StartingItems.Add(Ammunition.Rounds(Ammunition.Launcher, Ammunition.Launcher.maxQuantity));

        var guided = Launcher(yard, Arsenal.GuidedLauncher(yard.NewSlotItem(9), ordnance));
        var carbine = Arsenal.Carbine(yard.NewSlotItem(11));
        var marksman = Arsenal.MarksmanRifle(yard.NewSlotItem(12), bullets, Daylight.Haze);
        Attachments.MountLauncherLaser(guided.m_DropObject!.Object);
        Attachments.MountOnCarbine(Loose(yard, carbine, Arsenal.CarbineModel));
        Loose(yard, marksman, Arsenal.MarksmanModel);

        return
        [
            .. GearCounter.Build(new(-3.6f, 0f, 0.6f),
                new(Launcher(yard, Arsenal.Launcher(yard.NewSlotItem(7), ordnance)),
                    k_Buttons + "\nmodes: grenade, darts, flak\nkeep 4 m from a blast"),
                new(guided, k_Buttons + "\nmodes: steer by laser or aim,\nor tag first, then fire at the tag"),
                new(Launcher(yard, Arsenal.LockOnLauncher(yard.NewSlotItem(10), ordnance)),
                    "hold {Ability} on a dummy to lock\nlet go to fire\nmodes: one lock, swarm")),
            .. GearCounter.Build(new(4.3f, 0f, 0.6f),
                new(carbine, k_Buttons + "\n{Aim} aims; it overheats\nmodes: pierce, ricochet"),
                new(marksman, k_Buttons + "\n{Aim} aims, which tires\ntry the boards and the steel")),
            .. Switches(),
            SupplyStation.Crate("Lane crate", new(5f, 0f, -2.2f), [.. yard.StartingItems.OfType<FpsInventoryAmmo>()]),
            .. LaneTargets.Build(),
        ];
    }

    /// <summary>Switches the light of the firearm in the player's hands.</summary>
    public static void SwitchLight() => Toggle(InHand<WieldableFlashlight>());

    private static Ordnance FillPools(Yard yard)
    {
        var blast = Fireball.Create();
        yard.Pools.Add(new(blast.Require<PooledObject>(), 8));
        var steady = new SimpleSteeringMotor { m_BaseTurnRate = 90f };
        var drunk = new DrunkMissileMotor { m_TurnRate = 240f, m_MaxDeviation = 15f }; // any wilder, and most end in the ground
        return new(
            yard.SavedPool(Projectiles.Grenade(), 6),
            yard.SavedPool(Projectiles.Dart(), 40),
            yard.SavedPool(Projectiles.Flak(), 48),
            yard.SavedPool(Projectiles.Missile("Missile", steady, new TargetingSystemTracker()), 8),
            yard.SavedPool(Projectiles.Missile("Swarm missile", drunk, new TargetingSystemTracker()), 12),
            blast);
    }

    private static QuickSlotItemBase Launcher(Yard yard, QuickSlotItemBase launcher)
    {
        Arsenal.PaintLauncher(Loose(yard, launcher, Arsenal.LauncherModel), launcher.Object.Name);
        return launcher;
    }

    /// <summary>Makes a firearm one that can be dropped and saved, and gives its loose form.</summary>
    private static SceneObject Loose(Yard yard, QuickSlotItemBase firearm, string model)
    {
        yard.Templates.Add(firearm.Require<TolvSerializedGameObject>());
        LevelItems.MakeFirearmDroppable(yard, firearm, model);
        return firearm.m_DropObject!.Object;
    }

    private static SceneObject[] Switches() =>
    [
        Switch("Mode", "to switch", new(0.9f, 0f, 0.6f), () => InHand<IModularFirearm>()?.SwitchMode()),
        Switch("Light", "to switch", new(1.45f, 0f, 0.6f), SwitchLight),
        Switch("Laser", "to switch", new(2f, 0f, 0.6f), () => Toggle(InHand<WieldableLaserPointer>())),
        Switch("Sight", "to dim", new(2.55f, 0f, 0.6f),
            () => InHand<IOpticsBrightnessControl>()?.DecrementBrightness(looping: true)),
    ];

    private static T? InHand<T>() where T : class =>
        FpsSoloCharacter.localPlayerCharacter?.quickSlots?.selected?.GetInChildren<T>();

    private static void Toggle(IWieldableFlashlight? light)
    {
        if (light == null)
            return;

        light.Toggle();
        InHand<IModularFirearm>()?.PlaySound(Clip(light.on ? "flashlight-on" : "flashlight-off"));
    }
}
