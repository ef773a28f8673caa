using System.Diagnostics.CodeAnalysis;

namespace Vantrel.Engine;

/// <summary>
/// A named thing with a place, children and components. A new one is a template, on which no hook runs,
/// until it is added to a scene or put under an object that is in one.
/// </summary>
public sealed class SceneObject : SceneElement
{
    private readonly List<Component> m_Components = [];
    private bool m_Active = true;
    private int m_Layer;

    /// <param name="name">Need not be unique.</param>
    /// <param name="at">Position relative to the parent.</param>
    /// <param name="angles">Rotation relative to the parent, in degrees.</param>
    /// <param name="scale">1 on every axis when left out.</param>
    /// <param name="components">Their hooks run in this order.</param>
    /// <param name="children">They keep their local poses.</param>
    public SceneObject(string name, Vector3 at = default, Vector3 angles = default, Vector3? scale = null,
        IEnumerable<Component>? components = null, IEnumerable<SceneObject>? children = null)
        : this(name, new Transform(), components, children)
    {
        Transform.LocalPosition = at;
        Transform.LocalAngles = angles;
        Transform.LocalScale = scale ?? Vector3.One;
    }

    /// <summary>An object with a special kind of transform, such as a rectangle of the UI.</summary>
    public SceneObject(string name, Transform transform, IEnumerable<Component>? components = null,
        IEnumerable<SceneObject>? children = null)
    {
        Name = name;
        Object = transform.Object = this;
        Transform = transform.Transform = transform;
        foreach (var component in components ?? [])
            Attach(component);
        foreach (var child in children ?? [])
            AddChild(child);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31.</summary>
    public int Layer
    {
        get => m_Layer;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, 31u, nameof(Layer));
            m_Layer = value;
            Transform.TellPhysics();
        }
    }

    /// <summary>The object's own switch. The hooks of the whole subtree have run when the setter returns.</summary>
    public bool Active
    {
        get => m_Active;
        set
        {
            if (m_Active == value)
                return;
            m_Active = value;
            Activation.Refresh(this);
        }
    }

    /// <summary>In a scene, switched on, and so is everything above it.</summary>
    public bool IsActiveInScene { get; internal set; }

    /// <summary>Null for a template.</summary>
    public Scene? Scene { get; private set; }

    public ListView<Component> Components => new(m_Components);

    /// <summary>The names from the root down, for messages.</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.Object.Path}/{Name}" : Name;

    internal bool IsBeingDestroyed { get; set; }

    /// <summary>Adds a component; on an active object it is created before this returns.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        if (Scene == null)
            return component;
        component.EnterScene();
        component.Refresh();
        return component;
    }

    /// <summary>Puts an object under this one, keeping its local pose, and returns it.</summary>
    public SceneObject AddChild(SceneObject child)
    {
        child.Transform.SetParent(Transform, keepWorldPose: false);
        return child;
    }

    /// <summary>Adds components and returns the object, for use inside a scene's tree.</summary>
    public SceneObject With(params ReadOnlySpan<Component> components)
    {
        foreach (var component in components)
            Add(component);
        return this;
    }

    /// <summary>Switches the object off and returns it, for use inside a scene's tree.</summary>
    public SceneObject Hidden()
    {
        Active = false;
        return this;
    }

    /// <summary>
    /// Hands the object, its transform, or the first such component on or below it to a controller's field,
    /// and returns the object: <c>Label("Balance", …).Into(out table.m_Balance)</c>.
    /// </summary>
    public SceneObject Into<T>([NotNull] out T? field) where T : class
    {
        field = this as T ?? Transform as T ?? RequireInChildren<T>();
        return this;
    }

    /// <summary>A deep copy as a template. References inside the tree point at the copies.</summary>
    public SceneObject Copy()
    {
        foreach (var component in GetAllInChildren<Component>([], includeInactive: true))
            component.ValidateOnce();
        return TreeCopy.Of(this);
    }

    /// <summary>A copy with this object's local pose, under the parent or at the root of the current scene.</summary>
    public SceneObject Spawn(Transform? parent = null) => parent?.Object.AddChild(Copy()) ?? Scenes.Add(Copy());

    /// <summary>A copy that has the given world pose before any of its hooks runs.</summary>
    public SceneObject Spawn(Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        var copy = Copy();
        copy.Transform.LocalPosition = parent?.PointToLocal(position) ?? position;
        copy.Transform.LocalRotation = parent == null ? rotation : parent.Rotation.Inverted * rotation;
        return parent?.Object.AddChild(copy) ?? Scenes.Add(copy);
    }

    /// <summary>
    /// Destroys the object and all below it at the end of the frame in which the delay, in game seconds, runs out.
    /// </summary>
    public void Destroy(float delay = 0f) => Destruction.Schedule(this, delay);

    /// <summary>Destroys at once. Only for code that rebuilds a scene and cannot wait for the end of the frame.</summary>
    public void DestroyNow() => Destruction.Destroy(this);

    /// <summary>Makes the object, with the tree it is part of, outlive every scene change.</summary>
    public void KeepAcrossScenes() => Scenes.Add(Transform.Root.Object, Scenes.Survivors);

    public override string ToString() => Path;

    internal void Attach(Component component)
    {
        if (component.Object != null)
            throw new InvalidOperationException($"{component} cannot also belong to {Path}.");
        component.Object = this;
        component.Transform = Transform;
        m_Components.Add(component);
    }

    internal void Detach(Component component) => m_Components.Remove(component);

    internal void SetScene(Scene? scene)
    {
        if (Scene == scene)
            return;
        Scene = scene;
        for (var i = 0; scene != null && i < m_Components.Count; i++)
            m_Components[i].EnterScene();
        for (var i = 0; i < Transform.Children.Count; i++)
            Transform.Children[i].Object.SetScene(scene);
    }
}
