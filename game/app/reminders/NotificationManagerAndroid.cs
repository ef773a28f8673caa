/*
 * Schedules a daily reminder through the NotificationSchedule on the same object. OnCreated
 * connects the two, OnFirstFrame schedules the first reminder, and each reminder shown leads
 * OnShown to schedule the next. Switching reminders off before the first frame prevents that first
 * one; later it cancels what is waiting. Custom notifications share the schedule but are not
 * repeated.
 */
namespace Vantrel.App;

/// <summary>Keeps one reminder scheduled for the evening, unless the player has switched reminders off.</summary>
public sealed class NotificationManagerAndroid : Component
{
    /// <summary>
    /// The channel id is also how OnShown tells a reminder from a custom notification.
    /// </summary>
    private const string k_ReminderChannel = "Quellan_notification";
    private const string k_CustomChannel = "Quellan_notification1";

    private static readonly string[] NotificationMsg =
    [
        "There are some terrorist in building your duty calls you to save hostages.",
        "There has been a  terror attack kill the terrorist and save hostages",
        "There is terrorist attack You are being called for the mission",
        "Terrorist attack Neutralize the threat , save hostages",
    ];

    /// <summary>
    /// Null until OnCreated has run.
    /// </summary>
    public static NotificationManagerAndroid Instance = null!;

    internal int HR = 19;
    internal int Min = 10;

    private NotificationSchedule m_Schedule = null!;
    /// <summary>
    /// Looked at only in OnFirstFrame; a direct call to SendNotificationAndroid schedules
    /// regardless of it.
    /// </summary>
    private bool isNotificationEnabled = true;

    /// <summary>Replaces all that is scheduled or shown with the next reminder.</summary>
    public void SendNotificationAndroid()
    {
        Log.Info($"in start of notification manager at {Clock.Now}");
        var time = NextTime(HR, Min);
        Log.Info($"{time}{(time.Date > Clock.Now.Date ? " in IF" : " in else")}");
        // Has to come before the new reminder is added, or it would cancel that one too. Custom
        // notifications go as well.
        CancleNotification();
        ScheduleReminder(time);
    }

    public void RescheduleAllNotification() => SendNotificationAndroid();

    /// <summary>Schedules one more notification beside the reminder.</summary>
    public void SendCustomeNotification(int Hour, int MIN, string NotificationMessage)
    {
        Log.Info($"in start of custom notification manager at {Clock.Now}");
        // Nothing is cancelled first, so repeated calls add up.
        Schedule(k_CustomChannel, "Quellan Live", NotificationMessage, NextTime(Hour, MIN));
    }

    public void CancleNotification()
    {
        m_Schedule.CancelScheduled();
        m_Schedule.RemoveShown();
    }

    /// <summary>Called when the profile says that reminders are off.</summary>
    public void CheckPlayerNotificationStatus()
    {
        isNotificationEnabled = false;
        // Notifications already on display stay; CancleNotification removes those too.
        m_Schedule.CancelScheduled();
    }

    protected override void OnCreated()
    {
        Instance = this;
        m_Schedule = Require<NotificationSchedule>();
        m_Schedule.Shown.Add(OnShown);
    }

    protected override void OnFirstFrame()
    {
        if (isNotificationEnabled)
            SendNotificationAndroid();
    }

    /// <summary>
    /// Gives the next time the clock shows this hour and minute, in local time. For 19:10, a call
    /// at 18:00 gives today and one at 19:11 gives tomorrow; at exactly 19:10:00 it is still today.
    /// </summary>
    private static DateTime NextTime(int hour, int minute)
    {
        var now = Clock.Now;
        var today = now.Date.AddHours(hour).AddMinutes(minute);
        Log.Info($"Notification time {today}");
        return now > today ? today.AddDays(1) : today;
    }

    // The game may stay open for days.
    private void OnShown(Notification notification)
    {
        if (notification.channel.id == k_ReminderChannel)
            ScheduleReminder(NextTime(HR, Min));
    }

    /// <summary>
    /// The message is drawn when the reminder is scheduled, not when it is shown.
    /// </summary>
    private void ScheduleReminder(DateTime time) =>
        Schedule(k_ReminderChannel, "Drevask", Chance.Pick(NotificationMsg), time);

    private void Schedule(string channelId, string title, string text, DateTime time) => m_Schedule.Add(new()
    {
        channel = new()
        {
            id = channelId,
            name = "Quellan Poker",
            description = "app notifications",
            importance = NotificationChannel.k_HighImportance,
        },
        title = title,
        text = text,
        smallIcon = "quellan_1",
        largeIcon = "quellan_2",
        time = time,
    });
}
