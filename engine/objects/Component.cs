namespace Vantrel.Engine;

/// <summary>One ability of a scene object. The engine calls the hooks that a subclass overrides.</summary>
public abstract partial class Component : SceneElement
{
    private bool m_Enabled = true;
    private bool m_Validated;
    private bool m_Indexed;

    protected Component() => Kind = ComponentKind.Of(GetType());

    /// <summary>The component's own switch. While it is off, routines go on and the hooks per frame and step do not.</summary>
    public bool Enabled
    {
        get => m_Enabled;
        set
        {
            m_Enabled = value;
            if (IsCreated)
                Refresh();
        }
    }

    /// <summary>Enabled on an active object: between <see cref="OnEnabled"/> and <see cref="OnDisabled"/>.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Whether <see cref="OnCreated"/> has been called.</summary>
    public bool IsCreated { get; private set; }

    internal ComponentKind Kind { get; }

    /// <summary>A bit for each <see cref="HookList"/> that holds the component.</summary>
    internal int HookLists { get; set; }

    internal bool HadFirstFrame { get; private set; }

    internal bool IsBeingDestroyed { get; set; }

    /// <summary>Destroys this component alone, at the end of the frame in which the delay runs out.</summary>
    public void DestroyComponent(float delay = 0f) => Destruction.Schedule(this, delay);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";

    /// <summary>Checks and corrects what the scene has set. Runs once for a template and all its copies; may throw.</summary>
    protected virtual void Validate() { }

    /// <summary>Once, when the object is first active in a scene, also when the component is disabled.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first step or frame, when everything made together with this has been created.</summary>
    protected virtual void OnFirstFrame() { }

    /// <summary>Before each physics step.</summary>
    protected virtual void OnStep(float dt) { }

    protected virtual void OnFrame(float dt) { }

    /// <summary>Each frame, after all frame hooks, routines and animators.</summary>
    protected virtual void OnLate(float dt) { }

    protected virtual void OnDisabled() { }

    /// <summary>Only for a component that was created.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>The active object, or one above it, has been given another parent.</summary>
    protected virtual void OnParentChanged() { }

    /// <summary>The window was minimised or hidden, or has come back.</summary>
    protected virtual void OnAppPaused(bool paused) { }

    protected virtual void OnAppFocus(bool focused) { }

    /// <summary>The program is about to end; nothing has been destroyed yet.</summary>
    protected virtual void OnAppQuit() { }

    internal void ValidateOnce()
    {
        if (m_Validated)
            return;
        m_Validated = true;
        Validate();
    }

    internal void EnterScene()
    {
        ValidateOnce();
        if (!m_Indexed)
            ComponentIndex.Add(this);
        m_Indexed = true;
    }

    /// <summary>
    /// Calls the hooks that lead from the component's last known state to its true one. Hooks may call it again.
    /// </summary>
    internal void Refresh()
    {
        if (!IsCreated && Object.IsActiveInScene && !IsBeingDestroyed)
        {
            IsCreated = true;
            Call(Hook.Created);
        }

        var shouldRun = IsCreated && m_Enabled && Object.IsActiveInScene && !IsBeingDestroyed;
        if (shouldRun == IsRunning)
            return;
        IsRunning = shouldRun;
        if (shouldRun)
            FrameHooks.Enlist(this);
        Call(shouldRun ? Hook.Enabled : Hook.Disabled);
    }

    /// <summary>The one place where a hook's exception is caught, so that it stops nothing else.</summary>
    internal void Call(Hook hook, float dt = 0f)
    {
        try
        {
            switch (hook)
            {
                case Hook.Frame: OnFrame(dt); break;
                case Hook.Step: OnStep(dt); break;
                case Hook.Late: OnLate(dt); break;
                case Hook.Created: OnCreated(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.FirstFrame: BeginFrames(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Destroyed: OnDestroyed(); break;
                case Hook.ParentChanged: OnParentChanged(); break;
                case Hook.AppPaused or Hook.AppResumed: OnAppPaused(hook == Hook.AppPaused); break;
                case Hook.FocusGained or Hook.FocusLost: OnAppFocus(hook == Hook.FocusGained); break;
                case Hook.AppQuit: OnAppQuit(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    /// <summary>A field-for-field copy that belongs to no object and has not begun its life.</summary>
    internal Component UnbornCopy()
    {
        var copy = (Component)ShallowCopy();
        copy.Object = null!;
        copy.IsDestroyed = copy.IsBeingDestroyed = copy.IsCreated = copy.IsRunning = copy.HadFirstFrame = copy.m_Indexed = false;
        copy.RoutineCount = copy.HookLists = 0;
        return copy;
    }

    private void BeginFrames()
    {
        HadFirstFrame = true;
        FrameHooks.Enlist(this);
        OnFirstFrame();
    }
}
