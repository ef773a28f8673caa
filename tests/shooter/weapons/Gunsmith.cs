using Vantrel.App;
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>Bare firearms for tests, in a world with one step in every frame and without the mission's gate.</summary>
public abstract class Gunsmith : IDisposable
{
    protected Gunsmith()
    {
        World.FrameTime = Clock.StepTime;
        GameVar.autoAim = false;
        ShooterStartUp.Run();
    }

    protected TestWorld World { get; } = new();

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A firearm at the origin that points along z and needs no wielder.</summary>
    protected ModularFirearm Gun(params Component[] modules) => Gun(new ModularFirearm(), modules);

    protected T Gun<T>(T firearm, params Component[] modules) where T : ModularFirearm
    {
        var gun = new SceneObject("Gun", components: [new SoundSource(), firearm, .. modules], children: [new("Pose")]);
        (firearm.m_RequiresWielder, firearm.m_PoseTransform) = (false, gun.RequireChild("Pose").Transform);
        foreach (var shooter in modules.OfType<RayShooter>())
            shooter.m_MuzzleTip = gun.Transform;
        foreach (var shooter in modules.OfType<ProjectileShooter>())
            shooter.m_MuzzleTip = gun.Transform;
        World.Add(gun);
        World.RunFrames(2);
        return firearm;
    }

    /// <summary>The same before the eyes of a player who stands at the origin and looks along z.</summary>
    protected ModularFirearm Wielded(params Component[] modules)
    {
        Ground.Floor();
        var player = World.SpawnPlayer(template: PlayerTemplate.Build(new FpsInventoryQuickSwitch()));
        var firearm = Gun(modules);
        firearm.Object.Active = false;
        player.fpCamera!.Object.AddChild(firearm.Object).Active = true;
        World.RunFrames(2);
        return firearm;
    }

    /// <summary>A cube of a metre, unless it is given a size.</summary>
    protected SceneObject Target(Vector3 at, Vector3? size = null, params Component[] more) =>
        World.Add(new SceneObject("Target", at, components: [new BoxCollider { Size = size ?? Vector3.One }, .. more]));

    protected static T Magazine<T>(T reloader, int rounds, int size) where T : BaseReloaderBehaviour
    {
        (reloader.m_StartingMagazine, reloader.m_MagazineSize) = (rounds, size);
        return reloader;
    }

    protected static CustomAmmo Reserve(int rounds) => new() { m_StartingAmmo = rounds, m_Effect = new Hits() };

    protected static PooledObject Prototype(params Component[] components) =>
        new SceneObject("Pooled", components: components).Add(new PooledObject());

    /// <summary>A hit effect that only takes note.</summary>
    protected sealed class Hits : BaseAmmoEffect
    {
        public List<Hit> All { get; } = [];
        public List<float> Distances { get; } = [];
        public List<float> Speeds { get; } = [];

        public override void Hit(Hit hit, Vector3 rayDirection, float totalDistance, float speed, IDamageSource? damageSource)
        {
            All.Add(hit);
            Distances.Add(totalDistance);
            Speeds.Add(speed);
        }
    }
}
