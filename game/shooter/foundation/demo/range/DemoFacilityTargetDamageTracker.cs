/*
 * Keeps one sum of damage for each dummy and rewrites the whole text after each change. Validate
 * sizes the array, and must have run before damage is added.
 */
namespace Vantrel.Shooter;

/// <summary>The board that adds up the damage to each of a row of dummies.</summary>
public sealed class DemoFacilityTargetDamageTracker : Component, ITolvSerializableComponent
{
    /// <summary>
    /// The most that fits the five digits of the readout.
    /// </summary>
    private const float k_MostDamage = 99_999f;

    private static readonly TolvSerializationKey k_DamageKey = new("damage");

    internal WorldText? m_Readout; // the first text on or below it, unless one is given
    internal int m_TargetCount = 1;

    private float[] m_DamageValues = [];

    public void AddDamage(int targetIndex, float damage)
    {
        // An index out of range counts for the nearest end: with three targets, 7 goes to the
        // third.
        ref var sum = ref m_DamageValues[Maths.Clamp(targetIndex, 0, m_TargetCount - 1)];
        sum = Maths.Clamp(sum + damage, 0f, k_MostDamage);
        Show();
    }

    public void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode) =>
        writer.WriteValues(k_DamageKey, m_DamageValues);

    public void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        if (!reader.TryReadValues(k_DamageKey, out float[]? saved))
            return;
        // A save may hold another number of targets; missing ones start at zero and surplus ones
        // are cut off.
        Array.Resize(ref saved, m_TargetCount);
        m_DamageValues = saved;
        Show();
    }

    protected override void Validate()
    {
        m_Readout ??= GetInChildren<WorldText>(includeInactive: true);
        m_TargetCount = Math.Max(m_TargetCount, 1);
        m_DamageValues = new float[m_TargetCount];
    }

    protected override void OnCreated() => Show();

    /// <summary>
    /// Adding a half before the cast rounds to the nearest whole number, so 12.5 shows as 00013.
    /// </summary>
    private void Show() => m_Readout.OrNone()?.Text =
        string.Join('\n', m_DamageValues.Select((damage, i) => $"Target {i + 1}: {(int)(damage + 0.5f):D5}"));
}
