namespace Vantrel.Engine;

/// <summary>
/// Turns what fingers did into the touches of a frame. A tap shorter than a frame begins in one and ends in the next.
/// </summary>
internal sealed class Fingers
{
    private readonly List<Finger> m_Fingers = [];

    public void BeginFrame()
    {
        m_Fingers.RemoveAll(finger => finger.End is not null && !finger.IsNew);
        foreach (var finger in m_Fingers)
        {
            finger.IsNew = false;
            finger.Before = finger.Position;
        }
    }

    /// <summary>Returns the id of the touch that the system's finger stands for; null when that finger is not down.</summary>
    public int? Apply(PointerAction action, long systemId, Vector2 position)
    {
        var finger = m_Fingers.Find(finger => finger.SystemId == systemId && finger.End is null);
        if (finger is null)
            return action == PointerAction.Down ? Add(systemId, position) : null;

        finger.Position = position;
        finger.End = action switch
        {
            PointerAction.Up => TouchPhase.Ended,
            PointerAction.Cancelled => TouchPhase.Cancelled,
            _ => null,
        };
        return finger.Id;
    }

    public void ListTouches(List<Touch> touches)
    {
        foreach (var finger in m_Fingers)
        {
            var movement = finger.Position - finger.Before;
            var going = movement == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved;
            touches.Add(new(finger.Id, finger.IsNew ? TouchPhase.Began : finger.End ?? going, finger.Position, movement));
        }
    }

    // The list stays sorted by id, so the first gap is the lowest free one.
    private int Add(long systemId, Vector2 position)
    {
        var id = 0;
        while (id < m_Fingers.Count && m_Fingers[id].Id == id)
            id++;

        m_Fingers.Insert(id, new() { Id = id, SystemId = systemId, Position = position, Before = position });
        return id;
    }

    private sealed class Finger
    {
        public int Id;
        public long SystemId;
        public Vector2 Position;
        public Vector2 Before;
        public bool IsNew = true;
        public TouchPhase? End;
    }
}
