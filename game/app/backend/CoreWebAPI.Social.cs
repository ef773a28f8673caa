using Vantrel.Home;

namespace Vantrel.App;

// The calls that a social or e-mail login needs. No such login exists yet, so no screen starts them.
public sealed partial class CoreWebAPI
{
    private const long k_WelcomeChips = 100_000;

    private static HomeSceneUIHandler? Home => HomeSceneUIHandler.Instance.OrNone();

    /// <param name="FbList">The friends' social ids as a JSON array.</param>
    public IEnumerator<Wait> GetFaceBookLeaderboard(string FbList) => OnSuccess<DashboardHeader>(
        Web.SendJson(HttpMethod.Post, WebUrls.urlSocialLeaderboard, $$"""{"appid":"1","list":{{FbList}}}"""),
        reply => Home?.RankPanel.OnSocialRankeingLeaderBoard(reply));

    public IEnumerator<Wait> CheckServerHasFBID() => LookUpAccount(WebUrls.urlGetServerID, LocalPlayer.facebookID.Split(',')[0]);

    public IEnumerator<Wait> CheckServerHasAppleId() => LookUpAccount(WebUrls.urlCheckAppleId, LocalPlayer.emailID);

    /// <summary>A known account replaces the profile's progress; a new one is welcomed with chips.</summary>
    private static IEnumerator<Wait> LookUpAccount(string address, string id) => When(Web.Get(WithId(address, id)), answer =>
    {
        // A server's error page in JSON would otherwise read as "no such account", and pay.
        if (answer.Status >= 500 || !Json.TryRead<UserRegistrationHeader>(answer.Text, out var reply))
            return;

        if (!reply.success)
        {
            LocalPlayer.balance += k_WelcomeChips;
            Home?.Toast("Congratulation you have recieved 100K Chips");
        }
        else if (reply.payload != null && ProfileTransfer.TryRestore(reply.payload))
        {
            GameRewards.instance.GetRewardData();
            Home?.RewardsPanel.InitilizerewardData();
            LocalPlayer.SaveLocalPlayer();
        }
        Home?.updateUI();
    });
}
