namespace Vantrel.Shooter;

/// <summary>What the menus say when the save manager refuses.</summary>
internal static class SaveMessages
{
    public const string k_NotSaved = "The game cannot be saved right now.";
    public const string k_NotLoaded = "This save could not be loaded.";
}
