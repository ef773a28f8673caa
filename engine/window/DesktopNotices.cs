using System.ComponentModel;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Vantrel.Engine;

/// <summary>The desktop's own notifications, on desktops that offer them on the session bus.</summary>
public static partial class DesktopNotices
{
    private const string k_Service = "org.freedesktop.Notifications";

    /// <summary>Gives the notice's number, or null when no service answered. A world without a window asks none.</summary>
    public static Task<uint?> Show(string sender, string icon, string title, string text) =>
        Window.Current is null ? Task.FromResult<uint?>(null) : Task.Run(() => Notify(sender, icon, title, text));

    /// <summary>Takes away what <see cref="Show"/> has shown.</summary>
    public static async Task Close(Task<uint?> shown)
    {
        if (await shown.ConfigureAwait(false) is { } number)
            await Call("CloseNotification", $"uint32 {number}");
    }

    private static async Task<uint?> Notify(string sender, string icon, string title, string text)
    {
        var answer = await Call(
            "Notify", Quoted(sender), "uint32 0", Quoted(icon), Quoted(title), Quoted(text), "@as []", "@a{sv} {}", "int32 -1");
        return uint.TryParse(NoticeNumber().Match(answer).Groups[1].ValueSpan, out var number) ? number : null;
    }

    private static string Quoted(string text) => $"'{text.Replace(@"\", @"\\").Replace("'", @"\'")}'";

    private static async Task<string> Call(string method, params string[] arguments)
    {
        string[] call =
            ["call", "--session", "--timeout", "2", "--dest", k_Service, "--object-path", "/org/freedesktop/Notifications"];
        var start = new ProcessStartInfo("gdbus", [.. call, "--method", $"{k_Service}.{method}", .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
        };
        try
        {
            using var process = Process.Start(start)!;
            return await process.StandardOutput.ReadToEndAsync();
        }
        catch (Win32Exception)
        {
            return ""; // this system has no such program
        }
    }

    [GeneratedRegex(@"^\(uint32 (\d+),\)")]
    private static partial Regex NoticeNumber();
}
