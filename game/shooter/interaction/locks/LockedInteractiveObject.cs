/*
 * Lets a use through to the base class only if the character's key ring holds one of m_LockIds,
 * the list into which Validate moves m_LockID.
 */
namespace Vantrel.Shooter;

/// <summary>A usable thing that does nothing for somebody without its key.</summary>
public class LockedInteractiveObject : InteractiveObject
{
    internal string m_LockID = LockIds.Default;
    internal string[] m_LockIds = [];

    public override void Interact(ICharacter character)
    {
        if (character.HoldsKeyFor(m_LockIds))
            base.Interact(character);
    }

    protected override void Validate()
    {
        m_HoldDuration = 0f;
        LockIds.Migrate(ref m_LockID, ref m_LockIds);
    }

    protected override void OnFirstFrame()
    {
        // An empty list counts as unusable too, since TrueForAll holds for it.
        if (!LockIds.AnyUsable(m_LockIds))
        {
            Log.Warning($"LockedInteractiveObject has invalid lock ID. Disabling interaction.{Object}");
            m_InteractableOnStart = false;
        }
        base.OnFirstFrame();
    }
}
