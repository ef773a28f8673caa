namespace Vantrel.App;

/// <summary>
/// The notifications that are still to come. They are kept on disk and shown while the game runs: by the desktop where it
/// has a service for that, else as a toast.
/// </summary>
public sealed class NotificationSchedule : Component
{
    private const string k_Key = "scheduledNotifications";
    private const float k_ToastTime = 6f;

    private readonly List<Notification> m_Waiting = [];
    private readonly List<Task<uint?>> m_OnDesktop = [];

    public IReadOnlyList<Notification> Waiting => m_Waiting;

    public WiredEvent<Notification> Shown { get; } = new();

    public void Add(Notification notification)
    {
        m_Waiting.Add(notification);
        Save();
    }

    public void CancelScheduled()
    {
        m_Waiting.Clear();
        Save();
    }

    public void RemoveShown()
    {
        m_OnDesktop.ForEach(shown => _ = DesktopNotices.Close(shown));
        m_OnDesktop.Clear();
    }

    protected override void OnCreated()
    {
        Json.TryRead<Stored>(Preferences.GetText(k_Key), out var stored);
        m_Waiting.AddRange(stored?.notifications.OfType<Notification>() ?? []);
        StartRoutine(ShowWhenDue());
    }

    private static IEnumerator<Wait> ToastUnless(Task<uint?> onDesktop, Notification notification)
    {
        yield return Wait.For(onDesktop);
        if (onDesktop.Result == null && GeneralFX.instance.Exists())
            GeneralFX.instance.ShowToast($"{notification.title}: {notification.text}", k_ToastTime);
    }

    private IEnumerator<Wait> ShowWhenDue()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1f);
            // Not at its very time: the next evening's would be scheduled for the same moment.
            if (m_Waiting.Find(static notification => notification.time < Clock.Now) is { } due)
            {
                m_Waiting.Remove(due);
                Save();
                m_OnDesktop.Add(DesktopNotices.Show(due.channel.name, due.smallIcon, due.title, due.text));
                Shown.Raise(due);
                yield return Wait.For(ToastUnless(m_OnDesktop[^1], due));
            }
        }
    }

    private void Save()
    {
        Preferences.SetText(k_Key, Json.Write(new Stored { notifications = m_Waiting }));
        Preferences.Flush();
    }

    private sealed class Stored
    {
        public List<Notification> notifications = [];
    }
}
