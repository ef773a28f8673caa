/*
 * Builds firearm templates from a rig, a set of modules and an item component. Each weapon's
 * method makes the rig first, since the muzzle, port and eye that the modules point at come from
 * it, then sets up the modules that others refer to, and last calls Assemble, which puts them on
 * the item. The overload used here also adds the plain bullet effect and the shared ammunition
 * pool, so two weapons with the same ammunition type draw on one reserve. The private helpers hold
 * settings that weapons have in common.
 */
using Vantrel.Shooter;
using static Vantrel.Shooter.FpsInventoryKey;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Player;

/// <summary>
/// The player's firearms. Each function makes a new template around the item component that it is given, which must suit the
/// kind of inventory. Triggers count physics steps, 50 a second.
/// </summary>
public static partial class Arsenal
{
    private const UseCameraAim k_AtCrosshair = UseCameraAim.HipAndAimDownSights;

    /// <summary>What the player begins with: rifle and pistol, and all the rounds that he can carry for them.</summary>
    /// <param name="newItem">Makes the item component for a slot; a plain one when left out.</param>
    public static FpsInventoryItemBase[] StartingItems(Func<int, QuickSlotItemBase>? newItem = null)
    {
        // The function runs once for each weapon, with slots 0 and 1, and has to give a new
        // component each time, because Assemble builds a weapon onto the one it gets.
        newItem ??= slot => new FpsInventoryWieldable { m_QuickSlot = slot };
        return
        [
            Ammunition.Rounds(Ammunition.Rifle, Ammunition.Rifle.maxQuantity),
            Ammunition.Rounds(Ammunition.Pistol, Ammunition.Pistol.maxQuantity),
            Rifle(newItem(0)),
            Pistol(newItem(1)),
        ];
    }

    public static QuickSlotItemBase Rifle(QuickSlotItemBase item)
    {
        var rig = new FirearmRig(new("Rifle", "rifle", FirearmAssaultRifle, Hip: new(0.19f, -0.235f, 0.5f), EyeRelief: 0.28f));
        rig.Root.RequireChild("rear_sight").AddChild(RedDot());
        var sights = Sights(rig, zoom: 0.75f);
        (sights.m_CrosshairUp, sights.m_CrosshairDownOnTheWay) = (FpsCrosshair.None, true); // the dot takes over
        // Five steps between shots make 10 a second. The burst's 3 steps make about 16.7 within a
        // burst, and its repeat delay of at least 16 steps is 0.32 seconds.
        var automatic = new AutomaticTrigger { m_ShotSpacing = 5 };
        var burst = new BurstFireTrigger { m_StartActive = false, m_BurstSpacing = 3, m_MinRepeatDelay = 16 };
        var single = Single(steps: 10);
        // Three triggers sit on one firearm, so the two that are not the switcher's first mode
        // start inactive.
        single.m_StartActive = false;
        // The triggers stand in the list as well as in the switcher: the list puts them on the
        // firearm, the switcher just refers to them.
        return rig.Assemble(item, ArmsGraphs.Rifle(), Ammunition.Rifle, new() { m_Damage = 25f },
            new GunNo { gunNo = 0 },
            automatic, burst, single,
            new ModularFirearmModeSwitcher { m_Modes = [new("Auto", automatic), new("Burst", burst), new("Single", single)] },
            Ray(rig, worstSpread: 5f),
            Magazine(30, seconds: 2f),
            sights,
            new ClearSight(),
            Springs(knockBack: 0.014f, weapon: 0.7f, head: 0.45f, seconds: 0.26f, accuracy: 0.1f),
            ShotEffects.Flash(rig.Muzzle, 0.16f, Takes("rifle-shot", 4)),
            Ejector(rig, ShotEffects.RifleCasing));
    }

    public static QuickSlotItemBase Pistol(QuickSlotItemBase item)
    {
        var rig = new FirearmRig(new("Pistol", "pistol", FirearmPistol, Hip: new(0.16f, -0.165f, 0.52f), EyeRelief: 0.44f)
        {
            SprintShift = new(0.03f, 0.005f, -0.04f),
            SprintAngles = new(-32f, -12f, 8f),
        });
        // Eight steps of pause allow 6.25 shots a second at most. The crosshair stays as Sights
        // sets it, as there is no dot here to replace it.
        return rig.Assemble(item, ArmsGraphs.Pistol(), Ammunition.Pistol, new() { m_Damage = 34f, m_BulletSize = 0.85f },
            new GunNo { gunNo = 1 },
            Single(steps: 8),
            Ray(rig, worstSpread: 4f),
            Magazine(12, seconds: 1.4f),
            Sights(rig, zoom: 0.85f),
            Springs(knockBack: 0.015f, weapon: 0.6f, head: 0.6f, seconds: 0.22f, accuracy: 0.18f),
            ShotEffects.Flash(rig.Muzzle, 0.125f, Takes("pistol-shot", 3)),
            Ejector(rig, ShotEffects.PistolCasing));
    }

    public static QuickSlotItemBase SubmachineGun(QuickSlotItemBase item)
    {
        var rig = new FirearmRig(
            new("Submachine gun", "submachine-gun", WeaponReserved01, Hip: new(0.17f, -0.21f, 0.48f), EyeRelief: 0.24f));
        // Fires pistol rounds, so it empties the pistol's reserve too. At 4 steps a shot it fires
        // 12.5 a second, and 25 rounds last 2 seconds. In place of Springs it has two recoil
        // profiles, one for the hip and a weaker one for the sights.
        return rig.Assemble(item, ArmsGraphs.SubmachineGun(), Ammunition.Pistol, new() { m_Damage = 17f, m_BulletSize = 0.8f },
            new AutomaticTrigger { m_ShotSpacing = 4 },
            Ray(rig, worstSpread: 7f),
            new ChamberedReloader
            {
                m_MagazineSize = 25,
                m_StartingMagazine = 25,
                m_ReloadDuration = 1.55f,
                m_ReloadDurationEmpty = 2f,
            },
            Quick(new HeadMoveAimer { m_AimOffset = rig.Eye, m_FovMultiplier = 0.8f, m_InputMultiplier = 0.8f }),
            new BetterSpringRecoilHandler
            {
                m_HipFireRecoil = Rattle(degrees: 0.8f, ofWeapon: 0.5f, pushBack: 0.02f),
                m_AimedRecoil = Rattle(degrees: 0.45f, ofWeapon: 0.2f, pushBack: 0.008f),
            },
            ShotEffects.Flash(rig.Muzzle, 0.19f, Takes("smg-shot", 4)),
            Ejector(rig, ShotEffects.PistolCasing));
    }

    public static QuickSlotItemBase Shotgun(QuickSlotItemBase item)
    {
        var rig = new FirearmRig(new("Shotgun", "shotgun", FirearmShotgun, Hip: new(0.18f, -0.22f, 0.46f), EyeRelief: 0.3f));
        // Made before the rest because the animator graph needs its aim time, the 0.18 seconds set
        // by Quick: the graph moves the weapon here, so both have to last equally long.
        var aimer = Quick(new AnimOnlyAimer { m_AimAnimBool = "Aim" });
        // The negated eye position is the shift that brings the eye's place to the origin. The
        // first and the following shells take their seconds from ArmsGraphs, so the reloader keeps
        // step with the arms; changing them here alone would pull the two apart.
        return rig.Assemble(item, ArmsGraphs.Shotgun(-rig.Eye.Position, aimer.m_AimTime), Ammunition.Shotgun,
            new() { m_Damage = 16f, m_BulletSize = 0.6f, m_ImpactForce = 8f },
            Single(steps: 40),
            new SpreadHitscanShooter
            {
                m_MuzzleTip = rig.Muzzle,
                m_UseCameraAim = k_AtCrosshair,
                m_Cone = 9f,
                m_MaxAimOffset = 4f,
                m_TracerPrototype = ShotEffects.Tracer,
                m_TracerSize = 0.03f,
            },
            new IncrementalReloader
            {
                m_MagazineSize = 6,
                m_StartingMagazine = 6,
                m_ReloadAnimTrigger = "",
                m_ReloadAudioIncrement = Clip("shell-insert-1"),
                m_ReloadStartDuration = ArmsGraphs.FirstShellSeconds,
                m_ReloadIncrementDuration = ArmsGraphs.ShellSeconds,
                m_ReloadEndDuration = 0.3f,
            },
            aimer,
            Springs(knockBack: 0.06f, weapon: 1.5f, head: 2.2f, seconds: 0.36f, accuracy: 0.5f),
            ShotEffects.Flash(rig.Muzzle, 0.3f, Takes("shotgun-shot", 3)),
            Ejector(rig, ShotEffects.Shell, FirearmDelayType.ExternalTrigger));
    }

    public static QuickSlotItemBase SniperRifle(QuickSlotItemBase item)
    {
        var rig = new FirearmRig(
            new("Sniper rifle", "sniper-rifle", FirearmSniperRifle, Hip: new(0.19f, -0.24f, 0.52f), EyeRelief: 0.1f));
        var scope = Quick(new ScopedAimer { m_AimOffset = -rig.Eye.Position, m_HudScopeKey = HudWidgets.ScopeKey });
        // Has to come after Quick, which would set the cap back to 0.92.
        scope.m_HipAccuracyCap = 0.6f;
        // The rig's smoke is a child of the muzzle as well, so switching this object off hides
        // flash and smoke together, and both can show again once the aim is lowered.
        var muzzle = rig.Muzzle.Object;
        scope.m_OnAimUp.Wire(() => muzzle.Active = false); // its flash would fill the scope
        scope.m_OnAimDown.Wire(() => muzzle.Active = true);
        // The 55 steps are 1.1 seconds between shots. ExternalTrigger leaves the moment of the
        // casing to something outside the ejector, where the automatic weapons use the default.
        return rig.Assemble(item, ArmsGraphs.SniperRifle(), Ammunition.Sniper,
            new() { m_Damage = 100f, m_BulletSize = 1.4f, m_ImpactForce = 40f },
            new GunNo { gunNo = 2 },
            Single(steps: 55),
            Ray(rig, worstSpread: 6f, tracerWidth: 0.015f),
            Magazine(5, seconds: 2f),
            scope,
            Springs(knockBack: 0.09f, weapon: 1.2f, head: 2f, seconds: 0.5f, accuracy: 0.6f),
            ShotEffects.Flash(rig.Muzzle, 0.36f, Takes("sniper-shot", 2)),
            Ejector(rig, ShotEffects.RifleCasing, FirearmDelayType.ExternalTrigger));
    }

    // The model's own is a single pixel.
    private static SceneObject RedDot() =>
        new("RedDot", Vector3.Forward * 0.016f,
            components: [new MeshView { Mesh = Shapes.Sphere(0.0011f, Color.Hex(0xFF2A1A)), Material = Material.Glow }]);

    // The input presses in every frame while fire is held, so only the pause keeps it from firing in every step.
    private static SemiAutoTrigger Single(int steps) => new() { m_Cooldown = steps, m_RepeatDelay = steps };

    private static HitscanShooter Ray(FirearmRig rig, float worstSpread, float tracerWidth = 0.045f) => new()
    {
        m_MuzzleTip = rig.Muzzle,
        m_UseCameraAim = k_AtCrosshair,
        m_MaximumSpread = worstSpread,
        m_TracerPrototype = ShotEffects.Tracer,
        m_TracerSize = tracerWidth,
    };

    private static SimpleReloader Magazine(int rounds, float seconds) =>
        new() { m_MagazineSize = rounds, m_StartingMagazine = rounds, m_ReloadDuration = seconds };

    /// <summary>
    /// Gives a new aimer on each call, already passed through Quick, so callers change single
    /// fields of the result afterwards; the carbine takes two with different zooms.
    /// </summary>
    private static WeaponMoveAimer Sights(FirearmRig rig, float zoom) => Quick(new WeaponMoveAimer
    {
        m_AimOffset = rig.Eye,
        m_FovMultiplier = zoom,
        m_CrosshairUp = FpsCrosshair.Default, // with auto aim, clicking keeps the sights on their way, where they mark nothing
        m_PositionSpringMultiplier = 0.15f, // or the head's bob would take the eye off the sights
        m_PositionTransition = WeaponMoveAimer.PositionTransition.EaseInOut,
        m_RotationTransition = WeaponMoveAimer.RotationTransition.EaseInOut,
    });

    // With auto aim every click raises the sights: that must be quick, and must not swallow the click.
    private static T Quick<T>(T aimer) where T : TimedAimer
    {
        (aimer.m_AimTime, aimer.m_BlockTrigger, aimer.m_HipAccuracyCap) = (0.18f, false, 0.92f);
        (aimer.m_AimUpAudio, aimer.m_AimDownAudio) = (Clip("aim-up-1"), Clip("aim-down-1"));
        // The same object comes back in its own type, so callers can go on to set its fields.
        // Values that an initialiser gave to the five fields above are lost, since it runs first.
        return aimer;
    }

    /// <summary>A kick of so many metres and degrees that costs so much accuracy; all are smaller through the sights.</summary>
    private static SpringRecoilHandler Springs(float knockBack, float weapon, float head, float seconds, float accuracy) => new()
    {
        m_WeaponKnockBack = knockBack,
        m_WeaponRotation = weapon,
        m_WeaponRotationAimed = weapon * 0.2f,
        m_HeadRotation = head,
        m_HeadRotationAimed = head * 0.7f,
        m_WeaponWander = 0.35f,
        m_HeadWander = 0.35f,
        m_RotationDuration = seconds,
        m_KnockBackDuration = seconds * 0.5f,
        m_HipAccuracyKick = accuracy,
        m_SightedAccuracyKick = accuracy * 0.55f,
    };

    /// <summary>
    /// The push back may add up to twice that of one shot: 0.02 metres from the hip stops at 0.04,
    /// and 0.008 through the sights at 0.016.
    /// </summary>
    private static BetterSpringRecoilHandler.RecoilProfile Rattle(float degrees, float ofWeapon, float pushBack) => new()
    {
        recoilAngle = degrees,
        wander = 0.45f,
        verticalDivergence = ofWeapon,
        pushBack = pushBack,
        maxPushBack = 2f * pushBack,
        jiggle = 0.35f,
        duration = 0.35f,
    };

    /// <summary>
    /// Left out, the delay type is the enum's zero value. The two angular velocities differ in sign
    /// about x and z but are both positive about y, so casings tumble either way yet turn one way
    /// about y.
    /// </summary>
    private static StandardShellEject Ejector(FirearmRig rig, PooledObject casing, FirearmDelayType when = default) =>
        new()
        {
            m_ShellEjectProxy = rig.Port,
            m_ShellPrefab = casing,
            m_DelayType = when,
            m_OutSpeed = 1.7f,
            m_BackSpeed = 0f,
            m_InheritVelocity = 1f,
            m_AngularVelocityA = new(-500f, 400f, -300f),
            m_AngularVelocityB = new(500f, 1300f, 300f),
        };
}
