namespace Vantrel.Engine;

/// <summary>Playing on would put the player's files at risk. The message is one line for the player.</summary>
public sealed class DataFolderException(string message) : Exception(message.ReplaceLineEndings(" "));
