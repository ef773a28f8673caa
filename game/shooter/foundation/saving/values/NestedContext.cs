namespace Vantrel.Shooter;

/// <summary>A context for a <c>using</c> statement, which leaves it and anything still open inside it on every path.</summary>
public readonly struct NestedContext(IContextStack stack, int outerDepth) : IDisposable
{
    /// <summary>False when a reader has no such context and so stayed where it was.</summary>
    public bool Found { get; } = stack.ContextDepth > outerDepth;

    public void Dispose() => stack.LeaveContextsTo(outerDepth);
}

public static class NestedContexts
{
    public static NestedContext Nested(
        this ITolvSerializer writer, int id, SerializationContext context = SerializationContext.ObjectTolvSerialized)
    {
        var depth = writer.ContextDepth;
        writer.PushContext(context, id);
        return new NestedContext(writer, depth);
    }

    public static NestedContext Nested(
        this ITolvDeserializer reader, int id, SerializationContext context = SerializationContext.ObjectTolvSerialized)
    {
        var depth = reader.ContextDepth;
        reader.PushContext(context, id);
        return new NestedContext(reader, depth);
    }
}
