namespace Vantrel.Shooter;

/// <summary>A small module for which the scene chooses the moments at which it acts.</summary>
public abstract class TimedToolAction : BaseWieldableToolModule
{
    private const int k_LongestInterval = 500; // physics steps

    internal WieldableToolActionTiming m_Timing = k_TimingsStartOnly;

    public override bool isValid => m_Timing != 0;
    public override WieldableToolActionTiming timing => m_Timing;

    public override bool TickContinuous() => true;

    protected static int ValidInterval(int steps) => Maths.Clamp(steps, 1, k_LongestInterval);

    /// <summary>Counts one step down. When it is due, the countdown starts over.</summary>
    protected static bool IsDue(ref int countDown, int interval)
    {
        if (--countDown > 0)
            return false;
        countDown = interval;
        return true;
    }
}
