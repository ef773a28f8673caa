/*
 * Holds what a shot costs in accuracy, apart from what it moves. Recoil raises the event, and
 * subclasses extend it and SetRecoilMultiplier with motion. Enabling the component hands it to the
 * firearm through SetHandling. The kick multiplier scales both kicks but neither recovery, and it
 * is the one value saved here.
 */
namespace Vantrel.Shooter;

/// <summary>What a shot costs in accuracy and how fast that returns. Its kinds add the kick that is seen.</summary>
public abstract class BaseRecoilHandlerBehaviour
    : BaseFirearmModuleBehaviour, IRecoilHandler, IFirearmModuleValidity, ITolvSerializableComponent
{
    private static readonly TolvSerializationKey k_KickMultiplierKey = new("kickMultiplier");

    internal readonly WiredEvent m_OnRecoil = new();
    internal float m_HipAccuracyKick = 0.075f;
    internal float m_HipAccuracyRecover = 0.75f;
    internal float m_SightedAccuracyKick = 0.025f;
    internal float m_SightedAccuracyRecover = 0.5f;

    public event Action? onRecoil { add => m_OnRecoil.Add(value!); remove => m_OnRecoil.Remove(value!); }

    /// <summary>
    /// A value of 3 is stored as 2, which turns the default hip kick of 0.075 into 0.15; 0 takes
    /// the cost away.
    /// </summary>
    public float accuracyKickMultiplier { get; set => field = Maths.Clamp(value, 0f, 2f); } = 1f;
    public virtual float hipAccuracyKick => m_HipAccuracyKick * accuracyKickMultiplier;
    public virtual float hipAccuracyRecover => m_HipAccuracyRecover;
    public virtual float sightedAccuracyKick => m_SightedAccuracyKick * accuracyKickMultiplier;
    public virtual float sightedAccuracyRecover => m_SightedAccuracyRecover;
    public virtual bool isModuleValid => true;

    /// <summary>
    /// False as well when there is no firearm or no aimer.
    /// </summary>
    protected bool IsAiming => firearm?.aimer is { isAiming: true };

    /// <summary>
    /// An override has to call this, or the listeners of onRecoil hear nothing of the shot.
    /// </summary>
    public virtual void Recoil() => m_OnRecoil.Raise();

    public virtual void SetRecoilMultiplier(float move, float rotation) { }

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValue(k_KickMultiplierKey, accuracyKickMultiplier);

    /// <summary>
    /// Without the key the present value stays; a loaded one is clamped by the setter.
    /// </summary>
    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        accuracyKickMultiplier = reader.ValueOr(k_KickMultiplierKey, accuracyKickMultiplier);

    protected override void Validate()
    {
        m_HipAccuracyKick = Maths.Clamp01(m_HipAccuracyKick);
        m_SightedAccuracyKick = Maths.Clamp01(m_SightedAccuracyKick);
        // A kick may be 0, but recovery is kept above it.
        m_HipAccuracyRecover = Maths.Clamp(m_HipAccuracyRecover, 0.01f, 10f);
        m_SightedAccuracyRecover = Maths.Clamp(m_SightedAccuracyRecover, 0.01f, 10f);
    }

    protected override void OnEnabled() => firearm?.SetHandling(this);
}
