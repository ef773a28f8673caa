/*
 * Stores the queue of legs as two parallel lists, waypoint indices and durations, beside the
 * progress, timeout, source waypoint and loop direction. On loading, the base call initialises the
 * platform if needed, and the saved journey then replaces whatever that queued. Indices are
 * checked against the present waypoints, because the step code uses them without a check.
 */
namespace Vantrel.Shooter;

// Saving and loading the journey.
public partial class WaypointMovingPlatform
{
    private static readonly TolvSerializationKey k_MoveIndicesKey = new("moveIndices");
    private static readonly TolvSerializationKey k_MoveDurationsKey = new("moveDurations");
    private static readonly TolvSerializationKey k_SourceIndexKey = new("sourceIndex");
    private static readonly TolvSerializationKey k_ProgressKey = new("progress");
    private static readonly TolvSerializationKey k_TimeoutKey = new("timeout");
    private static readonly TolvSerializationKey k_LoopDirKey = new("loopDir");

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        writer.WriteValue(k_ProgressKey, m_Progress);
        writer.WriteValue(k_TimeoutKey, m_Timeout);
        writer.WriteValue(k_SourceIndexKey, m_SourceIndex);
        writer.WriteValue(k_LoopDirKey, m_LoopDirection);
        // A save without the two lists loads as an empty queue.
        if (m_MoveSegments.Count == 0)
            return;
        writer.WriteValues(k_MoveIndicesKey, m_MoveSegments.ConvertAll(leg => leg.index));
        writer.WriteValues(k_MoveDurationsKey, m_MoveSegments.ConvertAll(leg => leg.duration));
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        reader.Read(k_ProgressKey, ref m_Progress);
        reader.Read(k_TimeoutKey, ref m_Timeout);
        reader.Read(k_LoopDirKey, ref m_LoopDirection);
        m_SourceIndex = Math.Clamp(reader.ValueOr(k_SourceIndexKey, m_SourceIndex), 0, m_Waypoints.Length - 1);

        // The save may come from a version of the level that had more waypoints.
        var (indices, durations) = (new List<int>(), new List<float>());
        reader.TryReadValues(k_MoveIndicesKey, indices);
        reader.TryReadValues(k_MoveDurationsKey, durations);
        m_MoveSegments.Clear();
        // With 4 waypoints, saved legs to 3, 4 and 0 become legs to 3 and 0. Zip stops at the end
        // of the shorter list.
        m_MoveSegments.AddRange(indices.Zip(durations, (index, duration) => new MoveSegment(index, duration))
            .Where(leg => leg.index >= 0 && leg.index < m_Waypoints.Length).Take(m_Waypoints.Length));
        // Progress above 0 makes the pose methods read the first leg, which would throw on an
        // empty queue.
        if (m_MoveSegments.Count == 0)
            m_Progress = 0f;
    }
}
