namespace Vantrel.App;

/// <summary>A scene's dialogs, toasts and named sounds.</summary>
public sealed partial class GeneralFX : Component
{
    public static GeneralFX instance = null!;

    protected override void OnCreated()
    {
        instance = this;
        AddSources();
    }
}
