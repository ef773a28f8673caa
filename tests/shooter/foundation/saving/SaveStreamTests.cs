/*
 * Holds the tests that both save formats must pass; a derived class names the writer and reader
 * and so runs them all for its pair. Bytes makes a whole stream with a new writer, Opens tells
 * whether a new reader accepts it, and Write yields a reader placed where the values were written.
 * The world collects the logged errors, which the tests take out and compare. Damage must show as
 * false and an error, not as an exception.
 */
using System.IO.Compression;
using System.Text;
using Vantrel.Shooter;

namespace Vantrel.Tests;

/// <summary>What holds for the stream of either pair of writer and reader.</summary>
public abstract class SaveStreamTests<TWriter, TReader> : IDisposable
    where TWriter : ITolvSerializer, new() where TReader : ITolvDeserializer, new()
{
    protected const SerializationContext k_Object = SerializationContext.GameObject;

    /// <summary>
    /// A new world for each test, so the errors it holds come from that test alone.
    /// </summary>
    protected TestWorld World { get; } = new();

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void EveryTypeComesBackAloneAndInCollections()
    {
        ComesBack(true);
        ComesBack(byte.MaxValue);
        ComesBack((sbyte)-3);
        ComesBack(short.MinValue);
        ComesBack(ushort.MaxValue);
        ComesBack(uint.MaxValue);
        ComesBack(long.MinValue);
        ComesBack(0.1f);
        ComesBack(new Vector2(1f, -2f));
        ComesBack(new Vector4(1f, 2f, 3f, float.NegativeInfinity));
        ComesBack(new Int2(1, -2));
        ComesBack('ß');
        ComesBack(ulong.MaxValue);
        ComesBack(Math.PI);
        ComesBack(new Vector3(1f, 2f, 3f));
        ComesBack(new Int3(1, -2, 3));
        ComesBack(Quaternion.FromAngles(1f, 2f, 3f));
        ComesBack(Color.Hex(0x123456, 0.5f));
        ComesBack(new ByteColor(1, 2, 3, 4));
        ComesBack(Guid.Parse("01020304-0506-0708-090a-0b0c0d0e0f10"));
        ComesBack(Clock.Now);
        ComesBack(DayOfWeek.Friday);
        ComesBack(PhysicsFilter.Masks.Characters);

        static void ComesBack<T>(T value) where T : unmanaged
        {
            var reader = Write(writer =>
            {
                writer.WriteValue("one", value);
                writer.WriteValues("many", [value, default, value]);
            });
            // The list starts with an element to show that reading replaces its contents: one
            // value plus three read back makes the four expected below.
            List<T> many = [value];

            Assert.True(reader.TryReadValue(new TolvSerializationKey("one"), out T one) && reader.TryReadValues("many", many));
            Assert.Equal([value, value, default, value], [one, .. many]);
        }
    }

    [Fact]
    public void TextCurvesAndNothingComeBack()
    {
        // The keys lie at times 0 and 4 and the curve repeats after its end, so 5.5 must read like
        // 1.5 once loaded.
        var curve = new Curve(new(0f, 1f, 2f, 3f), new(4f, 5f, 6f, 7f)) { After = CurveEnd.Repeat };
        var reader = Write(writer =>
        {
            writer.WriteValues("texts", ["Größe", null, ""]);
            // Quotes, a line break and the text form's own end mark must be taken as text and not
            // as structure.
            writer.WriteValue("text", "\"a\"\n0 0 0 0");
            writer.WriteSerializable("no curve", null);
            writer.WriteValues<int>("null", null);
            writer.WriteValues<int>("empty", []);
            writer.WriteSerializable("curve", curve);
            writer.WriteSerializables("curves", [null, curve]);
            // A plain object is not a type the writer knows: it logs the one error counted below,
            // and the key is not found.
            writer.WriteSerializable("other", new object());
        });

        // A null text in an array comes back as an empty one.
        Assert.True(reader.TryReadValues("texts", out string[]? texts) && texts is ["Größe", "", ""]);
        Assert.True(reader.TryReadValue("text", out string text) && text == "\"a\"\n0 0 0 0");
        // A stored null counts as found and wins over the fallback passed last. The null array
        // below behaves alike and stays distinct from an empty one.
        Assert.True(reader.TryReadSerializable("no curve", out var noCurve, curve) && noCurve == null);
        Assert.True(reader.TryReadValues("null", out int[]? none, [1]) && none == null);
        Assert.True(reader.TryReadValues("empty", out int[]? empty) && empty is []);
        Assert.True(reader.TryReadSerializable("curve", out var read) && read!.Evaluate(5.5f) == curve.Evaluate(1.5f));
        Assert.True(reader.TryReadSerializables("curves", out var curves) && curves is [null, { Keys.Length: 2 }]);
        Assert.False(reader.TryReadSerializable("other", out _));
        Assert.Single(World.TakeErrors());
    }

    [Fact]
    public void OnlyTheSameKeyTypeFormAndContextIsFound()
    {
        var reader = Write(writer =>
        {
            writer.WriteValue("health", 7);
            // The repeated key logs an error and the first value, 7, stays.
            writer.WriteValue("health", 8);
            writer.WriteValue("small", (short)-9);
            using (writer.Nested(1))
                writer.WriteValue("health", 9);
        });
        var (asFloat, health) = (0.5f, 0);

        // An int is not read as a float or as an array, and a miss leaves the variable as it was,
        // here 0.5. The nested context that is not found leaves the reader where it stood, as the
        // next reads show.
        Assert.False(reader.Read("health", ref asFloat) || reader.TryReadValues("health", out int[]? _)
            || reader.Nested(2).Found);
        // A short may be read as an int. These reads must come before the nested context is
        // entered.
        Assert.True(reader.TryReadValue("small", out int small) && reader.Read("health", ref health));
        Assert.Equal((0.5f, 7, -9), (asFloat, health, small));
        // Inside the context "health" is the inner 9, and "small" from outside is out of reach.
        Assert.True(reader.Nested(1).Found && reader.Read("health", ref health) && health == 9
            && !reader.Read("small", ref small));
        Assert.Equal(["Attempting to write multiple properties with the same key."], World.TakeErrors());
    }

    [Fact]
    public void AHugeRecordSurvivesAStreamThatGivesItInPieces()
    {
        var huge = Enumerable.Range(0, 1_200_000).ToArray();
        using var packed = new MemoryStream();
        // The packer must be closed before the rewind, as closing writes its last block; leaveOpen
        // keeps the memory stream usable.
        using (var packer = new DeflateStream(packed, CompressionLevel.NoCompression, leaveOpen: true))
            packer.Write(Bytes(writer => writer.WriteValues("huge", huge)));
        packed.Position = 0;
        var reader = new TReader();

        // A DeflateStream may return fewer bytes than asked for, so a reader that trusted a single
        // Read call would lose part of the 4.8 million bytes of numbers.
        Assert.True(reader.ReadFromStream(new DeflateStream(packed, CompressionMode.Decompress))
            && reader.BeginDeserialization());
        Assert.True(reader.TryReadValues("huge", out int[]? read) && huge.AsSpan().SequenceEqual(read));
    }

    [Fact]
    public void TheWriterRefusesMisuseAndIsIdleAgainAfterAFailedWrite()
    {
        var writer = new TWriter();
        writer.BeginSerialization();
        writer.PopContext(k_Object);
        writer.PushContext(k_Object, 1);
        Assert.False(writer.WriteToStream(new MemoryStream()));
        writer.EndSerialization();
        // A MemoryStream over a fixed array cannot grow, so the write fails after eight bytes.
        Assert.False(writer.WriteToStream(new MemoryStream(new byte[8])));

        Assert.Equal((false, 0), (writer.isSerializing, writer.byteLength));
        // The errors follow the calls: a pop without a push, writing before the end, ending with a
        // context still open, and the stream that is too small.
        Assert.Equal(["All contex", "Attempting", "Unbalanced", "Serializat"], World.TakeErrors().Select(error => error[..10]));
    }

    [Theory]
    [InlineData(float.NaN, false, false)]
    [InlineData(3e37f, true, false)]
    [InlineData(float.PositiveInfinity, true, false)] // a timer may never end
    [InlineData(-10_000f, true, true)]
    public void AbsurdValuesAreMisses(float value, bool isNumber, bool isPlace)
    {
        // The writer takes these values; it is the reader that turns them down. A place has
        // tighter limits than a number: 3e37 passes as the latter only.
        var reader = Write(writer =>
        {
            writer.WriteValue("number", value);
            writer.WriteValue("place", new Vector3(0f, value, 0f));
        });

        Assert.Equal(isNumber, reader.TryReadValue("number", out float _));
        Assert.Equal(isPlace, reader.TryReadValue("place", out Vector3 _));
    }

    [Theory]
    [InlineData(64, true)]
    [InlineData(65, false)]
    public void AStreamThatIsNestedTooDeeplyIsDamaged(int depth, bool isWhole)
    {
        var bytes = Bytes(writer =>
        {
            for (var i = 0; i < depth; i++)
                writer.PushContext(k_Object, 1);
            // Closing all contexts keeps the stream balanced, so depth is the only thing wrong
            // with 65 levels.
            writer.LeaveContextsTo(0);
        });

        Assert.Equal(isWhole, Opens(bytes));
        Assert.Equal(isWhole ? 0 : 1, World.TakeErrors().Length);
    }

    // Each kind of damage in the binary form and in the other.
    [Theory]
    [InlineData("0A00", "", "Failed to read data from stream")]
    [InlineData("FFFFFF7F" + "0000", "10 0 1 7", "Expected: 2147483647, Read 2", "ends too early")]
    [InlineData("FFFFFFFF", "0 0 0 0 7", "Expected: -1, Read 0", "goes on after its end")]
    [InlineData("06000000" + "000000000304", "0 0 1 7 0 0 0 0", "length cannot be negative", "goes on after its end")]
    [InlineData("06000000" + "070000000304", "18 0 1 {\"x\":1} 0 0 0 0", "does not match file length", "Failed to read")]
    [InlineData("06000000" + "060000000A00", "10 0 1 \"7\" 0 0 0 0", "does not match file length", "Failed to read")]
    [InlineData("06000000" + "060000000300", "3 0 0 0 0 0", "Unbalanced")]
    [InlineData("0A000000" + "0A000000020405000000", "2 4 5 0 0 0 0", "Unbalanced")]
    public void DamagedStreamsAreRefused(string hex, string json, string error, string? errorOfJson = null)
    {
        var isJson = typeof(TReader) == typeof(SafeDeserializer);

        Assert.False(Opens(isJson ? Encoding.UTF8.GetBytes(json) : Convert.FromHexString(hex)));
        // A row without a second message expects the same error from both forms.
        Assert.Contains(isJson ? errorOfJson ?? error : error, Assert.Single(World.TakeErrors()));
    }

    [Fact]
    public void NoCutStreamPassesForWholeAndNoChangedByteMakesTheReaderThrow()
    {
        var bytes = Bytes(writer =>
        {
            using var nested = writer.Nested(1, k_Object);
            writer.WriteValues(1, ["a", "b"]);
            writer.WriteValue(2, Vector3.One);
            writer.WriteValue(3, Guid.Empty);
            writer.WriteSerializables(4, [Curve.Constant(1f), null]);
        });

        for (var i = 0; i < bytes.Length; i++)
        {
            // The cut that loses only the last byte is exempt: in the text form that byte is the
            // final line break, without which the stream is still whole.
            Assert.False(i < bytes.Length - 1 && Opens(bytes[..i]));
            for (var bit = 0; bit < 8; bit++)
                Opens([.. bytes[..i], (byte)(bytes[i] ^ 1 << bit), .. bytes[(i + 1)..]]);
        }
        // How many changes get noticed depends on the form, so the errors are taken without being
        // counted.
        World.TakeErrors();
    }

    protected static byte[] Bytes(Action<ITolvSerializer> write) => SaveData.Bytes(write, new TWriter());

    /// <summary>
    /// Covers the stream's frame and structure only; single values are not read here.
    /// </summary>
    protected static bool Opens(byte[] bytes)
    {
        var reader = new TReader();
        return reader.ReadFromStream(new MemoryStream(bytes)) && reader.BeginDeserialization();
    }

    private static ITolvDeserializer Write(Action<ITolvSerializer> write) => SaveData.Write(write, new TWriter(), new TReader());
}
