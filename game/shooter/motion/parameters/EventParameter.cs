namespace Vantrel.Shooter;

/// <summary>A named event that the motion graph raises for whoever listens outside it.</summary>
public sealed class EventParameter : MotionGraphParameter
{
    public event Action? onInvoked;

    public void AddListener(Action listener) => onInvoked += listener;

    public void RemoveListener(Action listener) => onInvoked -= listener;

    public void Invoke() => onInvoked?.Invoke();
}
