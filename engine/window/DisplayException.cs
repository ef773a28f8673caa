namespace Vantrel.Engine;

/// <summary>The machine cannot show the game. The message is one line for the player.</summary>
public sealed class DisplayException(string reason, string? detail)
    : Exception($"The game cannot run: {reason} ({detail?.ReplaceLineEndings(" ").Trim()}).");
