using Vantrel.App;

namespace Vantrel.Home;

/// <summary>A panel over the home screen. Hiding it ends the routines that it started.</summary>
public abstract class HomePanel : Component
{
    public bool isActive => Object.Active;

    private protected static HomeSceneUIHandler Home => HomeSceneUIHandler.Instance;

    private protected static GeneralFX FX => GeneralFX.instance;

    private protected static CoreWebAPI Api => CoreWebAPI.instance;

    public virtual void Display() => Object.Active = true;

    public virtual void Hide() => Object.Active = false;

    private protected static void PlayClick() => FX.PlayClip("buttonclick");

    /// <summary>Empties a list at once, so that the new rows do not share a frame with the old.</summary>
    private protected static void Clear(SceneObject list)
    {
        foreach (var row in list.Transform.Children)
        {
            row.Object.Active = false;
            row.Object.Destroy();
        }
    }
}
