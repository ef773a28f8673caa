namespace Vantrel.Shooter;

/// <summary>
/// A key that switches the HUD off and on, unless the player has given it to a button. The choice lasts from scene to scene.
/// </summary>
public sealed class HudToggle : Component
{
    private static bool s_HudVisible = true;
    private static int s_ToggledInFrame = -1; // one press is one flip, however many toggles see it

    internal Key m_ToggleKey = Key.Quote;
    internal SceneObject? m_HudObject;

    // The press may be meant for a binding or a text field.
    private bool IsPressed => Input.WentDown(m_ToggleKey) && Ui.TakesInput && !Input.ExpectsText;

    protected override void Validate()
    {
        if (m_HudObject == null || (m_HudObject != Object && m_HudObject.Transform.IsWithin(Transform)))
            return;

        Log.Info("Hud Object should be a child of the Hud Toggle");
        m_HudObject = null;
    }

    protected override void OnFirstFrame() => m_HudObject?.Active = s_HudVisible;

    protected override void OnFrame(float dt)
    {
        if (FpsSettings.keyBindings.IsBound(m_ToggleKey)) // nothing else could bring a hidden HUD back
            s_HudVisible = true;
        else if (IsPressed && s_ToggledInFrame != Clock.FrameCount)
            (s_HudVisible, s_ToggledInFrame) = (!s_HudVisible, Clock.FrameCount);
        m_HudObject?.Active = s_HudVisible;
    }
}
