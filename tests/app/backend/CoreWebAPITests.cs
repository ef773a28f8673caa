/*
 * Tests what CoreWebAPI sends and how it takes replies that are wrong, late or cut off. A
 * ScriptedPeer plays the backend: a test sets its answer, runs a call to its end with Finish, then
 * checks the recorded request or the player's state. The address must be set before Boot, as the
 * constructor does. The last tests open a bare TcpListener where the peer could not misbehave
 * enough.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Vantrel.App;

namespace Vantrel.Tests;

/// <summary>The client against a configured backend that may answer anything.</summary>
public sealed class CoreWebAPITests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly ScriptedPeer m_Peer = new();

    public CoreWebAPITests()
    {
        AppSettings.Current.BackendAddress = m_Peer.Address + "api";
        m_World.Boot();
    }

    private static CoreWebAPI Api => CoreWebAPI.instance;

    public void Dispose()
    {
        m_Peer.Dispose();
        m_World.Dispose();
    }

    [Theory]
    [InlineData("Guest4711", "Guest77")]
    [InlineData("Guestbook", "Guestbook")]
    public void RegistrationIsSavedAtOnceAndKeepsAChosenName(string before, string after)
    {
        // A name of Guest and digits counts as given by the app and is replaced by the new id.
        // Guestbook has letters after Guest, so it is kept as chosen.
        LocalPlayer.name = before;
        m_Peer.AnswerWith("""{"success":true,"payload":{"id":77,"appid":null,"level":1,"current_login_at":"today"}}""");

        m_World.Finish(Api.RigsterUser());

        // The request is compared as a whole, so the order of the fields in the body matters as
        // well.
        Assert.Equal(new("POST", "/api/usercreate", "application/json", """{"username":"Guest","appid":"1"}"""),
            m_Peer.Requests.Single());
        // Read from the preferences, which shows that id and name were stored without a separate
        // save.
        Assert.Equal(["77", after], [Preferences.GetText("_serverID"), Preferences.GetText("_name")]);
    }

    [Theory]
    [InlineData(200, """{"success":false,"payload":{"id":77}}""")]
    [InlineData(200, """{"success":true,"payload":null}""")]
    [InlineData(200, "null")]
    [InlineData(500, "<html>Sorry</html>")]
    public void ABadReplyChangesNothingButCountsAsAConnection(int status, string reply)
    {
        m_Peer.AnswerWith(reply, status);
        // Starts from false, so that the true at the end must have been set by the calls below.
        GameVar.isConnected = false;

        m_World.Finish(Api.RigsterUser());
        m_World.Finish(Api.CheckNetwork());

        Assert.Equal(("", true), (LocalPlayer.serverID, GameVar.isConnected));
    }

    [Fact]
    public void StagingTakesEveryCallButThatForARank()
    {
        // The restart gives a fresh app whose settings can be changed before it boots.
        using var staged = m_World.KillAndRestart();
        var settings = AppSettings.Current;
        (settings.BackendAddress, settings.StagingBackendAddress) = (m_Peer.Address + "api", m_Peer.Address + "trial");
        settings.UseStaging = "true";
        staged.Boot(() => LocalPlayer.serverID = "7");

        staged.Finish(Api.FeedbackAllMessage());
        staged.Finish(Api.OtherUserData("7", () => { }));

        // The feedback call goes to the staging address, while the rank of another player is asked
        // from the main one.
        Assert.Equal(["/trial/feedbackhistory/1/7", "/api/otherplayer/1/7"], m_Peer.Requests.Select(request => request.Target));
    }

    [Fact]
    public void ASilentServerIsGivenUp()
    {
        // The system completes the connection for a listening socket though nobody accepts it. The
        // client is thus connected and waits for a reply that doesn't come, so only the timeout
        // can end the call.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        AppSettings.Current.PingAddress = $"http://{silent.LocalEndpoint}/";
        Web.Timeout = TimeSpan.FromMilliseconds(50);

        m_World.Finish(Api.CheckNetwork());

        Assert.False(GameVar.isConnected);
    }

    [Fact]
    public void TheSessionGoesOutOnlyForARegisteredPlayerWithANetwork()
    {
        // The first call lacks an id and the second a network; just the third may reach the peer,
        // hence the single request.
        m_World.Finish(Api.UpdateUserSeesion());
        (LocalPlayer.serverID, LocalPlayer.balance, GameRewards.playerStats.RewardNo) = ("77", 5_000_000_000, 3);
        Web.PretendedNetwork = false;
        m_World.Finish(Api.UpdateUserSeesion());
        Web.PretendedNetwork = true;
        m_World.Finish(Api.UpdateUserSeesion());

        var request = Assert.Single(m_Peer.Requests);
        // Reads each value as text and keeps the order of the fields, so a number or a boolean
        // sent unquoted fails here.
        var sent = JsonSerializer.Deserialize<OrderedDictionary<string, string>>(request.Body)!;
        Assert.Equal(("PATCH", "/api/usersession/77", 47), (request.Method, request.Target, sent.Count));
        Assert.Equal(["username", "userstats", "email", "balance", "appid"], sent.Keys.Take(5));
        Assert.Equal(["5000000000", "0", "False", ""],
            [sent["balance"], sent["userid"], sent["_task1completed"], sent["gameplayedonline"]]);
        // The statistics are JSON within a JSON string, which is why the fragment is searched in
        // the decoded value.
        Assert.Contains("\"RewardNo\":3", sent["userstats"]);
    }

    /// <summary>
    /// Slash, question mark and hash are escaped, so the id stays one segment. Two dots contain
    /// nothing to escape and would climb a level when the path is resolved, so they are dropped and
    /// the segment stays empty.
    /// </summary>
    [Theory]
    [InlineData("12345", "/api/sendgift/1/12345")]
    [InlineData("../../admin?x#y", "/api/sendgift/1/..%2F..%2Fadmin%3Fx%23y")]
    [InlineData("..", "/api/sendgift/1/")]
    public void AnIdCannotLeaveItsPlaceInThePath(string id, string target)
    {
        m_World.Finish(Api.GetReceivedGifts(id));

        Assert.Equal(target, m_Peer.Requests.Single().Target);
    }

    [Theory]
    [InlineData(200, "OK", true)]
    [InlineData(200, """{"success":false}""", false)]
    [InlineData(500, "{}", false)]
    public void APostReportsWhetherItWentThrough(int status, string reply, bool wentThrough)
    {
        // A body that isn't JSON still counts as success with status 200, while an explicit false
        // or a status of 500 counts as failure.
        m_Peer.AnswerWith(reply, status);
        bool? reported = null;

        m_World.Finish(Api.SendFriendGift(new Gift(), result => reported = result));

        Assert.Equal(wentThrough, reported);
    }

    [Fact]
    public void AFailedFetchEmptiesTheChatButKeepsTheGifts()
    {
        // The null entry is skipped and the empty object kept, so each list holds one item. The
        // same answer serves both calls.
        m_Peer.AnswerWith("""{"success":true,"payload":[{},null]}""");
        m_World.Finish(Api.FeedbackAllMessage());
        m_World.Finish(Api.GetReceivedGifts("1"));
        Assert.Single(Api.chatlist);

        m_Peer.AnswerWith("down", status: 503);
        m_World.Finish(Api.FeedbackAllMessage());
        m_World.Finish(Api.GetReceivedGifts("1"));

        // The chat is cleared by the failed fetch, but the gifts and their count stay as they
        // were.
        Assert.Equal((0, 1, 1), (Api.chatlist.Count, Api.RecievGift.Count, GameVar.GiftRecievedNo));
    }

    [Theory]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: file:///x\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut")]
    [InlineData("Hello\r\n")]
    public async Task WhateverAPeerSendsEndsAsAFailedReply(string answer)
    {
        using var peer = new TcpListener(IPAddress.Loopback, 0);
        peer.Start();
        // Must not be awaited yet: the answer is sent further down in this same method, so waiting
        // here would end only with the timeout.
        var request = Web.Get($"http://{peer.LocalEndpoint}/");

        using (var caller = await peer.AcceptSocketAsync())
        {
            // Takes in the request first, so that the answer follows it as in a real exchange.
            await caller.ReceiveAsync(new byte[1024]);
            // The answers are a redirect to a local file, a body of 3 bytes where 9 are announced,
            // and a line that isn't HTTP. Leaving the block closes the socket, which ends the
            // short body.
            caller.Send(Encoding.ASCII.GetBytes(answer));
        }

        // Awaiting must not throw: trouble on the wire is told by the reply itself.
        Assert.False((await request).Arrived);
    }
}
