namespace Vantrel.Shooter;

/// <summary>A dialog in front of a menu, or of the game.</summary>
public abstract class BasePopup : MenuElement
{
    public override void Back() => Close();

    protected void Close()
    {
        if (menu.currentPopup == this)
            menu.ShowPopup(null);
    }

    /// <summary>Closes first, so that a popup which the callback shows stays up.</summary>
    protected void Answer(ref Action? callback)
    {
        (var answer, callback) = (callback, null);
        Close();
        answer?.Invoke();
    }
}
