/*
 * Runs the prize wheel: Display unlocks it and writes the prizes of the player's band on the
 * slots, a click starts Spin, and Spin turns the disc step by step, pays the slot at the pointer
 * and hides the panel. The disc's angle alone decides the prize, so it must agree with how the
 * slots are laid out.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>The prize wheel, which may be spun once a day.</summary>
public sealed partial class SpinWheelAnimation : HomePanel
{
    private const int k_Slots = 12;

    public static SpinWheelAnimation instance = null!;

    private readonly UiText[] SpinWheelText = new UiText[k_Slots];
    private SceneObject SpinWheelCancelButton = null!;
    private UiButton m_SpinButton = null!;
    private Transform m_Face = null!;

    private int[] m_Prizes = [];
    private int m_Angle; // degrees clockwise; it stays from one spin to the next
    private bool Allow;

    public override void Display()
    {
        base.Display();
        SetAllowed(true);
        m_Prizes = PrizeBands.GetSpinWheelBounsArray();
        foreach (var (slot, text) in SpinWheelText.Index())
            text.Text = $"{m_Prizes[slot]}";
    }

    public void OnSpinButtonClicked()
    {
        if (Allow)
        {
            // Locked before the routine starts, so that a second click, on the hub as well, finds
            // Allow false.
            SetAllowed(false);
            StartRoutine(Spin());
        }
    }

    public void CancelSpinWheel()
    {
        Allow = false;
        PlayClick();
        Hide();
    }

    protected override void OnCreated() => instance = this;

    /// <summary>
    /// Also hides the close button, so that it cannot be used to leave during a spin.
    /// </summary>
    private void SetAllowed(bool isAllowed) => Allow = m_SpinButton.Interactable = SpinWheelCancelButton.Active = isAllowed;

    private IEnumerator<Wait> Spin()
    {
        foreach (var (round, degrees, seconds, sound) in WheelSpin.Steps(Chance.Range(15, 25)))
        {
            FX.PlayClip(sound);
            Log.Info($"angle{degrees} Round{round}");
            yield return Wait.For(Tween.Over(seconds, share => m_Face.LocalAngles = new(0f, 0f, -(m_Angle + share * degrees))));
            m_Angle = (m_Angle + degrees) % 360;
        }

        // The steps of a spin add up to whole slots, so the division is exact: 330 + 60 wraps to
        // 30, which is slot 1.
        var slot = m_Angle / WheelSpin.k_SlotAngle;
        Log.Info($"Slot No: {slot}");
        var prize = m_Prizes[slot];
        LocalPlayer.SpinWheelTime = Clock.Now;
        Home.Pay(prize);
        Home.Toast($"You Won {prize}");
        yield return Wait.Seconds(1f);
        Hide();
    }
}
