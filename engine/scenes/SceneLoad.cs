namespace Vantrel.Engine;

/// <summary>
/// A scene on its way. It comes in at the end of the first frame in which its files are read and it is allowed to.
/// </summary>
[Transient]
public sealed class SceneLoad : ICompletion
{
    /// <summary>The <see cref="Progress"/> of a load whose files are read.</summary>
    public const float ReadyProgress = 0.9f;

    private readonly Task[] m_Jobs;
    private readonly Lazy<SceneObject[]> m_Roots; // keeps an exception for the moment of coming in

    internal SceneLoad(SceneDefinition definition, bool beside, IEnumerable<Action> jobs)
    {
        (Definition, Beside) = (definition, beside);
        m_Roots = new(() => [.. definition.Build()]);
        m_Jobs = [.. jobs.Select(job => Task.Run(() => Guarded.Call(job, definition.Name)))];
    }

    /// <summary>0 to 0.9 while it loads, 0.9 while it is held back, then 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Switch it off to keep the old scene until the caller is ready.</summary>
    public bool MayEnter { get; set; } = true;

    /// <summary>Makes a scene that comes in beside others the current one, before any of its hooks runs.</summary>
    public bool BecomesCurrent { get; set; }

    /// <summary>Makes the objects while the load is still held back. They wake as it comes in.</summary>
    public bool BuildsAhead { get; set; }

    public bool IsDone => Scene != null;

    /// <summary>Building the scene threw, so it has come in empty.</summary>
    public bool HasFailed => IsDone && !IsBuilt;

    /// <summary>The new scene, once it is there.</summary>
    public Scene? Scene { get; private set; }

    internal SceneDefinition Definition { get; }

    internal bool Beside { get; }

    internal SceneObject[] Roots => m_Roots.Value;

    internal bool IsBuilt { get; set; }

    /// <summary>Looks how far the jobs are and tells whether the scene can come in.</summary>
    internal bool Advance()
    {
        if (Routines.WaitForTasks)
            Task.WaitAll(m_Jobs);
        var done = m_Jobs.Count(job => job.IsCompleted);
        Progress = done == m_Jobs.Length ? ReadyProgress : ReadyProgress * done / m_Jobs.Length;
        if (BuildsAhead && done == m_Jobs.Length)
            TryBuild();
        return done == m_Jobs.Length && MayEnter;
    }

    internal void Finish(Scene scene) => (Scene, Progress) = (scene, 1f);

    private void TryBuild()
    {
        try
        {
            _ = Roots;
        }
        catch (Exception) // it is thrown again, and logged, when the scene comes in
        {
            BuildsAhead = false;
        }
    }
}
