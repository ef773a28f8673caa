/*
 * Lays out the statistics and, to their right, the profile editor. Build puts the figures into a
 * group of their own, so that ShowEditor can move them as one, and adds the editor hidden. Figures
 * and Editor store their widgets in the panel's fields, so both must have run before Display fills
 * them. The avatar grid is generated from s_Choices, whose order the click handling relies on.
 */
using Vantrel.App;
using static Vantrel.Home.HomeWidgets;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class HomeSceneStatistics
{
    /// <summary>
    /// The figures span 120 to 1100, with their centre at 610; the shift brings it to 960. With the
    /// editor open they return to 120, and the editor from 1128 to 1800 leaves the same margin of
    /// 120 on the right.
    /// </summary>
    private const float k_ShiftToMiddle = 350f; // canvas units, while the editor is closed

    public static SceneObject Build()
    {
        // The panel exists before its widgets, because Figures and Editor are instance methods
        // that write to its fields and hand out its handlers.
        var panel = new HomeSceneStatistics();
        return Stage(panel, "StatisticsPanel",
        [
            Group("Figures", Fill, [panel.Figures()]).Into(out panel.m_Figures),
            panel.Editor().Into(out panel.EditBox).Hidden(),
        ]);
    }

    /// <summary>
    /// Reset has no action of its own and reaches OnButtonclick by its name. The rank starts as
    /// "--" and keeps that until the server's answer arrives.
    /// </summary>
    private SceneObject Figures() =>
        Panel("Panel", At(120, 140, 980, 860),
        [
            Heading("Statistics"),
            CloseButton("Close", Hide),
            Box("Player", At(40, 124, 900, 196), Surfaces.Well,
            [
                Portrait(At(24, 18, 160, 160), out playerimage),
                Row("NameRow", At(216, 22, 420, 48), gap: 20, align: Anchor.Left, children:
                [
                    Word("Name", "", Strong(36)).Into(out Playername),
                    RoundButton("Edit", "white/edit", Centered(48, 48), "Name and picture", onEditBoxDIsplay),
                ]),
                Label("LevelTitle", "Level", At(216, 84, 120), Plain(22), Palette.Muted),
                Label("Level", "", At(282, 81, 120), Number(30), Palette.Gold).Into(out PlayerLevel),
                Bar("LevelBar", At(216, 138, 340, 14)).Into(out playerlevelprogress),
                Label("ChipsTitle", "Balance", At(670, 24, 200), Plain(20), Palette.Muted, Anchor.Right),
                Label("Chips", "", At(670, 50, 200), Number(40), align: Anchor.Right).Into(out PlayerBalance),
                Label("RankTitle", "Rank", At(670, 108, 200), Plain(20), Palette.Muted, Anchor.Right),
                Label("WeeklyRank", "--", At(670, 134, 200), Number(40), Palette.Gold, Anchor.Right).Into(out playerrank),
            ]),
            Figure("Tables", "card-table", At(40, 344, 442, 112), out TableSP),
            Figure("Hands played", "cards", At(498, 344, 442, 112), out HandsPlayed),
            Figure("Wins", "trophy", At(40, 472, 442, 112), out Playerwins),
            Figure("Losses", "cross", At(498, 472, 442, 112), out Playerlose),
            Figure("Daily tasks", "daily-task", At(40, 600, 442, 112), out TaskCompleteText),
            Figure("Rewards", "rewards", At(498, 600, 442, 112), out RewardCompleteText),
            Button("Tasks", "Daily Tasks", At(40, 754, 442, 72), onClick: onTaskbuttonClick, icon: "gold/daily-task"),
            Button("Reset", "Reset", At(498, 754, 442, 72)),
        ]).WireButtons(OnButtonclick);

    private SceneObject Editor()
    {
        // The row holds the name with its button and also the input, which is as wide as the row's
        // 480; ShowNameInput decides which is seen. The grid's children follow the order of
        // s_Choices, so child 5 belongs to s_Choices[5]. Choose places the selector by that match,
        // and any extra child put before them would shift it.
        var editor = Panel("Editor", At(1128, 140, 672, 860),
        [
            Heading("Profile"),
            CloseButton("Close", HideEditBox),
            Portrait(At(256, 122, 160, 160), out previewImage),
            Row("NameRow", At(96, 304, 480, 68), gap: 20, children:
            [
                Word("Name", "", Strong(32)).Into(out PlayernameEditbox),
                RoundButton("EditName", "white/edit", Centered(48, 48), "Change the name", OnNameEditClick).Into(out NameEditBtn),
                TextField("NameInput", Centered(480, 68), "Your name", maxLength: 24).Into(out NameInput),
            ]),
            Group("Avatars", Fill, s_Choices.Select(AvatarButton)).Into(out ImageGridParent),
            Picture("Selector", "pictures/avatars/avatar-selected", At(0, 0, 136, 136)).Into(out ImageSelector),
            Button("Cancel", "Back", At(48, 754, 270, 72), onClick: HideEditBox),
            Button("Save", "Save", At(354, 754, 270, 72), ButtonLooks.Primary, SaveEditChanges),
        ]);
        // Submitting the name saves the whole profile, avatar included, with the same check as the
        // Save button.
        NameInput.Submitted.Wire(_ => SaveEditChanges());
        return editor;
    }

    /// <summary>
    /// The avatar value picks the picture, while the index goes to onAvatarClick, which looks the
    /// value up again.
    /// </summary>
    private SceneObject AvatarButton(int avatar, int index)
    {
        // The two special values have named pictures; any other uses its number, so avatar 3 loads
        // avatar-3.
        var picture =
            avatar switch { LocalPlayer.k_NoAvatar => "none", LocalPlayer.k_SocialAvatar => "social", _ => $"{avatar}" };
        // Four buttons go in the first row and the rest in the second. The first row runs from 64
        // to 608 and the second, with three, from 134 to 538, so both are centred in the editor's
        // 672. Index 5 lands at 134 + 140 = 274. An eighth choice would end at 678, past the edge.
        var at = index < 4 ? At(64 + 140 * index, 408, 124, 124) : At(134 + 140 * (index - 4), 556, 124, 124);
        // The index is a parameter of this call, so each button's action keeps its own.
        return Clickable($"Avatar{index}", at, [Picture("Picture", $"pictures/avatars/avatar-{picture}", Fill)],
            onClick: () => onAvatarClick(index));
    }
}
