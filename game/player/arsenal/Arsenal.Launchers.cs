/*
 * Builds the player's launchers. Each builder makes a painted rig, its hit effects and its
 * shooters, groups them into firing modes and passes the lot to the rig's Assemble; two go there
 * through AssembleLoaded, while the lock-on launcher calls it directly. Modules that need an
 * object of their own are put on the rig first, and only then may Modes run, because it tells by a
 * missing object which modules still have to be handed over.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.MissionSounds;
using FirearmMode = Vantrel.Shooter.ModularFirearmModeSwitcher.FirearmMode;

namespace Vantrel.Player;

// The three launchers. The hit effect belongs to the ammunition module, so a mode that changes it has one of its own; and a
// shooter takes the first targeting system at or below its object, so each that guides has an object of its own.
public static partial class Arsenal
{
    internal const string LauncherModel = "launcher";

    private const float k_MissileSpeed = 25f;

    internal static QuickSlotItemBase Launcher(QuickSlotItemBase item, Ordnance ordnance)
    {
        var rig = LauncherRig("Launcher", FpsInventoryKey.FirearmGrenadeLauncher);
        var blast = Blast(ordnance, damage: 70f);
        var prick = new BulletAmmoEffect { m_Damage = 12f, m_BulletSize = 0.5f, m_ImpactForce = 4f };
        var splinter = new BulletAmmoEffect { m_Damage = 8f, m_BulletSize = 0.7f, m_ImpactForce = 5f };
        // A pellet does the same splinter damage on its direct hit and after a ricochet. With the
        // cone's 12 pellets at 8 each, direct hits can add up to 96, against 70 for the grenade.
        var flak = new RicochetProjectileAmmoEffect
        {
            m_HitEffect = splinter,
            m_RicochetEffect = splinter,
            m_ProjectilePrefab = ordnance.Flak,
            m_MinSpeedSetting = 0.5f,
        };
        // At speed 70 the darts cover the pattern distance of 35 in half a second, and gravity 4
        // has pulled them down by 0.5 by then.
        var pattern = new PatternBallisticShooter { m_MuzzleSpeed = 70f, m_Gravity = 4f, m_PatternDistance = 35f };
        var cone = new SpreadBallisticShooter { m_MinMuzzleSpeed = 55f, m_MaxMuzzleSpeed = 80f, m_BulletCount = 12, m_Cone = 7f };

        // The effects are listed beside the modes because ammunition modules only refer to them,
        // and Modes hands back nothing but the modes' own components. The pushback belongs to no
        // mode, so switching leaves it alone.
        return AssembleLoaded(rig, item,
        [
            blast, prick, splinter, flak,
            new RecoilPushback { m_Force = 300f },
            .. Modes(
                new("Grenade", Ballistic(rig, ordnance.Grenade, speed: 25f), Reserve(Ammunition.Launcher, blast)),
                new("Darts", Volley(pattern, rig, ordnance.Dart), Reserve(Ammunition.Launcher, prick)),
                new("Flak", Volley(cone, rig, ordnance.Flak), Reserve(Ammunition.Launcher, flak))),
        ]);
    }

    internal static QuickSlotItemBase GuidedLauncher(QuickSlotItemBase item, Ordnance ordnance)
    {
        var rig = LauncherRig("Guided launcher");
        var laser = Attachments.Laser(Attachments.MountLauncherLaser(rig.Model));
        // The crosshair stays, since only the first of the four modes steers by the laser.
        laser.m_HideCrosshair = false;
        // Runs at each selection whatever the mode, so a laser that was switched off is on again
        // when the launcher is next drawn.
        item.m_OnSelect.Wire(() => laser.on = true);

        var blast = Blast(ordnance, damage: 45f);
        var prick = new BulletAmmoEffect { m_Damage = 5f, m_BulletSize = 0.5f, m_ImpactForce = 4f };
        var tag = new TargetTrackingAmmoEffect { m_SecondaryEffect = prick };
        // The clips are fetched once, but the source is looked up at each event, as the tag module
        // joins the rig only further down. With no source above it, the event is silent.
        var (tagged, lost) = (Clip("lock-on"), Clip("lock-on-lost"));
        tag.m_OnTargetTagged.Wire(() => tag.GetInParents<SoundSource>()?.PlayOnce(tagged));
        tag.m_OnTargetLost.Wire(() => tag.GetInParents<SoundSource>()?.PlayOnce(lost));

        BallisticShooter byLaser = Missiles(), byAim = Missiles(), byTag = Missiles();
        laser.Object.With(byLaser, new LaserTargetingSystem { m_TickRate = 5 });
        rig.AddPart("AimPoint", byAim, new RaycastTargetingSystem { m_Continuous = true, m_MinInterval = 0.1f });
        // The tag module serves two modes. It is the hit effect of the tag dart's ammunition, and
        // it sits beside this shooter to guide the missiles of "To the tag". So a dart has to mark
        // something before that mode has a target.
        rig.AddPart("Tag", byTag, tag);
        // One module for all three missile modes. Modes counts it once, and it starts active
        // because the first mode includes it.
        var warheads = Reserve(Ammunition.Launcher, blast);

        return AssembleLoaded(rig, item,
        [
            blast, prick,
            .. Modes(
                new("Laser", byLaser, warheads),
                new("Aim point", byAim, warheads),
                new("Tag dart", Ballistic(rig, ordnance.Dart, speed: 90f, gravity: 2f), Reserve(Ammunition.Launcher, tag)),
                new("To the tag", byTag, warheads)),
        ]);

        // Must make a new shooter at each call, as the three go on different objects.
        BallisticShooter Missiles() => Ballistic(rig, ordnance.Missile, k_MissileSpeed);
    }

    /// <summary>
    /// It is worked with the ability button, since the fire button presses in every frame, which restarts a lock. So it neither
    /// aims nor reloads, and its missiles come back by themselves.
    /// </summary>
    internal static QuickSlotItemBase LockOnLauncher(QuickSlotItemBase item, Ordnance ordnance)
    {
        var rig = LauncherRig("Lock-on launcher");
        var blast = Blast(ordnance, damage: 45f);
        var one = new TargetLockTrigger { m_LockOnTime = 1f };
        var many = new MultiTargetLockTrigger { m_LockSpacing = 15, m_LockRetrySpacing = 5, m_BurstSpacing = 8 };
        one.m_DetectionLayers = many.m_DetectionLayers =
            PhysicsFilter.Masks.Characters.AddLayer(PhysicsFilter.LayerIndex.DynamicProps); // where the dummies are
        var single = Ballistic(rig, ordnance.Missile, k_MissileSpeed);
        var swarm = Ballistic(rig, ordnance.SwarmMissile, speed: 15f);
        // Each trigger shares an object with its own shooter, so neither shooter comes upon the
        // other's lock.
        rig.AddPart("OneLock", single, one);
        rig.AddPart("Swarm", swarm, many);
        rig.Root.AddChild(new("Tones", components: [new SoundSource { Group = SoundGroup.Effects }, new LockTones()]));

        // Here a mode changes the trigger along with the shooter, while the ammunition stays
        // common to both. At one missile per 1.5 s, a full swarm of 6 takes 9 s to come back, and
        // an empty store of 18 takes 27 s.
        return rig.Assemble(item, ArmsGraphs.Launcher(), new InputAbilityFirearm(),
        [
            blast,
            new RechargingAmmo
            {
                m_PrintableName = "Missiles", m_Effect = blast, m_StartingAmmo = 18, m_MaxAmmo = 18, m_RechargeAmount = 1,
                m_RechargeSpacing = 1.5f,
            },
            new PassthroughReloader { m_MagazineSize = 6 }, // and so many locks
            new AbilityButtonClaim(),
            .. Modes(new("One lock", single, one), new("Swarm", swarm, many)),
            .. Launch(rig),
        ]);
    }

    /// <summary>Gives the launcher's model the colour of the launcher of that name.</summary>
    internal static void PaintLauncher(SceneObject model, string name) =>
        model.RequireChild("body").Require<MeshView>().Values().Tint = name switch
        {
            "Guided launcher" => new(0.8f, 1f, 1.7f),
            "Lock-on launcher" => new(1.75f, 0.8f, 0.85f),
            _ => new(1.15f, 1.15f, 0.9f),
        };

    /// <summary>
    /// Without a key, the name is hashed into one. The name also picks the tint, so renaming a
    /// launcher changes its key and drops it to the default colour unless PaintLauncher is changed
    /// too.
    /// </summary>
    private static FirearmRig LauncherRig(string name, int? key = null)
    {
        var rig = new FirearmRig(
            new(name, LauncherModel, key ?? NameHash.Of(name), Hip: new(0.25f, -0.27f, 0.52f), EyeRelief: 0.3f));
        PaintLauncher(rig.Model, name);
        return rig;
    }

    // Its sight cannot be looked through, so aiming only shoulders it.
    private static QuickSlotItemBase AssembleLoaded(FirearmRig rig, QuickSlotItemBase item, Component[] modules)
    {
        var shoulder = Sights(rig, zoom: 0.85f);
        (shoulder.m_AimOffset, shoulder.m_AimPosition) = (null, new(-0.05f, 0.035f, -0.03f));
        // Trigger, magazine and sight stand outside the modes, so they are the same in each of
        // them.
        return rig.Assemble(item, ArmsGraphs.Launcher(), new InputFirearm(),
            [.. modules, Single(steps: 35), Magazine(4, seconds: 2.2f), shoulder, .. Launch(rig)]);
    }

    private static Component[] Launch(FirearmRig rig) =>
    [
        Springs(knockBack: 0.05f, weapon: 1f, head: 1.2f, seconds: 0.4f, accuracy: 0.2f),
        ShotEffects.Flash(rig.Muzzle, 0.34f, Takes("launcher-shot", 2)),
    ];

    /// <summary>
    /// Damage is all that differs between the blasts: 70 for a grenade, 45 for a missile.
    /// </summary>
    private static PooledExplosionAmmoEffect Blast(Ordnance ordnance, float damage) =>
        new() { m_Explosion = ordnance.Blast, m_Damage = damage, m_MaxForce = 80f, m_NormalOffset = 0.1f };

    /// <summary>
    /// The default gravity is the ordinary fall. The tag dart passes 2 with speed 90, so over 90
    /// metres it flies for a second and sinks by only one metre.
    /// </summary>
    private static BallisticShooter Ballistic(FirearmRig rig, PooledObject projectile, float speed, float gravity = 9.8f) =>
        new()
        {
            m_MuzzleTip = rig.Muzzle,
            m_ProjectilePrefab = projectile,
            m_MuzzleSpeed = speed,
            m_Gravity = gravity,
            m_MaximumSpread = 2f,
            m_UseCameraAim = k_AtCrosshair,
        };

    /// <summary>
    /// Sets what both kinds of volley share on the shooter it is given and returns that same one,
    /// so the call can stand in the list of modes. Speeds and spread are the caller's to set.
    /// </summary>
    private static VolleyShooter Volley(VolleyShooter shooter, FirearmRig rig, PooledObject projectile)
    {
        (shooter.m_MuzzleTip, shooter.m_ProjectilePrefab) = (rig.Muzzle, projectile);
        (shooter.m_MaxAimOffset, shooter.m_UseCameraAim) = (2f, k_AtCrosshair);
        return shooter;
    }

    private static SharedPoolAmmo Reserve(SharedAmmoType type, IAmmoEffect effect) =>
        new() { m_AmmoType = type, m_Effect = effect };

    /// <summary>The switcher, and those of the modes' modules that have no object yet. The first mode's start active.</summary>
    private static Component[] Modes(params FirearmMode[] modes)
    {
        // Distinct keeps a module that several modes share from being added twice. A mode's
        // component that is not a firearm module makes the cast throw.
        var modules = modes.SelectMany(mode => mode.components).Distinct().Cast<BaseFirearmModuleBehaviour>().ToList();
        // This also reaches modules already placed on the rig. In the guided launcher, the laser's
        // shooter and the shared warheads start active, and the other shooters wait for the
        // switcher.
        modules.ForEach(module => module.m_StartActive = modes[0].components.Contains(module));
        return [.. modules.Where(module => module.Object == null), new ModularFirearmModeSwitcher { m_Modes = modes }];
    }
}
