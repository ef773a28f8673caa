/*
 * Builds the keypad's widgets and wires them into a KeypadPopup. Create makes the keys, links each
 * to its neighbours, then hands the popup its buttons, while the readout and the note fill in its
 * text fields. A key's index in s_Keys decides its place, its neighbours and the digit it types,
 * so a change to that order touches them all.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

/// <summary>The keypad's popup: a readout over twelve keys, and beside it the player's note.</summary>
internal static class KeypadLayout
{
    private const int k_Columns = 3;
    private const float k_Key = 120f, k_Step = 136f, k_Margin = 48f;

    private static readonly string[] s_Keys = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "Clear", "0", "Delete"];

    /// <summary>A new template.</summary>
    public static KeypadPopup Create()
    {
        var keys = s_Keys.Select(KeyButton).ToArray();
        for (var i = 0; i < keys.Length; i++)
        {
            // Past either end ElementAtOrDefault gives null, so the top row has no Up and the
            // bottom row no Down. Index 3, the "4", gets "1" above, "7" below, nothing to the left
            // and "5" to the right.
            keys[i].Neighbours = new(
                Up: keys.ElementAtOrDefault(i - k_Columns),
                Down: keys.ElementAtOrDefault(i + k_Columns),
                Left: i % k_Columns > 0 ? keys[i - 1] : null,
                Right: i % k_Columns < k_Columns - 1 ? keys[i + 1] : null);
        }

        // KeypadPopup takes a button's index for its digit, so "0" goes first here although it
        // stands in the last row.
        var popup = new KeypadPopup
        {
            m_StartingSelection = keys[0],
            m_DigitButtons = [Named("0"), .. keys[..9]],
            m_ClearButton = Named("Clear"),
            m_DeleteButton = Named("Delete"),
            m_MissingCharacters = KeypadPopup.MissingCharacter.Dash,
            m_ButtonAudio = MissionSounds.Takes("keypad-button", 3),
            m_PassAudio = MissionSounds.Clip("keypad-accept"),
            m_FailAudio = MissionSounds.Clip("keypad-error"),
            m_CloseOnFail = false,
        };
        // KeypadPopup.Press finds its sound source through Get, and makes no sound without one.
        Panel("Keypad", Centered(488f, 768f),
                [Readout().Into(out popup.m_ReadoutText), .. keys.Select(key => key.Object), Note(popup)])
            .With(new SoundSource { Group = SoundGroup.Effects }, popup);
        return popup;

        // The name must be in s_Keys: otherwise the index is -1 and the access throws.
        UiButton Named(string name) => keys[Array.IndexOf(s_Keys, name)];
    }

    private static SceneObject Readout() =>
        Box("Readout", At(k_Margin, k_Margin, 392f, 112f), Surfaces.Well with { Border = Palette.HairLine },
            [Label("Digits", "", Fill, Lettering.Number(80f) with { LetterGap = 32f }, Palette.PaleGold, Anchor.Center)]);

    // It has no style of the menu's, which would click on top of the keypad's own beep.
    private static UiButton KeyButton(string name, int index)
    {
        // Index 4, the "5", is in column 1 and row 1: x = 48 + 136 = 184, y = 192 + 136 = 328. The
        // step leaves 16 between keys.
        var place = At(k_Margin + index % k_Columns * k_Step, 192f + index / k_Columns * k_Step, k_Key, k_Key);
        var lettering = name.Length == 1 ? Lettering.Number(48f) : Lettering.Caps(24f);
        var key = MenuWidgets.StyledButton(name, name, place, lettering: lettering).Require<UiStyledButton>();
        (key.m_Style, key.m_Colours) = (null, MenuStyles.Tints);
        // A name of one character is taken for a digit and used as an offset, which needs Key to
        // list both runs of digits in order. The keyboard's Delete falls to "Clear", and Backspace
        // to "Delete".
        key.Object.Add(new Shortcut
        {
            m_Keys = name switch
            {
                [var digit] => [Key.Digit0 + (digit - '0'), Key.Keypad0 + (digit - '0')],
                "Delete" => [Key.Backspace],
                _ => [Key.Delete],
            },
        });
        return key;
    }

    private static SceneObject Note(KeypadPopup popup) =>
        Box("Note", At(520f, k_Margin, 240f, 148f), Surfaces.Panel with { Radius = 16f },
        [
            Label("Title", "Your note", Across(26f), Lettering.Caps(20f), Palette.Muted, Anchor.Center),
            Label("Code", "", Across(60f, margin: 16f), Lettering.Number(60f) with { LetterGap = 4f }, Palette.Gold,
                Anchor.Center).Into(out popup.m_DiscoveredText),
        ]).Into(out popup.m_DiscoveredObject);

    /// <summary>Lets keys of the keyboard press the button beside it.</summary>
    private sealed class Shortcut : Component
    {
        internal Key[] m_Keys = [];

        protected override void OnFrame(float dt)
        {
            // Both keys of a digit going down in the same frame still make one press.
            if (!Ui.TakesInput || !Array.Exists(m_Keys, Input.WentDown))
                return;
            var button = Require<UiStyledButton>();
            button.Select();
            button.OnSubmit();
        }
    }
}
