namespace Vantrel.Shooter;

/// <summary>The first buttons of the in-game menu. Saving and loading are offered only when they are possible.</summary>
public sealed class InGameMenuRootNavControls : MenuNavControls
{
    internal MultiInputButton? m_SaveGameButton;
    internal MultiInputButton? m_LoadGameButton;

    private bool m_WaitsForSave;

    public override void Show()
    {
        base.Show();
        RefreshButtons();
    }

    // Both change when a save ends, which may be after the menu has opened.
    protected override void OnFrame(float dt)
    {
        if (m_WaitsForSave && !SaveGameManager.inProgress)
            RefreshButtons();
        m_WaitsForSave = SaveGameManager.inProgress;
    }

    private void RefreshButtons()
    {
        Allow(m_SaveGameButton, SaveGameManager.canManualSave);
        Allow(m_LoadGameButton, SaveGameManager.hasAvailableSaves);
        m_WaitsForSave = SaveGameManager.inProgress;

        static void Allow(MultiInputButton? button, bool allowed)
        {
            if (button != null && button.Interactable != allowed)
                button.Allow(allowed);
        }
    }
}
