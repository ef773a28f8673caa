namespace Vantrel.App;

/// <summary>The game's pages in the store, and sharing. Each call is false when there was nothing to open.</summary>
public static class Store
{
    public static bool OpenPage() => Open(AppSettings.Current.StorePageAddress);

    public static bool OpenReviewPage() => Open(AppSettings.Current.ReviewAddress);

    /// <summary>Prepares a message that the player can send, by default as an e-mail.</summary>
    public static bool Share(string subject, string text)
    {
        var address = AppSettings.Current.ShareAddress;
        var joint = address.Contains('?') ? '&' : '?';
        var query = $"subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}";
        return address != "" && Open(address + joint + query);
    }

    private static bool Open(string address) => address != "" && Device.OpenAddress(address);
}
