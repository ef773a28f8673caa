namespace Vantrel.App;

/// <summary>A gift or request that waits for the player.</summary>
public sealed class GiftsPayload
{
    public string appid = "";
    public string from_username = "";
    public string giftfrom = "";
    public int giftid;
    public string giftname = ""; // the amount, "0" for a request
    public string giftto = "";
    public int gifttype;
}
