namespace Vantrel.Shooter;

/// <summary>
/// Something that listens to the player. Of the contexts that have a handler only the highest gets the input,
/// so a menu silences the character without either knowing of the other.
/// </summary>
public abstract class FpsInputBase : Component
{
    private static readonly List<FpsInputBase>[] s_ContextReferences = [new(4), new(4), new(4)]; // by context, from Character on

    [Transient] private bool m_Pushed;
    [Transient] private bool m_HadFocus;

    public static FpsInputContext currentContext =>
        Array.FindLastIndex(s_ContextReferences, static handlers => handlers.Count > 0) + FpsInputContext.Character;

    public abstract bool isInputActive { get; }

    /// <summary>A handler of no context always has the focus.</summary>
    public virtual FpsInputContext inputContext => FpsInputContext.None;

    public bool hasFocus => inputContext == FpsInputContext.None || inputContext == currentContext;

    private List<FpsInputBase> ContextHandlers => s_ContextReferences[inputContext - FpsInputContext.Character];

    public void PushContext()
    {
        if (m_Pushed || inputContext == FpsInputContext.None)
            return;
        ContextHandlers.Add(this);
        m_Pushed = true;
    }

    public void PopContext()
    {
        if (m_Pushed)
            ContextHandlers.Remove(this);
        m_Pushed = false;
    }

    protected virtual void OnAwake() { }

    /// <summary>Each frame in which the handler has the focus.</summary>
    protected abstract void UpdateInput();

    protected virtual void OnGainFocus() { }

    /// <summary>The place to let go of whatever is held.</summary>
    protected virtual void OnLoseFocus() { }

    protected sealed override void OnCreated() => OnAwake();

    protected override void OnFirstFrame()
    {
        if (!isInputActive)
            Log.Error($"Input handler active with wrong input system: {Object.Name}");
    }

    protected override void OnEnabled() => PushContext();

    protected override void OnDisabled()
    {
        PopContext();
        SetFocus(false);
    }

    protected override void OnFrame(float dt)
    {
        SetFocus(inputContext == FpsInputContext.None || (m_Pushed && hasFocus && isInputActive));
        if (m_HadFocus)
            UpdateInput();
    }

    private void SetFocus(bool focused)
    {
        if (focused == m_HadFocus)
            return;
        m_HadFocus = focused;
        if (focused)
            OnGainFocus();
        else
            OnLoseFocus();
    }
}
