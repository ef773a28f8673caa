using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>
/// Random play through the main menu and all levels, ten minutes for each seed, at 30, 60 and 144 frames a second by turns.
/// A seed repeats its game, and stops at its first fault.
/// </summary>
internal static class LevelSoak
{
    private const float k_Seconds = 600f;

    private static readonly int[] s_FrameRates = [30, 60, 144];

    /// <param name="args">The first seed, and how many.</param>
    public static void Run(string[] args)
    {
        var first = args is [var seed, ..] ? int.Parse(seed) : 0;
        var count = args is [_, var number] ? int.Parse(number) : s_FrameRates.Length;
        Dictionary<string, int> tally = [];

        var faults = Enumerable.Range(first, count).Count(seed => !StaysClean(seed, tally));

        Console.WriteLine(string.Join(", ", tally.OrderBy(pair => pair.Key).Select(pair => $"{pair.Key} {pair.Value}")));
        Console.WriteLine($"{count} seeds of {k_Seconds / 60f} minutes, {faults} with a fault");
        Environment.ExitCode = Math.Sign(faults);
    }

    private static bool StaysClean(int seed, Dictionary<string, int> tally)
    {
        var rate = s_FrameRates[seed % s_FrameRates.Length];
        using var driver = new Driver(seed) { FrameTime = 1f / rate };
        var game = new WatchedGame(driver, tally);
        try
        {
            new RandomPlayer(game, new Random(seed)).Play(k_Seconds);
            Console.WriteLine($"seed {seed} at {rate}: clean");
            return true;
        }
        catch (SoakFault fault)
        {
            Console.WriteLine($"seed {seed} at {rate}, in {Scenes.Current.Name}: {fault.Message}\n{game.LastNotes}");
            return false;
        }
    }
}
