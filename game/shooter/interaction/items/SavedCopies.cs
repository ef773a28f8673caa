namespace Vantrel.Shooter;

/// <summary>Copies templates so that a save game knows of the copies, wherever there is one to know.</summary>
internal static class SavedCopies
{
    /// <summary>A copy of the template's object under the parent, at its origin.</summary>
    public static T SpawnUnder<T>(this T template, Transform parent) where T : Component
    {
        var copy = parent.Get<TolvSerializedGameObject>() is { serializedScene: not null } saved
            ? saved.InstantiatePrefab(template)
            : template.Object.Spawn(parent).Require<T>();
        copy.Transform.SnapToParent();
        return copy;
    }

    public static T SpawnHiddenUnder<T>(this T template, Transform parent) where T : Component
    {
        var copy = template.SpawnUnder(parent);
        copy.Object.Active = false;
        return copy;
    }

    /// <summary>A copy of the template's object at the root of the scene, saved if the maker is.</summary>
    public static T SpawnBeside<T>(this T template, Component maker) where T : Component =>
        maker.Get<TolvSerializedGameObject>()?.serializedScene?.InstantiatePrefab(template)
            ?? template.Object.Spawn().Require<T>();

    /// <summary>It lasts until the end of the frame, but a switch of scenes before then does not take it along.</summary>
    public static void DestroyUnsaved(this SceneObject target)
    {
        if (target.Get<TolvSerializedGameObject>() is { } saved)
            saved.Container?.UnregisterObject(saved);
        target.Destroy();
    }

    public static void SnapToParent(this Transform transform)
    {
        transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        transform.LocalScale = Vector3.One;
    }
}
