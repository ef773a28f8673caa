namespace Vantrel.App;

/// <summary>Reads and writes an array as the one member, "Items", of a JSON record.</summary>
public static class JsonArrays
{
    public static T[] FromJson<T>(string json) => Json.Read<Wrapper<T>>(json).Items;

    public static string ToJson<T>(T[] array, bool prettyPrint = false) =>
        Json.Write(new Wrapper<T> { Items = array }, prettyPrint);

    private sealed class Wrapper<T>
    {
        public T[] Items = [];
    }
}
