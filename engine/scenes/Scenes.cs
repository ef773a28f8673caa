namespace Vantrel.Engine;

/// <summary>The list of scenes, those that are loaded, and the way from one to the next.</summary>
public static partial class Scenes
{
    private static readonly List<SceneDefinition> s_Definitions = [];
    private static readonly List<Scene> s_Loaded = [];
    private static readonly List<SceneLoad> s_Loads = [];
    private static readonly List<Scene> s_Unloads = [];

    /// <summary>The scene that new objects go into. Before the first load it is an empty one.</summary>
    public static Scene Current { get; set; } = null!;

    /// <summary>Holds the objects that outlive scene changes.</summary>
    public static Scene Survivors { get; private set; } = null!;

    public static ListView<SceneDefinition> Definitions => new(s_Definitions);

    public static ListView<Scene> Loaded => new(s_Loaded);

    /// <summary>A scene has come in: its objects are created and have not had their first frame.</summary>
    public static WiredEvent<Scene> Entered { get; private set; } = new();

    /// <summary>A scene has gone, with all its objects.</summary>
    public static WiredEvent<Scene> Left { get; private set; } = new();

    /// <summary>Adds a scene to the list, or replaces the one of that name.</summary>
    public static void Define(SceneDefinition definition)
    {
        if (IndexOf(definition.Name) is >= 0 and var index)
            s_Definitions[index] = definition;
        else
            s_Definitions.Add(definition);
    }

    /// <summary>The scene's place in the list, or -1.</summary>
    public static int IndexOf(string name) => s_Definitions.FindIndex(definition => definition.Name == name);

    /// <summary>Loads at the end of this frame, in place of all loaded scenes or beside them.</summary>
    public static SceneLoad Load(string name, bool beside = false) => Queue(new SceneLoad(Named(name), beside, []));

    /// <summary>Reads the scene's files on worker threads while the frames go on, then loads it.</summary>
    public static SceneLoad LoadInBackground(string name, bool beside = false) =>
        Queue(new SceneLoad(Named(name), beside, Named(name).Preload?.Invoke() ?? []));

    /// <summary>Reads the files of a scene that is likely to come next, on a worker thread, without loading it.</summary>
    public static void ReadAhead(string name)
    {
        Action[] jobs = [.. Named(name).Preload?.Invoke() ?? []];
        Task.Run(() => Array.ForEach(jobs, job => Guarded.Call(job, name)));
    }

    /// <summary>Removes, at the end of this frame, a scene that has others beside it.</summary>
    public static void Unload(Scene scene) => s_Unloads.Add(scene);

    /// <summary>Makes an object a root of the current or the given scene. A template comes to life before this returns.</summary>
    public static SceneObject Add(SceneObject root, Scene? scene = null)
    {
        root.Transform.SetParent(null);
        if (root.IsBeingDestroyed)
            return root;
        root.Transform.Join(null, scene ?? Current);
        Activation.Refresh(root);
        return root;
    }

    internal static void RunLoads()
    {
        for (var i = 0; i < s_Unloads.Count && s_Loaded.Count > 1; i++)
            Leave(s_Unloads[i]);
        s_Unloads.Clear();

        // Loads that the new scene's hooks ask for wait for the next frame.
        for (int i = 0, count = s_Loads.Count; i < count; i++)
        {
            if (s_Loads[i].Advance())
                Enter(s_Loads[i]);
        }
        s_Loads.RemoveAll(static load => load.IsDone);
    }

    internal static void UnloadAll()
    {
        LeaveAll();
        Survivors.Unload();
    }

    internal static void Reset(IEnumerable<SceneDefinition> definitions)
    {
        s_Definitions.Clear();
        s_Definitions.AddRange(definitions);
        s_Loads.Clear();
        s_Unloads.Clear();
        s_Loaded.Clear();
        s_Loaded.Add(Current = new Scene("", -1));
        Survivors = new Scene(nameof(Survivors), -1);
        Entered = new();
        Left = new();
    }

    private static SceneDefinition Named(string name) =>
        s_Definitions.Find(known => known.Name == name) ?? throw new ArgumentException($"There is no scene named {name}.");

    private static SceneLoad Queue(SceneLoad load)
    {
        s_Loads.Add(load);
        return load;
    }

    private static void Enter(SceneLoad load)
    {
        var scene = new Scene(load.Definition.Name, IndexOf(load.Definition.Name));
        if (!load.Beside)
            LeaveAll();
        if (!load.Beside || load.BecomesCurrent)
        {
            Current = scene;
            Clock.NoteSceneLoaded();
        }
        s_Loaded.Add(scene);
        Guarded.Call(() => Populate(scene, load), scene);
        load.Finish(scene);
        Entered.Raise(scene);
    }

    // All roots are in the scene before the first hook runs, so that every hook can find every object.
    private static void Populate(Scene scene, SceneLoad load)
    {
        var roots = load.Roots;
        foreach (var root in roots)
            root.Transform.Join(null, scene);
        Activation.Refresh(roots);
        load.IsBuilt = true;
    }

    private static void LeaveAll()
    {
        while (s_Loaded.Count > 0)
            Leave(s_Loaded[^1]);
    }

    private static void Leave(Scene scene)
    {
        if (!s_Loaded.Contains(scene))
            return;
        scene.Unload();
        s_Loaded.Remove(scene);
        if (Current == scene)
            Current = s_Loaded.FirstOrDefault() ?? Survivors;
        Left.Raise(scene);
    }
}
