namespace Vantrel.Shooter;

/// <summary>Holds a door open for a key holder. It does not unlock the door.</summary>
public sealed class LockedDoorTrigger : LockedTriggerZone
{
    internal DoorBase? m_Door;

    protected override void OnCharacterEntered(BaseCharacter c)
    {
        base.OnCharacterEntered(c);
        m_Door.OrNone()?.Open();
    }

    protected override void OnCharacterExited(BaseCharacter c)
    {
        base.OnCharacterExited(c);
        m_Door.OrNone()?.Close();
    }
}
