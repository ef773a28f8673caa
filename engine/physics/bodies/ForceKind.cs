namespace Vantrel.Engine;

/// <summary>How a push is meant.</summary>
public enum ForceKind
{
    /// <summary>Newtons, for the length of one step.</summary>
    Force = 0,

    /// <summary>Newton seconds.</summary>
    Impulse = 1,

    /// <summary>Metres a second, whatever the mass.</summary>
    VelocityChange = 2,

    /// <summary>Metres a second squared, for the length of one step, whatever the mass.</summary>
    Acceleration = 5,
}
