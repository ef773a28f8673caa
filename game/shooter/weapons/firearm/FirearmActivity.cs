/*
 * Turns the reload and aim events of a firearm's current modules into two callbacks that run when
 * a state flips. The constructor subscribes to module changes and passes the present modules
 * through the same handlers; a later change moves the subscriptions to the new module and reports
 * its state. The reports all go through Report, which compares with the state last told.
 */
namespace Vantrel.Shooter;

/// <summary>Tells once when a firearm begins to reload or to aim and once when that is over, whichever modules it has.</summary>
internal sealed class FirearmActivity
{
    private readonly Action<bool> m_OnReloading;
    private readonly Action<bool> m_OnAiming;
    private IReloader? m_Reloader;
    private IAimer? m_Aimer;
    private bool m_Reloading;
    private bool m_Aiming;

    public FirearmActivity(IModularFirearm firearm, Action<bool> onReloading, Action<bool> onAiming)
    {
        (m_OnReloading, m_OnAiming) = (onReloading, onAiming);
        firearm.onReloaderChange += OnReloaderChange;
        firearm.onAimerChange += OnAimerChange;
        // The modules in place raise no change event, so they are handed in here, after the
        // callbacks are set, as a reload already under way is reported at once.
        OnReloaderChange(firearm, firearm.reloader);
        OnAimerChange(firearm, firearm.aimer);
    }

    /// <summary>For a weapon that is put away, whose reload ends without a word.</summary>
    public void Forget() => m_Reloading = m_Aiming = false;

    private static void Report(ref bool state, bool now, Action<bool> listener)
    {
        if (state == now)
            return;
        // Stored before the listener runs, so a report that the listener sets off compares with
        // the new state.
        state = now;
        listener(now);
    }

    private void OnReloaderChange(IModularFirearm firearm, IReloader? reloader)
    {
        m_Reloader?.onReloadStart -= OnReloadStart;
        m_Reloader?.onReloadComplete -= OnReloadComplete;
        m_Reloader = reloader;
        m_Reloader?.onReloadStart += OnReloadStart;
        m_Reloader?.onReloadComplete += OnReloadComplete;
        Report(ref m_Reloading, reloader is { isReloading: true }, m_OnReloading);
    }

    private void OnAimerChange(IModularFirearm firearm, IAimer? aimer)
    {
        m_Aimer?.onAimStateChanged -= OnAimStateChanged;
        m_Aimer = aimer;
        m_Aimer?.onAimStateChanged += OnAimStateChanged;
        Report(ref m_Aiming, aimer is { isAiming: true }, m_OnAiming);
    }

    private void OnReloadStart(IModularFirearm firearm) => Report(ref m_Reloading, true, m_OnReloading);

    private void OnReloadComplete(IModularFirearm firearm) => Report(ref m_Reloading, false, m_OnReloading);

    /// <summary>
    /// Raising the sights counts as aiming, so true is told at EnteringAim and the step to Aiming
    /// adds nothing.
    /// </summary>
    private void OnAimStateChanged(IModularFirearm firearm, FirearmAimState state) =>
        Report(ref m_Aiming, state is FirearmAimState.EnteringAim or FirearmAimState.Aiming, m_OnAiming);
}
