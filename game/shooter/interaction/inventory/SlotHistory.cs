namespace Vantrel.Shooter;

/// <summary>A row of slot numbers of fixed length, the one used last first.</summary>
internal sealed class SlotHistory(int[] slots)
{
    public const int Unused = -1;

    private static readonly TolvSerializationKey k_HistoryKey = new("history");

    private readonly int[] m_Slots = slots;

    public int this[int place] => m_Slots[place];

    /// <summary>A slot that is new to the row pushes the last one out.</summary>
    public void MoveToFrontOfHistory(int slot)
    {
        var place = Array.IndexOf(m_Slots, slot) is >= 0 and var found ? found : m_Slots.Length - 1;
        if (slot == Unused || place < 0)
            return;
        Array.Copy(m_Slots, 0, m_Slots, 1, place);
        m_Slots[0] = slot;
    }

    public void Remove(int slot)
    {
        var place = Array.IndexOf(m_Slots, slot);
        if (place < 0)
            return;
        Array.Copy(m_Slots, place + 1, m_Slots, place, m_Slots.Length - place - 1);
        m_Slots[^1] = Unused;
    }

    public void Write(ITolvSerializer writer) => writer.WriteValues(k_HistoryKey, m_Slots);

    /// <summary>Takes as many places as both rows have, and none if the saved one names a slot that cannot be.</summary>
    public void Read(ITolvDeserializer reader, Func<int, bool> isSlot, bool anyLength)
    {
        if (!reader.TryReadValues(k_HistoryKey, out int[]? saved) || saved == null)
            return;
        var places = saved[..Math.Min(saved.Length, m_Slots.Length)];
        if ((anyLength || saved.Length == m_Slots.Length) && places.All(slot => slot == Unused || isSlot(slot)))
            places.CopyTo(m_Slots, 0);
    }
}
