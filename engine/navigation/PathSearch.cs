namespace Vantrel.Engine;

/// <summary>
/// Finds the way between two spots of one island: first the gates that it passes, then its corners, pulled tight.
/// </summary>
internal sealed class PathSearch
{
    private readonly PriorityQueue<Gate, float> m_Open = new(1024);
    private readonly List<Gate> m_Gates = new(256);
    private int m_Search;

    /// <summary>Fills the list with the corners after the start; the last one is the goal.</summary>
    public void Find(Spot start, Spot goal, List<Spot> corners)
    {
        corners.Clear();
        if (!start.HasStraightWayTo(goal))
        {
            FindGates(start, goal);
            PullTight(start, goal, corners);
        }

        corners.Add(goal);

        // The gates may lead round the corner of a patch where there is nothing in the way.
        for (var i = 0; i < corners.Count - 1; i++)
        {
            if ((i == 0 ? start : corners[i - 1]).HasStraightWayTo(corners[i + 1]))
                corners.RemoveAt(i--);
        }
    }

    /// <summary>Above 0 when b lies to the left of a, seen from the apex.</summary>
    private static float Leftness(Vector2 apex, Vector2 a, Vector2 b) => Vector2.Cross(a - apex, b - apex);

    /// <summary>A* from gate to gate.</summary>
    private void FindGates(Spot start, Spot goal)
    {
        m_Search++;
        m_Open.Clear();
        m_Gates.Clear();
        Offer(start.Patch, null, start.Flat, 0f, goal.Flat);
        while (m_Open.TryDequeue(out var gate, out _))
        {
            if (gate.To == goal.Patch)
            {
                for (; gate is not null; gate = gate.Visit.Before)
                    m_Gates.Add(gate);
                m_Gates.Reverse();
                return;
            }

            if (!gate.Visit.IsDone)
            {
                gate.Visit.IsDone = true;
                Offer(gate.To, gate, gate.Visit.Point, gate.Visit.Cost, goal.Flat);
            }
        }
    }

    private void Offer(Patch patch, Gate? entry, Vector2 from, float costSoFar, Vector2 goal)
    {
        foreach (var gate in patch.Gates)
        {
            var point = gate.Crossing(from, goal);
            var cost = costSoFar + Vector2.Distance(from, point);
            var turnsBack = entry is not null && ((int)gate.Side ^ 2) == (int)entry.Side && gate.Start == entry.Start;
            if (!turnsBack && (gate.Visit.Search != m_Search || (!gate.Visit.IsDone && cost < gate.Visit.Cost)))
            {
                gate.Visit = (m_Search, cost, point, entry, false);
                m_Open.Enqueue(gate, cost + Vector2.Distance(point, goal));
            }
        }
    }

    /// <summary>The funnel: it narrows with every gate, and where its two sides cross, the way has a corner.</summary>
    private void PullTight(Spot start, Spot goal, List<Spot> corners)
    {
        var apex = start.Flat;
        (Vector2 Point, int Gate) left = (apex, -1), right = left;
        for (var i = 0; i <= m_Gates.Count; i++)
        {
            var (newLeft, newRight) = i < m_Gates.Count ? (m_Gates[i].Left, m_Gates[i].Right) : (goal.Flat, goal.Flat);
            if (left.Point == apex && Vector2.Clamp(apex, Vector2.Min(newLeft, newRight), Vector2.Max(newLeft, newRight)) == apex)
                continue; // standing in this gate

            var passesLeft = Leftness(apex, left.Point, newRight) > 0f;
            if (passesLeft || Leftness(apex, right.Point, newLeft) < 0f)
            {
                (apex, i) = left = right = passesLeft ? left : right;
                corners.Add(m_Gates[i].To.SpotAt(apex));
                continue;
            }

            left = Leftness(apex, left.Point, newLeft) <= 0f ? (newLeft, i) : left;
            right = Leftness(apex, right.Point, newRight) >= 0f ? (newRight, i) : right;
        }
    }
}
