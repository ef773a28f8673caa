/*
 * Turns a finger on a HUD slot into a slot number for MobileInputHandler. Pointer down starts a
 * SteadyPress, which sets the number; once the finger is up, the frame loop lets the press go and
 * the number is reset.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>Makes a quick slot of the HUD the button that draws its item.</summary>
[RunOrder(-20)]
public sealed class SlotButton : Component, IPointerTarget
{
    [Transient] private SteadyPress m_Press = null!;
    private bool m_IsHeld;

    void IPointerTarget.OnPointerDown(UiPointer pointer)
    {
        m_IsHeld = true;
        m_Press.Press();
    }

    void IPointerTarget.OnPointerUp(UiPointer pointer) => m_IsHeld = false;

    protected override void OnCreated() =>
        m_Press = new(() => MobileInputHandler.SetSlotNo(Require<HudInventoryItemBase>().slotIndex),
            MobileInputHandler.ResetSlotNo);

    protected override void OnFrame(float dt)
    {
        // The time counts from the press, so after a long hold the release comes in the first
        // frame after lifting.
        if (!m_IsHeld)
            m_Press.ReleaseWhenDue();
    }

    protected override void OnDisabled() => m_Press.Release();
}
