/*
 * Runs a swing as two routines started together by PrimaryPress: DoRaycast waits and then strikes
 * once, while Cooldown waits and then clears attacking. Each has its own timer, so either may
 * outlast the other. A blow that lands goes through OnMeleeHit to damage handlers, physics, the
 * animator and the extensions gathered at creation. Both timers are saved while their routines
 * run, so that loading restarts each with the time it had left. Disabling stops both.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A knife or a club: some time into a swing it hits what lies straight ahead of its object. Its block only forbids a swing,
/// and stops no damage.
/// </summary>
public class MeleeWeapon : BaseMeleeWeapon
{
    private static readonly TolvSerializationKey k_CooldownKey = new("cooldown");
    private static readonly TolvSerializationKey k_DelayTimerKey = new("delayTimer");
    /// <summary>
    /// Scratch space shared by all melee weapons, filled and emptied within OnMeleeHit.
    /// </summary>
    private static readonly List<IDamageHandler> s_DamageHandlers = new(4);

    internal float m_Damage = 50f;
    internal float m_ImpactForce = 15f;
    internal PhysicsFilter m_Layers = PhysicsFilter.Masks.BulletBlockers;
    internal bool m_QueryTriggerColliders;
    internal float m_Range = 1f;

    // Seconds from the start of a swing.
    internal float m_Delay = 0.6f;
    /// <summary>
    /// With these defaults a blow lands at 0.6 and the next swing may begin at 1, not at 1.6, as
    /// both count from the press.
    /// </summary>
    internal float m_RecoverTime = 1f;

    internal string m_TriggerAttack = "Attack";
    internal string m_TriggerAttackHit = "AttackHit";
    internal string m_BoolBlock = "Block";
    internal SoundClip? m_AudioAttack;
    internal SoundClip? m_AudioBlockRaise;
    internal SoundClip? m_AudioBlockLower;

    private readonly List<IMeleeHitExtension> m_HitExtensions = [];
    private Routine? m_CooldownCoroutine;
    private Routine? m_DoRaycastCoroutine;
    private float m_CooldownTimer;
    private float m_DelayTimer;

    private bool IsRecovering => m_CooldownCoroutine is { IsDone: false };

    // A swing may begin while the weapon is still being drawn.
    public override void PrimaryPress()
    {
        // A block holds off a new swing but does not stop one already under way.
        if (blocking || IsRecovering || !IsRunning)
            return;

        attacking = true;
        // A hit trigger still pending from the last swing would otherwise play in this one before
        // anything is struck.
        m_Animator?.ResetTrigger(m_TriggerAttackHit);
        m_Animator?.SetTrigger(m_TriggerAttack);
        audioSource?.PlayOnce(m_AudioAttack);
        m_DoRaycastCoroutine = StartRoutine(DoRaycast(m_Delay));
        m_CooldownCoroutine = StartRoutine(Cooldown(m_RecoverTime));
    }

    public override void PrimaryRelease()
    {
    }

    public override void SecondaryPress() => blocking = true;

    public override void SecondaryRelease() => blocking = false;

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (saveMode != SaveMode.Default)
            return;

        if (IsRecovering)
            writer.WriteValue(k_CooldownKey, m_CooldownTimer);
        if (m_DoRaycastCoroutine is { IsDone: false })
            writer.WriteValue(k_DelayTimerKey, m_DelayTimer);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // Saved 0.25 seconds into a default swing, the blow follows 0.35 and the recovery ends
        // 0.75 seconds after loading. The trigger and sound of PrimaryPress are not repeated.
        if (reader.TryReadValue(k_DelayTimerKey, out float delay))
            m_DoRaycastCoroutine = StartRoutine(DoRaycast(delay));
        if (reader.TryReadValue(k_CooldownKey, out float cooldown))
            m_CooldownCoroutine = StartRoutine(Cooldown(cooldown));
    }

    /// <summary>Unlike a bullet, a blow goes to the body's object, and pushes a body rather than an impact handler.</summary>
    protected virtual void OnMeleeHit(Hit hit, Vector3 attackDirection)
    {
        SurfaceManager.ShowBulletHit(hit, attackDirection, 1f, hit.Body != null);

        hit.Transform.GetAll(s_DamageHandlers);
        for (var i = 0; i < s_DamageHandlers.Count; i++)
            s_DamageHandlers[i].AddDamage(m_Damage, hit, this);
        // The list is static, and would otherwise keep the struck object's handlers alive.
        s_DamageHandlers.Clear();

        if (hit.Body is { } body)
            body.AddForceAt(attackDirection * m_ImpactForce, hit.Point, ForceKind.Impulse);
        else
            hit.Transform.Get<IImpactHandler>()?.HandlePointImpact(hit.Point, attackDirection * m_ImpactForce);

        m_Animator?.SetTrigger(m_TriggerAttackHit);
        foreach (var extension in m_HitExtensions)
            extension.OnMeleeHit(hit);
    }

    protected override void OnBlockStateChange(bool to)
    {
        base.OnBlockStateChange(to);
        // Reached through the setter, so loading a raised block or disabling the weapon during one
        // changes the animation too.
        m_Animator?.SetBool(m_BoolBlock, to);
        audioSource?.PlayOnce(to ? m_AudioBlockRaise : m_AudioBlockLower);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GetAll(m_HitExtensions);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A swing cut short strikes nothing. Cooldown no longer gets to clear attacking, which the
        // base class has just done.
        StopRoutines();
    }

    private IEnumerator<Wait> DoRaycast(float delay)
    {
        for (m_DelayTimer = delay; m_DelayTimer > 0f; m_DelayTimer -= Clock.FrameTime)
            yield return Wait.NextFrame;

        // Aimed only now, so the blow follows where the weapon points at the end of the delay, not
        // at the press.
        var ray = new Ray(Transform.Position, Transform.Forward);
        var triggers = m_QueryTriggerColliders ? TriggerMode.Always : TriggerMode.Never;
        if (PhysicsExtensions.RaycastNonAllocSingle(ray, out var hit, m_Range, m_Layers, wielder?.Transform, triggers))
            OnMeleeHit(hit, ray.Direction);
    }

    private IEnumerator<Wait> Cooldown(float seconds)
    {
        for (m_CooldownTimer = seconds; m_CooldownTimer > 0f; m_CooldownTimer -= Clock.FrameTime)
            yield return Wait.NextFrame;
        attacking = false;
    }
}
