/*
 * Builds the scene tree of the timed bonus and hands its parts to the panel and the reel that run
 * it. Both objects are made first; the tree then writes the labels, the lever picture and the spin
 * button into their fields while it is put together. Lever and Spin have no action of their own,
 * so WireButtons sends their clicks to OnUIButtonClick as "bouns".
 */
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class HomeSceneBouns
{
    public static SceneObject Build()
    {
        var panel = new HomeSceneBouns();
        panel.frames = [.. Enumerable.Range(1, 8).Select(i => Texture.Load($"pictures/reel-lever-{i}"))];
        // The row array needs its full length here, because Amount stores each label by its index.
        var reel = panel.contentPage = new BonusReel { m_Rows = new UiText[BonusReel.k_Rows] };
        var lettering = Heavy(74) with { LetterGap = 2 };
        SceneObject Amount(int row) =>
            Label("Amount", "", Centered(460, BonusReel.k_RowHeight), lettering, align: Anchor.Center).Into(out reel.m_Rows[row]);

        return HomeWidgets.Stage(panel, "BonusPanel",
        [
            Group("Machine", Fill,
            [
                Picture("Drum", "pictures/reel-back", At(713.6f, 228, 493.5f, 560),
                    Enumerable.Range(0, BonusReel.k_Rows).Select(Amount)).With(reel, new UiClip()),
                Picture("Frame", "pictures/reel-frame", At(610, 130, 700, 756)),
                Clickable("Lever", At(1288, 255, 163.8f, 352.8f),
                    [Picture("Picture", "pictures/reel-lever-1", Fill).Into(out panel.SlotImage)]),
                Button("Spin", "Spin", At(800, 910, 320, 92), ButtonLooks.Primary, size: 40).Into(out panel.m_SpinButton),
                RoundButton("Close", "white/close", At(1446, 150, 56, 56), "Close", () => panel.OnUIButtonClick("back")),
            ]).With(new UiFade { GrowsFrom = 0.96f }).WireButtons(_ => panel.OnUIButtonClick("bouns")),
        ]);
    }
}
