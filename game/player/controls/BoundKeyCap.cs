/*
 * Draws the cap once when it is created and again after any rebind, whichever button that was for,
 * by asking KeyNames anew for the first key of m_Button.
 */
using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>A key cap that shows the key of a button, and nothing while the button has none.</summary>
public sealed class BoundKeyCap : Component
{
    internal FpsInputButton m_Button;
    internal UiImage m_MouseIcon = null!;

    protected override void OnCreated()
    {
        FpsSettings.keyBindings.onRebind += OnRebind;
        Letter();
    }

    protected override void OnDestroyed() => FpsSettings.keyBindings.onRebind -= OnRebind;

    private void OnRebind(FpsInputButton button, bool primary, Key to) => Letter();

    private void Letter()
    {
        var key = KeyNames.FirstKeyOf(m_Button);
        Require<UiBox>().Enabled = key != Key.None;
        m_MouseIcon.Enabled = key is Key.MouseLeft or Key.MouseRight;
        // With any other key this loads the picture of the right button, which stays unseen
        // because the line above has disabled the icon.
        m_MouseIcon.Texture = Texture.Load($"mission/hud/icons/mouse-{(key == Key.MouseLeft ? "left" : "right")}");
        Kit.Widgets.LetterCap(Require<UiText>(), m_MouseIcon.Enabled ? "" : KeyNames.Of(key));
    }
}
