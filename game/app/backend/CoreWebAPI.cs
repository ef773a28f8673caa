namespace Vantrel.App;

/// <summary>
/// The client of the backend. Each call is a routine that its caller starts: one request, no retry, and a failure changes
/// nothing. A routine that is stopped early still sends its request, but the reply is dropped.
/// </summary>
public sealed partial class CoreWebAPI : Component
{
    private const string k_Registration = """{"username":"Guest","appid":"1"}""";

    public static CoreWebAPI instance = null!;

    /// <summary>The feedback history as last fetched, oldest line first.</summary>
    public readonly List<FeedbackPayload> chatlist = [];

    /// <summary>The gifts and requests as last fetched.</summary>
    public List<GiftsPayload> RecievGift = [];

    internal bool isStaging;

    private BuiltInBackend? m_BuiltIn;

    private static string BuiltInFile => DataFolder.PathOf("backend.json");

    /// <summary>Call this before the game starts: without its file the built-in backend would forget the player.</summary>
    /// <exception cref="DataFolderException">That backend is in use, and another program holds its file open.</exception>
    public static void CheckBuiltInFile()
    {
        if (AppSettings.Current.ChosenBackend == "")
            BackendStore.Load(BuiltInFile);
    }

    public bool CheckInternet() => m_BuiltIn != null || Web.HasNetwork;

    /// <summary>Sees to it that the loaded profile holds no id but one that this backend has issued.</summary>
    public void MatchServerId()
    {
        LocalPlayer.UseServerIdOf(builtInBackend: m_BuiltIn != null);
        if (m_BuiltIn != null && !m_BuiltIn.Knows(LocalPlayer.serverID))
            LocalPlayer.serverID = "";
    }

    public IEnumerator<Wait> CheckNetwork() => When(Web.Get(WebUrls.urlForPing), reply => GameVar.isConnected = reply.Arrived);

    public IEnumerator<Wait> RigsterUser()
    {
        if (!CheckInternet())
            yield break;

        var request = Web.SendJson(HttpMethod.Post, WebUrls.usercreate, k_Registration);
        yield return Wait.For(OnSuccess<UserRegistrationHeader>(request, reply =>
        {
            if (reply.payload != null)
                LocalPlayer.Register(reply.payload.id);
        }));
    }

    public IEnumerator<Wait> UpdateUserSeesion()
    {
        if (LocalPlayer.serverID == "" || !CheckInternet())
            yield break;

        GameRewards.instance.SaveRewardData();
        var address = WithId(WebUrls.urlUpdateSession, LocalPlayer.serverID);
        yield return Wait.For(Web.SendJson(HttpMethod.Patch, address, Json.Write(ProfileTransfer.ToSession())));
    }

    /// <summary>The callback gets every readable reply, also one that reports no success.</summary>
    public IEnumerator<Wait> UpdateDashboard(Action<DashboardHeader> callBackSuccess) =>
        OnReadable(Web.Get(WithId(WebUrls.urlDashboard, LocalPlayer.serverID)), callBackSuccess);

    /// <summary>Asks for a player's session; nothing is done with the reply.</summary>
    public IEnumerator<Wait> OtherUserData(string otheruserid)
    {
        yield return Wait.For(GetJson(WebUrls.urlUpdateSession, otheruserid));
    }

    public IEnumerator<Wait> OtherUserData(string otheruserid, Action OndataRecieve) =>
        OnSuccess<OtherPlayerHeader>(GetJson(WebUrls.urlGEtOtherplayerData, otheruserid), reply =>
        {
            GameVar.PlayerData = reply;
            OndataRecieve();
        });

    public IEnumerator<Wait> FeedbackAllMessage()
    {
        chatlist.Clear();
        return OnSuccess<FeedbackHeader>(GetJson(WebUrls.urlFeedbackChat, LocalPlayer.serverID), reply =>
        {
            chatlist.Clear(); // another fetch may have ended meanwhile
            chatlist.AddRange(reply.payload.OfType<FeedbackPayload>());
        });
    }

    /// <summary>The callback learns whether the backend took the message.</summary>
    public IEnumerator<Wait> SubmitFeekback(string feedbackMessage, Action<bool>? onDone = null) =>
        Post(WebUrls.urlFeedback, onDone, new FeedbackPayload
        {
            appid = WebUrls.k_AppId,
            userid = LocalPlayer.serverID,
            name = LocalPlayer.name,
            message = feedbackMessage,
            language = AppSettings.Current.FeedbackClientTag,
            messagetype = FeedbackPayload.k_FromPlayer,
        });

    /// <summary>The callback learns whether the backend took the gift.</summary>
    public IEnumerator<Wait> SendFriendGift(Gift gift, Action<bool>? onDone = null) => Post(WebUrls.urlSendGift, onDone, gift);

    /// <summary>Fetches the gifts for a social id.</summary>
    public IEnumerator<Wait> GetReceivedGifts(string userID) =>
        OnSuccess<ReceivedGiftsHeader>(Web.Get(WithId(WebUrls.urlReceivedGifts, userID)), reply =>
        {
            RecievGift = [.. reply.payload.OfType<GiftsPayload>()];
            GameVar.GiftRecievedNo = RecievGift.Count;
        });

    public IEnumerator<Wait> ConsumeGift(string comsumedGiftID)
    {
        yield return Wait.For(Web.SendJson(HttpMethod.Patch, WithId(WebUrls.urlConsumeGift, comsumedGiftID), json: ""));
    }

    protected override void OnCreated()
    {
        instance = this;
        var settings = AppSettings.Current;
        var chosen = settings.ChosenBackend;
        if (chosen == "")
        {
            m_BuiltIn = new BuiltInBackend(BuiltInFile);
            WebUrls.Production = WebUrls.Staging = m_BuiltIn.Address;
        }
        else
        {
            WebUrls.Production = AsBase(settings.BackendAddress == "" ? chosen : settings.BackendAddress);
            WebUrls.Staging = AsBase(chosen);
        }

        if (isStaging)
            WebUrls.GetUrl();
    }

    protected override void OnDestroyed() => m_BuiltIn?.Dispose();

    private static string AsBase(string address) => address.TrimEnd('/') + "/";

    private static string WithId(string address, string id) => address + Web.PathSegment(id);

    private static Task<WebReply> GetJson(string address, string id) =>
        Web.SendJson(HttpMethod.Get, WithId(address, id), json: "");

    private static IEnumerator<Wait> Post(string address, Action<bool>? onDone, object record) =>
        When(Web.SendJson(HttpMethod.Post, address, Json.Write(record)), reply =>
            onDone?.Invoke(reply.IsSuccess && !(Json.TryRead<Refusal>(reply.Text, out var refusal) && !refusal.success)));

    private static IEnumerator<Wait> OnSuccess<T>(Task<WebReply> request, Action<T> apply) where T : BackendReply =>
        OnReadable<T>(request, reply =>
        {
            if (reply.success)
                apply(reply);
        });

    private static IEnumerator<Wait> OnReadable<T>(Task<WebReply> request, Action<T> apply) where T : BackendReply =>
        When(request, reply =>
        {
            if (Json.TryRead<T>(reply.Text, out var record))
                apply(record);
            else
                Log.Info($"The backend sent no {typeof(T).Name}: {reply.NetworkError ?? $"status {reply.Status}"}");
        });

    private static IEnumerator<Wait> When(Task<WebReply> request, Action<WebReply> then)
    {
        yield return Wait.For(request);
        then(request.Result);
    }

    /// <summary>Replies to a post have no fixed form; only one that says so outright counts as a refusal.</summary>
    private sealed class Refusal
    {
        public bool success = true;
    }
}
