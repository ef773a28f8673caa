namespace Vantrel.Shooter;

/// <summary>All saves, the newest first. Without any it stays hidden.</summary>
public sealed class SpLoadFromSave : SaveListPanel<MultiInputSaveBrowserEntry>
{
    private bool m_IsOutdated;

    public override void Show()
    {
        m_IsOutdated = false;
        var saves = SaveGameManager.LoadFileMetaData(SaveGameTypeFilter.All);
        if (saves is [])
            return;
        foreach (var (entry, save) in ShowWithCopies(saves.Length - 1).Prepend(m_Prototype).Zip(saves))
            entry.SetMetaData(save);
    }

    // The quick save key works here too: it adds a save, and may delete one that is listed.
    protected override void OnFrame(float dt)
    {
        if (SaveGameManager.inProgress)
        {
            SaveGameManager.CancelLoadingFileMetaData();
            m_IsOutdated = true;
        }
        else if (m_IsOutdated && menu.currentPopup == null)
        {
            menu.HidePanel();
            menu.ShowPanel(this);
        }
    }
}
