namespace Vantrel.Shooter;

/// <summary>Where each value and each context of a save lies. A context is known by the offset of its push record.</summary>
internal sealed class SaveIndex
{
    public const int Root = -1;

    // Objects are read by recursion, so a file's depth is the stack's.
    private const int k_DeepestNesting = 64;

    private readonly Dictionary<(int Context, int Key), int> m_Values = [];
    private readonly Dictionary<(int Context, int Id), int> m_Contexts = [];
    private readonly byte[] m_Data;

    public SaveIndex(byte[] data)
    {
        m_Data = data;
        IsWhole = Parse();
    }

    /// <summary>False when the data is damaged. The records before the damage are listed all the same.</summary>
    public bool IsWhole { get; }

    public SaveRecord RecordAt(int offset) => new(m_Data.AsSpan(offset));

    public SerializationContext KindOf(int context) => context == Root ? SerializationContext.Root : RecordAt(context).Kind;
    public int IdOf(int context) => context == Root ? 0 : RecordAt(context).Key;

    public bool TryFindValue(int context, int key, out int offset) => m_Values.TryGetValue((context, key), out offset);
    public bool TryFindContext(int outer, int id, out int context) => m_Contexts.TryGetValue((outer, id), out context);

    private bool Parse()
    {
        var end = MeasureRecords(out bool whole);
        var outerContexts = new Stack<int>();
        var context = Root;
        var balanced = true;

        for (var offset = 0; offset < end && balanced; offset += RecordAt(offset).Length)
        {
            var record = RecordAt(offset);
            switch (record.Type)
            {
                case PropertyType.PushContext when outerContexts.Count == k_DeepestNesting:
                    Log.Error($"Save data is nested deeper than {k_DeepestNesting} contexts.");
                    return false;

                case PropertyType.PushContext:
                    // The second context of an id is entered, but cannot be found again.
                    if (!m_Contexts.TryAdd((context, record.Key), offset))
                        Log.Error("Context key collision: " + record.Key);
                    outerContexts.Push(context);
                    context = offset;
                    break;

                case PropertyType.PopContext:
                    if (KindOf(context) != record.Kind)
                        Log.Error(SaveRecord.k_MismatchedPop);
                    balanced = outerContexts.TryPop(out context);
                    break;

                default:
                    AddValue(context, offset);
                    break;
            }
        }

        if (balanced && context == Root)
            return whole;

        Log.Error("Unbalanced push/pop for serialization contexts. Deserialization did not end on the root context.");
        return false;
    }

    /// <summary>Finds the end of the readable records and sizes the tables for them, so that they never have to grow.</summary>
    private int MeasureRecords(out bool whole)
    {
        int offset = 0, values = 0, contexts = 0;
        for (whole = true; offset < m_Data.Length; offset += RecordAt(offset).Length)
        {
            var record = RecordAt(offset);
            if (record.Damage is { } damage)
            {
                Log.Error(damage);
                whole = false;
                break;
            }

            if (record.Type == PropertyType.EndOfData)
                break;
            if (record.Type == PropertyType.PushContext)
                contexts++;
            else if (record.HasKey)
                values++;
        }

        m_Values.EnsureCapacity(values);
        m_Contexts.EnsureCapacity(contexts);
        return offset;
    }

    private void AddValue(int context, int offset)
    {
        var record = RecordAt(offset);
        if (record.HasKey && !m_Values.TryAdd((context, record.Key), offset))
            Log.Error($"Key collision: {record.Key}, type: {record.Type}, in context: {IdOf(context)}");

        // A record without a key belongs to the value before it. Nothing reads such records.
        if (!record.HasKey && m_Values.Count == 0)
            Log.Error("Attempting to read child property when no parent set");
    }
}
