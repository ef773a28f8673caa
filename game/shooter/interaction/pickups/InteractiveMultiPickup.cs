namespace Vantrel.Shooter;

/// <summary>A pickup of several items, such as the mission's ammunition crate.</summary>
public abstract class InteractiveMultiPickup : Component;
