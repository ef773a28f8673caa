/*
 * Builds the hidden panel of the mystery gift, with the box in its centre, and sets the fields
 * that the animation works on. The chips are not in this tree: FlyingChip makes a new one for each
 * throw.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class MysteryGiftAnimation
{
    public static SceneObject Build(Transform chipDestination)
    {
        // Steps of 5 through 14 coins meet each coin once, as the two numbers share no factor: i =
        // 0, 1, 2, 3 loads coin 01, 06, 11, 02.
        var panel = new MysteryGiftAnimation
        {
            MystryGift = [.. Enumerable.Range(1, 12).Select(i => Texture.Load($"pictures/gift-box-{i:00}"))],
            Coins = [.. Enumerable.Range(0, 14).Select(i => Texture.Load($"chips/coin-{i * 5 % 14 + 1:00}"))], // all tilts, mixed
            ChipDestination = chipDestination,
        };
        return Group("MysteryGiftPanel", Fill,
        [
            Dimmer("Stage",
            [
                Group("Box", Centered(660, 660),
                [
                    Picture("Glow", "ui/glow-round", Centered(1000, 800), tint: Color.White.WithAlpha(0.3f)),
                    Picture("Picture", panel.MystryGift[0].Name, Fill).Into(out panel.MystryGiftSingleFrame),
                ]).Into(out panel.m_Box),
            ]).Into(out panel.m_Stage),
        ]).With(panel).Hidden();
    }

    private static SceneObject FlyingChip(Texture look) => Picture("Chip", look.Name, Centered(64, 64));
}
