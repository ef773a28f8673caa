using Vantrel.Shooter;

namespace Vantrel.Player;

/// <summary>Fills the pools that a firearm's shots take from when it is first drawn, so that no shot has to.</summary>
internal sealed class ShotPools : Component
{
    private const int k_Tracers = 12;
    private const int k_Casings = 32;

    protected override void OnFirstFrame()
    {
        PoolManager.CreatePool(Get<RayShooter>()?.m_TracerPrototype, k_Tracers);
        PoolManager.CreatePool(Get<StandardShellEject>()?.m_ShellPrefab, k_Casings);
    }
}
