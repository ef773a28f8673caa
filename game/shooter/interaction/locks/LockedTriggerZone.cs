namespace Vantrel.Shooter;

/// <summary>A trigger volume that only notices a player with its key.</summary>
public class LockedTriggerZone : Component
{
    internal string m_LockID = LockIds.Default;
    internal string[] m_LockIds = [];
    internal readonly WiredEvent<BaseCharacter> m_OnTriggerEnter = new();
    internal readonly WiredEvent<BaseCharacter> m_OnTriggerExit = new();

    private BaseCharacter? m_Character; // the last key holder who came in, also after he has left

    protected virtual void OnCharacterEntered(BaseCharacter c) => m_OnTriggerEnter.Raise(c);

    protected virtual void OnCharacterExited(BaseCharacter c) => m_OnTriggerExit.Raise(c);

    protected override void Validate() => LockIds.Migrate(ref m_LockID, ref m_LockIds);

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.PlayerBehind<BaseCharacter>() is { } character && character.HoldsKeyFor(m_LockIds))
            OnCharacterEntered(m_Character = character);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.PlayerBehind<BaseCharacter>() is { } character && character == m_Character)
            OnCharacterExited(character);
    }
}
