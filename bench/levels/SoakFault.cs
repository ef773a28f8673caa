namespace Vantrel.Bench;

/// <summary>Something that no player may ever meet, whatever he presses.</summary>
internal sealed class SoakFault(string message) : Exception(message)
{
    public static void Unless(bool holds, string otherwise)
    {
        if (!holds)
            throw new SoakFault(otherwise);
    }
}
