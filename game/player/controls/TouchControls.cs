/*
 * Builds the on-screen controls as a tree of scene objects and ties them to the input handler's
 * actions and flags. Build puts the joystick and the round pads into one group and adds the
 * MobileInputHandler to it. Each of them gets two places and, where it has key caps, a reference
 * to them; its TwoLayouts then picks the place and hides the caps while touch is in use.
 * Information flows back through the isOn callbacks, which read the input state instead of
 * remembering the last press.
 */
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;
using static Vantrel.Player.MobileInputHandler;
using Button = Vantrel.Shooter.FpsInputButton;

namespace Vantrel.Player;

/// <summary>
/// The joystick and the round buttons. Every scene with a player has them: without the joystick nobody sprints.
/// </summary>
public static class TouchControls
{
    /// <summary>
    /// In the row the pads stand 72 apart, so 16 remain between neighbours. A larger pad needs
    /// wider steps in Build.
    /// </summary>
    private const float k_SmallPad = 56f;

    private static readonly BoxLook s_Pad = BoxLook.Flat(BoxLook.Round, Palette.HudShade.WithAlpha(0.66f), Palette.GoldLine);
    /// <summary>
    /// Has to stay below s_Pad: static fields are set in the order of the text, and above it this
    /// would copy a look that is not there yet.
    /// </summary>
    private static readonly BoxLook s_MainPad = s_Pad with { Border = Palette.Gold, BorderWidth = 2f };

    /// <summary>Fills its parent. In a canvas it belongs above the HUD and below the panels.</summary>
    public static SceneObject Build() =>
        Group("TouchControls", Fill,
        [
            Joystick(),
            Pad("Crouch", InRow(-356f), Thumb(-270f, -87f, 110f), Button.CrouchToggle, DoCrouch, isOn: () => doCrouch),
            Pad("Jump", InRow(-284f), Thumb(-95f, -115f, 110f), Button.Jump, DoJump, NoJump,
                isOn: () => IsHeld(Button.Jump)),
            Pad("Reload", InRow(-212f), Thumb(-130f, -440f, 110f), Button.Reload, Reload, ReleaseReload,
                isOn: () => reload),
            Pad("Fire", InRow(-140f), Thumb(-230f, -280f, 170f), Button.PrimaryFire, Shoot, ReleaseShoot,
                isOn: () => shoot, main: true),
            Pad("Aim", InRow(-68f), Thumb(-410f, -230f, 120f), Button.Aim, Aim, isOn: () => aim),
            Pad("Use", Centered(k_SmallPad, k_SmallPad, -170f, 148f), Thumb(-380f, -420f, 130f), Button.Use, Use, ReleaseUse,
                isOn: () => IsHeld(Button.Use), main: true).Hidden(), // comes with the tooltip
        ]).With(new MobileInputHandler());

    /// <summary>
    /// A round button with a place for each layout. Its icon is the HUD's of the same name unless another is given.
    /// </summary>
    public static SceneObject Pad(string name, Place withKeys, Place withFingers, Button button, Action press,
        Action? release = null, Func<bool>? isOn = null, bool main = false, string? icon = null)
    {
        // Crouch and Aim give no release action: their press alone does the work.
        var pad = new ControlPad { m_Press = new(press, release), m_IsOn = isOn };
        // The icon is a share of the face, not a size. With 0.56 it reaches from 0.22 to 0.78 of
        // the width, and so grows with the pad when the layout changes.
        var face = Box("Face", Fill, main ? s_MainPad : s_Pad,
            [Icon(icon ?? $"mission/hud/icons/{name.ToLowerInvariant()}", Share(0.56f)).Into(out pad.m_Icon)])
                .Into(out pad.m_Face);
        // Here y grows downwards, so the cap hangs from the bottom edge and overlaps the face by
        // 4. A pad for Button.None has no cap, and TwoLayouts passes over the null.
        var cap = button == Button.None ? null : face.AddChild(CapOf(button, Anchor.Bottom, 0f, KeyCapHeight / 2f - 4f));
        return Group(name, withKeys, [face])
            .With(pad, new TwoLayouts { m_WithKeys = withKeys, m_WithFingers = withFingers, m_KeyCaps = cap });
    }

    private static SceneObject CapOf(Button button, Vector2 anchor, float x, float y)
    {
        if (button == Button.Menu) // Escape cannot be bound
            return KeyCap(KeyNames.Of(Key.Escape), anchor, x, y, width: 44f);
        var cap = KeyCap("", anchor, x, y);
        var mouse = cap.AddChild(Group("Icon", Centered(20f, 20f))).Add(new UiImage());
        return cap.With(new BoundKeyCap { m_Button = button, m_MouseIcon = mouse });
    }

    private static SceneObject Joystick()
    {
        // Made before the tree, which needs one of its places. The place with keys is only a
        // start: TwoLayouts sets the right one as soon as it is enabled.
        var layouts = new TwoLayouts
        {
            m_WithKeys = From(Anchor.BottomLeft, 108f, -100f, 136f, 136f),
            m_WithFingers = From(Anchor.BottomLeft, 230f, -240f, 260f, 260f),
        };
        var stick = new OnScreenJoystick { m_ShowsTension = true };
        var root = Picture("Joystick", "mission/hud/joystick-base", layouts.m_WithKeys,
        [
            Picture("Knob", "mission/hud/joystick-knob", Share(0.4f)).Into(out stick.m_Knob),
            Group("Keys", Fill,
            [
                CapOf(Button.Forward, Anchor.Center, 0f, -46f),
                CapOf(Button.Left, Anchor.Center, -46f, 0f),
                CapOf(Button.Backward, Anchor.Center, 0f, 46f),
                CapOf(Button.Right, Anchor.Center, 46f, 0f),
            ]).Into(out SceneObject keyCaps),
        ]);
        // Into fills keyCaps only while the tree is being built, so this cannot stand in the
        // initializer above.
        layouts.m_KeyCaps = keyCaps;
        root.Tag = MouseLookMobile.k_JoystickTag;
        return root.With(stick, layouts);
    }

    /// <summary>
    /// Jump and Use ask the key bindings, the other pads a flag of their action.
    /// </summary>
    private static bool IsHeld(Button button) => FpsSettings.keyBindings.GetButton(button);

    /// <summary>
    /// Offsets count from the bottom right corner, so negative numbers lead left and up.
    /// </summary>
    private static Place InRow(float x) => From(Anchor.BottomRight, x, -84f, k_SmallPad, k_SmallPad);

    private static Place Thumb(float x, float y, float size) => From(Anchor.BottomRight, x, y, size, size);

    /// <summary>In the middle of the parent, and that share of its size.</summary>
    private static Place Share(float share) =>
        new(new Vector2(0.5f - share / 2f), new Vector2(0.5f + share / 2f), Anchor.Center, Vector2.Zero, Vector2.Zero);
}
