using Vantrel.App;
using Vantrel.Player;

namespace Vantrel.Shooter;

/// <summary>
/// The root of every firearm. It holds one module of each kind and has each do its part of a shot.
/// This file fires and reloads.
/// </summary>
public partial class ModularFirearm
    : Component, IModularFirearm, ICrosshairDriver, IDamageSource, IPoseHandler, ITolvSerializableComponent
{
    internal Animator? m_Animator;
    internal string m_FireAnimTrigger = "Fire";
    internal SoundClip? m_DryFireSound;

    private readonly List<object> m_TriggerBlockers = new(2);
    private Routine? m_ReloadRoutine;
    private bool m_ContinuousShooting;
    private bool m_BurstIsGated;

    public Animator? animator => m_Animator;

    /// <summary>The trigger is blocked until a reload has ended.</summary>
    public bool reloading { get; private set; }

    // With the mission's auto aim, a wielder's shot needs the sights or an enemy under the crosshair.
    // The ability button raises none.
    private bool IsGated => wielder != null
        && GameVar.autoAim && !MobileInputHandler.aim && !GameVar.doFire && Get<InputAbilityFirearm>() is not { Enabled: true };

    public void Shoot()
    {
        if ((trigger is BurstFireTrigger ? m_BurstIsGated : IsGated) || !IsReadyToFire(FpsSettings.gameplay.autoReload))
            return;

        shooter?.Shoot(accuracy, ammo?.effect);
        if (m_Animator is { IsRunning: true })
            m_Animator.SetTrigger(m_FireAnimTrigger);
        recoilHandler?.Recoil();
        muzzleEffect?.Fire();
        if (ejector is { ejectOnFire: true })
            ejector.Eject();
        SpendRound();
    }

    /// <summary>Starts or stops a shot in every physics step, as of a beam.</summary>
    public void ShootContinuous(bool shoot)
    {
        if (!shoot)
        {
            m_ContinuousShooting = false;
        }
        else if (IsReadyToFire(mayReload: true) && !m_ContinuousShooting)
        {
            m_ContinuousShooting = true;
            StartRoutine(ShootEachStep());
        }
    }

    public bool Reload()
    {
        if (m_ReloadRoutine is { IsDone: false } || reloader is not { isReloading: false, canReload: true })
            return false;

        m_ReloadRoutine = StartRoutine(RunReload());
        return m_ReloadRoutine != null;
    }

    public void AddTriggerBlocker(object? blocker)
    {
        if (!blocker.Exists())
            return;

        if (!m_TriggerBlockers.Contains(blocker))
            m_TriggerBlockers.Add(blocker);
        trigger?.Release();
        trigger?.blocked = true;
    }

    public void RemoveTriggerBlocker(object? blocker)
    {
        if (blocker != null && m_TriggerBlockers.Remove(blocker))
            trigger?.blocked = m_TriggerBlockers.Count > 0;
    }

    private void ForgetDestroyedBlockers()
    {
        if (m_TriggerBlockers.RemoveAll(static blocker => !blocker.Exists()) > 0)
            trigger?.blocked = m_TriggerBlockers.Count > 0;
    }

    // The press decides for all of a burst, as the sights may be down again before its rounds have left.
    private void OnTriggerStateChanged(bool pressed)
    {
        if (pressed)
            m_BurstIsGated = IsGated;
    }

    /// <summary>If it is not, the wish to fire has become a reload, a click, or the end of a reload.</summary>
    private bool IsReadyToFire(bool mayReload)
    {
        if (reloader is { empty: true })
        {
            if (!(mayReload && Reload()))
                PlaySound(m_DryFireSound);
            return false;
        }

        if (!reloading || reloader is not { interruptable: true })
            return true;
        reloader.Interrupt();
        return false;
    }

    private void SpendRound()
    {
        if (recoilHandler != null)
            currentAccuracy -= aimToggleHold.on ? recoilHandler.sightedAccuracyKick : recoilHandler.hipAccuracyKick;
        reloader?.DecrementMag(1);
    }

    private IEnumerator<Wait> ShootEachStep()
    {
        muzzleEffect?.FireContinuous();
        while (true)
        {
            yield return Wait.Step;
            if (!m_ContinuousShooting)
                break;

            m_ContinuousShooting = reloader is not { empty: true };
            if (m_ContinuousShooting)
            {
                shooter?.Shoot(accuracy, ammo?.effect);
                recoilHandler?.Recoil();
                SpendRound();
            }
        }
        muzzleEffect?.StopContinuous();
    }

    private IEnumerator<Wait> RunReload()
    {
        yield return Wait.NextFrame;

        var completion = reloader?.Reload();
        reloading = completion is { isComplete: false };
        if (reloading)
            AddTriggerBlocker(this);
        yield return reloading ? Wait.For(completion) : Wait.NextFrame;
        reloading = false;

        if (aimer is { canAimWhileReloading: false, aimUpDuration: > 0f } && aimToggleHold.on)
            yield return Wait.Seconds(aimer.aimUpDuration);
        RemoveTriggerBlocker(this);
    }
}
