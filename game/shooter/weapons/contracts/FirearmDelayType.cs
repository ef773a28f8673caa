namespace Vantrel.Shooter;

/// <summary>How raising or reloading a firearm comes to its end.</summary>
public enum FirearmDelayType
{
    None,
    ElapsedTime,

    /// <summary>An event of the animation says so.</summary>
    ExternalTrigger,
}
