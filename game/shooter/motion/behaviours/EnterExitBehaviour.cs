namespace Vantrel.Shooter;

/// <summary>A behaviour that does one thing, when its owner is entered, left, or both.</summary>
public abstract class EnterExitBehaviour : MotionGraphBehaviour
{
    internal When m_When;

    public enum When { OnEnter, OnExit, Both }

    public sealed override void OnEnter()
    {
        if (m_When != When.OnExit)
            Apply();
    }

    public sealed override void OnExit()
    {
        if (m_When != When.OnEnter)
            Apply();
    }

    protected abstract void Apply();
}
