using Vantrel.App;

namespace Vantrel.Tests;

public sealed class SettingsPanelTests : HomeTest
{
    [Fact]
    public void TheSwitchesTakeEffectAtOnce()
    {
        GoHome("Settings", "music", "notifications", "sounds");
        var schedule = Scenes.FindFirst<NotificationSchedule>()!;
        World.Sounds.Clear();
        World.Press("rules", "RulesPanel/Close");
        Assert.Equal((false, 0, 0), (GeneralFX.instance.IsPlaying("lobby_sound2"), schedule.Waiting.Count, World.Sounds.Count));

        World.Press("music", "notifications");

        Assert.Equal((true, 1), (GeneralFX.instance.IsPlaying("lobby_sound2"), schedule.Waiting.Count));
    }

    [Fact]
    public void TheSwitchesSurviveAKillOnceThePanelIsClosed()
    {
        GoHome("Settings", "music", "sounds", "SettingsPanel/Close");

        KillAndComeBack("Settings", "sounds", "notifications");
        Assert.Equal((true, false, false), Switches());
        PressEscape();

        KillAndComeBack();
        Assert.Equal((true, false, false), Switches());

        static (bool Sound, bool Music, bool Reminders) Switches() =>
            (LocalPlayer.isSoundEnabled, LocalPlayer.isMusicEnabled, LocalPlayer.isNotificationsEnabled);
    }

    [Fact]
    public void LoginLogsAPlayerOutAndOffersTheLoginToTheOthers()
    {
        GoHome(() => (LocalPlayer.isLoggedIn, LocalPlayer.facebookID) = (true, "55"), "Settings", "login");
        Assert.Equal(("You have logged out", false), (Toast, LocalPlayer.isLoggedIn));

        World.Press("login", "Facebook");

        Assert.False(World.IsShown("SettingsPanel"));
    }

    [Theory]
    [InlineData("feedback", "Your Not connected to Internet")]
    [InlineData("login", "You are not connected to Internet")]
    [InlineData("Update", "The store page is not available")]
    public void WhatCannotBeReachedSaysSo(string button, string toast)
    {
        UsePeer();
        Web.PretendedNetwork = false;

        GoHome("Settings", button);

        Assert.Equal(toast, Toast);
    }
}
