/*
 * Gathers a save in memory as binary records and hands them to a subclass in one go. A save runs
 * through BeginSerialization, then pushes, writes and pops that append to one shared buffer, then
 * EndSerialization and WriteToStream, which empties the buffer again. A stack of open contexts,
 * with two flat lists of taken keys and ids, catches repeats within a context. Beginning, ending
 * or writing out of turn is logged, not thrown.
 */
using System.Runtime.InteropServices;

namespace Vantrel.Shooter;

/// <summary>Collects saved values as <see cref="SaveRecord"/>s. Each kind writes them to a stream in its own form.</summary>
public abstract class RecordSerializer : ITolvSerializer
{
    private enum SerializerState { Idle, CollectingData, WaitingForWrite, WritingData }

    /// <summary>An open context. It owns the keys and the ids from its start indices to the ends of the two lists.</summary>
    private readonly record struct ContextInfo(SerializationContext Kind, int PropertiesStart, int SubContextsStart);

    private readonly SaveBuffer m_Buffer = new();
    private readonly Stack<ContextInfo> m_Contexts = new();
    /// <summary>
    /// Both lists are shared by the open contexts: an inner context's entries lie behind those of
    /// its outer one, so leaving it is a cut at its start index.
    /// </summary>
    private readonly List<int> m_Properties = [];
    private readonly List<int> m_SubContexts = [];
    private SerializerState m_State;

    public bool isSerializing => m_State != SerializerState.Idle;
    public int byteLength => m_Buffer.Length;
    public int ContextDepth => m_Contexts.Count;

    public void BeginSerialization()
    {
        if (isSerializing)
            Log.Error("Attempting to begin serialization, while serialization is already ongoing");
        else
            m_State = SerializerState.CollectingData;
    }

    public void EndSerialization()
    {
        if (ContextDepth > 0)
        {
            // Closing them appends the missing pop records, so the stream stays balanced for the
            // reader even after this error.
            LeaveContextsTo(0);
            Log.Error("Unbalanced push/pop for serialization contexts. Serialization did not end on the root context.");
        }

        if (m_State == SerializerState.Idle)
            Log.Error("Attempting to end serialization when it hasn't been started.");
        else if (m_State == SerializerState.WritingData)
            Log.Error("Attempting to end serialization while writing data (has already been ended).");
        else
            m_State = SerializerState.WaitingForWrite;
    }

    public bool WriteToStream(Stream stream)
    {
        if (m_State != SerializerState.WaitingForWrite)
        {
            Log.Error("Attempting to write serialized data to stream before serialization has ended.");
            return false;
        }

        m_State = SerializerState.WritingData;
        try
        {
            WriteRecords(stream, m_Buffer.Written);
            return true;
        }
        catch (Exception error) when (error is IOException or NotSupportedException or ObjectDisposedException)
        {
            Log.Error("Serialization failed with error: " + error.Message);
            return false;
        }
        finally
        {
            // Runs after a failure too, so a save that could not be written is gone and has to be
            // collected again. Exceptions not caught above still pass on after this.
            Discard();
        }
    }

    /// <summary>Drops what was collected and is ready for the next save.</summary>
    public void Discard()
    {
        // Comes before the length is reset, because each pop appends a record; the other way
        // round, those pops would open the next save.
        LeaveContextsTo(0);
        m_Buffer.Length = 0;
        m_State = SerializerState.Idle;
    }

    public void PushContext(SerializationContext context, int id)
    {
        // The record is written even when the id turns out to be taken, so that the later pop has
        // its push.
        m_Buffer.EndRecord(m_Buffer.BeginRecord(PropertyType.PushContext, (byte)context, id));
        if (m_Contexts.TryPeek(out var outer) && !Claim(m_SubContexts, outer.SubContextsStart, id))
            Log.Error("Pushed serialization context with ID that's already in use.");

        // Counted after the claim, so the id belongs to the outer context: if the list was empty,
        // id 5 lies at index 0 and the new context starts at 1.
        m_Contexts.Push(new ContextInfo(context, m_Properties.Count, m_SubContexts.Count));
    }

    public void PopContext(SerializationContext context)
    {
        if (!m_Contexts.TryPop(out var left))
        {
            Log.Error("All contexts have been popped. Cannot call pop again.");
            return;
        }

        m_Buffer.EndRecord(m_Buffer.BeginRecord(PropertyType.PopContext, (byte)context, key: null));
        if (left.Kind != context)
            Log.Error(SaveRecord.k_MismatchedPop);

        CollectionsMarshal.SetCount(m_Properties, left.PropertiesStart);
        CollectionsMarshal.SetCount(m_SubContexts, left.SubContextsStart);
    }

    public void LeaveContextsTo(int depth)
    {
        while (ContextDepth > depth)
            PopContext(m_Contexts.Peek().Kind);
    }

    public void WriteValue<T>(TolvSerializationKey key, T value) where T : unmanaged =>
        WriteRecord(key, ValueEncoding.TypeOf<T>(), PropertyFlags.None, value, static (buffer, item) => buffer.Add(item));

    /// <summary>
    /// A null string becomes an empty span, so null and empty give the same record: a 10-byte
    /// header and a count of 0, 14 bytes in all.
    /// </summary>
    public void WriteValue(TolvSerializationKey key, string? value) =>
        WriteRecord(key, PropertyType.String, PropertyFlags.None, value, static (buffer, text) => buffer.AddText(text));

    public void WriteValues<T>(TolvSerializationKey key, IReadOnlyCollection<T>? values) where T : unmanaged =>
        WriteCollection(key, ValueEncoding.TypeOf<T>(), values, static (buffer, item) => buffer.Add(item));

    public void WriteValues(TolvSerializationKey key, IReadOnlyCollection<string?>? values) =>
        WriteCollection(key, PropertyType.String, values, static (buffer, text) => buffer.AddText(text));

    public void WriteSerializable(TolvSerializationKey key, object? value)
    {
        if (CurveEncoding.Accepts(value))
            WriteRecord(key, PropertyType.Serializable, PropertyFlags.None, value, CurveEncoding.Add);
    }

    public void WriteSerializables(TolvSerializationKey key, IReadOnlyCollection<object?>? values)
    {
        // One refused item drops the whole collection and leaves its key unclaimed; null goes
        // through and is saved as null.
        if (values == null || values.All(CurveEncoding.Accepts))
            WriteCollection(key, PropertyType.Serializable, values, CurveEncoding.AddBlock);
    }

    protected abstract void WriteRecords(Stream stream, ReadOnlySpan<byte> records);

    private void WriteCollection<T>(int key, PropertyType type, IReadOnlyCollection<T>? values, Action<SaveBuffer, T> addItem) =>
        WriteRecord(key, type, PropertyFlags.IsArray, (values, addItem), static (buffer, collection) =>
        {
            // No count is written, so the record stays a bare header and WriteRecord flags it; an
            // empty collection writes a count of 0 and is not flagged.
            if (collection.values == null)
                return;

            buffer.Add(collection.values.Count);
            foreach (var item in collection.values)
                collection.addItem(buffer, item);
        });

    private void WriteRecord<T>(int key, PropertyType type, PropertyFlags flags, T value, Action<SaveBuffer, T> addPayload)
    {
        // Keys at the top of a stream are not checked for repeats.
        if (m_Contexts.TryPeek(out var context) && !Claim(m_Properties, context.PropertiesStart, key))
        {
            Log.Error("Attempting to write multiple properties with the same key.");
            return;
        }

        // The length is 0 until EndRecord fills it in: an int begun at offset 20 ends at 34 and
        // gets length 14.
        var start = m_Buffer.BeginRecord(type, (byte)flags, key);
        try
        {
            addPayload(m_Buffer, value);
        }
        finally
        {
            // Also after a collection has thrown: the records behind this one must stay readable.
            if (m_Buffer.EndRecord(start) == SaveRecord.k_HeaderSize)
                m_Buffer.Replace(start + SaveRecord.k_FlagsOffset, flags | PropertyFlags.NullOrEmpty);
        }
    }

    /// <summary>
    /// Searches from the start index only, so an inner context may reuse key 7 of its outer one.
    /// </summary>
    private static bool Claim(List<int> taken, int start, int key)
    {
        if (taken.IndexOf(key, start) >= 0)
            return false;

        taken.Add(key);
        return true;
    }
}
