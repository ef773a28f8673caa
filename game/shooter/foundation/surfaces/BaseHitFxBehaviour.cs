namespace Vantrel.Shooter;

/// <summary>Shows impacts on one material. One instance serves them all.</summary>
public abstract class BaseHitFxBehaviour : Component
{
    /// <summary>Whether it wants one hit out of sight when it is new, so that the first real one causes no hitch.</summary>
    public abstract bool forceInitialise { get; }

    public virtual void OnActiveSceneChange() { }

    public void Hit(SceneObject? hitObject, Vector3 position, Vector3 normal, float size = 1f) =>
        Hit(hitObject, position, normal, Vector3.Zero, size);

    public abstract void Hit(
        SceneObject? hitObject, Vector3 position, Vector3 normal, Vector3 ray, float size, bool decal = false);
}
