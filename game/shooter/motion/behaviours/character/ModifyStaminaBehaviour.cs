/*
 * Makes one change to the stamina system each time the base class calls Apply, which m_When places
 * on entry, exit or both. The cases differ in the call they make and in whether the amount is a
 * share or a plain number. Without a stamina system nothing happens.
 */
namespace Vantrel.Shooter;

/// <summary>
/// Changes the character's stamina at a stroke, as the cost of a jump. Normalised amounts are shares of the maximum.
/// </summary>
public sealed class ModifyStaminaBehaviour : EnterExitBehaviour
{
    internal What m_What;
    internal float m_Amount;

    public enum What
    {
        Increment,
        Decrement,
        IncrementNormalised,
        DecrementNormalised,
        SetToValue,
        SetToValueNormalised,
        SetToMax,
        SetToZero,
    }

    /// <summary>
    /// A negative amount becomes 0, so the direction of a change comes from m_What and not from a
    /// sign.
    /// </summary>
    public override void Validate() =>
        m_Amount = Math.Clamp(m_Amount, 0f, m_What is What.IncrementNormalised or What.DecrementNormalised ? 1f : float.MaxValue);

    protected override void Apply()
    {
        if (controller.Get<IStaminaSystem>() is not { } stamina)
            return;
        switch (m_What)
        {
            case What.Increment: stamina.IncrementStamina(m_Amount); break;
            case What.Decrement: stamina.DecrementStamina(m_Amount); break;
            case What.IncrementNormalised: stamina.IncrementStamina(m_Amount, isFactor: true); break;
            case What.DecrementNormalised: stamina.DecrementStamina(m_Amount, isFactor: true); break;
            case What.SetToValue: stamina.SetStamina(m_Amount); break;
            case What.SetToValueNormalised: stamina.SetStamina(m_Amount, normalised: true); break;
            // A share of 1 is the whole maximum, so m_Amount plays no part.
            case What.SetToMax: stamina.SetStamina(1f, normalised: true); break;
            case What.SetToZero: stamina.SetStamina(0f, normalised: true); break;
        }
    }
}
