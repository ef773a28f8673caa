using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>
/// A control that is small and shows its keys, until a finger touches the screen: then it is as large as a thumb needs.
/// </summary>
public sealed class TwoLayouts : Component
{
    internal Place m_WithKeys;
    internal Place m_WithFingers;
    internal SceneObject? m_KeyCaps;

    private bool? m_ShowsFingers;

    protected override void OnEnabled() => Follow();

    protected override void OnFrame(float dt) => Follow();

    private void Follow()
    {
        if (m_ShowsFingers == Input.UsesTouch)
            return;
        m_ShowsFingers = Input.UsesTouch;
        Object.UiRect.Place = Input.UsesTouch ? m_WithFingers : m_WithKeys;
        m_KeyCaps?.Active = !Input.UsesTouch;
        Get<OnScreenJoystick>()?.CentreOnFinger();
    }
}
