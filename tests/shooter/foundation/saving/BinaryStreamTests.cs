/*
 * Runs the shared stream tests on the binary pair and adds what only that form can show: the exact
 * bytes and a false array count.
 */
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class BinaryStreamTests : SaveStreamTests<BinarySerializer, BinaryDeserializer>
{
    [Fact]
    public void RecordsHaveTheirFixedBytes()
    {
        // A changed layout fails here even if writer and reader still agree with each other.
        Assert.Equal("00000000", Hex(_ => { }));
        Assert.Equal("0E000000" + "0E0000000A000100000007000000", Hex(writer => writer.WriteValue(1, 7)));
        Assert.Equal("10000000" + "0A000000020405000000" + "060000000304", Hex(writer => writer.Nested(5, k_Object).Dispose()));
        Assert.Equal("0A000000" + "0A0000000A0501000000", Hex(writer => writer.WriteValues<int>(1, null)));
        Assert.Equal("10000000" + "10000000100001000000" + "010000004100", Hex(writer => writer.WriteValue(1, "A")));

        static string Hex(Action<ITolvSerializer> write) => Convert.ToHexString(Bytes(write));
    }

    /// <summary>
    /// The record has room for one value. SaveData.Read asserts that the stream itself opens, so
    /// the false count must surface as a miss when the values are read.
    /// </summary>
    [Theory]
    [InlineData("FFFFFF7F")]
    [InlineData("FFFFFFFF")]
    [InlineData("02000000")]
    public void ACountThatTheRecordCannotHoldIsAMiss(string count)
    {
        var reader = SaveData.Read(Convert.FromHexString("12000000" + "120000000A0101000000" + count + "07000000"));

        Assert.False(reader.TryReadValues(1, out int[]? _));
    }
}
