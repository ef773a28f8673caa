/*
 * Builds the gift panel and the rows of its two lists. Build lays out a page for sending, which
 * holds both the friends and the amounts, and a page for receiving; ShowTab later decides which of
 * them is seen. The widgets fill the panel's fields through their out parameters, so the rest of
 * the class works only on a panel made here. Rows are made later, one for each friend or gift, and
 * their buttons pass the whole record or its ids on to the click handlers.
 */
using Vantrel.App;
using static Vantrel.Home.HomeWidgets;
using static Vantrel.Kit.Lettering;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Home;

public sealed partial class HomeSceneGift
{
    /// <summary>
    /// Six amounts fill two rows of three. A seventh would start a third row at 776 and reach 940,
    /// beyond the sheet's height of 840.
    /// </summary>
    private static readonly int[] s_Amounts = [1000, 2000, 5000, 10_000, 20_000, 50_000];

    /// <summary>
    /// The order of the tabs in Build matters, since ShowTab chooses them by index: 0 is send and 1
    /// is receive.
    /// </summary>
    private TabStrip TabImage = null!;

    public static SceneObject Build()
    {
        var panel = new HomeSceneGift();
        var root = Sheet(panel, "GiftPanel", "Gifts", At(380, 150, 1160, 840), panel.Hide,
        [
            Tabs("Tabs", At(320, 120, 520, 64), ("send", "Send"), ("recv", "Receive")).Into(out panel.TabImage),
            Group("SendPage", Fill,
            [
                ListPage("Friends", "No friends to show", out panel.contentPage, out panel.m_NoFriends)
                    .Into(out panel.m_FriendList),
                Group("Amounts", Fill,
                [
                    Portrait(At(528, 214, 104, 104), out panel.m_TargetPicture),
                    Label("Friend", "", Across(330, margin: 48), Strong(28), align: Anchor.Center)
                        .Into(out panel.targetFriendName),
                    .. s_Amounts.Select(panel.AmountButton),
                ]).Into(out panel.giftsPage),
            ]).Into(out panel.sendPage),
            ListPage("Received", "No gifts are waiting", out panel.RecievContainer, out panel.m_NoGifts).Into(out panel.recvPage),
        ]);
        // The tab names send and recv are the strings that OnUIButtonClick tests, so rename them
        // in both places.
        return root.WireButtons(panel.OnUIButtonClick);
    }

    /// <summary>
    /// Hands out the scroll's content, to which rows are added. The note lies beside the list and
    /// not in it, so clearing the rows leaves it in place. One wheel step of 118 is a row of 104
    /// and its gap of 14.
    /// </summary>
    private static SceneObject ListPage(string name, string whenEmpty, out SceneObject rows, out SceneObject note)
    {
        var list = ScrollList("List", At(40, 212, 1056, 584), gap: 14, wheelStep: 118);
        rows = list.RequireInChildren<UiScroll>().Content.Object;
        return Group(name, Fill, [list, Note(whenEmpty, Across(470)).Into(out note).Hidden()]);
    }

    /// <summary>
    /// The name ends at 366, so further pieces start to the right of that. The UiGroup is needed by
    /// Take, which disables the whole row through it, and the picture stays empty until its loader
    /// fills it.
    /// </summary>
    private static SceneObject PersonRow(string name, string person, out UiImage picture, IEnumerable<SceneObject> rest) =>
        Box(name, Centered(1056, 104), Surfaces.Row,
            [Portrait(At(20, 16, 72, 72), out picture), Label("Name", person, At(116, 0, 250, 104), Strong()), .. rest])
                .With(new UiGroup());

    /// <summary>
    /// The index gives column and row: 20,000 has index 4, so it stands in column 1 of row 1, at
    /// 440 and 590.
    /// </summary>
    private SceneObject AmountButton(int chips, int index) =>
        Clickable($"Amount{chips}", At(130 + 310 * (index % 3), 404 + 186 * (index / 3), 280, 164),
        [
            Picture("Coin", "chips/coin-01", From(Anchor.Top, 0, 52, 64, 64)),
            Label("Text", $"${chips}", Across(94), Number(40), Palette.Gold, Anchor.Center),
        ], ButtonLooks.Of(Surfaces.Tile), () => OnGiftButtonClick(chips));

    /// <summary>A row of the list of friends.</summary>
    private SceneObject friendBlock(PlayerFriend friend, out UiImage picture) =>
        PersonRow("Friend", friend.friendName, out picture,
        [
            Button("Ask", "Ask", At(650, 20, 180, 64),
                onClick: () => OnGiftAskButtonclick(friend.friendFacebookID, friend.friendName)),
            Button("Send", "Send", At(846, 20, 190, 64), onClick: () => OnSendButtonClick(friend)),
        ]);

    /// <summary>A row of the list of gifts and requests.</summary>
    private SceneObject RecievedGiftObject(GiftsPayload gift, out UiImage picture) =>
        PersonRow(RowName(gift), gift.from_username, out picture,
        [
            gift.giftname == "0"
                ? Label("Amount", "Request", At(380, 0, 250, 104), Number(36), Palette.Muted)
                : Label("Amount", "$" + gift.giftname, At(380, 0, 250, 104), Number(36), Palette.Gold),
            Button("Ignore", "Ignore", At(650, 20, 180, 64), onClick: () => OnGiftIgnorebuttonClick(gift)),
            gift.gifttype == Gift.k_Request
                ? Button("Send", "Send", At(846, 20, 190, 64), onClick: () => OnSendButtonClickInRecieve(gift))
                : Button("Collect", "Collect", At(846, 20, 190, 64), ButtonLooks.Primary, () => OnGiftCollectButtonClick(gift)),
        ]);
}
