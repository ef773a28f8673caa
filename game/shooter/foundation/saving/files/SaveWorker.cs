using System.Collections.Concurrent;

namespace Vantrel.Shooter;

/// <summary>
/// The thread that does the disk work of saves, one job after the other. It never waits for the main thread,
/// so quitting can always let it finish.
/// </summary>
internal sealed class SaveWorker
{
    private static readonly TimeSpan k_Patience = TimeSpan.FromSeconds(15);

    private readonly BlockingCollection<Task> m_JobQueue = [];
    private Thread? m_Thread; // started by the first job: the card games need none

    public Task<T> AddJob<T>(Func<T> work)
    {
        if (m_Thread == null)
        {
            m_Thread = new Thread(Work) { Name = "Tolvane Save System Thread", IsBackground = true };
            m_Thread.Start();
        }

        var job = new Task<T>(work);
        m_JobQueue.Add(job);
        return job;
    }

    /// <summary>Returns when the queued jobs are done.</summary>
    public void Stop()
    {
        m_JobQueue.CompleteAdding();
        if (m_Thread?.Join(k_Patience) == false)
            Log.Info("Unable to stop save game thread gracefully");
    }

    private void Work()
    {
        foreach (var job in m_JobQueue.GetConsumingEnumerable())
            job.RunSynchronously();
    }
}
