/*
 * Swaps the aim controller's steering rate on entry and, on exit, sets another, leaves it or puts
 * the old one back.
 */
namespace Vantrel.Shooter;

/// <summary>Changes how fast the body follows the view, as in a slide.</summary>
public sealed class SteeringRateBehaviour : MotionGraphBehaviour
{
    internal EntryAction m_OnEnter = EntryAction.Set;
    internal ExitAction m_OnExit = ExitAction.Reset;
    internal float m_EntryValue = 0.1f;
    internal float m_ExitValue = 1f;

    /// <summary>
    /// Null until an entry has replaced a rate, so Reset does nothing if entry was set to Ignore.
    /// </summary>
    private float? m_Replaced;

    public enum EntryAction { Set, Ignore }

    public enum ExitAction { Set, Ignore, Reset }

    public override void OnEnter()
    {
        if (m_OnEnter != EntryAction.Set || controller.aimController is not { } aim)
            return;
        // Must be read before the next line overwrites it, or Reset would bring back the entry
        // value.
        m_Replaced = aim.steeringRate;
        aim.steeringRate = m_EntryValue;
    }

    public override void OnExit()
    {
        if (m_OnExit == ExitAction.Set)
            controller.aimController?.steeringRate = m_ExitValue;
        else if (m_OnExit == ExitAction.Reset && m_Replaced is { } replaced)
            controller.aimController?.steeringRate = replaced;
    }
}
