/*
 * Holds a base value and the functions that override sources supply for it. The sealed classes
 * choose which getter of a source is asked and pass themselves along, so the source can decide by
 * item. Adding and removing both ask the source, but reading runs only the stored functions.
 */
namespace Vantrel.Shooter;

/// <summary>A tuning value that passes through its overrides, in the order they were added, whenever it is read.</summary>
public abstract class MotionGraphData<T> : MotionGraphDataBase where T : struct
{
    internal T m_Value;

    private readonly List<Func<T, T>> m_Overrides = [];

    public T value
    {
        get
        {
            // The stored value stays untouched: 4 halved and then raised by 1 reads as 3, in the
            // other order as 2.5.
            var result = m_Value;
            foreach (var apply in m_Overrides)
                result = apply(result);

            return result;
        }
    }

    public override void AddOverride(IMotionGraphDataOverride over)
    {
        if (OverrideFrom(over) is { } function)
            m_Overrides.Add(function);
    }

    public override void RemoveOverride(IMotionGraphDataOverride over)
    {
        // Matches by delegate equality, so the source has to return a function with the same
        // target and method as when it was added.
        if (OverrideFrom(over) is { } function)
            m_Overrides.Remove(function);
    }

    protected abstract Func<T, T>? OverrideFrom(IMotionGraphDataOverride source);
}

public sealed class FloatData : MotionGraphData<float>
{
    protected override Func<float, float>? OverrideFrom(IMotionGraphDataOverride source) => source.GetFloatOverride(this);
}

public sealed class IntData : MotionGraphData<int>
{
    protected override Func<int, int>? OverrideFrom(IMotionGraphDataOverride source) => source.GetIntOverride(this);
}

public sealed class BoolData : MotionGraphData<bool>
{
    protected override Func<bool, bool>? OverrideFrom(IMotionGraphDataOverride source) => source.GetBoolOverride(this);
}
