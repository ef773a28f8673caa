/*
 * Writes three separate switches on the BaseCharacter found through the controller, or does
 * nothing if there is none. Entry and exit each bring their own three settings to the same Apply.
 * By default only fall damage changes, off on entry and on at exit.
 */
namespace Vantrel.Shooter;

/// <summary>Switches on and off which impacts hurt the character.</summary>
public sealed class ImpactDamageBehaviour : MotionGraphBehaviour
{
    internal DamageSetting m_FallDamageOnEnter = DamageSetting.Disable;
    internal DamageSetting m_FallDamageOnExit = DamageSetting.Enable;
    internal DamageSetting m_BodyImpactDamageOnEnter = DamageSetting.Ignore;
    internal DamageSetting m_BodyImpactDamageOnExit = DamageSetting.Ignore;
    internal DamageSetting m_HeadImpactDamageOnEnter = DamageSetting.Ignore;
    internal DamageSetting m_HeadImpactDamageOnExit = DamageSetting.Ignore;

    public enum DamageSetting { Enable, Disable, Ignore }

    public override void OnEnter() => Apply(m_FallDamageOnEnter, m_BodyImpactDamageOnEnter, m_HeadImpactDamageOnEnter);

    /// <summary>
    /// Exit does not recall what entry found: Enable turns fall damage on even if it was off
    /// before.
    /// </summary>
    public override void OnExit() => Apply(m_FallDamageOnExit, m_BodyImpactDamageOnExit, m_HeadImpactDamageOnExit);

    private void Apply(DamageSetting fall, DamageSetting body, DamageSetting head)
    {
        if (controller.Get<BaseCharacter>() is not { } character)
            return;
        character.applyFallDamage = Hurts(fall, character.applyFallDamage);
        character.applyBodyImpactDamage = Hurts(body, character.applyBodyImpactDamage);
        character.applyHeadImpactDamage = Hurts(head, character.applyHeadImpactDamage);
    }

    /// <summary>
    /// Ignore hands back the present value, so the caller can assign all three without a test.
    /// </summary>
    private static bool Hurts(DamageSetting setting, bool now) =>
        setting == DamageSetting.Ignore ? now : setting == DamageSetting.Enable;
}
