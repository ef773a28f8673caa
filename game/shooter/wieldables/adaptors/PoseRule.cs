namespace Vantrel.Shooter;

/// <summary>
/// Keeps a wieldable out of its sprint pose or its stance while it is in use. However many reasons there are, it holds one
/// blocker.
/// </summary>
internal abstract class PoseRule : ISprintRules
{
    private Component m_Adaptor = null!;
    private Action m_AddBlocker = null!;
    private Action m_RemoveBlocker = null!;
    private bool m_Blocks;

    protected abstract bool IsInUse { get; }

    public void Connect(BaseSprintAnimationHandler handler) =>
        Connect(handler, handler.AddAnimationBlocker, handler.RemoveAnimationBlocker);

    public void Connect(BaseWieldableStanceManager manager) => Connect(manager, manager.AddBlocker, manager.RemoveBlocker);

    public void Advance(float dt)
    {
        CountDown(dt);
        Follow();
    }

    public void OnSprintStateChanged(BaseSprintAnimationHandler.SprintState state)
    {
    }

    public void Forget()
    {
        m_Blocks = false;
        Clear();
    }

    /// <summary>Subscribes to the wieldable on this object, if there is one of the right kind.</summary>
    protected abstract void Listen(SceneObject wieldable);

    protected virtual void Clear()
    {
    }

    protected virtual void CountDown(float dt)
    {
    }

    /// <summary>To be called whenever the wieldable has told of a change.</summary>
    protected void Follow()
    {
        if (!m_Adaptor.IsRunning)
        {
            Forget();
        }
        else if (IsInUse != m_Blocks)
        {
            m_Blocks = !m_Blocks;
            (m_Blocks ? m_AddBlocker : m_RemoveBlocker)();
        }
    }

    private void Connect(Component adaptor, Action addBlocker, Action removeBlocker)
    {
        (m_Adaptor, m_AddBlocker, m_RemoveBlocker) = (adaptor, addBlocker, removeBlocker);
        Listen(adaptor.Object);
    }
}
