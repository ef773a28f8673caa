namespace Vantrel.Engine;

/// <summary>The objects below one root that clips move, and the pose that is being mixed for them.</summary>
internal sealed class Rig(Transform root)
{
    private readonly List<Slot> m_Slots = [];

    /// <summary>For each track of the clip what it moves; none where the object is missing.</summary>
    public Slot?[] Bind(AnimationClip clip) =>
        [.. clip.Tracks.Select(track => SlotOf(track.Target == "" ? root : Find(root, track.Target), track.Channel))];

    /// <summary>Starts a pose from how the objects stood when they were bound.</summary>
    public void Begin()
    {
        foreach (var slot in m_Slots)
            slot.Value = slot.Rest;
    }

    /// <summary>Lays what a layer has gathered over the pose so far.</summary>
    public void Cover(float layerWeight)
    {
        foreach (var slot in m_Slots)
        {
            if (slot.Weight > 0f)
                slot.Value = slot.Channel.Mix(slot.Value, slot.Gathered, MathF.Min(slot.Weight, 1f) * layerWeight);
            slot.Weight = 0f;
        }
    }

    public void Write()
    {
        foreach (var slot in m_Slots)
            slot.Channel.Write(slot.Target, slot.Value);
    }

    private Slot? SlotOf(Transform? target, TrackChannel channel)
    {
        if (target is null)
            return null;
        var slot = m_Slots.Find(known => known.Target == target && known.Channel == channel);
        if (slot is null)
            m_Slots.Add(slot = new Slot(target, channel));
        return slot;
    }

    // Nearest first: a figure's own bone wins over a part of the same name in the weapon that it holds.
    private static Transform? Find(Transform top, string name)
    {
        var open = new Queue<Transform>([top]);
        while (open.TryDequeue(out var next))
        {
            if (next.Object.Name == name)
                return next;
            foreach (var child in next.Children)
                open.Enqueue(child);
        }
        return null;
    }

    /// <summary>One channel of one object.</summary>
    internal sealed class Slot(Transform target, TrackChannel channel)
    {
        public readonly Transform Target = target;
        public readonly TrackChannel Channel = channel;
        public readonly Vector4 Rest = channel.Read(target);
        public Vector4 Value;
        public Vector4 Gathered;
        public float Weight;

        /// <summary>Takes a sample into the weighted mean of the layer that is being mixed.</summary>
        public void Gather(Vector4 sample, float weight)
        {
            Gathered = Weight > 0f ? Channel.Mix(Gathered, sample, weight / (Weight + weight)) : sample;
            Weight += weight;
        }
    }
}
