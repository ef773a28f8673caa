/*
 * Pairs each locked collider with a marker borrowed from the pool of the base class. The
 * targetLock property owns the event subscriptions, and m_Source decides whether a change of
 * character or of selection sets it. The lock's events then take, update and release markers,
 * while OnLate releases those whose target was destroyed before the base places the rest.
 */
namespace Vantrel.Shooter;

/// <summary>Puts a marker on every target that the player has locked.</summary>
public sealed class HudTargetLockMarkers : WorldSpaceHudMarkerBase
{
    internal TargetLockSource m_Source;

    private readonly Dictionary<Collider, WorldSpaceHudMarkerItemBase> m_TargetMarkers = [];

    /// <summary>Where the first <see cref="ITargetLock"/> is looked for.</summary>
    public enum TargetLockSource
    {
        Weapon,
        Character,
        CharacterChildren,
    }

    public ITargetLock? targetLock
    {
        get;
        set
        {
            // Setting the same lock again keeps its markers, which no new event might bring back.
            if (field == value)
                return;

            field?.onTargetLock -= OnTargetLock;
            field?.onTargetLockBroken -= OnTargetLockBroken;
            field?.onTargetLockStrengthChanged -= OnTargetLockStrengthChanged;
            // Once unsubscribed, the old lock can no longer release its markers, so they go back
            // to the pool here. The dictionary must be emptied too, or it would hand out markers
            // that the pool can lend to another target.
            ClearMarkers();
            m_TargetMarkers.Clear();
            field = value;
            field?.onTargetLock += OnTargetLock;
            field?.onTargetLockBroken += OnTargetLockBroken;
            field?.onTargetLockStrengthChanged += OnTargetLockStrengthChanged;
        }
    }

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        // Cleared ahead of the base call, because clearing afterwards would wipe a lock that
        // OnSelectionChanged had set in the meantime.
        targetLock = null;
        base.OnPlayerCharacterChanged(character);
        if (m_Source == TargetLockSource.Character)
            targetLock = character?.Get<ITargetLock>();
        else if (m_Source == TargetLockSource.CharacterChildren)
            targetLock = character?.GetInChildren<ITargetLock>();
    }

    protected override void OnSelectionChanged(int slot, IQuickSlotItem? item)
    {
        if (m_Source == TargetLockSource.Weapon)
            targetLock = item?.GetInChildren<ITargetLock>();
    }

    // Nobody announces the end of a lock whose target is destroyed.
    protected override void OnLate(float dt)
    {
        // In current .NET, removing entries from a dictionary does not invalidate a running
        // enumeration, so targets can be dropped inside the loop. Adding one here would make it
        // throw.
        foreach (var target in m_TargetMarkers.Keys)
        {
            if (target.IsDestroyed)
                OnTargetLockBroken(target);
        }

        base.OnLate(dt);
    }

    private void OnTargetLock(Collider target, bool partial)
    {
        // A target that already has a marker keeps it, so a partial lock that is announced again
        // as full changes the same reticle. If the pool has none to give, the target stays
        // unmarked and later strength changes for it do nothing.
        if ((m_TargetMarkers.GetValueOrDefault(target) ?? GetMarker()) is not { } marker)
            return;

        m_TargetMarkers[target] = marker;
        if (partial)
            (marker as IHudTargetLock)?.SetPartialLockTarget(target, 0f);
        else
            (marker as IHudTargetLock)?.SetLockTarget(target);
    }

    private void OnTargetLockBroken(Collider? target)
    {
        if (target != null && m_TargetMarkers.Remove(target, out var marker))
            ReleaseMarker(marker);
    }

    private void OnTargetLockStrengthChanged(Collider? target, float strength)
    {
        if (target != null)
            (m_TargetMarkers.GetValueOrDefault(target) as IHudTargetLock)?.SetLockStrength(strength);
    }
}
