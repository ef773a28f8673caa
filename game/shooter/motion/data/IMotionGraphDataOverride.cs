namespace Vantrel.Shooter;

/// <summary>Something that bends a character's tuning values, as tiredness does its speeds. Null leaves an item alone.</summary>
public interface IMotionGraphDataOverride
{
    Func<bool, bool>? GetBoolOverride(BoolData data);

    Func<float, float>? GetFloatOverride(FloatData data);

    Func<int, int>? GetIntOverride(IntData data);
}
