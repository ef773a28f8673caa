/*
 * Builds the wheel panel: a disc with twelve prize labels, and rims, hub and pointer that stand
 * still above it. Only the disc goes into m_Face, which Spin turns, so the labels must be its
 * children to move with it. Slot stores each label in SpinWheelText, where Display later writes
 * the amounts.
 */
using Vantrel.App;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class SpinWheelAnimation
{
    public static SceneObject Build()
    {
        var panel = new SpinWheelAnimation();
        var wheel = At(560, 120, 800, 800);
        return HomeWidgets.Stage(panel, "WheelPanel",
        [
            Group("Wheel", Fill,
            [
                Picture("Disc", "pictures/wheel-face", wheel, Enumerable.Range(0, k_Slots).Select(panel.Slot))
                    .Into(out panel.m_Face),
                Picture("Rim", "pictures/wheel-rim-a", wheel),
                Picture("OtherBulbs", "pictures/wheel-rim-b", wheel).With(new BlinkObject { blinkrate = 0.5f }),
                Clickable("Hub", At(874, 434, 172, 172), [Picture("Picture", "pictures/wheel-hub", Fill)]),
                Picture("Pointer", "pictures/wheel-pointer", At(916, 76, 88, 121)),
                Button("Spin", "Spin", At(800, 952, 320, 92), ButtonLooks.Primary, size: 40).Into(out panel.m_SpinButton),
                RoundButton("Close", "white/close", At(1420, 150, 56, 56), "Close", panel.CancelSpinWheel)
                    .Into(out panel.SpinWheelCancelButton),
            ]).With(new UiFade { GrowsFrom = 0.96f }).WireButtons(_ => panel.OnSpinButtonClicked()),
        ]);
    }

    // The wheel turns clockwise, so each further slot stands to the left of the one before.
    private SceneObject Slot(int slot)
    {
        var style = Heavy(40) with { LetterGap = 1, HasShadow = true };
        // The spoke fills the disc, so turning the spoke carries its label round with it.
        var spoke = Group("Spoke", Fill,
            [Label("Prize", "", Centered(140, 40, y: -294), style, align: Anchor.Center).Into(out SpinWheelText[slot])]);
        // Slot 3 is turned by 90 degrees, and a disc angle of 90 the other way brings it up to the
        // pointer.
        spoke.Transform.LocalAngles = new(0f, 0f, slot * WheelSpin.k_SlotAngle);
        return spoke;
    }
}
