namespace Vantrel.Mission.Props;

/// <summary>A lift's shaft. Its children are its cars, one <see cref="Elevator"/> on each floor.</summary>
public sealed class ElevatorManager : Component
{
    internal bool RandomStartFloor = true;
    internal int InitialFloor = 1;

    /// <summary>The starting floor is known.</summary>
    public event Action? WasStarted;

    public int elevatorsCount { get; private set; }

    protected override void OnCreated()
    {
        elevatorsCount = Transform.Children.Count;
        if (RandomStartFloor)
            InitialFloor = Chance.Range(1, elevatorsCount + 1);
    }

    // The cars are created after their shaft, and listen only from then on.
    protected override void OnFirstFrame() => WasStarted?.Invoke();
}
