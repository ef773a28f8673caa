/*
 * Fetches, lists and settles what friends have sent. While the list is polled, each button goes
 * through Take, which lets a gift pass once, disables its row and starts RefershList to consume it
 * and redraw. The set of handled ids is static, so it outlives the panel and keeps a gift from
 * being paid again after the home screen is reloaded.
 */
using Vantrel.App;

namespace Vantrel.Home;

// The gifts and requests that friends have sent.
public sealed partial class HomeSceneGift
{
    internal const float k_PollTime = 25f; // seconds

    /// <summary>The gifts dealt with in this run. The backend may list one again when it missed that it was consumed.</summary>
    private static readonly HashSet<int> s_Handled = [];

    private SceneObject RecievContainer = null!;
    private SceneObject m_NoGifts = null!;

    /// <summary>
    /// Take comes first, so a double click pays once. An amount of "5000" pays 5000; "0" or text
    /// that is no number pays nothing, yet the entry is still consumed.
    /// </summary>
    public void OnGiftCollectButtonClick(GiftsPayload gift)
    {
        Log.Info($"collect {gift.giftname}");
        if (Take(gift) && gift.giftname.AsLong() is > 0 and var chips)
        {
            Home.Pay(chips);
            FX.ShowDialog($"You have recieved \n${chips} Chips", true, () => { });
        }
    }

    public void OnGiftIgnorebuttonClick(GiftsPayload gift) => Take(gift);

    /// <summary>Answers a request: the next amount that is chosen goes to the friend who asked.</summary>
    public void OnSendButtonClickInRecieve(GiftsPayload request)
    {
        if (Take(request))
            OnSendButtonClick(new(request.from_username, request.giftfrom));
    }

    /// <summary>True only the first time for each gift.</summary>
    private bool Take(GiftsPayload gift)
    {
        if (!s_Handled.Add(gift.giftid))
            return false;

        PlayClick();
        // The row stays visible until the redraw, so its buttons are shut at once. It may already
        // be gone, hence the null check.
        RecievContainer.FindChild(RowName(gift))?.Require<UiGroup>().Interactable = false;
        GameVar.GiftRecievedNo = Math.Max(0, GameVar.GiftRecievedNo - 1);
        StartRoutine(RefershList(gift.giftid));
        return true;
    }

    private IEnumerator<Wait> requestGiftList()
    {
        while (true)
        {
            // Started without waiting for it, so the 25 seconds run from the start of each fetch
            // and not from its end.
            StartRoutine(RecievedGiftDisplay());
            yield return Wait.Seconds(k_PollTime);
        }
    }

    private IEnumerator<Wait> RefershList(int giftid)
    {
        // Consumed before the list is fetched again, so that the new list can already lack this
        // gift.
        yield return Wait.For(Api.ConsumeGift(giftid.ToText()));
        yield return Wait.Seconds(0.4f);
        yield return Wait.For(RecievedGiftDisplay());
    }

    private IEnumerator<Wait> RecievedGiftDisplay()
    {
        yield return Wait.For(Api.GetReceivedGifts(LocalPlayer.facebookID));
        Log.Info($"in recieve gift with count :{Api.RecievGift.Count}");

        // Cleared only after the reply, so the old rows stay up meanwhile. Nothing yields from
        // here to the end, so two overlapping refreshes cannot mix their rows.
        Clear(RecievContainer);
        m_NoGifts.Active = true;
        foreach (var gift in Api.RecievGift)
        {
            if (s_Handled.Contains(gift.giftid))
            {
                StartRoutine(Api.ConsumeGift(gift.giftid.ToText()));
                continue;
            }

            m_NoGifts.Active = false;
            RecievContainer.AddChild(RecievedGiftObject(gift, out var picture));
            StartRoutine(SetPlayerImageRecievedGift(gift.giftfrom, picture));
        }
    }

    private static IEnumerator<Wait> SetPlayerImageRecievedGift(string friendFbID, UiImage picture) =>
        PlayerPicture.Show(picture, LocalPlayer.k_SocialAvatar, friendFbID);

    /// <summary>
    /// Take finds the row by this name, so the builder and the search must share it.
    /// </summary>
    private static string RowName(GiftsPayload gift) => $"Gift{gift.giftid}";
}
