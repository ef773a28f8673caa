using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>A firearm in the player's arms with all that every one of them has, before it is given its modules.</summary>
internal sealed class FirearmRig : WieldableRig
{
    public FirearmRig(Build build) : base(build)
    {
        Muzzle = Model.RequireChild("muzzle").Transform;
        Port = Model.RequireChild("ejection").AddChild(new("Port", angles: new(16f, 0f, -50f), scale: new(0.7f))).Transform;

        // Turning about the eye's place keeps the sights in line with each other.
        var rearSight = Model.Transform.PointToLocal(Model.RequireChild("rear_sight").Transform.Position);
        var eye = rearSight + Vector3.Back * build.EyeRelief;
        Eye = Root.RequireChild("Grip").AddChild(new("Eye", eye)).Transform;
        Root.RequireInChildren<AdditiveTransformHandler>().m_PivotOffset = eye;

        Arms.RequireChild("magazine").AddChild(Model.RequireChild("magazine"));
        Arms.RequireChild("bolt").AddChild(Model.FindChild("slide") ?? Model.RequireChild("bolt"));
    }

    public Transform Muzzle { get; }

    /// <summary>Where casings leave, along its up. So near the eyes they would be too large at full scale.</summary>
    public Transform Port { get; }

    /// <summary>Where the eye belongs behind the sights.</summary>
    public Transform Eye { get; }

    /// <summary>Makes the template of an inventory item of it. The ammunition module is added here.</summary>
    public QuickSlotItemBase Assemble(
        QuickSlotItemBase item, AnimatorGraph graph, SharedAmmoType ammo, BulletAmmoEffect bullet, params Component[] modules)
    {
        var animator = new Animator(graph);
        var firearm = new ModularFirearm
        {
            m_Animator = animator,
            m_PoseTransform = Root.RequireChild("Pose").Transform,
            m_RaiseDuration = ArmsGraphs.DrawSeconds,
            m_LowerAnimTrigger = "Lower",
            m_DeselectDuration = ArmsGraphs.LowerSeconds,
            m_AirAccuracy = 0.4f,
            m_DryFireSound = MissionSounds.Clip("dry-fire-1"),
            m_WeaponRaiseSound = MissionSounds.Clip("weapon-raise-1"),
        };

        AsItem(item, animator).With(
            firearm,
            new InputFirearm(),
            new FirearmAnimEventsHandler(),
            bullet,
            new SharedPoolAmmo { m_AmmoType = ammo, m_Effect = bullet })
            .With(modules)
            .With(Sprint<ProceduralFirearmSprintHandler>(), Stances<FirearmWieldableStanceManager>(), new ShotPools());

        var lowering = MissionSounds.Clip("weapon-lower-1");
        item.m_OnDeselect.Wire(() => firearm.PlaySound(lowering));
        var smoke = Muzzle.Object.AddChild(new("Smoke")).Add(ShotEffects.Smoke());
        Root.Require<BaseRecoilHandlerBehaviour>().m_OnRecoil.Wire(smoke.Play);
        return item;
    }

    /// <summary>The eye relief is the eyes' distance from the rear sight when aiming.</summary>
    public sealed record Build(string Name, string Model, int Key, Vector3 Hip, float EyeRelief) : Hold(Name, Model, Key, Hip);
}
