namespace Vantrel.Shooter;

/// <summary>Which way is down for one character.</summary>
public interface ITolvCharacterVariableGravity
{
    /// <summary>Setting it does nothing while gravity decides where up is.</summary>
    Vector3 up { get; set; }

    /// <summary>The seconds that turning upside down takes, 0 to 1.</summary>
    float upSmoothing { get; set; }

    Vector3 gravity { get; set; }

    /// <summary>While set, a turn towards a new up waits.</summary>
    bool lockUpVector { get; set; }

    bool orientUpWithGravity { get; set; }
}
