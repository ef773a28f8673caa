namespace Vantrel.Shooter;

/// <summary>An entry for a new save, and below it the manual saves that can be overwritten.</summary>
public sealed class SpManualSave : SaveListPanel<MultiInputManualSaveEntry>
{
    public override void Show()
    {
        var saves = SaveGameManager.LoadFileMetaData(SaveGameTypeFilter.Manual);
        foreach (var (entry, save) in ShowWithCopies(saves.Length).Zip(saves))
            entry.Initialise(save);
        m_Prototype.Initialise();
    }
}
