namespace Vantrel.Shooter;

/// <summary>An ejector that acts with the shot, some time after it, or when the animation says so.</summary>
public abstract class DelayedEjector : BaseEjectorBehaviour
{
    internal FirearmDelayType m_DelayType = FirearmDelayType.None;
    internal float m_Delay;

    public override bool ejectOnFire => m_DelayType != FirearmDelayType.ExternalTrigger;

    protected float Delay => m_DelayType == FirearmDelayType.ElapsedTime ? m_Delay : 0f;
}
