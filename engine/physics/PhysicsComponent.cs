namespace Vantrel.Engine;

/// <summary>
/// A collider, body or joint. A change to it or to its transform only marks it as stale; the simulation catches up before the
/// next query or step, so a thing that is moved ten times in a frame costs as much as one that is moved once.
/// </summary>
public abstract class PhysicsComponent : Component
{
    [Transient]
    private bool m_IsStale;

    private protected PhysicsComponent()
    {
    }

    private protected bool IsStale => m_IsStale;

    internal void MarkStale()
    {
        if (IsRunning && !m_IsStale)
        {
            m_IsStale = true;
            Physics.RefreshLater(this);
        }
    }

    internal void RefreshIfStale()
    {
        if (m_IsStale)
        {
            MarkFresh();
            UpdateSimulation();
        }
    }

    protected override void OnEnabled()
    {
        Transform.Watch(this);
        MarkStale();
    }

    protected override void OnDisabled()
    {
        m_IsStale = false;
        Transform.Unwatch(this);
    }

    private protected void MarkFresh()
    {
        m_IsStale = false;
        _ = Transform.LocalToWorld; // a transform only reports the first change after it was last read
    }

    /// <summary>Brings the simulation in line with the component and its transform.</summary>
    private protected abstract void UpdateSimulation();
}
