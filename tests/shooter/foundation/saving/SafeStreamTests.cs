/*
 * Runs the shared stream tests on the text pair and adds its exact text and the refusal of unknown
 * types.
 */
using System.Text;
using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SafeStreamTests : SaveStreamTests<SafeSerializer, SafeDeserializer>
{
    [Fact]
    public void EachFieldIsAJsonValueInAnyLanguageAndTheOtherPairReadsNoneOfIt()
    {
        // German writes a decimal comma, yet 0.5 must keep its point.
        using var german = SystemLanguage.German();
        static void Save(ITolvSerializer writer)
        {
            using var nested = writer.Nested(-5, k_Object);
            writer.WriteValue(1, new Vector2(0.5f, 2f));
            writer.WriteValues<int>(2, null);
        }

        var bytes = Bytes(Save);

        Assert.Equal("2 4 -5\n17 0 1 {\"x\":0.5,\"y\":2}\n10 5 2 null\n3 4\n0 0 0 0\n", Encoding.UTF8.GetString(bytes));
        // Each reader is given the other's format and must refuse it with one error, hence two in
        // all.
        Assert.False(new BinaryDeserializer().ReadFromStream(new MemoryStream(bytes)) || Opens(SaveData.Bytes(Save)));
        Assert.Equal(2, World.TakeErrors().Length);
    }

    [Theory]
    [InlineData("""27 0 1 {"$type":"System.Diagnostics.Process"}""")]
    [InlineData("""27 0 1 {"before":0,"after":0,"keys":null}""")]
    [InlineData("""  "System.Int32" 0 1 7""")]
    [InlineData("28 0 1 7")]
    public void NothingButTheKnownTypesIsMade(string record)
    {
        // The four zeros close the stream properly, so it is the record that gets refused and not
        // a missing end.
        Assert.False(Opens(Encoding.UTF8.GetBytes(record + " 0 0 0 0")));
        Assert.StartsWith("Failed to read data from stream", Assert.Single(World.TakeErrors()));
    }
}
