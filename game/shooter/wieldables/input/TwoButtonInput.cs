namespace Vantrel.Shooter;

/// <summary>
/// Works a melee weapon, a thrown weapon or a tool with the two fire buttons themselves; the on-screen ones do not reach it.
/// </summary>
public abstract class TwoButtonInput : WieldableInputBase
{
    private bool m_HadCursor; // in the frame before

    protected abstract void UpdateButtons();

    /// <summary>The click that captures the cursor, or closes a menu, is no press.</summary>
    protected bool IsPressed(FpsInputButton button) => m_HadCursor && Input.CursorCaptured && GetButtonDown(button);

    protected override ICharacter? FindCharacter() => Get<IInventoryItem>()?.owner;

    protected sealed override void UpdateInput()
    {
        UpdateButtons();
        m_HadCursor = Input.CursorCaptured;
    }

    protected override void OnGainFocus() => m_HadCursor = false;
}
