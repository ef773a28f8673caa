namespace Vantrel.Shooter;

/// <summary>The cab of an <see cref="ElevatorController"/>. It carries whoever stands in it.</summary>
public sealed class ElevatorMovingPlatform : BaseMovingPlatform
{
    private ElevatorController? m_Controller;
    private Vector3 m_StartPosition;
    private Vector3 m_Up;
    private float m_FloorHeight;

    /// <summary>Where the cab is now becomes floor 0.</summary>
    public void Initialise(ElevatorController controller, float floorHeight) =>
        (m_Controller, m_FloorHeight, m_StartPosition, m_Up) = (controller, floorHeight, Transform.Position, Transform.Up);

    protected override Vector3 GetNextPosition() =>
        m_Controller.Exists() ? m_StartPosition + m_Up * (m_FloorHeight * m_Controller.currentFloorProgress) : fixedPosition;

    protected override Quaternion GetNextRotation() => fixedRotation;
}
