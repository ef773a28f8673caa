namespace Vantrel.Shooter;

/// <summary>A popup that says something.</summary>
public abstract class MessagePopup<T> : ScenePopup<T> where T : MessagePopup<T>
{
    internal UiText m_MessageText = null!;

    /// <summary>One that is up already only changes its words.</summary>
    protected void Open(string message)
    {
        m_MessageText.Text = message;
        menu.ShowPopup(this);
    }
}
