namespace Vantrel.Shooter;

/// <summary>
/// A lock-picking game that waits in the scene, hidden, until a lock asks for it by its id. It must be built active: only its
/// creation makes it known.
/// </summary>
public abstract class LockpickPopup : Component
{
    public const string DefaultID = "default";

    private static readonly Dictionary<string, LockpickPopup> s_Instances = [];

    internal string m_LockpickID = DefaultID;

    private ICharacter? m_Character; // none between attempts
    private Action? m_OnCancel;
    private Action? m_OnUnlock;

    /// <summary>From 0 to 1.</summary>
    public float difficulty { get; private set; }

    /// <summary>The character's lock picks.</summary>
    public IInventoryItem? pickItem { get; private set; }

    /// <summary>False when no popup has that id.</summary>
    public static bool ShowLockpickPopup(string id, float difficulty, ICharacter character, Action? onUnlock, Action? onCancel)
    {
        if (s_Instances.GetValueOrDefault(id).OrNone() is not { } popup)
        {
            Log.Error($"Lockpick not found with ID: {id}");
            return false;
        }

        popup.Cancel();
        (popup.m_Character, popup.m_OnUnlock, popup.m_OnCancel) = (character, onUnlock, onCancel);
        character.onIsAliveChanged += popup.OnIsAliveChanged;
        popup.difficulty = Maths.Clamp01(difficulty);
        popup.pickItem = character.inventory?.GetItem(FpsInventoryKey.Lockpick);
        popup.Initialise(character);
        popup.Object.Active = true;
        return true;
    }

    /// <summary>Ends the attempt. A lock that is open by then stays open.</summary>
    public virtual void Cancel()
    {
        if (m_Character == null)
            return;
        m_Character.onIsAliveChanged -= OnIsAliveChanged;
        m_Character = null;
        m_OnCancel?.Invoke();
        Object.Active = false;
    }

    /// <summary>Opens the lock at once, and leaves the popup on the screen.</summary>
    protected virtual void Unlock()
    {
        m_OnCancel = null;
        m_OnUnlock?.Invoke();
    }

    /// <summary>An attempt begins. The object is not active yet.</summary>
    protected abstract void Initialise(ICharacter character);

    protected override void OnCreated()
    {
        if (!s_Instances.TryAdd(m_LockpickID, this))
            Log.Error($"{this}: there is a lock-pick popup with the ID \"{m_LockpickID}\" already.");
        Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        m_Character?.onIsAliveChanged -= OnIsAliveChanged;
        if (s_Instances.GetValueOrDefault(m_LockpickID) == this)
            s_Instances.Remove(m_LockpickID);
    }

    private void OnIsAliveChanged(ICharacter character, bool alive) => Cancel();
}
