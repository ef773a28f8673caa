using Jitter2.Dynamics;

namespace Vantrel.Engine;

/// <summary>
/// Hears of every new contact while the solver runs, and after the step tells each pair of bodies once that they have
/// begun to touch, however many colliders or triangles are involved.
/// </summary>
internal sealed class CollisionReports
{
    private readonly Dictionary<ulong, Collider> m_ColliderOfPiece = [];
    private readonly HashSet<(RigidBody, RigidBody)> m_Touching = [];
    private readonly List<(Collider Listener, Collision Collision)> m_Waiting = [];

    public void Add(ulong piece, Collider collider) => m_ColliderOfPiece.Add(piece, collider);

    public void Remove(ulong piece) => m_ColliderOfPiece.Remove(piece);

    /// <summary>Called before the solver has changed the velocities. The world must not be changed here.</summary>
    public void OnContactBegan(Arbiter arbiter)
    {
        RigidBody a = arbiter.Body1, b = arbiter.Body2;
        if (!m_Touching.Add(a.RigidBodyId < b.RigidBodyId ? (a, b) : (b, a)))
            return;

        ref var data = ref arbiter.Handle.Data;
        Collider first = m_ColliderOfPiece[data.Key.Key1], second = m_ColliderOfPiece[data.Key.Key2];
        if (first.Rigid != a)
            (first, second) = (second, first);

        var point = (a.Position + data.Contact0.RelativePosition1).ToVector();
        var towardsSecond = data.Contact0.Normal.ToVector();
        var velocity = (b.Velocity - a.Velocity).ToVector();
        m_Waiting.Add((first, new Collision(second, point, -towardsSecond, velocity)));
        m_Waiting.Add((second, new Collision(first, point, towardsSecond, -velocity)));
    }

    public void Report()
    {
        m_Touching.RemoveWhere(HaveParted);
        foreach (var (listener, collision) in m_Waiting)
        {
            if (listener.Exists() && collision.Collider.Exists())
                listener.Tell(ContactNews.Collided, collision);
        }

        m_Waiting.Clear();
    }

    private static bool HaveParted((RigidBody A, RigidBody B) pair)
    {
        if (!pair.A.IsValid || !pair.B.IsValid)
            return true;

        var (few, many) = pair.A.Contacts.Count < pair.B.Contacts.Count ? pair : (pair.B, pair.A);
        foreach (var contact in few.Contacts)
        {
            if (contact.Body1 == many || contact.Body2 == many)
                return false;
        }

        return true;
    }
}
