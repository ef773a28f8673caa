/*
 * Runs the game frame by frame and throws a SoakFault as soon as a frame breaks a rule. Pass, Tap
 * and PassUntil all end in RunFrame, which lets the avatars watch the frame, tells them of a new
 * scene, and then checks pause, sound and time scale. Pressed keys stay in m_Held across calls
 * until they are released.
 */
using Vantrel.Shooter;
using Vantrel.Workbench;

namespace Vantrel.Bench;

/// <summary>The running game, with keys to press. Every frame of it is checked, and what has happened is noted.</summary>
internal sealed class WatchedGame
{
    private const int k_NotesShown = 40;

    private readonly Dictionary<string, int> m_Tally;
    private readonly List<string> m_Notes = [];
    private readonly List<Key> m_Held = [];
    private readonly Avatar[] m_Avatars;
    /// <summary>
    /// Starting from the current scene keeps it from being announced as new.
    /// </summary>
    private Scene m_Scene = Scenes.Current;

    public WatchedGame(Driver driver, Dictionary<string, int> tally)
    {
        (Driver, m_Tally) = (driver, tally);
        // Both are watching all the time; Player is the first that is alive.
        m_Avatars = [new ShooterAvatar(this), new DepotAvatar(this)];
    }

    public static bool IsMenuUp => FpsInputBase.currentContext == FpsInputContext.Menu;

    public Driver Driver { get; }

    /// <summary>The player of the level, while he is there and alive.</summary>
    public Avatar? Player => Array.Find(m_Avatars, avatar => avatar.IsAlive);

    public IEnumerable<Key> HeldKeys => m_Held;

    public string LastNotes => string.Join('\n', m_Notes.TakeLast(k_NotesShown));

    public void Note(string what, object? detail = null)
    {
        m_Tally[what] = m_Tally.GetValueOrDefault(what) + 1;
        m_Notes.Add($"  {Clock.UnscaledTime,8:f3} {what} {detail}");
    }

    /// <summary>Lets real seconds pass, and at least one frame.</summary>
    public void Pass(float seconds = 0f) => PassUntil(() => false, seconds);

    /// <summary>False when the seconds have run out.</summary>
    public bool PassUntil(Func<bool> condition, float seconds)
    {
        // The condition is tested after each frame, before the time. With frames of 0.02 s, 0.05 s
        // lasts three frames, and 0 s still runs one.
        do
        {
            RunFrame();
            if (condition())
                return true;
        }
        while ((seconds -= Driver.FrameTime) > 0f);
        return false;
    }

    public void Press(Key key)
    {
        // A key already down is not sent again, so each KeyDown has one KeyUp.
        if (m_Held.Contains(key))
            return;
        m_Held.Add(key);
        InputFeed.KeyDown(key);
        InputFeed.Type(new Keystroke(key));
    }

    public void Release(Key key)
    {
        if (m_Held.Remove(key))
            InputFeed.KeyUp(key);
    }

    /// <summary>
    /// Works on a copy, because Release removes from m_Held.
    /// </summary>
    public void ReleaseAll() => Array.ForEach([.. m_Held], Release);

    public void Tap(Key key, float seconds = 0f)
    {
        // A key that is already held would make Press do nothing, so it is let go first.
        Release(key);
        Press(key);
        Pass(seconds);
        Release(key);
    }

    private void RunFrame()
    {
        Driver.World.RunFrame(Driver.FrameTime, draw: () => Array.ForEach(m_Avatars, avatar => avatar.WatchFrame()));
        if (Driver.TakeErrors() is [var error, ..])
            throw new SoakFault(error);

        if (Scenes.Current != m_Scene)
        {
            m_Scene = Scenes.Current;
            Note($"in {m_Scene.Name}");
            Array.ForEach(m_Avatars, avatar => avatar.WatchNewScene());
            Scenes.FindFirst<Mission.Props.Reset>()?.Object.Active = false; // it leads to the casino, and nothing leads back
        }

        // While CanLoad is false, a switch may be under way and two scenes may overlap.
        SoakFault.Unless(Scenes.Loaded.Count == 1 || !TolvSceneManager.CanLoad, "two scenes are left");

        var isPaused = Scenes.FindFirst<InGameMenu>() is { isShown: true };
        // Checks both ways: the menu must stop time, and nothing else may.
        SoakFault.Unless(isPaused == (Clock.Scale == 0f), isPaused ? "time goes on behind the menu" : "time is left frozen");
        SoakFault.Unless(isPaused == Audio.Paused, "the sounds are out of step with the menu");
        SoakFault.Unless(Clock.Scale is 0f or 1f || Scenes.FindFirst<ISlowMoSystem>() != null, "time is left slow");
    }
}
