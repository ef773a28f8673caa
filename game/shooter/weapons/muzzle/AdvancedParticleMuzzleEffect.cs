/*
 * Moves the effect's transform out of the weapon to a container under the weapon's holder, once,
 * when there is first a wielder. Its old parent and local pose are kept, and from these Place
 * works out where the muzzle is now. A shot places the emitters, plays them and starts a
 * countdown, during which they are placed again in each frame; after that they stay where they
 * are.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Emitters that hang beside the weapon instead of on it and follow it only for a moment after a shot, so that their smoke
/// stays behind, even when the weapon is put away.
/// </summary>
public class AdvancedParticleMuzzleEffect : BaseMuzzleEffectBehaviour
{
    private const string k_ContainerName = "ParticleSystems";

    internal Transform? m_EffectTransform; // carries the emitters
    internal float m_FollowDuration;
    internal ParticlesInfo[] m_ParticleSystems = [];

    /// <summary>
    /// Also serves as the mark that the move is done: while it is null, Place does nothing.
    /// </summary>
    private Transform? m_WeaponTransform; // where the effect hung, once it has been moved out
    private Vector3 m_PositionOffset;
    private Quaternion m_RotationOffset = Quaternion.Identity;
    private float m_FollowTimeout;

    /// <summary>What an emitter's particles move along with.</summary>
    public enum SimulationSpace
    {
        World,
        Weapon,
        Character,
        NoChange,
    }

    public override bool isModuleValid => m_EffectTransform != null;

    public override void FireContinuous() => Array.ForEach(m_ParticleSystems, static info => info.particleSystem.Play());
    public override void StopContinuous() => Array.ForEach(m_ParticleSystems, static info => info.particleSystem.Stop());

    protected override void Flash()
    {
        m_FollowTimeout = m_FollowDuration;
        Place();
        FireContinuous();
    }

    protected override void Validate()
    {
        m_FollowDuration = Maths.Clamp(m_FollowDuration, 0f, 10f);
        // The parent is tested and not the effect itself, so this component's own transform is
        // refused too.
        if (m_EffectTransform == null || m_EffectTransform.Parent?.IsWithin(Transform) == true)
            return;

        Log.Error("Effect transform must be a child of the AdvancedParticleMuzzleEffect object.");
        m_EffectTransform = null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        firearm?.onWielderChanged += OnWielderChanged;
        // The firearm may have a wielder already, for whom no event would come.
        OnWielderChanged(firearm?.wielder);
    }

    protected override void OnFrame(float dt)
    {
        if (m_FollowTimeout <= 0f)
            return;

        // Placed before the time is taken off: 0.1 seconds at frames of 0.04 gives three placings,
        // and a duration of 0 leaves only the one in Flash.
        Place();
        m_FollowTimeout -= dt;
    }

    protected override void OnDestroyed()
    {
        // Once moved out, the effect no longer goes with the weapon's hierarchy and has to be
        // destroyed by hand.
        if (m_WeaponTransform != null)
            m_EffectTransform?.Object.Destroy();
    }

    private void OnWielderChanged(ICharacter? wielder)
    {
        // Later changes of wielder end here, because the effect is moved only once.
        if (wielder == null || m_WeaponTransform != null || m_EffectTransform is not { } effect
            || firearm?.Transform.Parent is not { } holder)
            return;

        (m_WeaponTransform, m_PositionOffset, m_RotationOffset) = (effect.Parent, effect.LocalPosition, effect.LocalRotation);
        // The local pose had to be read before this, as it is relative to the parent. The
        // container is found by name, so weapons under one holder share it.
        effect.SetParent((holder.FindChild(k_ContainerName) ?? holder.Object.AddChild(new(k_ContainerName))).Transform);
        // Particles set to Weapon are tied to the old parent, since their emitter no longer hangs
        // on it.
        foreach (var (emitter, space) in m_ParticleSystems)
        {
            (emitter.Space, emitter.RelativeTo) = space switch
            {
                SimulationSpace.World => (ParticleSpace.World, null),
                SimulationSpace.Weapon => (ParticleSpace.Relative, m_WeaponTransform),
                SimulationSpace.Character => (ParticleSpace.Local, null),
                _ => (emitter.Space, emitter.RelativeTo),
            };
        }
        effect.Object.Active = true;
    }

    private void Place()
    {
        if (m_WeaponTransform is { } weapon)
            m_EffectTransform?.SetPose(weapon.PointToWorld(m_PositionOffset), weapon.Rotation * m_RotationOffset);
    }

    public readonly record struct ParticlesInfo(ParticleEmitter particleSystem, SimulationSpace space);
}
