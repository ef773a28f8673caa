/*
 * Builds the rows that stand for a key binding, a level or a save, and the notices shown while
 * saving. Each row method creates its entry component first, then writes the labels, pictures and
 * buttons into the entry's fields with Into as it lays them out. Most texts start empty, since
 * their content belongs to the copy and not to the prototype. The save rows share Thumbnail and
 * SaveLine, so their pictures and texts line up.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

// The prototypes that panels copy for each key binding, save and level.
public static partial class MenuWidgets
{
    /// <summary>
    /// A thumbnail of 118 with 14 above and below it.
    /// </summary>
    private const float k_SaveHeight = 146f;

    public static SceneObject BindingRow()
    {
        var binding = new MultiInputKeyBinding();
        // Two keys of 217 with 12 between them fill the controls exactly: 229 + 217 = 446, which
        // is k_ControlsWidth.
        SceneObject[] keys = [KeyButton("Primary", 0f), KeyButton("Secondary", 229f)];
        // The order of keys is kept, so index 0 is the primary key and index 1 the secondary.
        binding.m_Buttons = Array.ConvertAll(keys, key => new MultiInputButtonGroup.ButtonInfo(key.UiRect));
        return OptionRow(binding, "Binding", "", keys).Indented();

        static SceneObject KeyButton(string name, float left) =>
            Part(name, At(left, 0f, 217f, k_PartSize), Label("Key", "", Inset(8f), Lettering.Number(26f), align: Anchor.Center));
    }

    public static SceneObject LevelRow()
    {
        // The picture fixes the height of 144: 116 and a margin of 14 on both sides. In a page
        // 1232 wide the row has 1136, so the texts end at 1043, short of the icon that starts at
        // 1068.
        var entry = new MultiInputLevelSelect();
        return Tinted(entry, "Level", MenuStyles.Level, 144f,
        [
            Group("Picture", At(14f, 14f, 206f, 116f)).With(new UiImage { Fit = ImageFit.Cover })
                .Into(out entry.m_ScreenshotImage),
            Label("Title", "", At(253f, 25f, 790f, 48f), Lettering.Title(36f)).Into(out entry.m_LabelText),
            Label("Line", "", At(253f, 78f, 790f, 36f)).Into(out entry.m_DescriptionText),
            Icon("gold/play", From(Anchor.Right, -51f, 0f, 34f, 34f)),
        ]);
    }

    public static SceneObject LoadRow()
    {
        var entry = new MultiInputSaveBrowserEntry();
        return Tinted(entry, "Save", MenuStyles.Save, k_SaveHeight,
        [
            Thumbnail(entry),
            SaveLine("Title", 20f, Lettering.Strong(28f)).Into(out entry.m_LabelText),
            SaveLine("Type", 57f, Lettering.Plain()).Into(out entry.m_TypeText),
            SaveLine("Date", 87f, Lettering.Plain(), Palette.Muted).Into(out entry.m_DateText),
            Box("Load", From(Anchor.Right, -116f, 0f, 168f, 64f), ButtonLooks.Secondary.Normal,
                [Label("Text", "Load", Fill, Lettering.Caps(), align: Anchor.Center)]).Into(out entry.m_LoadButton),
        ]);
    }

    public static SceneObject ManualSaveRow()
    {
        // The plus is centred on the thumbnail (14 + 105 = 119 = 95 + 24) and listed after it, so
        // that it is drawn on top. With two lines where LoadRow has three, the texts start lower.
        var entry = new MultiInputManualSaveEntry();
        return Tinted(entry, "Save", MenuStyles.Save, k_SaveHeight,
        [
            Thumbnail(entry),
            Icon("gold/plus", At(95f, 49f, 48f, 48f)).Into(out entry.m_NewSaveSign),
            SaveLine("Title", 36f, Lettering.Strong(28f)).Into(out entry.m_TitleText),
            SaveLine("Date", 73f, Lettering.Plain(), Palette.Muted).Into(out entry.m_DateText),
        ]);
    }

    /// <summary>The two notices that the game is being saved and that it could not be, for every kind of save.</summary>
    public static SceneObject SaveNotices() => Canvas("SaveNotices", order: k_CanvasOrder + 1, children:
    [
        SaveNotice("Saving...", SaveUIPopup.OnEvent.SaveInProgress, x: 480f,
            Picture("Spinner", "ui/spinner", Centered(30f, 30f)).With(new SimpleSpinner { m_SpinRate = k_SpinRate })),
        SaveNotice("Not saved", SaveUIPopup.OnEvent.SaveFailed, x: -480f, Icon("gold/warning", Centered(30f, 30f))),
    ]);

    /// <summary>
    /// The x offset sets the notice to one side of the top centre. At 480 and -480 the two boxes of
    /// 200 stay apart, so both can show at once.
    /// </summary>
    private static SceneObject SaveNotice(string text, SaveUIPopup.OnEvent on, float x, SceneObject sign) =>
        Box(on.ToString(), From(Anchor.Top, x, 36f, 200f, 48f), Surfaces.Toast, [sign, Word("Text", text, Lettering.Plain(24f))])
            .With(new UiStack { Gap = 14f }, new UiGroup(), new SaveUIPopup { m_OnEvent = on, m_ShowManualSaves = true });

    /// <summary>
    /// Takes the base class, so that both kinds of save entry get their picture and spinner filled
    /// here. The spinner is listed last to lie over the picture.
    /// </summary>
    private static SceneObject Thumbnail(SaveEntryBase entry) =>
        Box("Thumbnail", At(14f, 14f, 210f, 118f), Surfaces.Well with { Radius = 8f },
        [
            Group("Picture", Fill).With(new UiImage()).Into(out entry.m_ThumbnailImage),
            Picture("Spinner", "ui/spinner", Centered(44f, 44f)).Into(out entry.m_Spinner),
        ]);

    private static SceneObject SaveLine(string name, float top, TextStyle style, Color? color = null) =>
        Label(name, "", At(252f, top, 640f, 40f), style, color);
}
