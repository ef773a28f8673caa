namespace Vantrel.Engine;

public partial class Transform
{
    private List<Transform> m_Children = [];

    public Transform? Parent { get; private set; }

    public ListView<Transform> Children => new(m_Children);

    /// <summary>The topmost transform above this one, or this one.</summary>
    public Transform Root => Parent?.Root ?? this;

    /// <summary>The place among the parent's children, which in the UI is the drawing order. Clamped when set.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is { } siblings && siblings.Remove(this))
                siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    private List<Transform>? Siblings => Parent?.m_Children ?? Object.Scene?.RootList;

    public void MakeLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Whether this is the other transform or lies anywhere below it.</summary>
    public bool IsWithin(Transform? other) => this == other || (Parent?.IsWithin(other) ?? false);

    /// <summary>
    /// Moves the object under another, and so into that one's scene; null makes it a root of its own scene.
    /// From its first destroyed hook on, an object stays where it is.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || Object.IsBeingDestroyed)
            return;
        if (parent != null && (parent.IsWithin(this) || parent.IsDestroyed))
            throw new InvalidOperationException($"{this} cannot be put under {parent}.");

        var wasActive = Object.IsActiveInScene;
        var (position, rotation, scale) = (Position, Rotation, Scale);
        Join(parent, parent == null ? Object.Scene : parent.Object.Scene);
        if (keepWorldPose)
        {
            SetPose(position, rotation);
            LocalScale = parent == null ? scale : DivideOrZero(scale, parent.Scale);
        }
        Activation.Refresh(Object);
        if (wasActive)
            Activation.TellParentChanged(Object);
    }

    /// <summary>Links the transform into a tree or a scene's roots. No hook runs yet.</summary>
    internal void Join(Transform? parent, Scene? scene)
    {
        LeaveParent();
        Parent = parent;
        Object.SetScene(scene);
        Siblings?.Add(this);
        MarkStale();
        OnJoined();
    }

    internal void LeaveParent() => Siblings?.Remove(this);

    /// <summary>The same kind of transform with the same local pose, on its own.</summary>
    internal Transform LooseCopy()
    {
        var copy = (Transform)ShallowCopy();
        copy.Parent = null;
        copy.m_Children = [];
        copy.m_Stale = true;
        copy.m_Watchers = null;
        copy.OwnBody = null;
        copy.IsDestroyed = false;
        return copy;
    }

    private protected virtual void OnJoined() { }
}
