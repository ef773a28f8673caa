using System.Runtime.CompilerServices;
using Vantrel.Shooter;

namespace Vantrel.Workbench;

/// <summary>
/// Plays the game without a player and without waiting, for tests, shots and benches: a clean world with an empty
/// data folder, whose time, date and chance are the same at every run.
/// </summary>
public partial class Driver : IDisposable
{
    private static readonly DateTime s_StartDate = new(2026, 3, 4, 12, 0, 0, DateTimeKind.Local);

    private readonly List<(LogLevel Level, string Text)> m_Log = [];
    private readonly string m_DataFolder = Path.Combine(Path.GetTempPath(), $"vantrel-{Guid.NewGuid():N}");

    public Driver(int seed = 1)
    {
        World = new World([.. SceneList.All, .. WorkbenchScenes.All], seed) { WaitsForTasks = true };
        DataFolder.Path = m_DataFolder;
        GameStatics.Restore();
        Clock.Now = s_StartDate;
        Log.KeptOn = true;
        Log.Sink = Record;
    }

    public World World { get; }

    /// <summary>The real seconds of each frame. At 0.02 every frame has exactly one physics step.</summary>
    public float FrameTime { get; set; } = 1f / 60f;

    /// <summary>The log's lines of all levels, but for the errors that were taken.</summary>
    public IReadOnlyList<string> Logged
    {
        get
        {
            lock (m_Log)
                return [.. m_Log.Select(line => line.Text)];
        }
    }

    /// <summary>Loads a scene as the program would, after starting its services, and runs the first frame.</summary>
    public void Load(string scene)
    {
        ShooterStartUp.Run();
        Scenes.Load(scene);
        RunFrames(2);
    }

    public void RunFrames(int count = 1)
    {
        for (var i = 0; i < count; i++)
            World.RunFrame(FrameTime);
    }

    /// <summary>Lets real seconds pass, in whole frames.</summary>
    public void Run(float seconds) => RunFrames((int)MathF.Round(seconds / FrameTime));

    /// <summary>Runs frames until that many physics steps are done.</summary>
    public void RunSteps(int count = 1)
    {
        for (var i = 0; i < count; i++)
            World.RunFrame(Clock.StepTime / Clock.Scale);
    }

    /// <summary>Runs frames until the condition holds, and throws when it does not within the seconds.</summary>
    public void RunUntil(Func<bool> condition, float seconds = 30f,
        [CallerArgumentExpression(nameof(condition))] string text = "")
    {
        for (var passed = 0f; !condition(); passed += FrameTime)
        {
            if (passed > seconds)
                throw new TimeoutException($"Not within {seconds} s: {text}");
            RunFrames();
        }
    }

    /// <summary>The errors and exceptions logged since the last call.</summary>
    public string[] TakeErrors()
    {
        lock (m_Log)
        {
            string[] errors = [.. m_Log.Where(line => line.Level == LogLevel.Error).Select(line => line.Text)];
            m_Log.RemoveAll(line => line.Level == LogLevel.Error);
            return errors;
        }
    }

    /// <summary>Quits the world, and throws when an error was logged that nobody took.</summary>
    public void Dispose()
    {
        World.Dispose();
        if (Directory.Exists(m_DataFolder))
            Directory.Delete(m_DataFolder, recursive: true);
        GC.SuppressFinalize(this);
        if (TakeErrors() is { Length: > 0 } errors)
            throw new InvalidOperationException(
                $"{errors.Length} errors were logged:\n{string.Join('\n', errors.Distinct().Take(3))}");
    }

    private void Record(LogLevel level, string text)
    {
        lock (m_Log)
            m_Log.Add((level, text));
    }
}
