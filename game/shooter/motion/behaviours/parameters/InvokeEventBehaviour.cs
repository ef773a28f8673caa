/*
 * Each callback works out whether m_When makes it due and leaves the call to InvokeIf. Set to
 * Update, the event is raised again in each update, but not by entry or exit.
 */
namespace Vantrel.Shooter;

/// <summary>Raises an event parameter.</summary>
public sealed class InvokeEventBehaviour : MotionGraphBehaviour
{
    internal EventParameter? m_Property;
    internal When m_When;

    public enum When { OnEnter, OnExit, OnEnterAndExit, Update }

    public override void OnEnter() => InvokeIf(m_When is When.OnEnter or When.OnEnterAndExit);

    public override void Update() => InvokeIf(m_When == When.Update);

    public override void OnExit() => InvokeIf(m_When is When.OnExit or When.OnEnterAndExit);

    private void InvokeIf(bool due)
    {
        if (due)
            m_Property?.Invoke();
    }
}
