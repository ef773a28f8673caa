namespace Vantrel.Shooter;

/// <summary>A save with a button of its own, which alone loads it.</summary>
public sealed class SaveBrowserEntry : SaveEntryBase
{
    internal UiButton m_LoadButton = null!;

    public void OnLoadButtonClick()
    {
        if (metaData is { loaded: true })
            Load();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_LoadButton.Clicked.Add(OnLoadButtonClick);
        ShowPlaceholders(null, k_Unknown, k_Unknown);
    }
}
