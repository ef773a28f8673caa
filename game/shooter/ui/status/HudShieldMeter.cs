/*
 * Spreads the shield's points over equal steps, filled from the first onwards. A change of
 * character or of the shield's configuration resizes the row, lays it out and fills it, while a
 * change of value only fills it again. Without a shield manager the meter is hidden.
 */
namespace Vantrel.Shooter;

/// <summary>The player's shield, as a row of steps that share the meter's width.</summary>
public sealed class HudShieldMeter : PlayerCharacterHudBase
{
    private const float k_AsGoodAsFull = 0.01f; // shield points
    private const float k_AsGoodAsEmpty = 0.001f;

    internal HudShieldMeterStep? m_StepPrototype; // the first step

    private readonly List<HudShieldMeterStep> m_Steps = [];

    public IShieldManager? shield { get; private set; }

    public override void OnPlayerCharacterChanged(ICharacter? character)
    {
        shield?.onShieldValueChanged -= OnShieldValueChangedInternal;
        shield?.onShieldConfigChanged -= OnShieldConfigChanged;
        // Without a prototype the shield counts as absent, so nothing is subscribed and
        // OnShieldConfigChanged can rely on having a step to copy.
        shield = m_StepPrototype != null ? character?.Get<IShieldManager>() : null;
        shield?.onShieldValueChanged += OnShieldValueChangedInternal;
        shield?.onShieldConfigChanged += OnShieldConfigChanged;

        if (shield != null)
            OnShieldConfigChanged(shield);
        Object.Active = shield != null;
    }

    protected override void Validate() => m_StepPrototype ??= GetInChildren<HudShieldMeterStep>(includeInactive: true);

    private void OnShieldValueChangedInternal(IShieldManager changed, float from, float to) => FillSteps(changed);

    private void OnShieldConfigChanged(IShieldManager changed)
    {
        m_Steps.Resize(changed.shieldStepCount, m_StepPrototype!);
        for (var i = 0; i < m_Steps.Count; i++)
            m_Steps[i].LayOut(i, m_Steps.Count);
        FillSteps(changed);
    }

    private void FillSteps(IShieldManager shown)
    {
        var capacity = shown.shieldStepCapacity;
        for (var i = 0; i < m_Steps.Count; i++)
        {
            // What is left for this step after the ones before it. A shield of 70 with a capacity
            // of 25 gives 70, 45, 20 and -5, hence fills of 1, 1, 0.8 and 0.
            var points = shown.shield - capacity * i;
            // The capacity is tested first, which keeps a capacity of 0 from reaching the
            // division. The two margins absorb rounding, so 24.995 of 25 shows as a full step.
            m_Steps[i].fill =
                capacity <= 0f || points <= k_AsGoodAsEmpty ? 0f
                : points + k_AsGoodAsFull >= capacity ? 1f
                : points / capacity;
        }
    }
}
