/*
 * Checks the daily reminder at 19:10 and the notifications that wait beside it. The tests move
 * Clock.Now by hand and then run frames, in which the app notices what is due, shows it as a toast
 * and plans the next evening. Restarts show what the schedule brings back from disk.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public class ReminderTests
{
    /// <summary>
    /// Looked up anew at each use, because a restart brings another schedule.
    /// </summary>
    private static IReadOnlyList<Notification> Waiting => Scenes.FindFirst<NotificationSchedule>()!.Waiting;

    /// <summary>
    /// At 18:00 the reminder is still to come that day; at 19:11 it has just passed, so it moves to
    /// 5 March.
    /// </summary>
    [Theory]
    [InlineData(18, 0, 4)]
    [InlineData(19, 11, 5)]
    public void EveryStartLeavesOneReminderForTheNextEvening(int hour, int minute, int day)
    {
        using var first = new TestWorld();
        Clock.Now = new(2026, 3, 4, hour, minute, 0);
        first.Boot();
        first.RunFrames();

        using var second = first.KillAndRestart();
        second.Boot();
        Assert.Single(Waiting); // from the disk
        // The start must replace the reminder it read from disk, not add a second one.
        second.RunFrames();

        Assert.Equal(new(2026, 3, day, 19, 10, 0), Assert.Single(Waiting).time);
    }

    [Fact]
    public void AStartWithRemindersOffLeavesNone()
    {
        using var first = new TestWorld();
        first.Boot(() => LocalPlayer.isNotificationsEnabled = false);
        NotificationManagerAndroid.Instance.SendCustomeNotification(20, 0, "Tournament");

        using var second = first.KillAndRestart();
        second.Boot();
        second.RunFrames();

        // The 20:00 notification must be gone too, not just the evening reminder.
        Assert.Empty(Waiting);
    }

    [Fact]
    public void AGameThatStaysOpenRemindsEveryEvening()
    {
        using var world = new TestWorld();
        world.Load(SceneNames.k_Home);

        for (var evening = new DateTime(2026, 3, 4, 19, 10, 0); evening.Day < 7; evening = evening.AddDays(1))
        {
            Clock.Now = evening;
            world.Run(2.2f);

            Assert.StartsWith("Drevask: ", world.TextOf("Toast"));
            Assert.Equal(evening.AddDays(1), Assert.Single(Waiting).time);
            // The toast has to vanish first, or the next round could pass on the old one.
            world.RunUntil(() => !world.IsShown("Toast"));
        }
    }

    [Fact]
    public void WithoutADesktopServiceADueNotificationShowsInTheWindowOnce()
    {
        using var world = new TestWorld();
        world.Load(SceneNames.k_Home);
        NotificationManagerAndroid.Instance.SendCustomeNotification(12, 30, "Tournament");

        Clock.Now = Clock.Now.AddMinutes(30);
        world.Run(1.2f);

        Assert.Equal("Quellan Live: Tournament", world.TextOf("Toast"));
        // The shown notification has left the list and the evening reminder remains, so it cannot
        // show again.
        Assert.Equal("Drevask", Assert.Single(Waiting).title);
    }
}
