namespace Vantrel.Shooter;

/// <summary>The moments of an action at which a module takes part.</summary>
[Flags]
public enum WieldableToolActionTiming
{
    Start = 1,
    End = 2,
    Continuous = 4,
}

/// <summary>The two moments at which something can happen just once.</summary>
public enum WieldableToolOneShotTiming
{
    Start = 1,
    End = 2,
}

/// <summary>One of the things that a tool does in an action.</summary>
public interface IWieldableToolModule
{
    bool initialised { get; }

    /// <summary>A module that is not valid is passed over.</summary>
    bool isValid { get; }

    WieldableToolActionTiming timing { get; }

    /// <summary>While one module blocks, its action cannot start or go on.</summary>
    bool blocking { get; }

    void Initialise(IWieldableTool tool);
    void FireStart();

    /// <param name="success">Whether all ticks of the action's last step returned true.</param>
    void FireEnd(bool success);

    /// <summary>Once in each physics step. False does not end the action; it only spoils its success.</summary>
    bool TickContinuous();

    void Interrupt();
}
