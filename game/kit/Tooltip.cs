/*
 * Shows a plate beside a control after the mouse has rested there for 0.4 seconds. Leaving,
 * pressing or disabling the control stops the wait and hides the plate.
 */
namespace Vantrel.Kit;

/// <summary>Names a control once the mouse has rested on it.</summary>
public sealed class Tooltip : Component, IPointerTarget
{
    internal const int k_Order = 1000;

    private const float k_Delay = 0.4f;
    private const float k_Gap = 10f; // from the control, and from the window's edge

    internal UiRect m_Plate = null!;

    private Routine? m_Waiting;

    void IPointerTarget.OnPointerEntered(UiPointer pointer)
    {
        if (pointer.IsMouse)
            m_Waiting = StartRoutine(ShowLater());
    }

    void IPointerTarget.OnPointerLeft(UiPointer pointer) => Hide();

    void IPointerTarget.OnPointerDown(UiPointer pointer) => Hide();

    protected override void OnDisabled() => Hide();

    private IEnumerator<Wait> ShowLater()
    {
        yield return Wait.RealSeconds(k_Delay);
        m_Plate.Object.Active = true;
        // Laid out at once, because the placing below needs the plate's size.
        Ui.LayOut(m_Plate.Object);

        var control = UiRect.WorldArea;
        // Half the plate plus the gap: 100 by 40 gives 60 by 30. It then goes below if more than
        // 60 units are free there, otherwise above.
        var reach = m_Plate.Size / 2f + new Vector2(k_Gap);
        var fitsBelow = control.Min.Y > 2f * reach.Y;
        m_Plate.Position = new Vector3(Maths.Clamp(control.Center.X, reach.X, Ui.Size.X - reach.X),
            fitsBelow ? control.Min.Y - reach.Y : control.Max.Y + reach.Y, 0f);
    }

    private void Hide()
    {
        m_Waiting?.Stop();
        m_Plate.Object.Active = false;
    }
}
