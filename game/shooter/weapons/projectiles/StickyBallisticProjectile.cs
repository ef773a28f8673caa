/*
 * Flies as its base class does until OnHit, or a load, sticks it to a transform through StickTo.
 * From then on isStuck turns Step, OnFrame and the save methods away from the base class, the
 * PoseFollower holds the target as its source, and Step counts the time down to the pool. Fire and
 * OnDisabled both go through ComeLoose, so a dart that is used again starts free.
 */
namespace Vantrel.Shooter;

/// <summary>A dart: it stays in what it hits, and moves with it. It needs a <see cref="PoseFollower"/> beside it.</summary>
public class StickyBallisticProjectile : BaseBallisticProjectile, IDamageSource
{
    private static readonly TolvSerializationKey k_TimeoutKey = new("timeout");
    private static readonly TolvSerializationKey k_Constraint = new("constraint");

    // The child that is seen. A stuck dart's own object takes on the pose of its target, and this stays where it struck.
    internal Transform? m_OffsetTransform;
    internal float m_MaxLifetime = 300f; // seconds that it stays stuck

    private PoseFollower? m_Constraint;
    private float m_Timeout;

    public bool isStuck { get; private set; }
    public DamageFilter outDamageFilter { get; set; } = DamageFilter.AllDamageAllTeams;
    public IController? controller { get; private set; }
    public Transform? damageSourceTransform { get; private set; }
    public string description { get; private set; } = "";

    public override void Fire(Vector3 position, Vector3 velocity, float gravity, IAmmoEffect? effect, Transform? ignoreRoot,
        PhysicsFilter layers, IDamageSource? damageSource = null, bool wait1 = false)
    {
        // Must come before the base call: with isStuck still true, Step would count down instead
        // of flying. The child's pose is reset too, since the last hit left it away from its
        // parent.
        ComeLoose();
        m_OffsetTransform?.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        outDamageFilter = damageSource?.outDamageFilter ?? DamageFilter.AllDamageAllTeams;
        controller = damageSource?.controller;
        damageSourceTransform = damageSource?.damageSourceTransform;
        description = damageSource?.description ?? "";
        base.Fire(position, velocity, gravity, effect, ignoreRoot, layers, damageSource, wait1);
    }

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        if (!isStuck)
        {
            base.WriteProperties(writer, tsgo, saveMode);
            return;
        }

        // A stuck dart writes no flight state. The presence of this key is what tells
        // ReadProperties that it was stuck, and the target is added only when it will itself be in
        // the save.
        writer.WriteValue(k_TimeoutKey, m_Timeout);
        if (m_Constraint?.Source.OrNone()?.Get<TolvSerializedGameObject>() is { willBeSerialized: true } target)
            writer.WriteTolvSerializedGameObjectReference(k_Constraint, target, tsgo);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (!reader.TryReadValue(k_TimeoutKey, out float timeout))
        {
            base.ReadProperties(reader, tsgo);
            return;
        }

        reader.TryReadTransformReference(k_Constraint, out var target, tsgo);
        // The cap holds a saved time to the present limit: 400 saved with a limit of 300 gives
        // 300.
        StickTo(target, MathF.Min(timeout, m_MaxLifetime));
    }

    protected override void Step(float dt)
    {
        // A source that is null does not match the destroyed pattern, so a dart without a target
        // still waits out its time.
        if (!isStuck)
            base.Step(dt);
        else if (m_Constraint is { Source.IsDestroyed: true })
            ReleaseProjectile();
        else
            CountDownToPool(ref m_Timeout, dt);
    }

    protected override void OnHit(Hit hit)
    {
        // The flight rotation is read now, because SetPose below turns this object to the
        // target's.
        var (target, rotation) = (hit.Collider.Transform, Transform.Rotation);
        StickTo(target, m_MaxLifetime);
        if (m_OffsetTransform == null)
            return;

        // The parent goes first, as moving it later would carry the child off the hit point. With
        // an unturned target at x = 10 and a hit at 10.5, the child keeps an offset of 0.5, and is
        // at 12.5 when the target reaches 12.
        Transform.SetPose(target.Position, target.Rotation);
        m_OffsetTransform.SetPose(hit.Point, rotation);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Constraint = Get<PoseFollower>();
    }

    protected override void OnFrame(float dt)
    {
        if (!isStuck)
            base.OnFrame(dt);
    }

    protected override void OnDisabled() => ComeLoose();

    private void StickTo(Transform? target, float seconds)
    {
        (isStuck, m_Timeout) = (true, seconds);
        m_Constraint?.Source = target;
        meshRenderer?.Enabled = true;
    }

    private void ComeLoose()
    {
        isStuck = false;
        m_Constraint?.Source = null;
    }
}
