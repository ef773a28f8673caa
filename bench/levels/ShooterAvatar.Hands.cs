/*
 * Tries whatever the player has selected and faults when nothing comes of it. CheckAtRest looks at
 * the hands first, so that trouble left by earlier input is not blamed on this try.
 * TryWhatIsInHand then picks a key, subscribes to the event that fits the kind of wieldable, and
 * taps the key.
 */
using Vantrel.Player;
using Vantrel.Shooter;

namespace Vantrel.Bench;

// What he holds, once he has been left alone.
internal sealed partial class ShooterAvatar
{
    public override void TryWhatIsInHand()
    {
        var held = Inventory!.selected as QuickSlotItemBase;
        CheckAtRest(held);
        if (held?.wieldable == null)
            return;

        // An item with an InputAbilityFirearm is tried with V, others with the left mouse button.
        // The handlers below capture isUsed and set it while frames run.
        var (isUsed, button) = (false, held.Get<InputAbilityFirearm>() == null ? Key.MouseLeft : Key.V);
        switch (held.wieldable)
        {
            // This must stand before the general firearm case: with an empty magazine and no spare
            // rounds, no shot could follow.
            case ModularFirearm { reloader.empty: true, ammo.available: false }:
                return;
            case ModularFirearm firearm:
                if (firearm.reloader is { empty: true })
                    Game.Tap(Key.R, 0.1f);
                // Waits for the trigger to come free, as after the reload above. The result is
                // ignored; a trigger still blocked after ten seconds shows in the last check.
                Game.PassUntil(() => firearm.trigger is { blocked: false }, seconds: 10f);
                firearm.shooter!.onShoot += _ => isUsed = true;
                if (button == Key.V) // it has nothing to lock on
                    firearm.trigger!.onStateChanged += _ => isUsed |= !firearm.trigger.blocked;
                break;
            case IMeleeWeapon melee:
                melee.onAttackingChange += _ => isUsed = true;
                break;
            case IThrownWeapon thrown:
                thrown.onThrowHeavy += () => isUsed = true;
                break;
            case WieldableTool tool:
                tool.onPrimaryActionStart += () => isUsed = true;
                break;
        }

        Game.Note("tries", held.Object.Name);
        Game.Tap(button, 2f);
        // Use during the two-second tap already counts. Dying ends the wait too and is no fault.
        SoakFault.Unless(Game.PassUntil(() => isUsed || !IsAlive, seconds: 1f), $"{held.Object.Name} does not work");
    }

    private static void CheckAtRest(QuickSlotItemBase? held)
    {
        var shown = Items.OfType<QuickSlotItemBase>().Where(item => item.Object.Active).ToArray();
        // Exactly the selected item may be active, or none when nothing is selected.
        SoakFault.Unless(shown.SequenceEqual(held == null ? [] : [held]),
            $"{held?.Object.Name} is chosen, but he holds {string.Join(" and ", shown.Select(item => item.Object.Name))}");
        // Empty hands pass only when there is no backup slot to fall back on.
        SoakFault.Unless(!Inventory!.isSelectionLocked && (held != null || Inventory.backupSlot == null), "his hands stay away");

        var isInUse = held?.wieldable is ModularFirearm { trigger.pressed: true } or IMeleeWeapon { blocking: true }
            or WieldableTool { primaryState: not WieldableTool.InputState.None };
        SoakFault.Unless(!isInUse, $"{held?.Object.Name} goes on without a key");

        // The on-screen button aims until it is pressed again.
        var zoom = Character!.fpCamera!.fovMultiplier;
        SoakFault.Unless(MobileInputHandler.aim || MathF.Abs(zoom - 1f) < 0.01f, "the view stays zoomed");
    }
}
