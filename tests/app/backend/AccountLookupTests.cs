/*
 * Tests looking up an existing account by a sign-in id. A hit copies the stored progress into
 * LocalPlayer and the reward statistics; a miss brings a welcome gift; a broken reply leaves the
 * player untouched. Each test goes home first and then runs the lookup to its end.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public sealed class AccountLookupTests : HomeTest
{
    [Fact]
    public void AKnownAccountBringsItsProgressBack()
    {
        GoHome(() => (LocalPlayer.facebookID, LocalPlayer.balance, LocalPlayer.level) = ("55,66", 7_000_000_000, 9));
        (LocalPlayer.Task3Completed, GameRewards.playerStats.RewardNo) = (true, 4);
        // Registering hands the current progress to the backend. The local values are then
        // overwritten, so what is found later can come only from the reply.
        Register();
        (LocalPlayer.serverID, LocalPlayer.balance, LocalPlayer.level, LocalPlayer.Task3Completed) = ("", 5, 1, false);
        GameRewards.playerStats.RewardNo = 0;

        World.Finish(Api.CheckServerHasFBID());

        // The balance of seven billion doesn't fit into 32 bits, so this also guards the width of
        // the number on its way there and back.
        Assert.Equal(("1001", "$7B", "9"), (Preferences.GetText("_serverID"), Balance, World.TextOf("PlayerLevel")));
        Assert.Equal((true, 4), (LocalPlayer.Task3Completed, GameRewards.playerStats.RewardNo));
    }

    [Theory]
    [InlineData(200, """{"success":false}""", 100_000)]
    [InlineData(500, """{"message":"database down"}""", 0)]
    [InlineData(200, """{"success":true,"payload":{"id":3,"balance":"900","level":"high"}}""", 0)]
    public void ANewAccountIsWelcomedAndABrokenReplyChangesNothing(int status, string reply, long balance)
    {
        UsePeer().AnswerWith(reply, status);
        GoHome();

        World.Finish(Api.CheckServerHasAppleId());

        // In the last case the balance of 900 is readable but the level isn't. The reply is
        // dropped as a whole, so neither the balance nor the id is taken over.
        Assert.Equal((balance, ""), (LocalPlayer.balance, LocalPlayer.serverID));
        Assert.Equal(balance > 0, World.IsShown("Toast"));
    }
}
