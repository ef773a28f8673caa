namespace Vantrel.Shooter;

/// <summary>The save component of a main scene: the one that a load starts from, with its name for the list of saves.</summary>
public sealed class SceneSaveInfo : TolvSerializedScene
{
    private static SceneSaveInfo? s_Current;

    internal string m_DisplayName = "Unnamed Scene";
    internal Bitmap? m_ThumbnailTexture;

    public static SceneSaveInfo? currentActiveScene => s_Current.OrNone();

    public string displayName => m_DisplayName;
    public Bitmap? thumbnailTexture => m_ThumbnailTexture;

    public override bool isMainScene => true;

    // Current before the base reads a save, so that the components that are being loaded find it.
    protected override void OnCreated()
    {
        if (s_Current.Exists())
            Log.Error("Multiple SceneSaveInfo objects detected. This isn't allowed.");
        else
            s_Current = this;
        base.OnCreated();
    }
}
