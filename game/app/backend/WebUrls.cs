namespace Vantrel.App;

/// <summary>The addresses of the backend's calls. Those that end in "/" take an id.</summary>
public static class WebUrls
{
    public const string k_AppId = "1";

    // The two base addresses, each ending in "/".
    public static string Production = "";
    public static string Staging = "";

    private static bool s_IsStaging;

    public static string usercreate => Base + "usercreate";
    public static string urlFeedback => Base + "feedback";
    public static string urlSendGift => Base + "creategift";
    public static string urlDashboard => Base + "userleaderboard/1/";
    public static string urlGetServerID => Base + "userfblogin/1/";
    public static string urlConsumeGift => Base + "giftpatch/";
    public static string urlUpdateSession => Base + "usersession/";
    public static string urlReceivedGifts => Base + "sendgift/1/";
    public static string urlFeedbackChat => Base + "feedbackhistory/1/";
    public static string urlSocialLeaderboard => Base + "socialleaderboard";
    public static string urlGetTournmentLeaderboard => Base + (s_IsStaging ? "tournleaderboard/1/userid" : "tournleaderboard/1/");
    public static string urlGEtOtherplayerData => Production + "otherplayer/1/"; // ranks are only kept in production
    public static string urlCheckAppleId => Base + "useremaillogin/1/";
    public static string urlForPing => AppSettings.Current.PingAddress is { Length: > 0 } page ? page : Base;

    private static string Base => s_IsStaging ? Staging : Production;

    /// <summary>Switches to the staging addresses.</summary>
    public static void GetUrl() => s_IsStaging = true;
}
