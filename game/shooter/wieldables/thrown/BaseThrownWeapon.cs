/*
 * Lets one routine at a time, held in m_BlockingCoroutine, stand for everything that keeps the
 * weapon busy. Enabling starts Draw; a throw runs Throw, which waits, hides the held model,
 * launches a projectile, waits out the rest and then runs Draw itself. BeginThrow refuses while
 * that routine is unfinished, whereas loading replaces it through BusyWith. m_Strong must be set
 * before Throw starts, because the timings, speed and spawn point are chosen by it along the way.
 * Subclasses decide in DecrementQuantity what a launched projectile costs.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Throws pooled projectiles: some time into a throw the model in the hand is swapped for one that flies. Nothing is thrown
/// during a draw or another throw.
/// </summary>
public abstract class BaseThrownWeapon : HandWeapon, IThrownWeapon
{
    private static readonly TolvSerializationKey k_DrawTimerKey = new("drawTimer");
    private static readonly TolvSerializationKey k_ThrowDelayKey = new("throwDelay");
    private static readonly TolvSerializationKey k_StrongKey = new("strong");

    // The projectile flies along their forward axes. Without one, it starts at the weapon itself.
    internal Transform? m_ProjectileSpawnPointWeak;
    internal Transform? m_ProjectileSpawnPointStrong;

    internal PooledObject? m_SpawnedProjectile; // a template
    internal SceneObject? m_HeldObject;
    internal float m_InheritVelocity = 0.5f; // the share of the wielder's
    internal float m_ThrowSpeedWeak = 5f;
    internal float m_ThrowSpeedStrong = 7.5f;

    // Seconds from the start of a throw.
    internal float m_SpawnTimeWeak = 0.5f;
    internal float m_SpawnTimeStrong = 0.5f;
    internal float m_ThrowDurationWeak = 3f;
    internal float m_ThrowDurationStrong = 3f;

    internal SoundClip? m_AudioThrowLight;
    internal SoundClip? m_AudioThrowHeavy;
    internal string m_AnimKeyDraw = "Draw";
    internal string m_AnimKeyLightThrow = "ThrowLight";
    internal string m_AnimKeyHeavyThrow = "ThrowHeavy";
    internal string m_AnimKeyLower = "";
    internal float m_DrawDuration = 0.5f;

    private Routine? m_BlockingCoroutine;
    private float m_DrawTimer;
    private float m_ThrowDelay;
    private bool m_Strong;

    public event Action? onThrowLight;
    public event Action? onThrowHeavy;

    public float durationLight => m_ThrowDurationWeak;
    public float durationHeavy => m_ThrowDurationStrong;

    protected override (string Draw, string Lower) Triggers => (m_AnimKeyDraw, m_AnimKeyLower);

    private bool IsBusy => m_BlockingCoroutine is { IsDone: false };
    private float SpawnTime => m_Strong ? m_SpawnTimeStrong : m_SpawnTimeWeak;

    public void ThrowLight() => BeginThrow(strong: false, m_AnimKeyLightThrow, m_AudioThrowLight, onThrowLight);

    public void ThrowHeavy() => BeginThrow(strong: true, m_AnimKeyHeavyThrow, m_AudioThrowHeavy, onThrowHeavy);

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (saveMode != SaveMode.Default)
            return;

        writer.WriteValue(k_StrongKey, m_Strong);
        // A positive draw timer means a draw, or a throw whose projectile has gone; otherwise the
        // projectile is still to come, and the delay is saved.
        if (IsBusy && m_DrawTimer > 0f)
            writer.WriteValue(k_DrawTimerKey, m_DrawTimer);
        else if (IsBusy)
            writer.WriteValue(k_ThrowDelayKey, m_ThrowDelay);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_StrongKey, ref m_Strong);
        if (reader.TryReadValue(k_DrawTimerKey, out float left))
        {
            // Draw waits out whatever was left, be it follow-through and draw together or the draw
            // alone.
            BusyWith(Draw(left));
        }
        else if (reader.TryReadValue(k_ThrowDelayKey, out left))
        {
            BusyWith(Throw(left));
            (m_Strong ? onThrowHeavy : onThrowLight)?.Invoke(); // or a sprint pose would turn the throw aside
        }
    }

    /// <summary>Called once a projectile is on its way. It may put the weapon away, or destroy it.</summary>
    protected abstract void DecrementQuantity();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BusyWith(Draw(m_DrawDuration));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Enabling begins a whole new draw, which also brings back a model hidden by an unfinished
        // throw.
        m_BlockingCoroutine?.Stop();
    }

    private void BeginThrow(bool strong, string trigger, SoundClip? sound, Action? listeners)
    {
        if (IsBusy || !IsRunning)
            return;

        m_Strong = strong;
        m_Animator?.SetTrigger(trigger);
        BusyWith(Throw(SpawnTime));
        audioSource?.PlayOnce(sound);
        listeners?.Invoke();
    }

    private void BusyWith(IEnumerator<Wait> steps)
    {
        // A draw begun on enabling would otherwise run on beside a loaded throw, sharing its
        // timers.
        m_BlockingCoroutine?.Stop();
        m_BlockingCoroutine = StartRoutine(steps);
    }

    private IEnumerator<Wait> Draw(float seconds)
    {
        m_HeldObject?.Active = true;
        for (m_DrawTimer = seconds; m_DrawTimer > 0f; m_DrawTimer -= Clock.FrameTime)
            yield return Wait.NextFrame;
    }

    private IEnumerator<Wait> Throw(float delay)
    {
        // A draw cut short leaves its timer above zero, and a save during the delay would then be
        // taken for a draw.
        m_DrawTimer = 0f;
        for (m_ThrowDelay = delay; m_ThrowDelay > 0f; m_ThrowDelay -= Clock.FrameTime)
            yield return Wait.NextFrame;

        m_HeldObject?.Active = false;
        Launch();

        // One timer runs through the rest of the throw and the next draw, so that a save needs no other.
        var followThrough = (m_Strong ? durationHeavy : durationLight) - SpawnTime;
        // If the throw lasts no longer than its spawn time, the timer is still 0, and Draw shows
        // the model and ends at once.
        if (followThrough > 0f)
        {
            // By default 3 - 0.5 leaves 2.5, so the timer starts at 3 and this loop ends near 0.5,
            // which Draw then counts down. The weapon is ready about 3.5 seconds after the press.
            for (m_DrawTimer = followThrough + m_DrawDuration; m_DrawTimer > m_DrawDuration; m_DrawTimer -= Clock.FrameTime)
                yield return Wait.NextFrame;
        }
        yield return Wait.For(Draw(m_DrawTimer));
    }

    private void Launch()
    {
        var from = (m_Strong ? m_ProjectileSpawnPointStrong : m_ProjectileSpawnPointWeak) ?? Transform;
        var projectile = PoolManager.GetPooledObject<ThrownWeaponProjectile>(m_SpawnedProjectile, from.Position, from.Rotation);
        // Nothing is spent when no projectile comes, though the throw still runs its full time.
        if (projectile == null)
            return;

        var velocity = from.Forward * (m_Strong ? m_ThrowSpeedStrong : m_ThrowSpeedWeak);
        // With the defaults, a wielder moving at 4 along the throw makes a heavy one leave at 7.5
        // + 4 * 0.5 = 9.5.
        if (m_InheritVelocity > 0f && wielder?.motionController is { } motion)
            velocity += motion.characterController.velocity * m_InheritVelocity;
        // The projectile takes the weapon as its source before DecrementQuantity, which may
        // destroy that weapon.
        projectile.Throw(velocity, this);
        DecrementQuantity();
    }
}
