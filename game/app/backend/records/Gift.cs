namespace Vantrel.App;

/// <summary>Chips for a friend, or a request for some.</summary>
public sealed class Gift
{
    public const int k_Chips = 1;
    public const int k_Request = 3;

    public string giftname = ""; // the amount, "0" for a request
    public string from_username = "";
    public string giftfrom = ""; // social id
    public string giftto = ""; // social id
    public int gifttype = k_Chips;
    public string appid = WebUrls.k_AppId;
    public int giftid;
}
