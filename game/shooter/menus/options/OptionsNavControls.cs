namespace Vantrel.Shooter;

/// <summary>The buttons that lead to the pages of settings.</summary>
public sealed class OptionsNavControls : MenuNavControls
{
    // Each page saves itself when it is hidden.
    public void Save() => Log.Info("Needed?");
}
