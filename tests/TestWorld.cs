using System.Globalization;
using System.Runtime.CompilerServices;
using Vantrel.Workbench;

// The engine and the game keep their state in statics, so worlds run one at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vantrel.Tests;

/// <summary>
/// A clean world for one test. An error that is logged and not taken fails the test when the world is disposed.
/// </summary>
public sealed partial class TestWorld : Driver
{
    public TestWorld(int seed = 1) : base(seed)
    {
        Audio.Started += clip => Sounds.Add(clip.Name);
        Device.AddressOpened += OpenedAddresses.Add;
    }

    /// <summary>The names of the clips that were started, in order, such as "popup".</summary>
    public List<string> Sounds { get; } = [];

    /// <summary>What would have been opened in the browser or the mail program.</summary>
    public List<string> OpenedAddresses { get; } = [];

    /// <summary>Lets real seconds pass and returns what the player hears in them, left in X and right in Y.</summary>
    public Vector2[] Listen(float seconds)
    {
        var tape = Audio.Tape = [];
        Run(seconds);
        Audio.Tape = null;
        return [.. tape];
    }

    /// <summary>Clicks twice in quick succession where a widget is seen now.</summary>
    public void DoubleClick(string name)
    {
        var place = Widget(name).UiRect.WorldArea.Center;
        ClickAt(place);
        Run(0.15f);
        ClickAt(place);
    }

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

    // The expected texts hold whatever language the machine speaks.
    [ModuleInitializer]
    internal static void SpeakOneLanguage() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
