namespace Vantrel.Tests;

/// <summary>The machines' cards as text: "AS TH 2D JOKER".</summary>
internal static class CardNames
{
    public static string[] Parse(string text) => text.Replace('A', '1').Replace('T', '0').Split(' ');
}
