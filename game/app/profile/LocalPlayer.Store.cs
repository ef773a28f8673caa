using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Vantrel.App;

// Loading and saving.
public static partial class LocalPlayer
{
    private const string k_GuestName = "Guest";

    private static readonly (PropertyInfo Property, StoredAttribute Entry)[] s_Stored =
    [
        .. from property in typeof(LocalPlayer).GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           from entry in property.GetCustomAttributes<StoredAttribute>()
           select (property, entry),
    ];

    public static bool isInitialized { get; private set; }

    [Stored("_firstTime")] private static bool _firstTime { get; set; } = true;
    [Stored("_serverIDIsBuiltIn")] private static bool ServerIdIsBuiltIn { get; set; }
    [Stored("_otherServerID")] private static string OtherServerId { get; set; } = "";

    public static void LoadLocalPlayer()
    {
        name = k_GuestName + Chance.Range(1000, 10_000);
        lastBounsTime = Clock.Now.AddDays(-1);
        MystryTime = Clock.Now.AddHours(-12);
        SpinWheelTime = DailyTasktime = Clock.Now.Date.AddDays(-1);
        Preferences.Mend(
            from stored in s_Stored
            where stored.Entry is { Load: true, Save: true }
            select (stored.Entry.Key, new Predicate<object>(value => stored.Entry.Decode(stored.Property, value) != null)));
        foreach (var (property, entry) in s_Stored)
            entry.ReadInto(property);
        isInitialized = true;

        if (!isNotificationsEnabled && NotificationManagerAndroid.Instance.Exists())
        {
            NotificationManagerAndroid.Instance.CheckPlayerNotificationStatus();
            NotificationManagerAndroid.Instance.CancleNotification();
        }

        if (_firstTime)
        {
            ReadAndroidSharedPreferences(AppSettings.Current.LegacyProfileFile);
            _firstTime = false;
            SaveLocalPlayer();
        }
    }

    /// <summary>Writes the whole profile to the disk in one step. Before the profile is loaded it writes nothing.</summary>
    public static void SaveLocalPlayer()
    {
        if (!isInitialized)
            return;

        foreach (var (property, entry) in s_Stored)
            entry.WriteFrom(property);
        Preferences.Flush();
    }

    /// <summary>Takes the id that a backend has issued. A name that the player chose stays.</summary>
    public static void Register(long id)
    {
        serverID = id.ToText();
        if (name.StartsWith(k_GuestName, StringComparison.Ordinal) && name[k_GuestName.Length..].AsLong() != null)
            name = k_GuestName + serverID;
        SaveLocalPlayer();
    }

    /// <summary>
    /// An id of the built-in backend would name a stranger on a configured one, and the other way round.
    /// So the id of the backend that is not in use is put aside until it is used again.
    /// </summary>
    public static void UseServerIdOf(bool builtInBackend)
    {
        if (ServerIdIsBuiltIn != builtInBackend)
            (serverID, OtherServerId, ServerIdIsBuiltIn) = (OtherServerId, serverID, builtInBackend);
    }

    /// <summary>Takes over balance and level from the preferences file of the older app, if there is one.</summary>
    private static void ReadAndroidSharedPreferences(string path)
    {
        if (!File.Exists(path))
            return;

        try
        {
            using var file = File.OpenRead(path);
            using var reader = XmlReader.Create(file, new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
            var nodes = XElement.Load(reader).Elements().ToLookup(node => node.Attribute("name")?.Value);
            long? Number(string key) => nodes[key].LastOrDefault()?.Attribute("value")?.Value.AsLong();

            balance = Number("BALANCE") ?? balance;
            level = Number("currentlevel") ?? level;
        }
        catch (Exception failure) when (failure is XmlException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The older app's profile is skipped: {failure.Message}");
        }
    }
}
