namespace Vantrel.Shooter;

/// <summary>Swaps the one shell on the weapon for a loose one.</summary>
public class ObjectSwapEjector : SwapEjector
{
    internal Transform? m_TargetTransform;

    public override void Eject() => Swap(m_TargetTransform, evenIfHidden: true);
}
