namespace Vantrel.Shooter;

/// <summary>
/// A weapon that is swung or thrown. Its damage is credited to its wielder, without whom it removes itself. Its sounds come
/// from its own source, which falls silent when it is put away.
/// </summary>
public abstract class HandWeapon : WieldableBase, IDamageSource, ICrosshairDriver, ITolvSerializableComponent
{
    private const float k_ShortestLowering = 0.001f;

    private static readonly TolvSerializationKey k_AccuracyKey = new("accuracy");

    public SoundSource? audioSource { get; set; }

    public DamageFilter outDamageFilter { get; set; } = DamageFilter.AllDamageAllTeams;
    public IController? controller => wielder?.controller;
    public Transform damageSourceTransform => Transform;
    public string description => Object.Name;

    protected override bool LoweringTakesTime => m_LowerDuration > k_ShortestLowering;

    public virtual void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (saveMode == SaveMode.Default)
            writer.WriteValue(k_AccuracyKey, accuracy);
    }

    public virtual void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo) =>
        accuracy = reader.ValueOr(k_AccuracyKey, 1f);

    protected override void OnCreated()
    {
        base.OnCreated();
        audioSource = Get<SoundSource>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsInHand)
            audioSource?.PlayOnce(m_AudioSelect);
    }

    protected override void OnFirstFrame()
    {
        if (wielder == null)
            Object.Destroy();
    }
}
