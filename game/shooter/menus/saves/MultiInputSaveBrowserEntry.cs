namespace Vantrel.Shooter;

/// <summary>A save that a submit loads, or a click on its load button.</summary>
public sealed class MultiInputSaveBrowserEntry : SaveEntryBase
{
    internal UiRect m_LoadButton = null!;

    public override void OnSubmit() => Load();

    protected override void OnPointerClick(UiPointer pointer)
    {
        if (m_LoadButton.Contains(pointer.PressPosition))
            Load();
    }
}
