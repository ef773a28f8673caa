namespace Vantrel.Shooter;

/// <summary>How a save came about. The numbers are stored.</summary>
public enum SaveGameType
{
    Quicksave,
    Autosave,
    Manual,
}

[Flags]
public enum SaveGameTypeFilter
{
    None = 0,
    Quicksave = 1 << SaveGameType.Quicksave,
    Autosave = 1 << SaveGameType.Autosave,
    Manual = 1 << SaveGameType.Manual,
    All = Quicksave | Autosave | Manual,
}
