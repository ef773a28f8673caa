namespace Vantrel.Shooter;

/// <summary>A row that is pressed as a whole.</summary>
public class MultiInputButton : MultiInputWidget
{
    private readonly WiredEvent m_OnClick = new();

    public WiredEvent onClick => m_OnClick;

    public void Press()
    {
        var interactable = Interactable;
        if (interactable)
            m_OnClick.Raise();
        PlayAudio(interactable ? MenuAudio.ClickValid : MenuAudio.ClickInvalid);
    }

    /// <summary>Sets whether it is interactable, and shows it.</summary>
    public void Allow(bool allowed)
    {
        Interactable = allowed;
        RefreshInteractable();
    }

    public override void OnSubmit() => Press();

    protected override void OnPointerClick(UiPointer pointer) => Press();
}
