/*
 * Builds the player's arms as a Hands object with a WeaponManager, and under it two nested nodes
 * that hold the three weapons. Firearm and GrenadeHand fill in a weapon and pass it to Held, which
 * puts its model into a pair of arms. Holder supplies the animator that moves the two nodes, while
 * each weapon has an animator of its own.
 */
using Vantrel.Player;
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Engine.AnimationTrack;
using static Vantrel.Shooter.MissionSounds;

namespace Vantrel.Levels;

/// <summary>The arms of the Depot's player, with rifle, pistol and grenade.</summary>
internal static class DepotHands
{
    /// <summary>
    /// The clips find their nodes by these names, so Create and Holder must use the same ones.
    /// Breath is nested in Rise, so its motion adds to the other and does not overwrite it.
    /// </summary>
    private const string k_Rise = "Rise", k_Breath = "Breath";

    public static SceneObject Create()
    {
        var animator = new Animator(Holder());
        // The manager drives the animator that is added to this same object, so one instance goes
        // to both.
        var manager = new WeaponManager { weaponHolderAnimator = animator };
        return new("Hands", components: [new InHand(), new Sway(), animator, manager],
            children: [new(k_Rise, children: [new(k_Breath, children: [Rifle(), Pistol(), GrenadeHand()])])]);
    }

    private static SceneObject Rifle() =>
        Firearm(new() { weaponName = DepotItems.Rifle, m_Rounds = DepotItems.RifleRounds, m_Interval = 0.1f, m_Spread = 0.012f },
            "rifle", hip: new(0.19f, -0.235f, 0.5f), ArmsGraphs.Rifle(), Takes("rifle-shot", 4), damage: 25f, flash: 0.16f);

    /// <summary>
    /// Sets no m_Spread, unlike the rifle, so the default of Gun holds.
    /// </summary>
    private static SceneObject Pistol() =>
        Firearm(new() { weaponName = DepotItems.Pistol, m_Rounds = DepotItems.PistolRounds, m_Interval = 0.25f },
            "pistol", hip: new(0.16f, -0.165f, 0.52f), ArmsGraphs.Pistol(), Takes("pistol-shot", 3), damage: 34f, flash: 0.125f);

    private static SceneObject Firearm(Gun gun, string model, Vector3 hip, AnimatorGraph graph, SoundClip[] shots,
        float damage, float flash)
    {
        var look = LevelProps.Look("weapons/" + model);
        (gun.m_Shots, gun.m_DryFire) = (shots, Clip("dry-fire-1"));
        // The model must have a child named muzzle. Of the effect only its m_MuzzleFlash is kept,
        // and it stays tied to the muzzle of the look that Held puts into the hand.
        gun.m_Flash = ShotEffects.Flash(look.RequireChild("muzzle").Transform, flash, shots).m_MuzzleFlash!;
        return Held(gun, look, hip, graph).With(new BulletAmmoEffect { m_Damage = damage, m_ImpactForce = 6f });
    }

    private static SceneObject GrenadeHand()
    {
        var hand = new GrenadeHand
        {
            weaponName = DepotItems.Grenade,
            m_Interval = 1f,
            m_Grenade = Thrown(),
            m_Held = LevelProps.Look("weapons/grenade"),
            m_Sound = Clip("throw-strong"),
        };
        // The model in the hand is the object that m_Held refers to, not a second copy.
        return Held(hand, hand.m_Held, hip: new(0.16f, -0.165f, 0.52f), ArmsGraphs.Thrown());
    }

    private static LiveGrenade Thrown()
    {
        var grenade = new LiveGrenade { m_Explosion = Fireball.Create(), m_ExplosionDamage = 150f, m_MaxForce = 12f };
        // Continuous collision keeps so small and fast a thing from passing through a thin wall
        // between two steps, and the high angular drag soon ends its rolling.
        var thing = new SceneObject("Thrown grenade", children: [LevelProps.Look("weapons/grenade")], components:
        [
            new SphereCollider { Radius = 0.035f, Bounce = 0.25f },
            new Body { Mass = 0.4f, Interpolates = true, IsContinuous = true, AngularDrag = 14f },
            new Gear.BounceSound(),
            grenade,
        ]);
        thing.Layer = PhysicsFilter.LayerIndex.SmallDynamicObjects;
        // The component stands for the whole object, since it is attached to it above.
        return grenade;
    }

    /// <summary>
    /// Reads weaponName for the object's name, so the caller must have set it. The hip offset is on
    /// the outermost node, so what moves Lift or Tilt adds to it. The weapon starts hidden.
    /// </summary>
    private static SceneObject Held(Weapon weapon, SceneObject model, Vector3 hip, AnimatorGraph graph)
    {
        var arms = ModelFile.Load(ArmsGraphs.Hands).Create();
        arms.RequireChild("weapon").AddChild(model);
        var lift = new SceneObject(ArmsGraphs.Lift, children: [new(ArmsGraphs.Tilt, children: [arms])]);
        return new SceneObject(weapon.weaponName, hip, children: [lift])
            .With(new Animator(graph), new SoundSource { Group = SoundGroup.Effects }, weapon).Hidden();
    }

    private static AnimatorGraph Holder()
    {
        Vector3 down = new(0.02f, -0.3f, -0.1f), tipped = new(25f, 0f, 0f);
        var hide = new AnimationClip("Hide", Position(k_Rise, (0f, default), (0.3f, down)),
            Rotation(k_Rise, (0f, default), (0.3f, tipped)));
        // Starts a third of the way down, at about -0.1 and not -0.3, and has no tilt, so a weapon
        // comes up faster than it goes away.
        var unhide = new AnimationClip("Unhide", Position(k_Rise, (0f, down / 3f), (0.2f, default)));
        // Ends where it begins, so the loop has no jump.
        var breath = new AnimationClip("Breath", Position(k_Breath, (0f, default), (1.8f, Vector3.Up * 0.003f), (3.6f, default)));
        // Two layers run at once: the first moves Rise, the second loops on Breath, and neither
        // touches the other's node.
        return new([],
            [new(new("Unhide", unhide), new("Hide", hide)), new(new AnimatorState("Breath", breath) { Loops = true })]);
    }
}
