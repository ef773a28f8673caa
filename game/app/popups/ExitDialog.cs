namespace Vantrel.App;

/// <summary>The answer buttons of a dialog.</summary>
public sealed class ExitDialog : Component
{
    internal SceneObject m_Yes = null!;
    internal SceneObject m_No = null!;
    internal SceneObject m_Ok = null!;

    private Action? onYesClicked;
    private Action? onNoClicked;

    /// <summary>Makes it a message with the one answer OK.</summary>
    public void SetCallbacks(Action? onYesClicked)
    {
        this.onYesClicked = onYesClicked;
        (m_Yes.Active, m_No.Active, m_Ok.Active) = (false, false, true);
    }

    public void SetCallbacks(Action? onYesClicked, Action? onNoClicked) =>
        (this.onYesClicked, this.onNoClicked) = (onYesClicked, onNoClicked);

    /// <param name="btn">"yes" or "no"; anything else leaves the dialog open.</param>
    public void OnButtonClick(string btn)
    {
        GeneralFX.instance.PlayClip("buttonclick");
        if (btn is not ("yes" or "no"))
            return;
        try
        {
            (btn == "yes" ? onYesClicked : onNoClicked)?.Invoke();
        }
        finally
        {
            Require<Popup>().Close();
        }
    }
}
