namespace Vantrel.Shooter;

/// <summary>Holds a wieldable in one of its named stances, such as closer to the body while crouching.</summary>
public abstract class BaseWieldableStanceManager : Component
{
    /// <summary>Empty when it is in none.</summary>
    public abstract string currentStance { get; }

    /// <summary>Blends into a stance; an empty name leaves the present one.</summary>
    public abstract void SetStance(string stanceName);

    /// <summary>Drops the stance at once.</summary>
    public abstract void ResetStance();
}
