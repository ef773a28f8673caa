using System.Runtime.CompilerServices;

namespace Vantrel.Shooter;

/// <summary>
/// The one kind of object that is saved as a value. A curve is its two end modes, its count of keys, and time, value and
/// both tangents of each key; none is no bytes at all. In a collection, each curve has its size in front.
/// </summary>
internal static class CurveEncoding
{
    public static bool Accepts(object? value)
    {
        if (value is null or Curve)
            return true;

        Log.Error($"A {value.GetType().Name} cannot be saved as one value and is skipped.");
        return false;
    }

    public static void Add(SaveBuffer buffer, object? value)
    {
        if (value is not Curve curve)
            return;

        buffer.Add(curve.Before);
        buffer.Add(curve.After);
        buffer.Add(curve.Keys.Length);
        foreach (var key in curve.Keys)
            buffer.Add(key);
    }

    public static void AddBlock(SaveBuffer buffer, object? value)
    {
        var start = buffer.Length;
        buffer.Add(0);
        Add(buffer, value);
        buffer.Replace(start, buffer.Length - start - sizeof(int));
    }

    public static bool Take(ref Payload payload, out Curve? curve)
    {
        curve = null;
        if (payload.IsEmpty)
            return true;

        if (Payload.TakeValue(ref payload, out CurveEnd before) && Payload.TakeValue(ref payload, out CurveEnd after)
            && payload.TakeArray(Payload.TakeValue, Unsafe.SizeOf<CurveKey>(), out CurveKey[] keys))
            curve = new Curve(keys) { Before = before, After = after };
        return curve != null;
    }

    public static bool TakeBlock(ref Payload payload, out Curve? curve)
    {
        curve = null;
        return payload.TakeBlock(out var block) && Take(ref block, out curve);
    }
}
