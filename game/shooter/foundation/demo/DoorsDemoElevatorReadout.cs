namespace Vantrel.Shooter;

/// <summary>The sign that tells which floor an elevator is at.</summary>
public sealed class DoorsDemoElevatorReadout : Component
{
    private UiText? m_Readout;

    /// <summary>Floors count from 0 and are shown from 1.</summary>
    public void OnFloorChange(int floor) => m_Readout.OrNone()?.Text = $"Floor: {floor + 1}";

    protected override void OnCreated() => m_Readout = GetInChildren<UiText>();
}
