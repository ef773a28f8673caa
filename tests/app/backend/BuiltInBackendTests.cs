/*
 * Tests the backend that the app runs itself when no other is configured. The constructor boots a
 * world and registers a player, so each test begins with a valid LocalPlayer.serverID. State lives
 * in backend.json in the data folder; KillAndRestart followed by Boot shows what survives a run.
 * Most calls go through CoreWebAPI, while malformed or unauthorised requests are sent with Web
 * directly.
 */
using System.Text;
using Vantrel.App;

namespace Vantrel.Tests;

public sealed class BuiltInBackendTests : IDisposable
{
    private readonly TestWorld m_World = new();

    public BuiltInBackendTests()
    {
        Web.PretendedNetwork = false; // it needs none
        m_World.Boot();
        m_World.Finish(Api.RigsterUser());
    }

    private static CoreWebAPI Api => CoreWebAPI.instance;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void ANewcomerIsNotRankedAgainstHisFormerSelf()
    {
        // Kept because the second registration replaces the id, and the former player is looked up
        // by it at the end.
        var former = LocalPlayer.serverID;
        LocalPlayer.balance = 900;
        m_World.Finish(Api.UpdateUserSeesion());
        m_World.Finish(Api.RigsterUser()); // as after the loss of the profile
        LocalPlayer.balance = 80;
        m_World.Finish(Api.UpdateUserSeesion());

        var board = Board();
        // The richer former player, with 900 against 80, is missing from the board: a single entry
        // remains.
        Assert.Equal(("0", "80"), (board.message, Assert.Single(board.payload).balance));
        Assert.Equal(new DateTime(2026, 3, 2), board.timeleft.AsTime()); // the Monday before

        m_World.Finish(Api.OtherUserData(LocalPlayer.serverID, GameRewards.instance.OnRankingReady));
        Assert.Equal(GameRewards.k_Unranked, GameRewards.RewardsTaskVariable.rank);
        // Leaving the board doesn't delete the record, which can still be fetched by its id.
        m_World.Finish(Api.OtherUserData(former, () => { }));
        Assert.Equal("900", GameVar.PlayerData!.payload!.balance);
    }

    [Fact]
    public void RemembersThePlayerAndTheChatAcrossRuns()
    {
        var id = LocalPlayer.serverID;
        m_World.Finish(Api.SubmitFeekback("More tables, please"));

        // The new world works on the same stored data, so the message must have been written
        // before the kill.
        using var next = m_World.KillAndRestart();
        next.Boot();
        next.Finish(Api.FeedbackAllMessage());

        Assert.Equal([(id, "More tables, please", "1")],
            Api.chatlist.Select(line => (line.userid, line.message, line.messagetype)));
    }

    [Fact]
    public void AnEditorsMarkBeforeItsFileDoesNoDamage()
    {
        var (id, file) = (LocalPlayer.serverID, DataFolder.PathOf("backend.json"));
        // Writes the same text back with a byte order mark in front, as some editors do. The id
        // must survive, which means that the file was not taken for damaged.
        File.WriteAllText(file, File.ReadAllText(file), new UTF8Encoding(encoderShouldEmitUTF8Identifier: true));

        using var next = m_World.KillAndRestart();
        next.Boot();

        Assert.Equal(id, LocalPlayer.serverID);
    }

    [Fact]
    public void ItsIdIsKeptFromAConfiguredBackendAndComesBackAfterwards()
    {
        var id = LocalPlayer.serverID;

        using var configured = m_World.KillAndRestart();
        // Has to come after the restart and before Boot, which decides on the backend and so on
        // the id to show.
        AppSettings.Current.BackendAddress = "http://127.0.0.1:1/";
        configured.Boot();
        Assert.Equal("", LocalPlayer.serverID);
        // Gives the configured backend an id of its own, to prove that it doesn't overwrite the
        // one kept for the built-in backend.
        LocalPlayer.Register(77);

        using var builtIn = configured.KillAndRestart();
        builtIn.Boot();
        Assert.Equal(id, LocalPlayer.serverID);
    }

    /// <summary>
    /// The first content is cut off and can't be parsed. The second is valid JSON whose list holds
    /// a null, so parsing alone is not enough to accept the file.
    /// </summary>
    [Theory]
    [InlineData("""{"players":[""")]
    [InlineData("""{"players":[null]}""")]
    public void AfterItsFileIsDamagedThePlayerRegistersAnew(string content)
    {
        File.WriteAllText(DataFolder.PathOf("backend.json"), content);

        using var next = m_World.KillAndRestart();
        next.Boot();

        Assert.Equal("", LocalPlayer.serverID);
        // The unreadable file is set aside under another name, so its content is not lost when a
        // new one is written.
        Assert.True(File.Exists(DataFolder.PathOf("backend.json.damaged")));
    }

    [Fact]
    public void AGiftWaitsForItsReceiverUntilItIsConsumed()
    {
        // The slash in the receiver's id must survive the trip through a request path. The second
        // gift goes to somebody else and must not turn up in the list.
        m_World.Finish(Api.SendFriendGift(new() { giftfrom = "a", giftto = "b/c", giftname = "500" }));
        m_World.Finish(Api.SendFriendGift(new() { giftfrom = "a", giftto = "d", giftname = "600" }));
        m_World.Finish(Api.GetReceivedGifts("b/c"));
        var gift = Assert.Single(Api.RecievGift);

        m_World.Finish(Api.ConsumeGift($"{gift.giftid}"));
        // The list is fetched again because consuming changes the backend; the gift held from the
        // first fetch stays usable.
        m_World.Finish(Api.GetReceivedGifts("b/c"));

        Assert.Equal("500", gift.giftname);
        Assert.Empty(Api.RecievGift);
    }

    /// <summary>
    /// The cases are a negative amount, an unknown user, a cut body, an id that points out of its
    /// folder, a lookup with 0 and a method the path doesn't offer.
    /// </summary>
    [Theory]
    [InlineData("POST", "creategift", """{"giftfrom":"a","giftto":"b","giftname":"-5","gifttype":1}""")]
    [InlineData("POST", "feedback", """{"userid":"999"}""")]
    [InlineData("POST", "usercreate", "[1,2")]
    [InlineData("PATCH", "usersession/..%2Fbackend.json", "{}")]
    [InlineData("GET", "userfblogin/1/0", "")]
    [InlineData("DELETE", "usersession/1001", "")]
    public async Task RefusesWhatMakesNoSenseAndStoresNothing(string method, string path, string body)
    {
        var before = File.ReadAllText(DataFolder.PathOf("backend.json"));

        var reply = await Web.SendJson(new(method), WebUrls.Production + path, body);

        Assert.False(Json.Read<BackendReply>(reply.Text).success);
        // Comparing the whole text also catches a refused request that leaves a partial record
        // behind.
        Assert.Equal(before, File.ReadAllText(DataFolder.PathOf("backend.json")));
    }

    [Theory]
    [InlineData("POST", "/usercreate")]
    [InlineData("GET", "/usersession/1001")]
    [InlineData("GET", "/guess/usersession/1001")]
    public async Task AnswersNobodyWhoKnowsOnlyItsPort(string method, string path)
    {
        // Keeps scheme, host and port and drops the path of the base address. Without the right
        // path a caller gets 403, even for a player who exists.
        var port = new Uri(WebUrls.Production).GetLeftPart(UriPartial.Authority);

        var reply = await Web.SendJson(new(method), port + path, "{}");

        Assert.Equal(403, reply.Status);
    }

    private DashboardHeader Board()
    {
        DashboardHeader? board = null;
        // The callback runs while Finish drives the call, so the board is set when Finish returns.
        m_World.Finish(Api.UpdateDashboard(reply => board = reply));
        return board!;
    }
}
