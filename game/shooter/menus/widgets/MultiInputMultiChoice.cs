/*
 * Adds a starting index and an event that carries the new index when the index setter has changed
 * it.
 */
namespace Vantrel.Shooter;

/// <summary>A choice that reports the place of its option.</summary>
public sealed class MultiInputMultiChoice : MultiInputMultiChoiceBase
{
    internal int m_StartingIndex;

    private readonly WiredEvent<int> m_OnIndexChanged = new();

    public WiredEvent<int> onIndexChanged => m_OnIndexChanged;

    protected override void OnCreated()
    {
        base.OnCreated();
        // An index that was set before creation is kept.
        if (index == k_NotSet)
            SetStartingIndex(m_StartingIndex);
    }

    protected override void OnIndexChanged(int to) => m_OnIndexChanged.Raise(to);
}
