/*
 * Sends chips to a friend or asks for some, and opens and closes the panel. Choosing a friend
 * stores the target in fields, and the amount or request that follows is addressed to it. Both
 * ways end in Send, which passes the gift to the web client and books the outcome when the reply
 * arrives. A gift of chips is taken from the balance beforehand, a request costs nothing.
 */
using Vantrel.App;

namespace Vantrel.Home;

/// <summary>Gifts between friends. This half sends chips and asks for some.</summary>
public sealed partial class HomeSceneGift : HomePanel
{
    public static HomeSceneGift Instance = null!;

    internal SceneObject? Mystryobject;

    private SceneObject sendPage = null!;
    private SceneObject recvPage = null!;
    private SceneObject giftsPage = null!;
    private SceneObject m_FriendList = null!;
    private SceneObject contentPage = null!;
    private SceneObject m_NoFriends = null!;
    private UiText targetFriendName = null!;
    private UiImage m_TargetPicture = null!;

    private string targetFriendFBID = "";

    /// <summary>
    /// Opens on the received gifts and empties the friend list, which has to be filled again
    /// through HandleFriendBlockInfo after each opening.
    /// </summary>
    public override void Display()
    {
        base.Display();
        ShowTab(isSending: false);
        Clear(contentPage);
        m_NoFriends.Active = true;
        StartRoutine(requestGiftList());
    }

    public override void Hide()
    {
        PlayClick();
        base.Hide();
        // Collecting and sending change the balance and the counts, so the screen behind is
        // refreshed on closing.
        Home.updateUI();
    }

    public void OnUIButtonClick(string btnName)
    {
        PlayClick();
        if (btnName == "back")
            Hide();
        else if (btnName is "send" or "recv")
            ShowTab(isSending: btnName == "send");
    }

    /// <summary>Adds a friend to the open panel's list. No login supplies friends yet.</summary>
    public void HandleFriendBlockInfo(PlayerFriend friend)
    {
        m_NoFriends.Active = false;
        contentPage.AddChild(friendBlock(friend, out var picture));
        StartRoutine(PlayerPicture.Show(picture, LocalPlayer.k_SocialAvatar, friend.friendFacebookID));
    }

    /// <summary>Shows the amounts that can be sent to this friend.</summary>
    public void OnSendButtonClick(PlayerFriend friend)
    {
        PlayClick();
        // Must come before the next line, because ShowTab brings back the friend list and hides
        // the amounts. It also changes the page when a request on the receiving side is being
        // answered.
        ShowTab(isSending: true);
        (m_FriendList.Active, giftsPage.Active) = (false, true);
        (targetFriendFBID, targetFriendName.Text) = (friend.friendFacebookID, friend.friendName);
        StartRoutine(PlayerPicture.Show(m_TargetPicture, LocalPlayer.k_SocialAvatar, targetFriendFBID));
    }

    public void OnGiftButtonClick(int value)
    {
        PlayClick();
        // Returns to the friend list, while the chosen friend stays stored for the gift below.
        ShowTab(isSending: true);
        // The whole balance may be given: with 5000 chips a gift of 5000 leaves 0, and a failed
        // one brings it back to 5000.
        if (LocalPlayer.balance < value)
        {
            Home.Toast("Couldn't send gift. You don't have enough money!");
            return;
        }

        // The chips leave at once, so that they cannot be spent twice, and come back when the gift fails.
        LocalPlayer.balance -= value;
        Home.updateUI();
        // The gift copies the target's id now, so choosing another friend before the reply does
        // not redirect it.
        Send(new() { giftto = targetFriendFBID, giftname = value.ToText() }, "Gift has been sent to your friend.", wentThrough =>
        {
            LocalPlayer.DailySendGiftCount += wentThrough ? 1 : 0;
            LocalPlayer.balance += wentThrough ? 0 : value;
            Log.Info($"gift send count :{LocalPlayer.DailySendGiftCount}");
        });
    }

    public void OnGiftAskButtonclick(string friendFBID, string friendName)
    {
        PlayClick();
        (targetFriendFBID, targetFriendName.Text) = (friendFBID, friendName);
        OnGiftAskButtonClickfunc();
    }

    /// <summary>
    /// Asks the friend who was stored last, so a target must be set first. The amount "0" marks a
    /// request, and the receiver's row shows it as such.
    /// </summary>
    public void OnGiftAskButtonClickfunc()
    {
        var request = new Gift { giftto = targetFriendFBID, giftname = "0", gifttype = Gift.k_Request };
        // The confirmation is put together now, so it names this friend even if another is chosen
        // before the reply.
        Send(request, $"Gift request has been sent to {targetFriendName.Text}", wentThrough =>
        {
            LocalPlayer.DailyAskGiftCount += wentThrough ? 1 : 0;
            Log.Info($"gift ask count :{LocalPlayer.DailyAskGiftCount}");
        });
    }

    public void OnfacebookLogin()
    {
        // Destroys the object only if one was marked as created; OrNone lets the call pass when
        // there is none.
        if (LocalPlayer.mystrycreated)
            Mystryobject.OrNone()?.Destroy();
    }

    protected override void OnCreated() => Instance = this;

    // The routine belongs to the client, because the outcome must be booked even when the player has left by then.
    private static void Send(Gift gift, string confirmation, Action<bool> book)
    {
        (gift.from_username, gift.giftfrom) = (LocalPlayer.name, LocalPlayer.facebookID);
        Api.StartRoutine(Api.SendFriendGift(gift, wentThrough =>
        {
            // Runs before the save, so that a refund or a new count is in place when the data is
            // written. GiftCount rises for gifts and requests alike.
            book(wentThrough);
            GameRewards.RewardsTaskVariable.GiftCount += wentThrough ? 1 : 0;
            GameRewards.instance.SaveRewardData();
            // The reply may come after the home scene has gone. The booking above still counts
            // then, and only the drawing is left out.
            if (Home.Exists())
            {
                Home.updateUI();
                Home.Toast(wentThrough ? confirmation : HomeSceneUIHandler.k_WentWrong);
            }
        }));
    }

    /// <summary>
    /// Shows one page and always resets the sending side to its friend list, so a caller that wants
    /// the amounts must switch them on afterwards.
    /// </summary>
    private void ShowTab(bool isSending)
    {
        (sendPage.Active, recvPage.Active) = (isSending, !isSending);
        (m_FriendList.Active, giftsPage.Active) = (true, false);
        TabImage.Chosen = isSending ? 0 : 1;
    }
}
