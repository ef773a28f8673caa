/*
 * Turns the seeker's state into fire: entering State.Engaged presses the trigger, leaving it
 * releases the trigger, and the trigger's onShoot comes back to Shoot, which fires one shot or
 * starts a reload. RunReload blocks the trigger with the turret itself as the blocker until the
 * reloader's completion is done. m_Reloading is saved, and TakeUpGun, started at every enabling,
 * uses it to take up an interrupted reload before it presses the trigger again.
 */
namespace Vantrel.Shooter;

/// <summary>
/// A security camera with a gun, made of the firearm modules on and below it. It holds the trigger while it is engaged, and
/// reloads by itself. It must be a root of its scene: its shots pass through everything below their root.
/// </summary>
public partial class TurretSeeker : CameraSeeker, IModularFirearm, IDamageSource
{
    private static readonly TolvSerializationKey k_ReloadingKey = new("reloading");
    private static readonly TolvSerializationKey k_OutDamageFilterKey = new("outDamageFilter");

    internal DamageFilter m_OutDamageFilter = DamageFilter.AllDamageAllTeams;

    /// <summary>
    /// Holds a blocker once at most, and the trigger is blocked while the count is above 0.
    /// </summary>
    private readonly List<object> m_TriggerBlockers = new(2);
    private Routine? m_ReloadRoutine;
    private bool m_Reloading;
    private SoundSource? m_AudioSource;

    public DamageFilter outDamageFilter { get => m_OutDamageFilter; set => m_OutDamageFilter = value; }
    public IController? controller => null;
    public Transform damageSourceTransform => Transform;
    public string description => Object.Name;

    public bool Reload()
    {
        // The pattern fails on null too, so a turret without a reloader gets false here.
        if (reloader is not { isReloading: false, canReload: true })
            return false;

        m_ReloadRoutine?.Stop();
        m_ReloadRoutine = StartRoutine(RunReload());
        return true;
    }

    /// <summary>The trigger stays pressed, so that the fire goes on after the last blocker has gone.</summary>
    public void AddTriggerBlocker(object? blocker)
    {
        if (blocker == null)
            return;

        // One removal must undo any number of additions: the same blocker added twice and removed
        // once leaves 0, and the trigger is free.
        if (!m_TriggerBlockers.Contains(blocker))
            m_TriggerBlockers.Add(blocker);
        trigger?.blocked = true;
    }

    public void RemoveTriggerBlocker(object? blocker)
    {
        if (blocker != null)
            m_TriggerBlockers.Remove(blocker);
        trigger?.blocked = m_TriggerBlockers.Count > 0;
    }

    public void PlaySound(SoundClip? clip, float volume = 1f) => m_AudioSource?.PlayOnce(clip, volume);

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ReloadingKey, m_Reloading);
        writer.WriteValue(k_OutDamageFilterKey, m_OutDamageFilter.value);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_ReloadingKey, ref m_Reloading);
        // A save without this key leaves the present filter as it is.
        m_OutDamageFilter = reader.ValueOr(k_OutDamageFilterKey, m_OutDamageFilter.value);
    }

    protected override void OnStateChanged(State from, State to)
    {
        if (from == State.Engaged)
            trigger?.Release();
        else if (to == State.Engaged)
            trigger?.Press();
        base.OnStateChanged(from, to);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_AudioSource = Get<SoundSource>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(TakeUpGun());
    }

    protected override void OnDisabled() => trigger?.Cancel();

    // Being loaded or switched on releases a trigger, and the modules' turn comes after the turret's.
    private IEnumerator<Wait> TakeUpGun()
    {
        yield return Wait.NextFrame;
        // True if no reload was started or the last one is done. A block left by the turret itself
        // is then stale and goes, while m_Reloading may still be set from a save and starts the
        // reload anew.
        if (m_ReloadRoutine is not { IsDone: false })
        {
            RemoveTriggerBlocker(this);
            if (m_Reloading)
                m_ReloadRoutine = StartRoutine(RunReload());
        }
        // OnStateChanged presses only on a change of state, so a turret that is already engaged
        // needs this press; the check on pressed avoids a second one.
        if (IsRunning && state == State.Engaged && trigger is { pressed: false })
            trigger.Press();
    }

    private void Shoot()
    {
        // An empty magazine spends this call on a reload instead of a shot. A missing reloader
        // ends here as well, which is why the last line can use it without a null check.
        if (reloader is not { empty: false })
        {
            Reload();
            return;
        }

        shooter?.Shoot(accuracy: 1f, ammo?.effect);
        muzzleEffect?.Fire();
        if (ejector is { ejectOnFire: true })
            ejector.Eject();
        reloader.DecrementMag(1);
    }

    private IEnumerator<Wait> RunReload()
    {
        var completion = reloader?.Reload();
        // False if there is no reloader or the reload is complete at once; the trigger is then not
        // blocked and the routine only waits a frame.
        m_Reloading = completion is { isComplete: false };
        if (m_Reloading)
            AddTriggerBlocker(this);
        yield return m_Reloading ? Wait.For(completion) : Wait.NextFrame;
        // Done in both cases, so that it also lifts the block of an earlier run that Reload
        // stopped before it got here.
        RemoveTriggerBlocker(this);
        m_Reloading = false;
    }
}
