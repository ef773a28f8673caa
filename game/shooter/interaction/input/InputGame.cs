namespace Vantrel.Shooter;

/// <summary>The keys for quick saves and the quick options, which also work while a menu is open.</summary>
public sealed class InputGame : FpsInput
{
    protected override void UpdateInput()
    {
        if (!Ui.TakesInput || Input.ExpectsText) // the key is meant for a binding or a field
            return;
        if (GetButtonDown(FpsInputButton.QuickSave))
            SaveGameManager.QuickSave();
        if (GetButtonDown(FpsInputButton.QuickLoad))
            SaveGameManager.QuickLoad();
        if (GetButtonDown(FpsInputButton.QuickMenu))
            QuickOptionsPopup.ToggleVisible();
    }
}
