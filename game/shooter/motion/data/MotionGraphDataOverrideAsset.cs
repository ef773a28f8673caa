/*
 * Each getter searches the entries of its own kind for the first whose ID equals the data item's
 * name hash, and returns that entry's function or null.
 */
namespace Vantrel.Shooter;

/// <summary>Fixed values in place of a graph's tuning data, so that two kinds of character can share one graph.</summary>
public sealed class MotionGraphDataOverrideAsset : Asset, IMotionGraphDataOverride
{
    internal FloatDataOverride[] m_FloatOverrides = [];
    internal IntDataOverride[] m_IntOverrides = [];
    internal BoolDataOverride[] m_BoolOverrides = [];

    public Func<bool, bool>? GetBoolOverride(BoolData data) => First(m_BoolOverrides, data);

    public Func<float, float>? GetFloatOverride(FloatData data) => First(m_FloatOverrides, data);

    public Func<int, int>? GetIntOverride(IntData data) => First(m_IntOverrides, data);

    /// <summary>
    /// Asking twice for the same entry gives equal delegates, which is how RemoveOverride finds the
    /// one that was added.
    /// </summary>
    private static Func<T, T>? First<T>(DataOverride<T>[] entries, MotionGraphData<T> data) where T : struct =>
        Array.Find(entries, entry => entry.dataID == data.dataID) is { } found ? found.GetValue : null;

    public abstract class DataOverride<T>(int id, T value)
    {
        public int dataID => id;

        /// <summary>
        /// Drops the input, so earlier overrides lose their effect while later ones still apply:
        /// with 6 here, halving before it reads as 6, halving after it as 3.
        /// </summary>
        public T GetValue(T input) => value;
    }

    public sealed class FloatDataOverride(int id, float value) : DataOverride<float>(id, value);

    public sealed class IntDataOverride(int id, int value) : DataOverride<int>(id, value);

    public sealed class BoolDataOverride(int id, bool value) : DataOverride<bool>(id, value);
}
