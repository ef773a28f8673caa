using System.Runtime.CompilerServices;

namespace Vantrel.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The developers' log. While it is off, interpolated messages are not even put together.</summary>
public static class Log
{
    private static readonly Lock s_Gate = new();

    /// <summary>The game's wish.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Keeps the log on whatever the game wishes.</summary>
    public static bool KeptOn { get; set; }

    public static bool IsOn => Enabled || KeptOn;

    /// <summary>Receives the lines, one at a time, on the thread that logged them.</summary>
    public static Action<LogLevel, string> Sink { get; set; } = WriteToConsole;

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Info(ref LogText message) => Write(LogLevel.Info, message.Take());

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Warning(ref LogText message) => Write(LogLevel.Warning, message.Take());

    public static void Error(string message) => Write(LogLevel.Error, message);

    public static void Error(ref LogText message) => Write(LogLevel.Error, message.Take());

    /// <summary>An error that names where it happened; scene objects and components give their path.</summary>
    public static void Exception(Exception exception, object? source) => Error($"{source}: {exception}");

    /// <summary>A warning that is meant for the player, and so is written even while the log is off.</summary>
    internal static void Alert(string message)
    {
        lock (s_Gate)
            Sink(LogLevel.Warning, message);
    }

    internal static void Reset()
    {
        Enabled = true;
        KeptOn = false;
        Sink = WriteToConsole;
    }

    private static void Write(LogLevel level, string message)
    {
        if (!IsOn)
            return;
        lock (s_Gate)
            Sink(level, message);
    }

    private static void WriteToConsole(LogLevel level, string message) => Console.Error.WriteLine($"[{level}] {message}");
}

/// <summary>An interpolated log message whose holes are evaluated only while the log is on.</summary>
[InterpolatedStringHandler]
public ref struct LogText
{
    private DefaultInterpolatedStringHandler m_Text;

    public LogText(int literalLength, int formattedCount, out bool isOn)
    {
        isOn = Log.IsOn;
        if (isOn)
            m_Text = new DefaultInterpolatedStringHandler(literalLength, formattedCount);
    }

    public void AppendLiteral(string text) => m_Text.AppendLiteral(text);

    public void AppendFormatted<T>(T value, string? format = null) => m_Text.AppendFormatted(value, format);

    internal string Take() => m_Text.ToStringAndClear();
}
