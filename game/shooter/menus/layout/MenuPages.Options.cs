/*
 * Builds the options pages, the column of buttons that opens them, and a popup with a selection of
 * the same settings. Each builder creates its component first, then builds the rows, and Into
 * stores each row's widget in one of the component's fields. A row without its Into would leave
 * that field unset. Options ties the results together by handing the finished panels to the
 * buttons of the column.
 */
using static Vantrel.Kit.Widgets;
using static Vantrel.Shooter.MenuWidgets;
using static Vantrel.Shooter.MultiInputToggle.ToggleType;
using Button = Vantrel.Shooter.FpsInputButton;

namespace Vantrel.Shooter;

public static partial class MenuPages
{
    /// <summary>Nothing in the game reads these, so they have no row among the key bindings.</summary>
    private static readonly int[] s_UnusedButtons =
    [
        Button.PickUp, Button.SwitchWeaponModes, Button.Inspect, Button.Stats, Button.Inventory, Button.Character,
        Button.Crafting, Button.Journal, Button.Map, Button.OpticsLightPlus, Button.OpticsLightMinus,
    ];

    /// <summary>
    /// The caller supplies both columns: this fills the first, and its back button leads to the
    /// other after column.Save. The pages come before the column in the list because elements are
    /// evaluated in order, and ToPanel needs the panels that the Into calls assign.
    /// </summary>
    private static IEnumerable<SceneObject> Options(OptionsNavControls column, MenuNavControls from) =>
    [
        GraphicsPage().Into(out MenuPanel graphics),
        AudioPage().Into(out MenuPanel audio),
        GameplayPage().Into(out MenuPanel gameplay),
        InputPage().Into(out MenuPanel input),
        BindingsPage().Into(out MenuPanel bindings),
        SideColumn(column, "Options",
        [
            ToPanel("Graphics", "mission/hud/icons/eye", column, graphics),
            ToPanel("Audio", "gold/sound-on", column, audio),
            ToPanel("Gameplay", "mission/hud/icons/aim", column, gameplay),
            ToPanel("Input", "mission/hud/icons/mouse-left", column, input),
            ToPanel("Key bindings", "gold/edit", column, bindings),
            BackButton(column, from, first: column.Save),
        ]),
    ];

    /// <summary>
    /// Resolution, full screen and quality wait for Apply, while the rows below the two buttons
    /// stand outside that group. Apply and Reset start disabled, since a page just built holds no
    /// change to apply or take back.
    /// </summary>
    private static SceneObject GraphicsPage()
    {
        var page = new OptionsMenuGraphics();
        return Page(page, "Graphics",
        [
            ChoiceRow("Resolution").Into(out page.m_ResolutionChoice),
            ToggleRow("Full screen").Into(out page.m_FullscreenToggle),
            ChoiceRow("Quality").Into(out page.m_QualityChoice),
            ButtonRow("Apply", "gold/check", description: "Resolution, full screen and quality wait for this.")
                .Disabled().Into(out page.m_ApplyResolutionButton),
            ButtonRow("Reset", "gold/undo").Disabled().Into(out page.m_ResetResolutionButton),
            VerticalSync().Into(out page.m_VsyncChoice),
            ChoiceRow("Frame rate cap").Into(out page.m_FpsCapChoice),
            FieldOfView("Higher values show more to the sides.").Into(out page.m_FovSlider),
        ]);
    }

    /// <summary>
    /// The sliders are given no range here, so they keep the defaults of SliderRow, unlike the
    /// field of view.
    /// </summary>
    private static SceneObject AudioPage()
    {
        var page = new OptionsMenuAudio();
        return Page(page, "Audio",
        [
            SliderRow("Master volume").Into(out page.m_MasterVolumeSlider),
            SliderRow("Effects volume").Into(out page.m_EffectsVolumeSlider),
            SliderRow("Ambience volume").Into(out page.m_AmbienceVolumeSlider),
            SliderRow("Music volume").Into(out page.m_MusicVolumeSlider),
        ]);
    }

    /// <summary>
    /// The crosshair row gets only its label here, with no list of choices, unlike vertical sync,
    /// whose two choices are fixed.
    /// </summary>
    private static SceneObject GameplayPage()
    {
        var page = new OptionsMenuGameplay();
        return Page(page, "Gameplay",
        [
            ChoiceRow("Crosshair colour").Into(out page.m_CrosshairColourChoice),
            ToggleRow("Auto reload").Into(out page.m_AutoReloadToggle),
            SliderRow("Head bob", description: "How far the view sways with each step.")
                .Into(out page.m_HeadBobSlider),
        ]);
    }

    /// <summary>
    /// Both groups are spread into one flat list, so a heading is a row like the others and only
    /// the indent shows what belongs to it. The gamepad heading is also kept in a field of the
    /// page, which the mouse heading is not.
    /// </summary>
    private static SceneObject InputPage()
    {
        var page = new OptionsMenuInput();
        return Page(page, "Input",
        [
            .. Under(HeadingRow("Mouse"),
                SliderRow("Horizontal sensitivity").Into(out page.m_HorizontalSensitivitySlider),
                SliderRow("Vertical sensitivity").Into(out page.m_VerticalSensitivitySlider),
                ToggleRow("Invert mouse", YesNo).Into(out page.m_InvertMouseToggle),
                ToggleRow("Mouse smoothing").Into(out page.m_MouseSmoothingToggle),
                SliderRow("Smoothing strength").Into(out page.m_MouseSmoothingSlider),
                ToggleRow("Mouse acceleration").Into(out page.m_MouseAccelerationToggle),
                SliderRow("Acceleration strength").Into(out page.m_MouseAccelerationSlider)),
            .. Under(HeadingRow("Gamepad").Into(out page.m_GamepadLabel),
                ToggleRow("Use gamepad", YesNo).Into(out page.m_UseGamepadToggle),
                ChoiceRow("Gamepad profile").Into(out page.m_GamepadProfilePicker),
                SliderRow("Horizontal stick sensitivity").Into(out page.m_GamepadHSensitivitySlider),
                SliderRow("Vertical stick sensitivity").Into(out page.m_GamepadVSensitivitySlider),
                ToggleRow("Invert stick", YesNo).Into(out page.m_InvertGamepadToggle)),
        ]);
    }

    private static SceneObject BindingsPage()
    {
        var page = new OptionsMenuInputBindings();
        // The reset comes before the loop, so that it cannot overwrite the flags cleared there.
        // The flags leave out the first ignoreButtonCount buttons, hence the subtraction: if that
        // count were 1, button 5 would have flag 4. A button below the count must not be listed in
        // s_UnusedButtons, as its index would be negative.
        page.ResetRebindFlags();
        foreach (var button in s_UnusedButtons)
            page.m_RebindableButtons[button - OptionsMenuInputBindings.ignoreButtonCount] = false;

        // The layout choices are the names of the KeyboardLayout enum, so a new member appears
        // here by itself. The last two rows are handed to the page as its prototypes for a divider
        // and a binding.
        var panel = Page(page, "Key bindings",
        [
            ChoiceRow("Keyboard layout", Enum.GetNames<KeyboardLayout>()).Into(out page.m_KeyboardLayoutMultiChoice),
            ButtonRow("Reset to defaults", "gold/undo").Into(out page.m_ResetToDefaultsButton),
            GroupRow("Category").Into(out page.m_PrototypeDivider),
            BindingRow().Into(out page.m_PrototypeBinding),
        ]);
        page.m_KeyboardLayoutMultiChoice.description = "Takes effect at the next reset to defaults.";
        // Read only after Page has put the prototype row in place, because until then the row has
        // no parent to give.
        page.m_ContainerTransform = page.m_PrototypeBinding.Transform.Parent!;
        // Added to the panel itself and not to its rows, so it is no part of the list of bindings.
        page.m_CaptureNotice = panel.AddChild(CaptureNotice());
        return panel;
    }

    /// <summary>
    /// Starts hidden. The parts are placed by hand within a width of 760: the title spans 40 to
    /// 250, the line stands at 256, and the keys span 270 to 740, which leaves 20 at the right. A
    /// longer title or another key needs these numbers changed together.
    /// </summary>
    private static SceneObject CaptureNotice()
    {
        var look = Surfaces.Toast with { Top = Palette.Night, Bottom = Palette.Night, Border = Palette.Cool, BorderWidth = 2f };
        return Box("CaptureNotice", From(Anchor.Top, 0f, 66f, 760f, 92f), look,
        [
            Label("Title", "Press a key", At(40f, 0f, 210f, 92f), Lettering.Strong(30f)),
            Plate("Line", At(256f, 24f, 1f, 44f), Palette.GoldLine),
            Row("Keys", At(270f, 0f, 470f, 92f), gap: 10f, children:
            [
                KeyCap("Esc", Anchor.Center, 0f, 0f, width: 44f),
                Label("Cancels", "cancels", Centered(108f, 30f), color: Palette.Muted),
                KeyCap("Backspace", Anchor.Center, 0f, 0f, width: 98f),
                Word("Clears", "clears", Lettering.Plain(), Palette.Muted),
            ]),
        ]).Hidden();
    }

    /// <summary>
    /// Each row repeats a setting of an options page. VerticalSync and FieldOfView are shared with
    /// the graphics page and stay alike, but the other labels are written in both places and have
    /// to be changed in both.
    /// </summary>
    private static SceneObject QuickOptions()
    {
        var popup = new QuickOptionsPopup();
        return ListPopup(popup, "Quick options",
        [
            SliderRow("Master volume").Into(out popup.m_MasterVolumeSlider),
            SliderRow("Music volume").Into(out popup.m_MusicVolumeSlider),
            SliderRow("Horizontal sensitivity").Into(out popup.m_HorizontalSensitivitySlider),
            SliderRow("Vertical sensitivity").Into(out popup.m_VerticalSensitivitySlider),
            ToggleRow("Invert mouse", YesNo).Into(out popup.m_InvertMouseToggle),
            VerticalSync().Into(out popup.m_VsyncChoice),
            FieldOfView().Into(out popup.m_FovSlider),
            SliderRow("Head bob").Into(out popup.m_HeadBobSlider),
        ], StyledButton("OK", "OK", From(Anchor.Bottom, 0f, -86f, 290f, 76f), popup.OnOK).Into(out popup.m_OkButton));
    }

    private static SceneObject VerticalSync() => ChoiceRow("Vertical sync", "Off", "On");

    /// <summary>
    /// The range of 60 to 120 is set here for both the graphics page and the popup, which leaves
    /// the description empty.
    /// </summary>
    private static SceneObject FieldOfView(string description = "") => SliderRow("Field of view", 60, 120, description);

    /// <summary>
    /// Yields the heading and then its rows, so a heading with two rows gives three items. The
    /// query is lazy: Indented runs as the result is read, so it should be read only once, as the
    /// spread in InputPage does.
    /// </summary>
    private static IEnumerable<SceneObject> Under(SceneObject heading, params SceneObject[] rows) =>
        rows.Select(row => row.Indented()).Prepend(heading);
}
