/*
 * Answers the game's web calls on a loopback server from a store held in this process. Answer
 * receives each request, checks the key in the first path segment, locks the store and passes the
 * remaining segments to Route, which picks the handler by method and path. Handlers return a
 * BackendReply, and Answer saves a successful change before it writes the reply as JSON. Route and
 * the handlers take no lock themselves, so they may only run under the one that Answer holds.
 */
using System.Security.Cryptography;

namespace Vantrel.App;

/// <summary>
/// The backend that the game runs for itself while none is configured. It knows only the players who registered with it,
/// and it trusts nothing that it is sent: ids are only ever compared with those it holds.
/// </summary>
public sealed class BuiltInBackend : IDisposable
{
    private const string k_App = WebUrls.k_AppId;

    // The player is alone on the board and so has no rank, or every newcomer would collect all rank prizes at once.
    private const string k_NoRank = "0";

    // Every program on this computer and every page in its browser can reach the port, but only the game knows the key.
    private readonly string m_Key = RandomNumberGenerator.GetHexString(32);

    private readonly BackendStore m_Store;
    private readonly LoopbackServer m_Server;

    public BuiltInBackend(string file)
    {
        // The store comes first because Answer, which the server gets as its callback, reads
        // m_Store.
        m_Store = BackendStore.Load(file);
        m_Server = new LoopbackServer(Answer);
    }

    /// <summary>Holds the key of this run, so it is never logged.</summary>
    public string Address => $"{m_Server.Address}{m_Key}/";

    public bool Knows(string id)
    {
        // Answer changes the players under this same lock, so a lookup from elsewhere in the game
        // has to wait for it.
        lock (m_Store)
        {
            return m_Store.Find(id) != null;
        }
    }

    public void Dispose() => m_Server.Dispose();

    private WebReply Answer(LoopbackServer.Request request)
    {
        // The segments [key, "usersession", "7"] leave ["usersession", "7"] as the path. With a
        // wrong key nothing of the store is touched.
        if (request.Segments is not [var key, .. var path] || key != m_Key)
            return WebReply.OfText(Json.Write(Refused("The key is missing.")), status: 403);

        lock (m_Store)
        {
            var reply = Route(request, path);
            // Only a successful call other than GET is saved, and before the reply goes out, so
            // that success is not reported for a change that was not stored.
            if (reply is { success: true } && request.Method != "GET" && !m_Store.Save())
                return WebReply.OfText(Json.Write(Refused("The change could not be stored.")), status: 500);
            // Status 404 means that no route matched. A handler's refusal goes out with 200, so
            // the caller has to look at success as well.
            return WebReply.OfText(Json.Write(reply ?? Refused("There is no such call.")), status: reply == null ? 404 : 200);
        }
    }

    /// <summary>
    /// The app id is matched as a constant, so a call for another app falls through to null. A
    /// player without an email holds "", which is why an empty email must not match. In giftpatch
    /// an id that is no number becomes null, equals no giftid and is refused.
    /// </summary>
    private BackendReply? Route(LoopbackServer.Request request, string[] path) => (request.Method, path) switch
    {
        ("GET", [""]) => Done(),
        ("POST", ["usercreate"]) => With<UserSession>(request, session => Profile(m_Store.AddPlayer(session))),
        ("GET", ["usersession", var id]) => Profile(m_Store.Find(id)),
        ("PATCH", ["usersession", var id]) => With<UserSession>(request, session => Update(m_Store.Find(id), session)),
        ("GET", ["userfblogin", k_App, var socialId]) => Profile(m_Store.players.Find(player => player.HasSocialId(socialId))),
        ("GET", ["useremaillogin", k_App, var email]) =>
            Profile(m_Store.players.Find(player => email != "" && player.session.email == email)),
        ("GET", ["userleaderboard", k_App, _]) => Board(m_Store.Ranked(session => session.balance)),
        ("GET", ["tournleaderboard", k_App, _]) => Board(m_Store.Ranked(session => session.multibalance)),
        ("POST", ["socialleaderboard"]) => With<FriendList>(request, FriendsBoard),
        ("GET", ["otherplayer", k_App, var id]) => OtherPlayer(id),
        ("POST", ["feedback"]) => With<FeedbackPayload>(request, AddFeedback),
        ("GET", ["feedbackhistory", k_App, var id]) =>
            new FeedbackHeader { success = true, payload = m_Store.feedback.FindAll(line => line.userid == id) },
        ("POST", ["creategift"]) => With<GiftsPayload>(request, AddGift),
        ("GET", ["sendgift", k_App, var socialId]) =>
            new ReceivedGiftsHeader { success = true, payload = m_Store.gifts.FindAll(gift => gift.giftto == socialId) },
        ("PATCH", ["giftpatch", var id]) =>
            m_Store.gifts.RemoveAll(gift => gift.giftid == id.AsInt()) > 0 ? Done() : Refused("There is no such gift."),
        _ => null,
    };

    private static BackendReply Done() => new() { success = true };

    private static BackendReply Refused(string reason) => new() { message = reason };

    private static BackendReply UnknownPlayer() => Refused("There is no such player.");

    /// <summary>
    /// The handler runs only with a body that could be read as T, so handlers need no check for a
    /// missing record.
    /// </summary>
    private static BackendReply With<T>(LoopbackServer.Request request, Func<T, BackendReply> handle) where T : class =>
        Json.TryRead<T>(request.Body, out var record) ? handle(record) : Refused("The request cannot be read.");

    private static BackendReply Profile(BackendPlayer? player) =>
        player == null ? UnknownPlayer() : new UserRegistrationHeader { success = true, payload = player.AsProfile() };

    private static BackendReply Update(BackendPlayer? player, UserSession session)
    {
        if (player == null)
            return UnknownPlayer();

        // The session is replaced whole, not merged, so no value of the old one survives.
        player.session = session;
        return Done();
    }

    private static DashboardHeader Board(List<BackendPlayer> ranked) => new()
    {
        success = true,
        message = k_NoRank,
        payload = ranked.ConvertAll(player => player.AsEntry()),
        timeleft = WeekStart(),
    };

    /// <summary>
    /// Gives midnight of this week's Monday, in the "s" format, which is the same in every culture.
    /// </summary>
    private static string WeekStart()
    {
        var today = Clock.Now.Date;
        // DayOfWeek counts from Sunday = 0, so the shift by 6 makes Monday the start: Monday (1 +
        // 6) % 7 = 0, Wednesday 9 % 7 = 2, Sunday 6.
        var daysSinceMonday = ((int)today.DayOfWeek + 6) % 7;
        return today.AddDays(-daysSinceMonday).ToString("s");
    }

    /// <summary>
    /// FindAll keeps the order of the ranking. A social id that no player has adds no entry.
    /// </summary>
    private DashboardHeader FriendsBoard(FriendList friends) =>
        Board(m_Store.Ranked(session => session.balance).FindAll(player => friends.list.Any(player.HasSocialId)));

    private BackendReply OtherPlayer(string id) => m_Store.Find(id) is not { } player ? UnknownPlayer() : new OtherPlayerHeader
    {
        success = true,
        message = k_NoRank,
        payload = player.AsEntry(),
        timeleft = WeekStart(),
    };

    private BackendReply AddFeedback(FeedbackPayload line)
    {
        if (m_Store.Find(line.userid) == null)
            return UnknownPlayer();

        line.messagetype = FeedbackPayload.k_FromPlayer; // no client may speak for the operator
        m_Store.feedback.Add(line);
        return Done();
    }

    private BackendReply AddGift(GiftsPayload gift)
    {
        // Chips need an amount above zero and a request exactly "0": (k_Chips, "500") passes,
        // (k_Chips, "0") does not. Text that is no whole number becomes null and fits neither
        // case.
        var isSound = (gift.gifttype, gift.giftname.AsLong()) is (Gift.k_Chips, > 0) or (Gift.k_Request, 0);
        if (!isSound || gift.giftto == "" || gift.giftfrom == "")
            return Refused("The gift needs a sender, a receiver and a proper amount.");

        // Replaces whatever id the client sent. Counting up, rather than using the list's length,
        // keeps a removed gift's number from being given out again.
        gift.giftid = ++m_Store.lastGiftId;
        m_Store.gifts.Add(gift);
        return Done();
    }

    private sealed class FriendList
    {
        public string[] list = [];
    }
}
