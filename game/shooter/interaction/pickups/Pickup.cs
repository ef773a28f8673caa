namespace Vantrel.Shooter;

/// <summary>A pickup that announces every attempt to take it, whether or not anything comes of it.</summary>
public abstract class Pickup : Component, IPickup
{
    public event Action<ICharacter, IPickup>? onPickupTriggered;

    public virtual void Trigger(ICharacter character) => onPickupTriggered?.Invoke(character, this);
}
