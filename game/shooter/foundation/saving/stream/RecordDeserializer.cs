/*
 * Loads the bytes of a save stream and answers lookups by key from them. ReadFromStream gets the
 * bytes from the subclass, BeginDeserialization builds the index over them, and after that
 * contexts can be pushed and values read until EndDeserialization drops everything. Lookups look
 * in the context on top of the stack and go through TryFind, which compares the stored type and
 * array flag before anything is decoded. A read that fails returns false and hands back the
 * caller's default.
 */
using System.Runtime.CompilerServices;

namespace Vantrel.Shooter;

/// <summary>Holds the records of a save stream and decodes values from them on demand. No data can make it throw.</summary>
public abstract class RecordDeserializer : ITolvDeserializer
{
    private readonly Stack<int> m_ContextStack = new();
    private byte[]? m_Data;
    /// <summary>
    /// Built by BeginDeserialization; while it is null, pushing a context and reading a value both
    /// fail.
    /// </summary>
    private SaveIndex? m_Index;

    public bool isDeserializing => m_Data != null;
    public int ContextDepth => m_ContextStack.Count;

    private int CurrentContext => m_ContextStack.TryPeek(out int context) ? context : SaveIndex.Root;

    public bool ReadFromStream(Stream stream)
    {
        // Old data is dropped first, so a failed read leaves m_Data null and the result false. A
        // stream that ends too early in ReadExactly throws EndOfStreamException, which is an
        // IOException and is caught below.
        EndDeserialization();
        try
        {
            m_Data = ReadRecords(stream);
        }
        catch (Exception error) when (error is IOException or NotSupportedException or ObjectDisposedException)
        {
            Log.Error("Failed to read data from stream due to error: " + error.Message);
        }
        return isDeserializing;
    }

    public bool BeginDeserialization()
    {
        m_ContextStack.Clear();
        m_Index = m_Data == null ? null : new SaveIndex(m_Data);
        // An index that is not whole gives false but is kept.
        return m_Index is { IsWhole: true };
    }

    public void EndDeserialization()
    {
        m_ContextStack.Clear();
        m_Data = null;
        m_Index = null;
    }

    public bool PushContext(SerializationContext context, int id)
    {
        // The kind of context plays no part in the search; PopContext compares it. On false the
        // stack is unchanged, so a matching PopContext would remove the parent instead.
        if (m_Index == null || !m_Index.TryFindContext(CurrentContext, id, out int found))
            return false;

        m_ContextStack.Push(found);
        return true;
    }

    public void PopContext(SerializationContext context, int id)
    {
        // Remembered before the pop, because the message names the context that was left. A
        // mismatch is logged, but the context is popped all the same.
        var left = CurrentContext;
        m_ContextStack.TryPop(out _);
        if (m_Index?.KindOf(left) is { } kind && kind != context)
            Log.Error($"{SaveRecord.k_WrongContextPopped} Popped: {context} ({id}), Active: {kind} ({m_Index.IdOf(left)})");
    }

    public void LeaveContextsTo(int depth)
    {
        // With three contexts open, a depth of 1 pops two; a depth at or above the current one
        // does nothing.
        while (ContextDepth > depth)
            m_ContextStack.Pop();
    }

    public bool TryReadValue<T>(TolvSerializationKey key, out T output, T defaultValue = default) where T : unmanaged
    {
        var type = ValueEncoding.TypeOf<T>();
        if (TryReadSingle(key, type, Payload.TakeValue, out output, defaultValue))
            return true;

        // An int may have been stored as a smaller integer, and is then widened: a signed byte of
        // -3 comes back as the int -3. If that fails too, output already holds the default from
        // the first attempt.
        if (type != PropertyType.Int || ReadSmallInteger(key) is not { } number)
            return false;

        output = Unsafe.BitCast<int, T>(number);
        return true;
    }

    public bool TryReadValue(TolvSerializationKey key, out string output, string defaultValue = "") =>
        TryReadSingle(key, PropertyType.String, Payload.TakeText, out output, defaultValue);

    public bool TryReadValues<T>(TolvSerializationKey key, out T[]? output, T[]? defaultValues = null) where T : unmanaged =>
        TryReadArray(key, ValueEncoding.TypeOf<T>(), Payload.TakeValue, Unsafe.SizeOf<T>(), out output, defaultValues);

    /// <summary>
    /// Each string takes at least the four bytes of its own count, so with 40 bytes left a stated
    /// count above 10 is refused before any array is made.
    /// </summary>
    public bool TryReadValues(TolvSerializationKey key, out string[]? output, string[]? defaultValues = null) =>
        TryReadArray(key, PropertyType.String, Payload.TakeText, sizeof(int), out output, defaultValues);

    public bool TryReadSerializable(TolvSerializationKey key, out Curve? output, Curve? defaultValue = null) =>
        TryReadSingle(key, PropertyType.Serializable, CurveEncoding.Take, out output, defaultValue);

    public bool TryReadSerializables(TolvSerializationKey key, out Curve?[]? output, Curve?[]? defaultValues = null) =>
        TryReadArray(key, PropertyType.Serializable, CurveEncoding.TakeBlock, sizeof(int), out output, defaultValues);

    /// <summary>Null when the stream is damaged and that has been logged.</summary>
    protected abstract byte[]? ReadRecords(Stream stream);

    /// <summary>
    /// A key leads to one record with one exact type, so at most one of these succeeds and their
    /// order does not matter. None of them is an Int, so the fallback in TryReadValue does not call
    /// itself again.
    /// </summary>
    private int? ReadSmallInteger(int key) =>
        TryReadValue(key, out byte unsigned8) ? unsigned8 :
        TryReadValue(key, out sbyte signed8) ? signed8 :
        TryReadValue(key, out ushort unsigned16) ? unsigned16 :
        TryReadValue(key, out short signed16) ? signed16 : null;

    private bool TryReadSingle<T>(int key, PropertyType type, Payload.Taker<T> take, out T output, T fallback)
    {
        // Bytes left over count as failure too: a five-byte payload is no int, even though its
        // first four would decode.
        if (TryFind(key, type, isArray: false, out var payload) && take(ref payload, out output) && payload.IsEmpty)
            return true;

        output = fallback;
        return false;
    }

    private bool TryReadArray<T>(int key, PropertyType type, Payload.Taker<T> take, int leastSize, out T[]? output, T[]? fallback)
    {
        output = null;
        // An empty payload is a saved null, so the result is true with a null output and the
        // fallback is not used. An empty array is stored as a count of 0 and comes back as an
        // array of length 0.
        if (TryFind(key, type, isArray: true, out var payload)
            && (payload.IsEmpty || payload.TakeArray(take, leastSize, out output)))
            return true;

        output = fallback;
        return false;
    }

    private bool TryFind(int key, PropertyType type, bool isArray, out Payload payload)
    {
        payload = default;
        if (m_Index == null || !m_Index.TryFindValue(CurrentContext, key, out int offset))
            return false;

        var record = m_Index.RecordAt(offset);
        payload = new Payload(record.Payload);
        // The payload is set even when the type or array flag differs, so it may be used only if
        // this returns true.
        return record.Type == type && record.IsArray == isArray;
    }
}
