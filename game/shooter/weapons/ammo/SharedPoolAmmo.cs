namespace Vantrel.Shooter;

/// <summary>A firearm's ammunition, counted as the quantity of a shared inventory item.</summary>
public abstract class SharedPoolAmmo : Component
{
    public abstract int currentAmmo { get; }

    public abstract void DecrementAmmo(int amount);

    public abstract void IncrementAmmo(int amount);
}
