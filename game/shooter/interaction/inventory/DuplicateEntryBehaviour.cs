namespace Vantrel.Shooter;

/// <summary>What an inventory does with a second item of a kind that does not stack.</summary>
public enum DuplicateEntryBehaviour
{
    Reject,
    DestroyOld,
    DropOld,
}

/// <summary>The same for an inventory that is able to keep both.</summary>
public enum DuplicateEntryBehaviourFull
{
    Reject,
    DestroyOld,
    DropOld,
    Allow,
}
