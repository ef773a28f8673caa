/*
 * Turns the command line into an immutable record that Program and Launcher read. Parse cuts the
 * arguments into groups, each an option with its values, and folds them through With, which
 * returns a changed copy or null. The first null ends the loop, so one bad option refuses the
 * whole line. A repeated option replaces its earlier value, except that settings add up.
 */
using Vantrel.Workbench;

namespace Vantrel;

/// <summary>What the command line asks for.</summary>
internal sealed record StartOptions
{
    public const string Usage = """
        Usage: Vantrel [OPTION...]
          --scene NAME           start with this scene
          --profile NAME         play as a sample player (beginner or rich), in a temporary data folder
          --data DIR             keep the player's files in this folder
          --size WxH             the window's or the shots' size in pixels
          --set NAME=VALUE       override a line of settings.ini
          --log                  keep the log on, and report in it what the player does
          --shots DIR [NAME...]  draw pictures of the scenes, or of those whose names start like this, and quit
          --frames N             with --shots: also time N frames of each
          --share K/N            with --shots: only the Kth of every N, so that N programs can share the work
        """;

    public string? Scene { get; private init; }

    /// <summary>
    /// Looked up while parsing, so an unknown name is refused there. When set, Launcher uses a
    /// temporary folder even if DataFolder is given.
    /// </summary>
    public Action? Profile { get; private init; }

    public string? DataFolder { get; private init; }

    public (int Width, int Height)? Size { get; private init; }

    public string[] Settings { get; private init; } = [];

    public bool KeepsLog { get; private init; }

    public string? ShotsFolder { get; private init; }

    public string[] ShotNames { get; private init; } = [];

    public int TimedFrames { get; private init; }

    /// <summary>Counted from 1.</summary>
    public (int Number, int Of) Share { get; private init; } = (1, 1);

    /// <summary>Null when the arguments don't follow <see cref="Usage"/>.</summary>
    public static StartOptions? Parse(string[] args)
    {
        StartOptions? options = new();
        for (var next = 0; next < args.Length && options is not null;)
        {
            // The first word is taken whatever it is, so a stray word forms its own group and With
            // refuses it. "--shots out Home --log" gives two groups, of three words and one.
            string[] words = [args[next], .. args.Skip(next + 1).TakeWhile(word => word is not ['-', '-', ..])];
            next += words.Length;
            options = words.Contains("") ? null : options.With(words);
        }

        return options;
    }

    /// <summary>
    /// A value that fails its guard falls through to null: "--size 1280x" has an empty height, and
    /// "--share 3/2" has a number above its total.
    /// </summary>
    private StartOptions? With(string[] words) => words switch
    {
        ["--scene", var name] => this with { Scene = name },
        ["--profile", var name] when SampleProfiles.Named(name) is { } profile => this with { Profile = profile },
        ["--data", var folder] => this with { DataFolder = folder },
        ["--size", var size] when size.Split('x') is [var w, var h] && Count(w) is { } width && Count(h) is { } height =>
            this with { Size = (width, height) },
        ["--set", var setting] => this with { Settings = [.. Settings, setting] },
        ["--log"] => this with { KeepsLog = true },
        ["--shots", var folder, .. var names] => this with { ShotsFolder = folder, ShotNames = names },
        ["--frames", var text] when Count(text) is { } frames => this with { TimedFrames = frames },
        ["--share", var share] when share.Split('/') is [var k, var n] && Count(k) is { } number && Count(n) is { } of
            && number <= of => this with { Share = (number, of) },
        _ => null,
    };

    /// <summary>
    /// Zero, negative numbers, text and anything too large for an int all give null.
    /// </summary>
    private static int? Count(string text) => int.TryParse(text, out var count) && count > 0 ? count : null;
}
