namespace Vantrel.Shooter;

/// <summary>A side effect of being in a state or sub-graph. It is only called while it is enabled.</summary>
public abstract class MotionGraphBehaviour : MotionGraphElement
{
    internal bool m_Active = true;
    internal int m_SerializationKey; // left at 0, the owner gives it one

    public int serializationKey => m_SerializationKey;
    public IMotionController controller { get; private set; } = null!;
    public MotionGraphConnectable owner { get; private set; } = null!;

    /// <summary>Switching it while the owner is active enters or leaves the behaviour at once.</summary>
    public bool enabled
    {
        get => m_Active;
        set
        {
            if (value != m_Active && owner is { active: true })
            {
                if (value)
                    OnEnter();
                else
                    OnExit();
            }

            m_Active = value;
        }
    }

    protected ITolvCharacterController characterController => controller.characterController;

    public virtual void Initialise(MotionGraphConnectable o)
    {
        owner = o;
        controller = o.controller;
    }

    public virtual void OnEnter() { }

    public virtual void Update() { }

    public virtual void OnExit() { }

    public virtual void WriteProperties(ITolvSerializer writer) { }

    public virtual void ReadProperties(ITolvDeserializer reader) { }
}
