/*
 * Translates record payloads into JSON text and JSON back into payload bytes, with one encoding
 * per property type, found through Of. Write takes typed values off a Payload and serializes them;
 * Read parses the next JSON value and adds it to a SaveBuffer in the layout that Write expects.
 * As<T> does this for all types, from one function that takes a value and one that adds it. Curves
 * passes through a plain record and swaps in other functions for array items, because a curve in
 * an array has its size in front.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantrel.Shooter;

/// <summary>Turns the payloads of one <see cref="PropertyType"/> into JSON and back. Nothing else can be made.</summary>
internal abstract class JsonEncoding
{
    /// <summary>
    /// Named literals let NaN and the infinities through, which would otherwise throw when written.
    /// The other two settings turn a null in a non-nullable member or a missing constructor
    /// argument into a JsonException instead of a silent default.
    /// </summary>
    private static readonly JsonSerializerOptions s_Format = new()
    {
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    /// <summary>
    /// Types that carry no value, such as PushContext, have no entry, so Of throws for them.
    /// </summary>
    private static readonly Dictionary<PropertyType, JsonEncoding> s_Types = new()
    {
        [PropertyType.Bool] = Plain<bool>(),
        [PropertyType.Byte] = Plain<byte>(),
        [PropertyType.SignedByte] = Plain<sbyte>(),
        [PropertyType.Char] = Plain<ushort>(), // half of a surrogate pair is no JSON text
        [PropertyType.Short] = Plain<short>(),
        [PropertyType.UnsignedShort] = Plain<ushort>(),
        [PropertyType.Int] = Plain<int>(),
        [PropertyType.UnsignedInt] = Plain<uint>(),
        [PropertyType.Long] = Plain<long>(),
        [PropertyType.UnsignedLong] = Plain<ulong>(),
        [PropertyType.Float] = Plain<float>(),
        [PropertyType.Double] = Plain<double>(),
        [PropertyType.String] = new As<string>(Payload.TakeText, static (buffer, text) => buffer.AddText(text)),
        [PropertyType.Vector2] = Plain<IntermediateVector2>(),
        [PropertyType.Vector3] = Plain<IntermediateVector3>(),
        [PropertyType.Vector4] = Plain<IntermediateVector4>(),
        [PropertyType.Vector2Int] = Plain<IntermediateVector2Int>(),
        [PropertyType.Vector3Int] = Plain<IntermediateVector3Int>(),
        [PropertyType.Quaternion] = Plain<IntermediateVector4>(),
        [PropertyType.Color] = Plain<IntermediateVector4>(),
        [PropertyType.Color32] = Plain<IntermediateColor32>(),
        [PropertyType.Guid] = Plain<Guid>(),
        [PropertyType.DateTime] = Plain<long>(),
        [PropertyType.Serializable] = new Curves(),
    };

    /// <exception cref="JsonException">No value has this type.</exception>
    public static JsonEncoding Of(PropertyType type) =>
        s_Types.GetValueOrDefault(type) ?? throw new JsonException($"No value has the type {type:D}.");

    /// <exception cref="JsonException">There is no next value, or it is of another kind.</exception>
    public static T? Next<T>(ref Utf8JsonReader json) =>
        json.Read() ? JsonSerializer.Deserialize<T>(ref json, s_Format) : throw new JsonException("The data ends too early.");

    /// <summary>Null when the payload cannot be read.</summary>
    public abstract string? Write(Payload payload, bool isArray);

    /// <summary>Adds the next value to the buffer as a payload.</summary>
    public abstract void Read(ref Utf8JsonReader json, bool isArray, SaveBuffer buffer);

    private static As<T> Plain<T>() where T : unmanaged => new(Payload.TakeValue, static (buffer, value) => buffer.Add(value));

    private class As<T>(Payload.Taker<T> take, Action<SaveBuffer, T?> add) : JsonEncoding
    {
        /// <summary>
        /// These two handle one item of an array, while take and add handle a lone value. They are
        /// the same unless a subclass stores items differently.
        /// </summary>
        protected virtual Payload.Taker<T> TakeItem => take;
        protected virtual Action<SaveBuffer, T?> AddItem => add;

        public override string? Write(Payload payload, bool isArray)
        {
            if (!isArray)
                return take(ref payload, out var value) ? JsonSerializer.Serialize(value, s_Format) : null;
            // No bytes at all mean a null array, whereas an empty array still has its count of 0
            // and becomes "[]". Read keeps the difference by adding nothing for null.
            if (payload.IsEmpty)
                return "null";
            // With a least size of 1, a count of 1000 with 12 bytes left is refused before an
            // array is allocated; TakeItem then checks the real size of each item.
            return payload.TakeArray(TakeItem, leastItemSize: 1, out var all) ? JsonSerializer.Serialize(all, s_Format) : null;
        }

        public override void Read(ref Utf8JsonReader json, bool isArray, SaveBuffer buffer)
        {
            if (!isArray)
            {
                add(buffer, Next<T>(ref json));
            }
            else if (Next<T[]>(ref json) is { } items)
            {
                // The count goes in front of the items, where TakeArray looks for it.
                buffer.Add(items.Length);
                foreach (var item in items)
                    AddItem(buffer, item);
            }
        }
    }

    /// <summary>
    /// The member names are the names in the JSON text, so renaming one changes the format.
    /// </summary>
    private sealed record IntermediateCurve(CurveEnd before, CurveEnd after, CurveKey[] keys);

    private sealed class Curves() : As<IntermediateCurve?>(Taking(CurveEncoding.Take), Adding(CurveEncoding.Add))
    {
        /// <summary>
        /// A missing curve in an array is a size of 0 with nothing after it. TakeBlock then yields
        /// an empty block, Take reports success with no curve, and the JSON item is null.
        /// </summary>
        protected override Payload.Taker<IntermediateCurve?> TakeItem { get; } = Taking(CurveEncoding.TakeBlock);
        protected override Action<SaveBuffer, IntermediateCurve?> AddItem { get; } = Adding(CurveEncoding.AddBlock);

        private static Payload.Taker<IntermediateCurve?> Taking(Payload.Taker<Curve?> take) => (ref payload, out plain) =>
        {
            // A null curve can be a valid result, so success is passed on separately and not
            // judged by the value.
            var isRead = take(ref payload, out var curve);
            plain = curve == null ? null : new(curve.Before, curve.After, [.. curve.Keys]);
            return isRead;
        };

        private static Action<SaveBuffer, IntermediateCurve?> Adding(Action<SaveBuffer, Curve?> add) => (buffer, plain) =>
            add(buffer, plain == null ? null : new Curve(plain.keys) { Before = plain.before, After = plain.after });
    }
}
