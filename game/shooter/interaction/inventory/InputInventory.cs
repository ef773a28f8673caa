using Vantrel.Player;

namespace Vantrel.Shooter;

/// <summary>Lets the player choose, holster and drop weapons with buttons, the wheel and the on-screen slots.</summary>
public class InputInventory : CharacterInputBase
{
    private const int k_SlotButtons = 10;
    private const int k_TouchSlots = 2;
    private const float k_ScrollThreshold = 0.075f;
    private const float k_Notch = 0.1f; // of the wheel, as its axis reports it

    internal float m_RepeatDelay = 0.25f; // game seconds between the steps of a held button
    internal float m_ScrollDelay = 0.1f; // real seconds between the steps of the wheel

    private float m_WeaponCycleTimeout;
    private float m_ScrollTimer;
    private IQuickSlotItem? m_Chosen; // what the player's last choice has left in his hands
    private float m_Scrolled; // a fine wheel or a touchpad reports parts of a notch, which add up

    protected override void UpdateInput()
    {
        if (m_Character.quickSlots is not { } slots)
            return;

        // A held button was not meant for the gun that comes up by itself, after the last grenade for one.
        if (slots.selected != m_Chosen && !GetButtonDown(FpsInputButton.PrimaryFire))
            MobileInputHandler.ReleaseShoot();

        CycleByButtons(slots);
        if (GetButtonDown(FpsInputButton.SwitchWeapon))
        {
            Log.Info("Slot swtich 3");
            slots.SwitchSelection();
        }
        SelectByNumber(slots);
        if (GetButtonDown(FpsInputButton.Holster))
            slots.SelectSlot(FpsInventoryBase.BackupSlotNumber);
        CycleByWheel(slots);
        m_Chosen = slots.selected;

        if (GetButtonDown(FpsInputButton.DropWeapon))
            slots.DropSelected();
    }

    private static void Cycle(IQuickSlots slots, bool forward)
    {
        if (forward)
            slots.SelectNextSlot();
        else
            slots.SelectPreviousSlot();
    }

    private void CycleByButtons(IQuickSlots slots)
    {
        if (m_WeaponCycleTimeout > 0f)
        {
            var released = GetButtonUp(FpsInputButton.PrevWeapon) || GetButtonUp(FpsInputButton.NextWeapon);
            m_WeaponCycleTimeout = released ? 0f : m_WeaponCycleTimeout - Clock.FrameTime;
        }

        var next = GetButton(FpsInputButton.NextWeapon);
        if (m_WeaponCycleTimeout > 0f || next == GetButton(FpsInputButton.PrevWeapon))
            return;
        Cycle(slots, next);
        m_WeaponCycleTimeout = m_RepeatDelay;
    }

    // An on-screen button asks for its slot in every frame in which it is held.
    private void SelectByNumber(IQuickSlots slots)
    {
        for (var slot = 0; slot < k_SlotButtons; slot++)
        {
            if (!GetButtonDown(FpsInputButton.Quickslot1 + slot) && (slot >= k_TouchSlots || slot != MobileInputHandler.slotNo))
                continue;
            if (slot == 0)
                Log.Info("Slot swtich 4");
            slots.SelectSlot(slot);
        }
    }

    private void CycleByWheel(IQuickSlots slots)
    {
        m_Scrolled += GetAxis(FpsInputAxis.MouseScroll);
        var (isTurned, forward) = (MathF.Abs(m_Scrolled) > k_ScrollThreshold, m_Scrolled > 0f);
        if (isTurned)
            m_Scrolled = MathF.IEEERemainder(m_Scrolled, k_Notch);

        if (m_ScrollTimer > 0f)
        {
            m_ScrollTimer -= Clock.UnscaledFrameTime;
        }
        else if (isTurned)
        {
            Cycle(slots, forward);
            m_ScrollTimer = m_ScrollDelay;
        }
    }
}
