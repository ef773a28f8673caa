namespace Vantrel.App;

/// <summary>One notification, due at a local time. Saved as JSON.</summary>
public sealed class Notification
{
    public NotificationChannel channel = new();
    public string title = "";
    public string text = "";
    public string smallIcon = ""; // names in the desktop's icon theme
    public string largeIcon = "";
    public DateTime time;
}

/// <summary>A kind of notification. The desktop shows its name as the sender.</summary>
public sealed class NotificationChannel
{
    public const int k_HighImportance = 4;

    public string id = "";
    public string name = "";
    public string description = "";
    public int importance;
}
