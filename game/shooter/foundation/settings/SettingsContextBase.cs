namespace Vantrel.Shooter;

/// <summary>
/// A group of the player's settings. Its fields are the defaults; its properties read and write the preferences at once.
/// </summary>
public abstract class SettingsContextBase : Asset
{
    /// <summary>Set once a rebinding has been started, and never cleared.</summary>
    public bool dirty { get; protected set; }

    public abstract string displayTitle { get; }
    public abstract string tocName { get; }
    public abstract string tocID { get; }

    protected abstract string contextName { get; }

    public virtual void Load() => OnLoad();

    public virtual void Save()
    {
        Preferences.Flush();
        OnSave();
    }

    public override string ToString() => contextName;

    /// <summary>Corrects the defaults that the resource has set.</summary>
    protected virtual void Validate() { }

    protected virtual void OnLoad() { }

    protected virtual void OnSave() { }
}
