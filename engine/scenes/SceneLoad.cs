namespace Vantrel.Engine;

/// <summary>A scene on its way. It comes in at the end of the first frame in which its files are read and it is allowed to.</summary>
[Transient]
public sealed class SceneLoad : ICompletion
{
    private const float k_ReadyProgress = 0.9f;

    private readonly Task[] m_Jobs;

    internal SceneLoad(SceneDefinition definition, bool beside, IEnumerable<Action> jobs)
    {
        (Definition, Beside) = (definition, beside);
        m_Jobs = [.. jobs.Select(job => Task.Run(() => Guarded.Call(job, definition.Name)))];
    }

    /// <summary>0 to 0.9 while it loads, 0.9 while it is held back, then 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Switch it off to keep the old scene until the caller is ready.</summary>
    public bool MayEnter { get; set; } = true;

    public bool IsDone => Scene != null;

    /// <summary>The new scene, once it is there.</summary>
    public Scene? Scene { get; private set; }

    internal SceneDefinition Definition { get; }

    internal bool Beside { get; }

    /// <summary>Looks how far the jobs are and tells whether the scene can come in.</summary>
    internal bool Advance()
    {
        if (Routines.WaitForTasks)
            Task.WaitAll(m_Jobs);
        var done = m_Jobs.Count(job => job.IsCompleted);
        Progress = done == m_Jobs.Length ? k_ReadyProgress : k_ReadyProgress * done / m_Jobs.Length;
        return done == m_Jobs.Length && MayEnter;
    }

    internal void Finish(Scene scene) => (Scene, Progress) = (scene, 1f);
}
