namespace Vantrel.Shooter;

/// <summary>Opens and closes a door when it is used.</summary>
public class DoorInteractiveObject : InteractiveObject
{
    internal DoorBase? m_Door;

    public override void Interact(ICharacter character)
    {
        base.Interact(character);
        m_Door.OrNone()?.OpenOrCloseFor(character);
    }
}
