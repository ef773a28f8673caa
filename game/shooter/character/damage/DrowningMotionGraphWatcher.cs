/*
 * Turns the motion graph's count of seconds under water into remaining breath, an underwater flag
 * and damage at intervals. OnCreated finds the health manager and the parameter and then
 * subscribes; if either is missing it logs an error and stops there. From then on
 * OnUnderwaterTimeChanged does the work whenever the parameter changes. The component names itself
 * as the source of the damage, which gives the hits its filter and the character's controller.
 */
namespace Vantrel.Shooter;

/// <summary>Hurts the character at intervals once it has been under water for longer than it can hold its breath.</summary>
public class DrowningMotionGraphWatcher : Component, IDamageSource
{
    internal string m_ParameterKey = "underwaterTime"; // seconds under water; 0 in the air
    internal string m_DamageDescription = "Drowning";
    internal DamageType m_DamageType = DamageType.Drowning;
    internal float m_HoldBreathDuration = 20f;
    internal float m_DamageSpacing = 4f;
    internal float m_DamageAmount = 5f;

    private IHealthManager m_HealthManager = null!;
    private FloatParameter? m_UnderwaterParameter;
    private float m_NextDamageTick;
    private bool m_HasBegun;

    public event Action? onBreathRemainingChanged;
    public event Action<bool>? onUnderwaterChanged;

    public float holdBreathDuration => m_HoldBreathDuration;
    public float breathRemaining { get; private set; }
    public bool underwater { get; private set; }

    public DamageFilter outDamageFilter { get; set; } = new(DamageType.Drowning, DamageTeamFilter.All);
    public IController? controller => Get<ICharacter>()?.controller;
    public Transform? damageSourceTransform => Transform;
    public string description => m_DamageDescription;

    protected override void OnCreated()
    {
        outDamageFilter = new(m_DamageType, outDamageFilter.GetTeamFilter());
        if (Get<IHealthManager>() is not { } health)
        {
            Log.Error($"No health manager found on character: {Object.Name}");
            return;
        }

        m_HealthManager = health;
        m_UnderwaterParameter = Get<MotionController>()?.motionGraph.GetFloatProperty(m_ParameterKey);
        if (m_UnderwaterParameter == null)
        {
            Log.Error($"Motion graph for character \"{Object.Name}\" does not have a float parameter named \"{m_ParameterKey}\"");
            return;
        }

        m_UnderwaterParameter.onValueChanged += OnUnderwaterTimeChanged;
        // Sets the first damage tick and fills the breath before any real change arrives.
        OnUnderwaterTimeChanged(0f);
    }

    protected override void OnFirstFrame() => m_HasBegun = true;

    protected override void OnDestroyed() => m_UnderwaterParameter?.onValueChanged -= OnUnderwaterTimeChanged;

    private void OnUnderwaterTimeChanged(float seconds)
    {
        // Before the first frame, a time above zero moves the tick on without hurting: with 20 s
        // of breath and a spacing of 4, a restored 29 gives 20 + 3 * 4 = 32.
        if (seconds == 0f)
        {
            m_NextDamageTick = m_HoldBreathDuration;
        }
        else if (!m_HasBegun && m_DamageSpacing > 0f)
        {
            // The time comes from a save, and its damage is in the saved health already.
            m_NextDamageTick += MathF.Ceiling(MathF.Max(0f, seconds - m_NextDamageTick) / m_DamageSpacing) * m_DamageSpacing;
        }
        else if (seconds > m_NextDamageTick)
        {
            m_HealthManager.AddDamage(m_DamageAmount, false, this);
            // One change deals one hit at most, so a jump in time is caught up over the following
            // changes.
            m_NextDamageTick += m_DamageSpacing;
        }

        if (underwater != (seconds != 0f))
        {
            underwater = !underwater;
            onUnderwaterChanged?.Invoke(underwater);
        }

        // Stays at 0 once the breath is gone, and the check below then keeps the event quiet.
        var breath = MathF.Max(0f, m_HoldBreathDuration - MathF.Max(0f, seconds));
        if (breath == breathRemaining)
            return;
        breathRemaining = breath;
        onBreathRemainingChanged?.Invoke();
    }
}
