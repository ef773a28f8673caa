namespace Vantrel.Shooter;

/// <summary>A popup of which a scene's menu has one, so that any code can ask for it by its class.</summary>
public abstract class ScenePopup<T> : BasePopup where T : ScenePopup<T>
{
    /// <summary>None in a scene whose menu lacks it.</summary>
    protected static T? m_Instance { get => field.OrNone(); private set; }

    public override void Initialise(BaseMenu owner)
    {
        base.Initialise(owner);
        m_Instance = (T)this;
    }

    /// <summary>Without the popup it answers in the player's place, so that nobody waits for ever.</summary>
    protected static T? Find(string kind, Action? fallback)
    {
        if (m_Instance is { } popup)
            return popup;
        Log.Error($"No {kind} pop-up in current menu. Defaulting to negative response.");
        fallback?.Invoke();
        return null;
    }
}
