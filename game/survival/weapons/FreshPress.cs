namespace Vantrel.Survival;

/// <summary>Reads a button so that a press which was meant for something else, such as a screen, does not count.</summary>
internal sealed class FreshPress
{
    private bool m_WasLetGo;

    /// <summary>The press that may be going on now will not count.</summary>
    public void Forget() => m_WasLetGo = false;

    /// <summary>To be asked in every frame.</summary>
    public bool IsHeld(Key button)
    {
        var isHeld = Input.IsHeld(button);
        m_WasLetGo = FPSController.IsFree && (m_WasLetGo || !isHeld);
        return isHeld && m_WasLetGo;
    }
}
