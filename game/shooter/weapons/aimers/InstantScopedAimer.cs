/*
 * Switches between hip and scope in one step, with no routine and no states in between. Aiming,
 * stopping and loading all end in SetScoped, which sets the scope picture, view, recoil, aim state
 * and crosshair together. The aim durations are therefore zero.
 */
namespace Vantrel.Shooter;

/// <summary>Swaps the weapon for the picture of a scope, and back, at once.</summary>
public class InstantScopedAimer : BaseAimerBehaviour
{
    internal string m_HudScopeKey = "";
    internal float m_FovMultiplier = 0.25f;
    internal float m_PositionSpringMultiplier = 0.25f;
    internal float m_RotationSpringMultiplier = 0.5f;
    internal FpsCrosshair m_CrosshairUp = FpsCrosshair.None;
    internal FpsCrosshair m_CrosshairDown = FpsCrosshair.Default;

    public override float fovMultiplier => m_FovMultiplier;
    public override float aimUpDuration => 0f;
    public override float aimDownDuration => 0f;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        // The state is already loaded, so SetAimState returns early and raises nothing; the call
        // is there for the scope, view, recoil and crosshair.
        SetScoped(isAiming);
    }

    protected override void AimInternal() => SetScoped(true);
    protected override void StopAimInternal(bool instant) => SetScoped(false);

    protected override void OnCreated()
    {
        base.OnCreated();
        crosshair = m_CrosshairDown;
    }

    /// <summary>
    /// Gives the same result when repeated with the same value, which loading relies on. At the hip
    /// the view and both recoil multipliers go back to 1.
    /// </summary>
    private void SetScoped(bool scoped)
    {
        firearm?.LookThroughScope(m_HudScopeKey, scoped);
        Eyes?.SetFov(scoped ? m_FovMultiplier : 1f, 0f);
        firearm?.SetRecoilMultiplier(scoped ? m_PositionSpringMultiplier : 1f, scoped ? m_RotationSpringMultiplier : 1f);
        SetAimState(scoped ? FirearmAimState.Aiming : FirearmAimState.HipFire);
        crosshair = scoped ? m_CrosshairUp : m_CrosshairDown;
    }
}
