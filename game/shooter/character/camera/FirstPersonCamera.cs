namespace Vantrel.Shooter;

/// <summary>
/// Gives a character's eyes a camera and its ears a listener, which work only while the player looks through them.
/// </summary>
public class FirstPersonCamera : FirstPersonCameraBase
{
    internal Camera m_Camera = null!; // on an object of its own, which is switched on and off
    internal SoundListener m_AudioListener = null!;
    internal CameraAction m_PreviousCameraAction; // what becomes of the scene's main camera

    public Camera camera => m_Camera;

    public override Transform cameraTransform => m_Camera.Transform;

    public override void LookThrough(bool value)
    {
        if (value)
        {
            if (Camera.Main is { } previous && previous != m_Camera)
                Retire(previous);
            current = this;
        }
        else if (current == this)
        {
            current = null;
        }

        m_Camera.Object.Active = value;
        m_AudioListener.Enabled = value;
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        LookThrough(m_Camera.IsRunning);
    }

    protected override void Validate()
    {
        m_Camera ??= RequireInChildren<Camera>();
        m_AudioListener ??= RequireInChildren<SoundListener>();
    }

    protected override void ApplyFoVMultipliers()
    {
        m_Camera.FieldOfView = baseFoV * fovMultiplier;
        base.ApplyFoVMultipliers();
    }

    private void Retire(Camera previous)
    {
        switch (m_PreviousCameraAction)
        {
            case CameraAction.DeactivateGameObject:
                previous.Object.Active = false;
                break;
            case CameraAction.DisableComponent:
                previous.Get<SoundListener>()?.Enabled = false;
                previous.Enabled = false;
                break;
            case CameraAction.DestroyGameObject:
                previous.Object.Destroy();
                break;
        }
    }
}
