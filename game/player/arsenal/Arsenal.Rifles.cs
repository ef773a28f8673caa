/*
 * Builds the carbine and the marksman rifle as inventory templates whose rounds act through a
 * chain of effects. Each method makes its rig first, because the attachments, aimers and flash
 * need its model, eye or muzzle, and then hands the modules to the Assemble overload that adds no
 * ammunition of its own. The reserves here therefore name the effect that a shot starts with, and
 * that effect refers in turn to the bullet effects that carry the damage.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.FpsSurfaceMaterial;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Player;

// The two rifles with attachments, whose rounds go through things and glance off them.
public static partial class Arsenal
{
    /// <summary>
    /// SubmachineGun and SniperRifle load the same two models by name, so reshaping one touches two
    /// weapons and the places of the attachments.
    /// </summary>
    internal const string CarbineModel = "submachine-gun", MarksmanModel = "sniper-rifle";

    internal static QuickSlotItemBase Carbine(QuickSlotItemBase item)
    {
        const string name = "Carbine";
        var rig = new FirearmRig(new(name, CarbineModel, NameHash.Of(name), Hip: new(0.18f, -0.225f, 0.48f), EyeRelief: 0.2f)
        {
            RearSight = Attachments.CarbineRearSight,
        });
        var (sight, lamp, emitter) = Attachments.MountOnCarbine(rig.Model);
        Attachments.Sight(sight);
        Attachments.Light(lamp);

        // With the laser on, aiming cants the weapon and leaves the view free.
        WeaponMoveAimer sights = Sights(rig, zoom: 0.75f), canted = Sights(rig, zoom: 0.9f);
        (sights.m_CrosshairUp, sights.m_CrosshairDownOnTheWay) = (FpsCrosshair.None, true);
        // Both aimers sit on the same firearm, so just one starts active; the switch on the laser
        // holds this other one.
        canted.m_StartActive = false;
        // Being a child of the eye, this second aim point keeps its distance from the sight line
        // when the rail or the eye relief changes.
        canted.m_AimOffset = rig.Eye.Object.AddChild(new("Canted", new(-0.045f, 0.105f, -0.16f), Vector3.UnitZ * -30f)).Transform;
        Attachments.Laser(emitter).Object.Add(new LaserPointerAimerSwitch { m_LaserAimerModule = canted });

        var bullet = new BulletAmmoEffect { m_Damage = 18f, m_BulletSize = 0.9f };
        var spent = new BulletAmmoEffect { m_Damage = 10f, m_BulletSize = 0.7f };
        var piercing = new PenetratingHitscanAmmoEffect
        {
            m_InitialHitEffect = bullet,
            m_SecondHitEffect = spent,
            m_MaxScatterAngle = 4f,
            m_TracerPrototype = ShotEffects.Tracer,
        };
        var glancing = new RicochetHitscanAmmoEffect
        {
            m_HitEffect = bullet,
            m_RicochetEffect = spent,
            m_MaxScatterAngle = 2f,
            m_TracerPrototype = ShotEffects.Tracer,
            m_TracerSize = 0.1f,
            m_TracerDuration = 0.12f,
        };

        // The effects are components too, so they have to be listed here as well as being referred
        // to. Both modes share the two bullet effects and the rifle reserve. A spacing of 5 steps
        // at 50 a second gives 10 shots a second, so 45 rounds last 4.5 seconds.
        return rig.Assemble(item, ArmsGraphs.SubmachineGun(), new InputFirearm(),
        [
            bullet, spent, piercing, glancing,
            .. Modes(new("Pierce", Reserve(Ammunition.Rifle, piercing)), new("Ricochet", Reserve(Ammunition.Rifle, glancing))),
            new AutomaticTrigger { m_ShotSpacing = 5 },
            Ray(rig, worstSpread: 4f),
            new ChamberedReloader
            {
                m_MagazineSize = 45,
                m_StartingMagazine = 45,
                m_ReloadDuration = 1.55f,
                m_ReloadDurationEmpty = 2f,
            },
            sights, canted,
            new ClearSight(),
            Springs(knockBack: 0.012f, weapon: 0.6f, head: 0.35f, seconds: 0.24f, accuracy: 0.07f),
            ShotEffects.Flash(rig.Muzzle, 0.13f, Takes("smg-shot", 4)),
            Ejector(rig, ShotEffects.RifleCasing),
            Attachments.HotBarrel(rig.Muzzle, heatPerShot: 0.06f),
        ]);
    }

    /// <summary>The sky's colour is what its scope shows where nothing is drawn.</summary>
    internal static QuickSlotItemBase MarksmanRifle(QuickSlotItemBase item, PooledObject bullets, Color sky)
    {
        const string name = "Marksman rifle";
        var rig = new FirearmRig(new(name, MarksmanModel, NameHash.Of(name), Hip: new(0.19f, -0.24f, 0.52f), EyeRelief: 0.08f));
        Attachments.Scope(rig.Model.RequireChild("rear_sight"), sky);

        // A millimetre between eye and scope shifts the picture, so the springs are all but stilled.
        var aimer = Sights(rig, zoom: 0.9f);
        (aimer.m_CrosshairUp, aimer.m_CrosshairDownOnTheWay) = (FpsCrosshair.None, true);
        (aimer.m_InputMultiplier, aimer.m_HipAccuracyCap) = (0.2f, 0.7f);
        (aimer.m_PositionSpringMultiplier, aimer.m_RotationSpringMultiplier) = (0.06f, 0.05f);

        var hit = new BulletAmmoEffect { m_Damage = 60f, m_BulletSize = 1.3f, m_ImpactForce = 35f };
        var physics = new SurfaceBulletPhysicsAmmoEffect
        {
            m_HitEffect = hit,
            m_SurfacePhysics = Materials(),
            m_ProjectilePrefab = bullets,
        };
        // A pause of 55 steps is 1.1 seconds between shots. Through the scope the head still kicks
        // by 1.4 * 0.7 = 0.98 degrees, but the weapon by just 1.2 * 0.2 = 0.24, which keeps the
        // eye near the lens.
        return rig.Assemble(item, ArmsGraphs.SniperRifle(), new InputFirearm(),
            hit, physics,
            Reserve(Ammunition.Sniper, physics),
            Single(steps: 55),
            Ballistic(rig, bullets, speed: 850f),
            Magazine(5, seconds: 2f),
            aimer,
            new FirearmAimFatigue { m_StaminaLoss = 25f }, // against a refill of 10
            Springs(knockBack: 0.05f, weapon: 1.2f, head: 1.4f, seconds: 0.5f, accuracy: 0.6f),
            ShotEffects.Flash(rig.Muzzle, 0.3f, Takes("sniper-shot", 2)),
            Ejector(rig, ShotEffects.RifleCasing, FirearmDelayType.ExternalTrigger));
    }

    private static SurfaceBulletPhysicsInfo Materials()
    {
        // A surface in neither list keeps the entry that the new table starts with. None is in
        // both, so no surface is set to let rounds through and to turn them away.
        var table = new SurfaceBulletPhysicsInfo();
        foreach (var soft in (ReadOnlySpan<byte>)[Wood, Plastic, Glass, GlassBottle, TinCan])
            table.m_Penetration[soft] = new(canPenetrate: true);
        foreach (var hard in (ReadOnlySpan<byte>)[MetalSolid, MetalHollowHeavy, Treadplate])
            table.m_Ricochet[hard] = new(canRicochet: true);
        return table;
    }
}
