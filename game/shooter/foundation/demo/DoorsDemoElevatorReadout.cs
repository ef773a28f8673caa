namespace Vantrel.Shooter;

/// <summary>The sign that tells which floor an elevator is at.</summary>
public sealed class DoorsDemoElevatorReadout : Component
{
    private UiText? m_Readout;
    private WorldText? m_WorldReadout;

    /// <summary>Floors count from 0 and are shown from 1.</summary>
    public static string TextFor(int floor) => $"Floor: {floor + 1}";

    public void OnFloorChange(int floor)
    {
        m_Readout.OrNone()?.Text = TextFor(floor);
        m_WorldReadout.OrNone()?.Text = TextFor(floor);
    }

    protected override void OnCreated() => (m_Readout, m_WorldReadout) = (GetInChildren<UiText>(), GetInChildren<WorldText>());
}
