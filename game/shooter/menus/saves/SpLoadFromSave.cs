namespace Vantrel.Shooter;

/// <summary>All saves, the newest first. Without any it stays hidden.</summary>
public sealed class SpLoadFromSave : SaveListPanel<MultiInputSaveBrowserEntry>
{
    public override void Show()
    {
        var saves = SaveGameManager.LoadFileMetaData(SaveGameTypeFilter.All);
        if (saves is [])
            return;
        foreach (var (entry, save) in ShowWithCopies(saves.Length - 1).Prepend(m_Prototype).Zip(saves))
            entry.SetMetaData(save);
    }
}
