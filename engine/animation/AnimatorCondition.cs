/*
 * Pairs a parameter's hash with a test of its value, which is a float even for flags and triggers.
 * The factory methods choose the test, Holds applies it, and Use spends a trigger.
 */
namespace Vantrel.Engine;

/// <summary>What a transition asks of one parameter.</summary>
public sealed class AnimatorCondition
{
    private readonly int m_Hash;
    private readonly Predicate<float> m_Test;

    private AnimatorCondition(string parameter, Predicate<float> test, bool isTrigger = false) =>
        (Parameter, m_Hash, m_Test, IsTrigger) = (parameter, NameHash.Of(parameter), test, isTrigger);

    internal string Parameter { get; }

    internal bool IsTrigger { get; }

    public static AnimatorCondition Triggered(string trigger) => new(trigger, value => value != 0f, isTrigger: true);

    public static AnimatorCondition IsOn(string flag) => new(flag, value => value != 0f);

    public static AnimatorCondition IsOff(string flag) => new(flag, value => value == 0f);

    /// <summary>
    /// The limit itself fails: Above with 2 holds at 2.1 but not at 2, and Below is as strict.
    /// </summary>
    public static AnimatorCondition Above(string number, float limit) => new(number, value => value > limit);

    public static AnimatorCondition Below(string number, float limit) => new(number, value => value < limit);

    /// <summary>
    /// Only reads, so asking changes no trigger.
    /// </summary>
    internal bool Holds(AnimatorValues values) => m_Test(values[m_Hash]);

    /// <summary>
    /// Flags and numbers keep their values.
    /// </summary>
    internal void Use(AnimatorValues values)
    {
        if (IsTrigger)
            values[m_Hash] = 0f;
    }
}
