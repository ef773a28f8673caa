namespace Vantrel.Shooter;

/// <summary>A place to save the game in: a new file, or an old one that is replaced after a question.</summary>
public sealed class MultiInputManualSaveEntry : SaveEntryBase
{
    internal SceneObject? m_NewSaveSign;

    /// <summary>Makes it the entry for a new save.</summary>
    public void Initialise()
    {
        m_NewSaveSign?.Active = true;
        ShowPlaceholders(null, "Create A New Save", k_Unknown);
    }

    public void Initialise(SaveFileMetaData data)
    {
        m_NewSaveSign?.Active = false;
        SetMetaData(data);
    }

    public void HideMenu() => RequireInParents<BaseMenu>().HidePanel();

    public override void OnSubmit()
    {
        KeepSelection();
        if (metaData == null)
            Save();
        else
            ConfirmationPopup.ShowPopup("Are you sure you want to overwrite the existing save?", Save, null);
        PlayAudio(MenuAudio.ClickValid);
    }

    protected override void OnPointerClick(UiPointer pointer) => OnSubmit();

    private void Save()
    {
        if (SaveGameManager.mainScene is { } scene && SaveGameManager.SaveGame(scene.displayName, metaData?.saveFile))
            HideMenu();
        else
            Refuse(SaveMessages.k_NotSaved);
    }
}
