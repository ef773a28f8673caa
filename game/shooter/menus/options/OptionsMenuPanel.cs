namespace Vantrel.Shooter;

/// <summary>A page of settings: loaded when it is shown, written as its widgets change, and saved when it is hidden.</summary>
public abstract class OptionsMenuPanel : MenuPanel
{
    public override void Show()
    {
        base.Show();
        ResetOptions();
    }

    public override void Hide()
    {
        SaveOptions();
        base.Hide();
    }

    public void Save() => SaveOptions();

    protected abstract void SaveOptions();

    /// <summary>A slider tells of every value that it is given, so this also stores the rounded values.</summary>
    protected internal abstract void ResetOptions();

    protected void ShowRows(bool shown, params ReadOnlySpan<MultiInputWidget> rows)
    {
        foreach (var row in rows)
            row.Object.Active = shown;
        widgetList?.ResetWidgetNavigation();
    }
}
