using System.Runtime.CompilerServices;
using Vantrel.Workbench;

// The engine and the game keep their state in statics, so worlds run one at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vantrel.Tests;

/// <summary>A clean world for one test. An error that is logged and not taken fails the test when the world is disposed.</summary>
public sealed partial class TestWorld(int seed = 1) : Driver(seed)
{
    /// <summary>Brings an object tree to life.</summary>
    public SceneObject Add(SceneObject root) => Scenes.Add(root);

    /// <summary>Brings a component to life on an object of its own.</summary>
    public T Add<T>(T component, Vector3 at = default) where T : Component
    {
        Add(new SceneObject(typeof(T).Name, at, components: [component]));
        return component;
    }

    // Before any test, also one without a world, can have changed them.
    [ModuleInitializer]
    internal static void RememberStatics() => GameStatics.Remember();
}
