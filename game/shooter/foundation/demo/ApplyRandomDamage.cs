namespace Vantrel.Shooter;

/// <summary>Hurts the player when it is asked to, by a whole number from the least to the most.</summary>
public sealed class ApplyRandomDamage : Component
{
    internal int m_MinDamage = 1;
    internal int m_MaxDamage = 10;

    public void DamagePlayer() =>
        FpsSoloCharacter.localPlayerCharacter?.healthManager?.AddDamage(Chance.Range(m_MinDamage, m_MaxDamage + 1));
}
