/*
 * Turns the state of the on-screen buttons into calls on the firearm's trigger, reloader and aim
 * in each update, and copies the resulting aim to a switch in the wielder's motion graph. That
 * switch belongs to the wielder, so it is looked up on enabling and let go on disabling. Death,
 * and a rebound aim key, switch the aim off.
 */
using Vantrel.App;
using Vantrel.Mission;
using Vantrel.Player;

namespace Vantrel.Shooter;

/// <summary>Fires, reloads and aims the firearm it sits on, as the on-screen buttons and the aim assist ask.</summary>
public class InputFirearm : FirearmInputBase
{
    internal string m_AimingKey = "aiming"; // the switch of the wielder's motion graph that mirrors the aim

    private SwitchParameter? m_AimProperty;

    protected override void UpdateFirearm()
    {
        // Auto fire needs both flags. Whenever nothing asks for fire, the trigger is released in
        // each update.
        if (MobileInputHandler.shoot || (GameVar.autoFire && GameVar.doFire))
            PressTrigger();
        else
            m_Firearm.trigger?.Release();

        if (MobileInputHandler.reload)
            Reload();

        if (m_Firearm.aimToggleHold is not { } aim)
            return;
        aim.SetInput(toggle: false, hold: MobileInputHandler.aim);
        // Copies what the aim made of the input, not the button itself.
        m_AimProperty?.on = aim.on;
    }

    protected override void OnIsAliveChanged(ICharacter character, bool alive)
    {
        base.OnIsAliveChanged(character, alive);
        if (alive)
            return;

        // UpdateFirearm may not run again to do this, so the aim, its held input and the graph's
        // switch are each put off here.
        m_Firearm.aimToggleHold?.on = false;
        m_Firearm.aimToggleHold?.Hold(false);
        m_AimProperty?.on = false;
    }

    protected override void OnEnabled()
    {
        m_AimProperty = m_Firearm.wielder?.motionController?.motionGraph.GetSwitchProperty(m_AimingKey);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Must come before the reference is dropped, or the wielder's graph would go on showing
        // the aim.
        m_AimProperty?.on = false;
        m_AimProperty = null;
    }

    protected override void OnGainFocus() => FpsSettings.keyBindings.onRebind += OnRebindKeys;

    protected override void OnLoseFocus()
    {
        base.OnLoseFocus();
        FpsSettings.keyBindings.onRebind -= OnRebindKeys;
    }

    private void Reload()
    {
        if (m_Firearm.ammo is { available: false })
            GameSceneController.instance.OrNone()?.noAmmo.OrNone()?.Active = true;

        // With such a trigger the button only cancels, and no reload is asked for in this call.
        if (m_Firearm.trigger is { cancelOnReload: true } trigger)
            trigger.Cancel();
        else
            m_Firearm.Reload();
    }

    private void OnRebindKeys(FpsInputButton button, bool primary, Key to)
    {
        if (button == FpsInputButton.AimToggle)
            m_Firearm.aimToggleHold?.on = false;
    }
}
