/*
 * Turns the object after each frame's main update so that the chosen side faces the current
 * camera. The target transform changes only in OnCameraChanged, which the first frame calls
 * directly and the camera event calls from then on. While there is no target, the rotation stays
 * as it was.
 */
namespace Vantrel.Shooter;

/// <summary>Keeps one side of its object turned to the camera.</summary>
public sealed class BillboardOrientation : Component
{
    internal BillboardNormal m_BillboardNormal = BillboardNormal.Back;

    private Transform? m_Target;

    public enum BillboardNormal
    {
        Forward,
        Back,
        Left,
        Right,
        Up,
        Down,
    }

    private Vector3 Normal => m_BillboardNormal switch
    {
        BillboardNormal.Forward => Vector3.Forward,
        BillboardNormal.Back => Vector3.Back,
        BillboardNormal.Left => Vector3.Left,
        BillboardNormal.Right => Vector3.Right,
        BillboardNormal.Up => Vector3.Up,
        _ => Vector3.Down,
    };

    protected override void OnFirstFrame()
    {
        // The event is static and would keep this component referenced, so OnDestroyed has to
        // remove the handler again. Subscribing does not replay earlier changes, hence the direct
        // call that follows.
        FirstPersonCameraBase.onCurrentCameraChanged += OnCameraChanged;
        OnCameraChanged(FirstPersonCameraBase.current);
    }

    protected override void OnLate(float dt)
    {
        if (m_Target.Exists())
            Transform.Rotation = Quaternion.Between(Normal, (m_Target.Position - Transform.Position).Normalized);
    }

    protected override void OnDestroyed() => FirstPersonCameraBase.onCurrentCameraChanged -= OnCameraChanged;

    private void OnCameraChanged(FirstPersonCameraBase? camera) => m_Target = camera?.cameraTransform ?? Camera.Main?.Transform;
}
