/*
 * Picks shots from ShotList, plays each in a world of its own and saves the last frame as a PNG.
 * Run checks the names and makes the folder before it draws anything, then passes the shots from
 * Chosen to Take one by one. Take reports failure by throwing; Run catches that, counts it and
 * goes on, so the exit code is 1 if any shot failed. All shots share one Offscreen.
 */
using System.Diagnostics;

namespace Vantrel.Workbench;

/// <summary>Draws shots to PNG files. One fails when its picture is blank, its script throws, or an error is logged.</summary>
internal static class ShotRunner
{
    /// <summary>Returns the exit code.</summary>
    public static int Run(StartOptions options)
    {
        // One name that matches nothing stops the whole run, so a misspelt name cannot pass as a
        // success. With no names given there is nothing to check.
        if (options.ShotNames.FirstOrDefault(name => !ShotList.All.Any(shot => Matches(shot, name))) is { } unknown)
        {
            var known = string.Join(", ", ShotList.All.Select(shot => shot.Name));
            Console.Error.WriteLine($"No shot starts with {unknown}. There are: {known}.");
            return 1;
        }

        string folder;
        try
        {
            folder = Directory.CreateDirectory(options.ShotsFolder!).FullName;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The folder for the pictures cannot be made: {e.Message}");
            return 1;
        }

        using var screen = new Offscreen();
        var failures = 0;
        foreach (var shot in Chosen(options))
        {
            try
            {
                Take(shot, screen, Path.Combine(folder, shot.Name + ".png"), options);
            }
            catch (Exception e) // whatever a script throws fails this shot alone
            {
                Console.Error.WriteLine($"FAILED {shot.Name}: {e}");
                failures++;
            }
        }

        return failures == 0 ? 0 : 1;
    }

    /// <summary>
    /// Shares count from 1 and go by position after the name filter: number 2 of 3 takes the
    /// indexes 1, 4, 7 and so on. Run with each number once, the shares cover each chosen shot
    /// exactly once.
    /// </summary>
    public static IEnumerable<Shot> Chosen(StartOptions options) => ShotList.All
        .Where(shot => options.ShotNames is [] || options.ShotNames.Any(name => Matches(shot, name)))
        .Where((_, index) => index % options.Share.Of == options.Share.Number - 1);

    private static bool Matches(Shot shot, string name) => shot.Name.StartsWith(name, StringComparison.Ordinal);

    private static void Take(Shot shot, Offscreen screen, string path, StartOptions options)
    {
        File.Delete(path); // an old picture must not pass for the new one
        var watch = Stopwatch.StartNew();
        using var driver = new Driver(shot.Seed);
        // A size from the options beats the shot's own. It is set before the scene loads, so the
        // scene starts at its final size.
        var (width, height) = options.Size ?? (shot.Width, shot.Height);
        Device.SetWindowSize(width, height);
        shot.Before?.Invoke(driver);
        driver.Load(shot.Scene);
        shot.Script?.Invoke(driver);
        // Runs one more frame after the script, so the picture shows the world a step later than
        // the script left it.
        driver.World.RunFrame(driver.FrameTime, screen.Draw);
        var untilPicture = watch.ElapsedMilliseconds;

        var picture = screen.ReadPicture();
        // Saved before the check for blankness, so that a failed picture can still be looked at.
        File.WriteAllBytes(path, picture.ToPng());
        if (picture.IsBlank)
            throw new InvalidOperationException("The picture is blank.");

        var figures = options.TimedFrames > 0
            ? $": first picture after {untilPicture} ms, median frame {MedianFrame(driver, screen, options.TimedFrames):F1} ms"
            : "";
        Console.WriteLine(path + figures);
    }

    /// <summary>
    /// Goes on running the same world after the picture is saved. Take calls it for more than zero
    /// frames, so there is a middle to read; with an even count it is the upper of the two, such as
    /// the third of four.
    /// </summary>
    private static double MedianFrame(Driver driver, Offscreen screen, int frames)
    {
        var milliseconds = new double[frames];
        for (var i = 0; i < frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            driver.World.RunFrame(driver.FrameTime, screen.Draw);
            milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(milliseconds);
        return milliseconds[frames / 2];
    }
}
