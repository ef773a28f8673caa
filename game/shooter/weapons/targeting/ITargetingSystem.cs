namespace Vantrel.Shooter;

/// <summary>Tells a weapon's missiles what to chase. A shooter takes the first at or below its object.</summary>
public interface ITargetingSystem
{
    /// <summary>For each missile, before it is fired.</summary>
    void RegisterTracker(ITargetTracker tracker);
}
