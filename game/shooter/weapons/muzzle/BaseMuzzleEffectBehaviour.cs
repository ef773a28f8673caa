namespace Vantrel.Shooter;

/// <summary>The flash and the report of a firearm. It becomes the firearm's current one whenever it is enabled.</summary>
public abstract class BaseMuzzleEffectBehaviour : BaseFirearmModuleBehaviour, IMuzzleEffect, IFirearmModuleValidity
{
    internal SoundClip[] m_FiringSounds = [];
    internal float m_ShotVolume = 1f;

    public virtual bool isModuleValid => true;

    public void Fire()
    {
        Flash();
        if (m_FiringSounds.Length > 0)
            firearm?.PlaySound(Chance.Pick(m_FiringSounds), m_ShotVolume);
    }

    public virtual void FireContinuous() { }
    public virtual void StopContinuous() { }

    /// <summary>What is seen of one shot.</summary>
    protected virtual void Flash() { }

    protected override void OnEnabled() => firearm?.SetMuzzleEffect(this);

    protected override void OnDisabled() => StopContinuous();
}
