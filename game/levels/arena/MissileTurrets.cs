/*
 * Makes a turret for each given place and registers on the Level the pools they share. Build
 * creates one missile template and one blast, and Turret wires both into a firearm that needs no
 * wielder. It has to run before Level.Around reads the pools and templates. The caller turns the
 * turrets later through the child named by Swivel.
 */
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Levels;

/// <summary>Firearms that nobody holds, whose missiles seek the player.</summary>
internal static class MissileTurrets
{
    /// <summary>The child that is to be turned. It has its back to where the turret fires.</summary>
    public const string Swivel = "Swivel";

    private const float k_Elevation = 4f; // any steeper, and a missile flies over whoever stands near its turret

    /// <summary>They face the world's origin.</summary>
    public static SceneObject[] Build(Level level, Vector3[] places)
    {
        // These 3 missiles serve all the turrets together, not 3 each. SavedPool also lists the
        // template for saving, which the blast's pool below does without.
        var missile = level.SavedPool(
            Projectiles.Missile("Turret missile", new SimpleSteeringMotor(), new PlayerTracker { m_TrackingDelay = 0.3f }), 3);
        var blast = Fireball.Create();
        level.Pools.Add(new(blast.Require<PooledObject>(), 2));
        return Array.ConvertAll(places, at => Turret(at, missile, blast));
    }

    private static SceneObject Turret(Vector3 at, PooledObject missile, PooledExplosion blast)
    {
        var model = LevelProps.Look("props/missile-turret");
        // The place itself serves as the direction away from the origin, so it must not be the
        // origin. At (35, 0, 35) the swivel looks outwards at a yaw of 45 degrees, and the half
        // turn given to the model's moving part below points the gun back at the middle.
        var swivel = model.AddChild(new(Swivel, angles: Quaternion.Looking(at).Angles)).With(new TolvSerializedGameObject());
        swivel.AddChild(model.RequireChild("Turn")).Transform.LocalAngles = Vector3.Up * 180f;
        model.RequireChild("Gun").Transform.LocalAngles = Vector3.Left * k_Elevation;

        var muzzle = model.RequireChild("Muzzle").Transform;
        // One instance is used twice, as a component of the turret and as the effect of its
        // ammunition.
        var warhead = new PooledExplosionAmmoEffect { m_Explosion = blast, m_Damage = 40f, m_NormalOffset = 0.05f };
        return new("Missile turret", at, children: [model], components:
        [
            new TolvSerializedGameObject(),
            new BoxCollider { Size = new(1.2f, 1.4f, 1.2f), Center = Vector3.Up * 0.7f },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.MetalHollowHeavy },
            new SoundSource { Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 25f },
            new ModularFirearm { m_RequiresWielder = false },
            new AutomaticTrigger { m_ShotSpacing = 100 }, // longer than it is held
            new BallisticShooter
            {
                m_ProjectilePrefab = missile,
                m_MuzzleTip = muzzle,
                m_MuzzleSpeed = 15f,
                m_MaximumSpread = 0f,
                m_Layers = PhysicsFilter.Masks.BulletBlockers.AddLayer(PhysicsFilter.LayerIndex.CharacterControllers),
            },
            new PassthroughReloader(),
            warhead,
            new InfiniteAmmo { m_Effect = warhead },
            ShotEffects.Flash(muzzle, 1.2f, MissionSounds.Takes("launcher-shot", 2)),
        ])
        { Layer = PhysicsFilter.LayerIndex.EnvironmentRough };
    }
}
