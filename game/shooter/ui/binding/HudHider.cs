/*
 * Keeps two separate reasons to hide, the missing camera and the manual request, and shows the
 * object only when neither holds, so ShowHUD has no visible effect while there is no camera.
 */
namespace Vantrel.Shooter;

/// <summary>Hides the HUD while the player looks through nobody's eyes, and while a menu asks for it.</summary>
public sealed class HudHider : Component
{
    private static HudHider? s_Instance;

    private bool m_CameraHide;
    private bool m_ManualHide;

    public static void HideHUD() => s_Instance?.SetManualHide(true);

    public static void ShowHUD() => s_Instance?.SetManualHide(false);

    protected override void OnCreated()
    {
        s_Instance = this;
        // Held until destruction rather than while active, because Refit switches off this very
        // object and the next camera must still bring it back.
        FirstPersonCameraBase.onCurrentCameraChanged += OnCameraChanged;
        OnCameraChanged(FirstPersonCameraBase.current);
    }

    protected override void OnDestroyed()
    {
        FirstPersonCameraBase.onCurrentCameraChanged -= OnCameraChanged;
        // A later hider may have taken the place, and must keep it.
        if (s_Instance == this)
            s_Instance = null;
    }

    private void OnCameraChanged(FirstPersonCameraBase? camera)
    {
        m_CameraHide = camera == null;
        Refit();
    }

    private void SetManualHide(bool hide)
    {
        m_ManualHide = hide;
        Refit();
    }

    private void Refit() => Object.Active = !m_CameraHide && !m_ManualHide;
}
