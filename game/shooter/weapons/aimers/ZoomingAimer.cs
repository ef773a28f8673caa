namespace Vantrel.Shooter;

/// <summary>An aimer that narrows the view, steadies the weapon and changes the crosshair on its way to the sights.</summary>
public abstract class ZoomingAimer(float zoom) : TimedAimer
{
    internal float m_FovMultiplier = zoom;
    internal float m_PositionSpringMultiplier = 0.25f;
    internal float m_RotationSpringMultiplier = 0.5f;
    internal FpsCrosshair m_CrosshairUp = FpsCrosshair.None;
    internal FpsCrosshair m_CrosshairDown = FpsCrosshair.Default;
    internal bool m_CrosshairDownOnTheWay; // the other one then shows only while the weapon is at the sights

    public override float fovMultiplier => m_FovMultiplier;

    /// <summary>How much slower the view turns while aimed.</summary>
    protected virtual float InputMultiplier => m_FovMultiplier;

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        crosshair = isAiming ? m_CrosshairUp : m_CrosshairDown;
        Steady(isAiming);
        if (isAiming)
            Eyes?.SetFov(m_FovMultiplier, 0f);
    }

    protected override void AimInternal()
    {
        Eyes?.SetFov(m_FovMultiplier, InputMultiplier, m_AimTime);
        Steady(true);
        base.AimInternal();
    }

    protected override void StopAimInternal(bool instant)
    {
        Eyes?.ResetFov(m_AimTime);
        Steady(false);
        if (m_CrosshairDownOnTheWay)
            crosshair = m_CrosshairDown;
        base.StopAimInternal(instant);
    }

    protected override void OnRaising() => crosshair = m_CrosshairDownOnTheWay ? m_CrosshairDown : m_CrosshairUp;
    protected override void OnRaised() => crosshair = m_CrosshairUp;
    protected override void OnLowered() => crosshair = m_CrosshairDown;

    protected override void OnEnabled()
    {
        crosshair = m_CrosshairDown;
        base.OnEnabled();
    }

    private void Steady(bool aimed) =>
        firearm?.SetRecoilMultiplier(aimed ? m_PositionSpringMultiplier : 1f, aimed ? m_RotationSpringMultiplier : 1f);
}
