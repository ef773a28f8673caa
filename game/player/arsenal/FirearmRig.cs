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
        var rearSight = build.RearSight ?? Model.Transform.PointToLocal(Model.RequireChild("rear_sight").Transform.Position);
        var eye = rearSight + Vector3.Back * build.EyeRelief;
        Eye = Root.RequireChild("Grip").AddChild(new("Eye", eye)).Transform;
        Root.RequireInChildren<AdditiveTransformHandler>().m_PivotOffset = eye;

        Arms.RequireChild("magazine").AddChild(Model.RequireChild("magazine"));
        if ((Model.FindChild("slide") ?? Model.FindChild("bolt")) is { } bolt)
            Arms.RequireChild("bolt").AddChild(bolt);
    }

    public Transform Muzzle { get; }

    /// <summary>Where casings leave, along its up. So near the eyes they would be too large at full scale.</summary>
    public Transform Port { get; }

    /// <summary>Where the eye belongs behind the sights.</summary>
    public Transform Eye { get; }

    /// <summary>Gives modules a saved object of their own.</summary>
    public void AddPart(string name, params Component[] modules) =>
        Root.AddChild(new(name, components: [new TolvSerializedGameObject(), .. modules]));

    /// <summary>Makes the template of an inventory item of it that fires plain bullets from the player's reserve.</summary>
    public QuickSlotItemBase Assemble(
        QuickSlotItemBase item, AnimatorGraph graph, SharedAmmoType ammo, BulletAmmoEffect bullet, params Component[] modules) =>
        Assemble(item, graph, new InputFirearm(),
            [bullet, new SharedPoolAmmo { m_AmmoType = ammo, m_Effect = bullet }, .. modules]);

    /// <summary>Makes the template of an inventory item of it, whose ammunition and hit effects are among the modules.</summary>
    public QuickSlotItemBase Assemble(
        QuickSlotItemBase item, AnimatorGraph graph, FirearmInputBase input, params Component[] modules)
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

        AsItem(item, animator)
            .With(firearm, input, new FirearmAnimEventsHandler())
            .With(modules)
            .With(Sprint<ProceduralFirearmSprintHandler>(), Stances<FirearmWieldableStanceManager>(), new ShotPools());

        var lowering = MissionSounds.Clip("weapon-lower-1");
        item.m_OnDeselect.Wire(() => firearm.PlaySound(lowering));
        var smoke = Muzzle.Object.AddChild(new("Smoke")).Add(ShotEffects.Smoke());
        Root.Require<BaseRecoilHandlerBehaviour>().m_OnRecoil.Wire(smoke.Play);
        return item;
    }

    /// <summary>The eye relief is the eyes' distance from the rear sight when aiming.</summary>
    public sealed record Build(string Name, string Model, int Key, Vector3 Hip, float EyeRelief) : Hold(Name, Model, Key, Hip)
    {
        /// <summary>Of a sight that is mounted on the model, in place of the model's own.</summary>
        public Vector3? RearSight { get; init; }
    }
}
