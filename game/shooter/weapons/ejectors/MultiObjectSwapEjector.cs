namespace Vantrel.Shooter;

/// <summary>Swaps several shells on the weapon for loose ones, as when a cylinder is emptied.</summary>
public class MultiObjectSwapEjector : SwapEjector
{
    internal Transform?[] m_TargetTransforms = [];
    internal bool m_SwapInactive;

    public override void Eject()
    {
        foreach (var shell in m_TargetTransforms)
            Swap(shell, m_SwapInactive);
    }
}
