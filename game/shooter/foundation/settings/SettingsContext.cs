namespace Vantrel.Shooter;

/// <summary>A group of settings of which there is one for the whole run.</summary>
public abstract class SettingsContext<T> : SettingsContextBase where T : SettingsContext<T>, new()
{
    protected static T? instance { get; private set; }

    public static T GetInstance(string filename)
    {
        if (instance == null)
        {
            instance = ShooterResources.Load<T>(filename) ?? new T();
            instance.Validate();
        }
        return instance;
    }

    public bool CheckIfCurrent() => instance == this;
}
