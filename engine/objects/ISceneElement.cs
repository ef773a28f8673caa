namespace Vantrel.Engine;

/// <summary>For an interface that components implement: whoever holds it can reach the object and its other components.</summary>
public interface ISceneElement
{
    SceneObject Object { get; }

    Transform Transform { get; }

    T? Get<T>() where T : class;

    T? GetInChildren<T>(bool includeInactive = false) where T : class;

    T? GetInParents<T>() where T : class;
}
