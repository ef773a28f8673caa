/*
 * Holds the attacking and blocking states of a melee weapon, and leaves it to subclasses to decide
 * when the buttons change them. A change passes from the property's setter to a virtual method,
 * which raises the public event, so an override that skips its base silences the listeners.
 * Loading and disabling go through the same setters. A separate timer, run down in OnStep, tells
 * whether the weapon is still being drawn.
 */
namespace Vantrel.Shooter;

/// <summary>What every melee weapon has: it is drawn, and it may be attacking, blocking or both.</summary>
public abstract class BaseMeleeWeapon : HandWeapon, IMeleeWeapon
{
    private static readonly TolvSerializationKey k_BlockingKey = new("blocking");
    private static readonly TolvSerializationKey k_AttackingKey = new("attacking");

    internal string m_TriggerDraw = "Draw";
    internal float m_RaiseDuration = 0.5f;
    internal string m_TriggerLower = "";

    private float m_SelectionTimer;

    public event Action<bool>? onAttackingChange;
    public event Action<bool>? onBlockStateChange;

    public bool isSelecting => m_SelectionTimer > 0f;

    public bool attacking
    {
        get;
        protected set
        {
            if (field == value)
                return;
            field = value;
            OnAttackingChange(value);
        }
    }

    public bool blocking
    {
        get;
        protected set
        {
            // Repeated presses or releases set the same value, and must not signal again.
            if (field == value)
                return;
            field = value;
            OnBlockStateChange(value);
        }
    }

    protected override (string Draw, string Lower) Triggers => (m_TriggerDraw, m_TriggerLower);

    public abstract void PrimaryPress();
    public abstract void PrimaryRelease();
    public abstract void SecondaryPress();
    public abstract void SecondaryRelease();

    public override void WriteProperties(ITolvSerializer writer, TolvSerializedGameObject tsgo, SaveMode saveMode)
    {
        base.WriteProperties(writer, tsgo, saveMode);
        if (saveMode != SaveMode.Default)
            return;

        writer.WriteValue(k_BlockingKey, blocking);
        writer.WriteValue(k_AttackingKey, attacking);
    }

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // Only a value that differs from the present one is announced; a missing key keeps the
        // present one.
        blocking = reader.ValueOr(k_BlockingKey, blocking);
        attacking = reader.ValueOr(k_AttackingKey, attacking);
    }

    protected virtual void OnAttackingChange(bool to) => onAttackingChange?.Invoke(attacking);

    protected virtual void OnBlockStateChange(bool to) => onBlockStateChange?.Invoke(blocking);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Without an animator this timer is not started, so isSelecting stays false.
        if (m_Animator != null)
            m_SelectionTimer = m_RaiseDuration;
    }

    protected override void OnStep(float dt) => m_SelectionTimer = MathF.Max(0f, m_SelectionTimer - dt);

    protected override void OnDisabled()
    {
        // Listeners hear of the end of a swing or block here, as the setters raise the event for
        // whichever was true.
        blocking = attacking = false;
        base.OnDisabled();
    }
}
