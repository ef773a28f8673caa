namespace Vantrel.Shooter;

/// <summary>Raises the weapon, and at the end of that swaps it for the picture of a scope.</summary>
public class ScopedAimer() : ZoomingAimer(zoom: 0.25f)
{
    internal Vector3 m_AimOffset; // the raised weapon's pose
    internal string m_HudScopeKey = "";

    private IPoseHandler? Pose => firearm?.Get<IPoseHandler>();

    public override void ReadProperties(ITolvDeserializer reader, TolvSerializedGameObject tsgo)
    {
        base.ReadProperties(reader, tsgo);
        firearm?.LookThroughScope(m_HudScopeKey, isAiming);
    }

    protected override void OnRaising()
    {
        base.OnRaising();
        Pose?.SetPose(m_AimOffset, Quaternion.Identity, m_AimTime);
    }

    protected override void OnRaised() => firearm?.LookThroughScope(m_HudScopeKey, true);

    protected override void OnLowering(bool instant)
    {
        firearm?.LookThroughScope(m_HudScopeKey, false);
        Pose?.ResetPose(m_AimTime);
    }
}
