namespace Vantrel.Shooter;

/// <summary>
/// Gives the camera beside it the shooter's finish in place of the quality level's, unless it has one of its own.
/// </summary>
public class PostProcessLayerFix : Component
{
    private static AntiAliasing? s_AntiAliasing;

    protected override void OnCreated()
    {
        s_AntiAliasing ??= ShooterResources.Load<PostProcessLayerSettings>("PostProcessLayerSettings")?.m_AntiAliasing;
        Require<Camera>().AntiAliasing ??= s_AntiAliasing;
    }
}

/// <summary>What is done to a camera's finished picture.</summary>
public class PostProcessLayerSettings : Asset
{
    internal AntiAliasing m_AntiAliasing = AntiAliasing.Fast;
}
