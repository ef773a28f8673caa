using Vantrel.Mission;

namespace Vantrel.Shooter;

/// <summary>Changes the magazine. When there is nothing to change it for, the mission offers more.</summary>
public class SimpleReloader : MagazineReloader
{
    public override Waitable Reload()
    {
        if (!isReloading && !full && Reserve > 0)
            Begin(m_ReloadDuration, m_ReloadAudio);
        else if (firearm?.ammo is { currentAmmo: 0 })
            GameSceneController.instance.OrNone()?.noAmmo.OrNone()?.Active = true;
        return m_WaitForReload;
    }
}
