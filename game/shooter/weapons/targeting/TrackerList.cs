namespace Vantrel.Shooter;

/// <summary>The missiles that a targeting system steers. Each drops out when its flight ends.</summary>
internal sealed class TrackerList
{
    private static readonly TolvSerializationKey k_ActiveTrackersKey = new("activeTrackers");

    private readonly List<ITargetTracker> m_Trackers = [];

    public int Count => m_Trackers.Count;

    public List<ITargetTracker>.Enumerator GetEnumerator() => m_Trackers.GetEnumerator();

    public void Add(ITargetTracker tracker)
    {
        m_Trackers.Add(tracker);
        tracker.onDestroyed += Remove;
    }

    public void Clear()
    {
        while (Count > 0)
            Remove(m_Trackers[^1]);
    }

    /// <summary>Gives them all the point, or takes their targets away.</summary>
    public void SendTo(Vector3? point)
    {
        foreach (var tracker in m_Trackers)
            tracker.SendTo(point);
    }

    // They are numbered from 1, since 0 is no key for a reference.
    public void Write(ITolvSerializer writer, TolvSerializedGameObject tsgo)
    {
        if (Count == 0)
            return;

        using var nested = writer.Nested(k_ActiveTrackersKey);
        var key = 1;
        foreach (var tracker in m_Trackers)
        {
            if (tracker is Component missile && missile.Get<TolvSerializedGameObject>() is { willBeSerialized: true })
                writer.WriteComponentReference(key++, tracker, tsgo);
        }
    }

    public void Read(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        Clear();
        using var nested = reader.Nested(k_ActiveTrackersKey);
        for (var key = 1; nested.Found && reader.TryReadValues<int>(key, out _); key++)
        {
            if (reader.TryReadComponentReference(key, out ITargetTracker? tracker, tsgo))
                Add(tracker);
        }
    }

    private void Remove(ITargetTracker tracker)
    {
        tracker.onDestroyed -= Remove;
        m_Trackers.Remove(tracker);
    }
}

internal static class TrackerOrders
{
    /// <summary>Gives it the point, or takes its target away.</summary>
    public static void SendTo(this ITargetTracker tracker, Vector3? point)
    {
        if (point != null)
            tracker.SetTargetPosition(point.Value);
        else
            tracker.ClearTarget();
    }
}
