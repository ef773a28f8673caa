/*
 * Compares the pairs of trigger and visitor found now with those of the previous call, and turns
 * the difference into news for both colliders. Report swaps the two sets, refills the current one
 * through FindVisitors, then tells of departures before entries and stays. What it leaves in m_Now
 * is the memory for the next call.
 */
namespace Vantrel.Engine;

/// <summary>Finds what is inside the triggers after a step and tells both sides who entered, stayed and left.</summary>
internal sealed class TriggerReports
{
    private readonly List<Collider> m_Triggers = [];
    private Pairs m_Now = new();
    private Pairs m_Before = new();

    public void Add(Collider trigger) => m_Triggers.Add(trigger);

    public void Remove(Collider trigger) => m_Triggers.Remove(trigger);

    public void Report()
    {
        Physics.RefreshAll();
        (m_Now, m_Before) = (m_Before, m_Now);
        m_Now.Clear();
        foreach (var trigger in m_Triggers)
        {
            // A trigger whose layer meets nothing gets no pairs here, so those it had before are
            // reported as left.
            if (Physics.LayersMetBy(trigger.SimulatedLayer) != 0)
                FindVisitors(trigger);
        }

        foreach (var (trigger, visitor) in m_Before.InOrder)
        {
            if (!m_Now.Contains(trigger, visitor))
            {
                trigger.Tell(ContactNews.Left, visitor);
                visitor.Tell(ContactNews.Left, trigger);
            }
        }

        // Goes by index because RemoveAt shrinks the list inside the loop, which a foreach would
        // not survive.
        for (var i = 0; i < m_Now.InOrder.Count; i++)
        {
            var (trigger, visitor) = m_Now.InOrder[i];
            var news = m_Before.Contains(trigger, visitor) ? ContactNews.Stayed : ContactNews.Entered;
            // A pair that was there before but no longer runs gets no news, yet stays in the set,
            // so its end can still be reported.
            if (trigger.IsRunning && visitor.IsRunning)
            {
                trigger.Tell(news, visitor);
                visitor.Tell(news, trigger);
            }
            else if (news == ContactNews.Entered)
            {
                // An earlier listener has removed one of them. Who never entered does not leave either.
                m_Now.RemoveAt(i--);
            }
        }
    }

    private void FindVisitors(Collider trigger)
    {
        foreach (var own in trigger.Pieces)
        {
            var shape = ((IColliderPiece)own).InWorld();
            var walk = new TreeWalk(Physics.Simulation.Solver.DynamicTree, shape);
            while (walk.Next(0f, out var piece))
            {
                var visitor = piece.Collider;
                // Keeps one entry per pair: a trigger of 2 pieces touching 3 triangles of one mesh
                // has 6 hits but enters once. The lookup also spares the overlap test for pairs
                // already known.
                if (trigger.Meets(visitor) && !m_Now.Contains(trigger, visitor) && Gjk.Overlap(shape, piece.InWorld()))
                    m_Now.Add(trigger, visitor);
            }
        }
    }

    /// <summary>A set of pairs, either way round, that keeps its order, so that the reports come the same in every run.</summary>
    private sealed class Pairs
    {
        private readonly HashSet<(Collider, Collider)> m_Set = [];

        public List<(Collider, Collider)> InOrder { get; } = [];

        public bool Contains(Collider a, Collider b) => m_Set.Contains((a, b)) || m_Set.Contains((b, a));

        public void Add(Collider a, Collider b)
        {
            m_Set.Add((a, b));
            InOrder.Add((a, b));
        }

        public void RemoveAt(int index)
        {
            m_Set.Remove(InOrder[index]);
            InOrder.RemoveAt(index);
        }

        public void Clear()
        {
            m_Set.Clear();
            InOrder.Clear();
        }
    }
}
