namespace Vantrel.Engine;

/// <summary>The keys of one object's local position, rotation or scale within a clip, joined by straight lines.</summary>
public sealed class AnimationTrack
{
    private readonly float[] m_Times;
    private readonly Vector4[] m_Values;

    internal AnimationTrack(string target, TrackChannel channel, float[] times, Vector4[] values)
    {
        if (times.Length == 0)
            throw new ArgumentException($"The track of '{target}' has no keys.");
        (Target, Channel, m_Times, m_Values) = (target, channel, times, values);
    }

    /// <summary>The name of an object at or below the one that plays the clip; empty for that object itself.</summary>
    public string Target { get; }

    public TrackChannel Channel { get; }

    internal float Length => m_Times[^1];

    internal Vector4 First => m_Values[0];

    public static AnimationTrack Position(string target, params (float Seconds, Vector3 Value)[] keys) =>
        FromKeys(target, TrackChannel.Position, keys, value => new Vector4(value, 0f));

    /// <summary>Keys are angles in degrees; the turn between two keys takes the short way.</summary>
    public static AnimationTrack Rotation(string target, params (float Seconds, Vector3 Value)[] keys) =>
        FromKeys(target, TrackChannel.Rotation, keys, angles => Quaternion.FromAngles(angles).AsVector4());

    public static AnimationTrack Scale(string target, params (float Seconds, Vector3 Value)[] keys) =>
        FromKeys(target, TrackChannel.Scale, keys, value => new Vector4(value, 0f));

    internal Vector4 Sample(float seconds)
    {
        if (seconds <= m_Times[0])
            return m_Values[0];
        if (seconds >= Length)
            return m_Values[^1];

        var next = m_Times.AsSpan().BinarySearch(seconds);
        if (next >= 0)
            return m_Values[next];
        next = ~next;
        var share = (seconds - m_Times[next - 1]) / (m_Times[next] - m_Times[next - 1]);
        return Channel.Mix(m_Values[next - 1], m_Values[next], share);
    }

    private static AnimationTrack FromKeys(
        string target, TrackChannel channel, (float Seconds, Vector3 Value)[] keys, Func<Vector3, Vector4> convert) =>
        new(target, channel, [.. keys.Select(key => key.Seconds)], [.. keys.Select(key => convert(key.Value))]);
}
