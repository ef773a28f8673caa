/*
 * Works out by reflection how a deep copy handles the instances of a type. Of builds a plan at the
 * first request and caches it; the constructor sorts the instance fields into transient ones, ones
 * that may hold references and, among those, event fields, then picks the treatment.
 * ResetTransients later gives a clone's transient fields fresh values.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace Vantrel.Engine;

internal enum CopyTreatment
{
    Share,
    Drop,
    Retarget,
    CopyElements,
    Rehash,
    CopyFields,
}

/// <summary>How <see cref="TreeCopy"/> treats the instances of one type, worked out once.</summary>
internal sealed class CopyPlan
{
    private const BindingFlags k_OwnMembers =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, CopyPlan> s_Known = new();

    private readonly FieldInfo[] m_Transients;
    private readonly ConstructorInfo? m_Constructor;

    private CopyPlan(Type type)
    {
        var fields = Lineage(type).SelectMany(level => level.GetFields(k_OwnMembers)).ToArray();
        m_Transients = [.. fields.Where(field => field.IsDefined(typeof(TransientAttribute)))];
        m_Constructor = type.GetConstructor(k_OwnMembers, Type.EmptyTypes);
        References = [.. fields.Except(m_Transients).Where(field => MayHoldReferences(field.FieldType))];
        // The compiler names a field-like event's backing field after the event, which tells it
        // from a plain delegate field.
        Events = [.. References.Where(field => field.DeclaringType!.GetEvent(field.Name, k_OwnMembers) != null)];
        Treatment = TreatmentOf(type, hasState: fields.Length > 0);
    }

    public CopyTreatment Treatment { get; }

    /// <summary>The fields that a field-for-field copy would leave shared.</summary>
    public FieldInfo[] References { get; }

    /// <summary>Those of <see cref="References"/> that hold an event's subscribers.</summary>
    public HashSet<FieldInfo> Events { get; }

    public static CopyPlan Of(Type type) => s_Known.GetOrAdd(type, static type => new CopyPlan(type));

    /// <summary>
    /// A struct counts only through its fields, at any depth: two floats give false, a float and a
    /// List give true. Primitives go first, because an int's own field is an int and the recursion
    /// would not end.
    /// </summary>
    public static bool MayHoldReferences(Type type) =>
        !type.IsPrimitive && !type.IsPointer && !type.IsFunctionPointer
        && type != typeof(string) && !type.IsAssignableTo(typeof(Asset))
        && (!type.IsValueType || type.GetFields(k_OwnMembers).Any(field => MayHoldReferences(field.FieldType)));

    public void ResetTransients(object clone)
    {
        if (m_Transients.Length == 0)
            return;
        // Without a parameterless constructor this stays null, and SetValue then gives value-type
        // fields their default.
        var fresh = m_Constructor?.Invoke(null);
        foreach (var field in m_Transients)
            field.SetValue(clone, fresh == null ? null : field.GetValue(fresh));
    }

    // A component's base state is the engine's own business.
    private static IEnumerable<Type> Lineage(Type type)
    {
        // Goes level by level, because reflection on a subclass leaves out its bases' private
        // fields.
        for (var level = type; level != null && level != typeof(Component); level = level.BaseType)
            yield return level;
    }

    private static CopyTreatment TreatmentOf(Type type, bool hasState)
    {
        var generic = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        if (type.IsDefined(typeof(TransientAttribute)))
            return CopyTreatment.Drop;
        if (type.IsAssignableTo(typeof(Delegate)))
            return CopyTreatment.Retarget;
        if (type.IsArray)
            return CopyTreatment.CopyElements;
        // Must precede the namespace test below, which would choose CopyFields and keep buckets
        // laid out by the old keys' hashes.
        if (generic == typeof(Dictionary<,>) || generic == typeof(HashSet<>))
            return CopyTreatment.Rehash;
        if (!hasState || type.IsAssignableTo(typeof(SceneElement)) || type.IsAssignableTo(typeof(Asset)) || type == typeof(Scene))
            return CopyTreatment.Share;

        // Of the standard library only the plain containers are data; the rest are services and handles.
        var isLibrary = type.Namespace?.StartsWith(nameof(System), StringComparison.Ordinal) ?? false;
        var isData = type.IsValueType || type == typeof(StringBuilder) || type.Namespace == typeof(List<>).Namespace;
        // So a List gets CopyFields, a Thread is shared, and a stateful type outside System gets
        // CopyFields.
        return isLibrary && !isData ? CopyTreatment.Share : CopyTreatment.CopyFields;
    }
}
