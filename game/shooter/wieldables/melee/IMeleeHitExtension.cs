namespace Vantrel.Shooter;

/// <summary>A component beside a melee weapon that does more with every blow that lands.</summary>
public interface IMeleeHitExtension
{
    void OnMeleeHit(Hit hit);
}
