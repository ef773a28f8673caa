using System.IO.Compression;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SaveStreamTests : IDisposable
{
    private const SerializationContext k_Object = SerializationContext.GameObject;

    private readonly TestWorld m_World = new();

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void RecordsHaveTheirFixedBytes()
    {
        Assert.Equal("00000000", Hex(_ => { }));
        Assert.Equal("0E000000" + "0E0000000A000100000007000000", Hex(writer => writer.WriteValue(1, 7)));
        Assert.Equal("10000000" + "0A000000020405000000" + "060000000304", Hex(writer => writer.Nested(5, k_Object).Dispose()));
        Assert.Equal("0A000000" + "0A0000000A0501000000", Hex(writer => writer.WriteValues<int>(1, null)));
        Assert.Equal("10000000" + "10000000100001000000" + "010000004100", Hex(writer => writer.WriteValue(1, "A")));

        static string Hex(Action<ITolvSerializer> write) => Convert.ToHexString(SaveData.Bytes(write));
    }

    [Fact]
    public void EveryTypeComesBackAloneAndInCollections()
    {
        ComesBack(true);
        ComesBack((sbyte)-3);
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
            var reader = SaveData.Write(writer =>
            {
                writer.WriteValue("one", value);
                writer.WriteValues("many", [value, default, value]);
            });
            List<T> many = [value];

            Assert.True(reader.TryReadValue(new TolvSerializationKey("one"), out T one) && reader.TryReadValues("many", many));
            Assert.Equal([value, value, default, value], [one, .. many]);
        }
    }

    [Fact]
    public void TextCurvesAndNothingComeBack()
    {
        var curve = new Curve(new(0f, 1f, 2f, 3f), new(4f, 5f, 6f, 7f)) { After = CurveEnd.Repeat };
        var reader = SaveData.Write(writer =>
        {
            writer.WriteValues("texts", ["Größe", null, ""]);
            writer.WriteValues<int>("null", null);
            writer.WriteValues<int>("empty", []);
            writer.WriteSerializable("curve", curve);
            writer.WriteSerializables("curves", [null, curve]);
            writer.WriteSerializable("other", new object());
        });

        Assert.True(reader.TryReadValues("texts", out string[]? texts) && texts is ["Größe", "", ""]);
        Assert.True(reader.TryReadValues("null", out int[]? none, [1]) && none == null);
        Assert.True(reader.TryReadValues("empty", out int[]? empty) && empty is []);
        Assert.True(reader.TryReadSerializable("curve", out var read) && read!.Evaluate(5.5f) == curve.Evaluate(1.5f));
        Assert.True(reader.TryReadSerializables("curves", out var curves) && curves is [null, { Keys.Length: 2 }]);
        Assert.False(reader.TryReadSerializable("other", out _));
        Assert.Single(m_World.TakeErrors());
    }

    [Fact]
    public void OnlyTheSameKeyTypeFormAndContextIsFound()
    {
        var reader = SaveData.Write(writer =>
        {
            writer.WriteValue("health", 7);
            writer.WriteValue("health", 8);
            writer.WriteValue("small", (short)-9);
            using (writer.Nested(1))
                writer.WriteValue("health", 9);
        });
        var (asFloat, health) = (0.5f, 0);

        Assert.False(reader.Read("health", ref asFloat) || reader.TryReadValues("health", out int[]? _)
            || reader.Nested(2).Found);
        Assert.True(reader.TryReadValue("small", out int small) && reader.Read("health", ref health));
        Assert.Equal((0.5f, 7, -9), (asFloat, health, small));
        Assert.True(reader.Nested(1).Found && reader.Read("health", ref health) && health == 9
            && !reader.Read("small", ref small));
        Assert.Equal(["Attempting to write multiple properties with the same key."], m_World.TakeErrors());
    }

    [Fact]
    public void AHugeRecordSurvivesAStreamThatGivesItInPieces()
    {
        var huge = Enumerable.Range(0, 1_200_000).ToArray();
        using var packed = new MemoryStream();
        using (var packer = new DeflateStream(packed, CompressionLevel.NoCompression, leaveOpen: true))
            packer.Write(SaveData.Bytes(writer => writer.WriteValues("huge", huge)));
        packed.Position = 0;
        var reader = new BinaryDeserializer();

        Assert.True(reader.ReadFromStream(new DeflateStream(packed, CompressionMode.Decompress))
            && reader.BeginDeserialization());
        Assert.True(reader.TryReadValues("huge", out int[]? read) && huge.AsSpan().SequenceEqual(read));
    }

    [Fact]
    public void TheWriterRefusesMisuseAndIsIdleAgainAfterAFailedWrite()
    {
        var writer = new BinarySerializer();
        writer.BeginSerialization();
        writer.PopContext(k_Object);
        writer.PushContext(k_Object, 1);
        Assert.False(writer.WriteToStream(new MemoryStream()));
        writer.EndSerialization();
        Assert.False(writer.WriteToStream(new MemoryStream(new byte[8])));

        Assert.Equal((false, 0), (writer.isSerializing, writer.byteLength));
        Assert.Equal(["All contex", "Attempting", "Unbalanced", "Serializat"], m_World.TakeErrors().Select(error => error[..10]));
    }

    [Theory]
    [InlineData("0A00", "Failed to read data from stream")]
    [InlineData("FFFFFF7F" + "0000", "Expected: 2147483647, Read 2")]
    [InlineData("FFFFFFFF", "Expected: -1, Read 0")]
    [InlineData("06000000" + "000000000304", "length cannot be negative")]
    [InlineData("06000000" + "070000000304", "does not match file length")]
    [InlineData("06000000" + "060000000A00", "does not match file length")]
    [InlineData("06000000" + "060000000300", "Unbalanced")]
    [InlineData("0A000000" + "0A000000020405000000", "Unbalanced")]
    public void DamagedStreamsAreRefused(string hex, string error)
    {
        var reader = new BinaryDeserializer();

        Assert.False(reader.ReadFromStream(new MemoryStream(Convert.FromHexString(hex))) && reader.BeginDeserialization());
        Assert.Contains(error, Assert.Single(m_World.TakeErrors()));
    }

    [Theory]
    [InlineData("FFFFFF7F")]
    [InlineData("FFFFFFFF")]
    [InlineData("02000000")]
    public void ACountThatTheRecordCannotHoldIsAMiss(string count)
    {
        var reader = SaveData.Read(Convert.FromHexString("12000000" + "120000000A0101000000" + count + "07000000"));

        Assert.False(reader.TryReadValues(1, out int[]? _));
    }

    [Theory]
    [InlineData(float.NaN, false, false)]
    [InlineData(3e37f, true, false)]
    [InlineData(float.PositiveInfinity, true, false)] // a timer may never end
    [InlineData(-10_000f, true, true)]
    public void AbsurdValuesAreMisses(float value, bool isNumber, bool isPlace)
    {
        var reader = SaveData.Write(writer =>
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
        var bytes = SaveData.Bytes(writer =>
        {
            for (var i = 0; i < depth; i++)
                writer.PushContext(k_Object, 1);
            writer.LeaveContextsTo(0);
        });
        var reader = new BinaryDeserializer();

        Assert.Equal(isWhole, reader.ReadFromStream(new MemoryStream(bytes)) && reader.BeginDeserialization());
        Assert.Equal(isWhole ? 0 : 1, m_World.TakeErrors().Length);
    }
}
