namespace Vantrel.Shooter;

/// <summary>An empty object that outlives every scene, made when it is first needed and again after it was destroyed.</summary>
internal static class LastingObject
{
    public static SceneObject Ensure(ref SceneObject? kept, string name) =>
        kept = kept.OrNone() ?? Scenes.Add(new SceneObject(name), Scenes.Survivors);
}
