/*
 * Checks how AppSettings.Read layers its sources and how it treats arguments it can't use. Read
 * gets the file's lines, a lookup for environment variables and the arguments, and a later source
 * replaces an earlier one. A further test ties the shipped file to the defaults in the class, so
 * the two must be changed together.
 */
using Vantrel.App;

namespace Vantrel.Tests;

public class AppSettingsTests
{
    [Fact]
    public void ArgumentsOverrideTheEnvironmentWhichOverridesTheFile()
    {
        var environment = new Dictionary<string, string> { ["VANTREL_PICTUREHOST"] = "env", ["VANTREL_SPEECHADDRESS"] = "env" };

        var settings = AppSettings.Read(
            ["# PingAddress = comment", "BackendAddress = http://file/?a=b", "PictureHost = file", "SpeechAddress = file"],
            environment.GetValueOrDefault,
            ["speechaddress=argument"]);

        Assert.Equal(
            ["", "http://file/?a=b", "env", "argument"],
            [settings.PingAddress, settings.BackendAddress, settings.PictureHost, settings.SpeechAddress]);
    }

    [Fact]
    public void TheShippedFileStatesEverySettingWithItsDefault()
    {
        var lines = File.ReadAllLines(AppSettings.FilePath);

        // Reflection picks up a newly added instance field by itself, so the test fails until the
        // shipped file has its line. Trim drops the blank that an empty default would leave after
        // the equals sign.
        Assert.All(typeof(AppSettings).GetFields().Where(field => !field.IsStatic), setting =>
            Assert.Contains($"{setting.Name} = {setting.GetValue(new AppSettings())}".Trim(), lines));
    }

    [Fact]
    public void AMistypedSettingIsReportedWithoutItsValue()
    {
        using var world = new TestWorld();

        AppSettings.Read([], _ => null, ["SignInSecret=hunter2", "hunter2"]);

        // Both arguments are reported: one names no setting, the other has no equals sign.
        Assert.Equal(2, world.Logged.Count);
        Assert.DoesNotContain(world.Logged, line => line.Contains("hunter2"));
    }
}
